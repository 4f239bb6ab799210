using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Tests.House;

namespace Marivel.Tests.Memories;

public sealed class MomentTests
{
    private static readonly SKColor raglan = SKColor.Parse("#8E7CFF"), greyFur = SKColor.Parse("#A3B1C9");

    [Fact]
    public void Those_that_were_never_seen_come_first_and_what_comes_again_leaves_the_older_picture_in_the_album()
    {
        using var game = Begin();
        var manager = game.Ask(() => MarivelGameManager.Moments);
        var first = Next();
        game.Do(() => first.Caption = "Ours!");
        var seen = Enumerable.Range(0, 23).Select(_ => Next().Item).Append(first.Item).ToHashSet();
        Assert.Equal((24, 24), (seen.Count, game.Ask(manager.GetUnlockedCount)));
        Assert.Empty(game.Ask(() => MarivelGameManager.GetSystemPicturesDataList().SystemPicturesData));
        var (file, date) = game.Ask(() => (first.File, first.Date));
        while (game.Ask(() => first.Date) == date)
            Next();
        var older = Assert.Single(game.Ask(() => MarivelGameManager.GetSystemPicturesDataList().SystemPicturesData), picture => picture.PlayerPrefKey == file);
        Assert.Equal(("Ours!", "03/05/2024 10:00:01", "", 2), game.Ask(() => (older.Caption, older.Date, first.Caption, first.Item.GetUnitsFromSaveManager())));

        MomentMemory Next()
        {
            game.Clock.Pass(3601);
            game.Do(manager.SetVarsForNormalMoment);
            return manager.StartItemMoment!;
        }
    }

    [Fact]
    public void A_picture_shows_todays_clothes_and_the_players_own_pet()
    {
        using var game = Begin();
        using var plain = Photograph(game);
        game.Do(() =>
        {
            var partner = Couple.Partner();
            partner.LoadConfigurationByName("Shirt_243");
            partner.SaveVisualData();
            PetStoreHelper.SetPets([new PetStoredData { PetConfigName = "Cat005", PetName = "Mist", PetType = PetType.Cat, PetId = "1" }]);
        });
        using var dressed = Photograph(game);
        Assert.True(Count(dressed, raglan) > Count(plain, raglan) + 500, "nobody wears the raglan");
        Assert.True(Count(dressed, greyFur) > Count(plain, greyFur) + 500, "the cat is missing");
    }

    private static Play Begin()
    {
        var game = Home.Of(1);
        game.WaitFor(() => Announcements.AreOver, 5);
        return game;
    }

    private static SKBitmap Photograph(Play game)
    {
        SKBitmap? taken = null;
        game.Do(() => MarivelGameManager.Moments.Capture.CaptureMoment(Assets.Load<CustomizedMomentData>("Moments/StarterTogether")!, picture => taken = SKBitmap.FromImage(picture)));
        game.WaitFor(() => taken is not null, 1);
        Assert.Equal(MomentCapture.Size, taken!.Info.Size);
        return taken;
    }

    private static int Count(SKBitmap picture, SKColor colour) =>
        picture.Pixels.Count(pixel => Math.Abs(pixel.Red - colour.Red) + Math.Abs(pixel.Green - colour.Green) + Math.Abs(pixel.Blue - colour.Blue) < 24);
}
