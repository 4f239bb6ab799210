using Marivel.Game;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Game.Progression;

namespace Marivel.Tests.Shell;

/// <summary>Two weeks in a home of 23 December 2026, in EarlierHome.json as that version wrote it.</summary>
public sealed class EarlierHomeTests
{
    /// <param name="earned">What the purse held if it was ever touched: only changed values were written.</param>
    [Theory]
    [InlineData(null)]
    [InlineData(5812)]
    public void Whoever_comes_from_an_earlier_version_finds_everything_as_it_was(int? earned)
    {
        var folder = Directory.CreateTempSubdirectory("marivel-").FullName;
        var file = Path.Combine(folder, "preferences.json");
        File.Copy(Path.Combine(Play.Sources, "tests", "Shell", "EarlierHome.json"), file);
        var home = new Preferences(file, save: SaveManager.Check);
        if (earned is not null)
            home.Set("CollectionN", home.GetText("CollectionN")
                .Replace("[{\"value\"", $$"""[{"value":"{{earned}}","IdVariable":"ae82e4e5-897a-4051-94b0-5549c793f627"},{"value" """.Trim()));
        // Or it is written half a second later, perhaps while the folder is being deleted.
        home.Flush();
        using var game = Play.From(new Save(home, new Dictionary<string, byte[]>()), "2024-03-19 11:00", MarivelProgram.Start);
        game.WaitFor("Hud_Closet");
        game.Pass(1);
        game.Do(() =>
        {
            Assert.Equal((earned ?? 5000, 50, 7), (UICurrencyController.RaraCoins, UICurrencyController.Dollars, LevelProgression.PlayerLevel));
            Assert.Equal([8, 16, 13, 15, 15, 0], MarivelGameManager.RoomSavedData!.Layouts.Select(static room => room.Placeables.Count));
            Assert.Equal(["Rex Dog001", "Mimi Cat000", "Bello Dog000"], PetStoreHelper.GetPets().Select(static pet => $"{pet.PetName} {pet.PetConfigName}"));
            Assert.Equal(141, UserInventoryController.GetInventoryCount());
            Assert.Equal(["HairStyle_002", "HairColor_Blonde", "Shirt_001"], Worn(Couple.MainCharacter()));
            Assert.Equal(["HairStyle_007", "HairColor_Red", "Shirt_000"], Worn(Couple.Partner()));
        });
        Assert.DoesNotContain(game.Log, static line => line.Level >= LogLevel.Warning);
        Directory.Delete(folder, recursive: true);
    }

    private static IEnumerable<string> Worn(NWispActorActivityController actor)
    {
        Scenes.Add(actor.Owner);
        actor.LoadVisualData();
        var worn = new[] { ClothSelectionType.HairStyle, ClothSelectionType.HairColor, ClothSelectionType.Shirt }
            .Select(type => actor.GetEquipedConfiguration(type)!.ConfigurationName)
            .ToArray();
        actor.Owner.Destroy();
        return worn;
    }
}
