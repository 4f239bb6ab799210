using Marivel.Game.House;
using Marivel.Game.People;
using Marivel.Look;
using Marivel.Look.Pets;

namespace Marivel.Tests.People;

public sealed class PetTests
{
    [Fact]
    public void Each_room_has_space_for_two_pets()
    {
        using var play = new Play();
        play.Do(() =>
        {
            Assert.NotNull(Add("Mimi"));
            Assert.NotNull(Add("Rex"));
            Assert.True(PetStoreHelper.PetLimitReached);
            Assert.Null(Add("Third"));
            MarivelGameManager.CreateNewRoom(resetActivities: false);
            Assert.NotNull(Add("Third"));
            Assert.Equal(["Mimi", "Rex", "Third"], PetStoreHelper.GetPets().Select(pet => pet.PetName));
        });
        Assert.Equal(["<color=white>Pet limit reached, no pet was added</color>"], play.Errors);
    }

    [Fact]
    public void Portraits_show_every_pet_from_its_ears_to_its_tail()
    {
        using var play = new Play();
        play.Do(static () => Assert.All(new[] { Cat.Kind, Dog.Kind }.SelectMany(static kind => kind.Coats, Portraits.Of), static portrait =>
        {
            using var picture = SKBitmap.FromImage(portrait.Load());
            Assert.All(picture.Pixels[..picture.Width].Concat(picture.Pixels[^picture.Width..]), static pixel => Assert.InRange(pixel.Alpha, 0, 20));
        }));
    }

    [Fact]
    public void Renaming_needs_the_current_name_and_tells_those_who_show_the_pet()
    {
        using var play = new Play();
        var told = "";
        play.Do(() => PetStoreHelper.PetRenamed.Add(change => told = $"{change.PreviousName} is {change.Pet.PetName}"));
        var id = play.Ask(() => Add("Mimi"))!;
        Assert.Null(play.Ask(() => PetStoreHelper.RenamePet(id, "Old", "New")));
        Assert.Contains("There's no pet with ID", Assert.Single(play.Errors));
        Assert.Equal("Momo", play.Ask(() => PetStoreHelper.RenamePet(id, "Mimi", "Momo"))!.PetName);
        Assert.Equal(("Mimi is Momo", "Momo"), (told, play.Ask(() => PetStoreHelper.FindPetByID(id))!.PetName));
    }

    private static string? Add(string name) => PetStoreHelper.AddPet("Cat000", name, PetType.Cat);
}
