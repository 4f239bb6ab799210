using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Look;
using Marivel.Tests.House;

namespace Marivel.Tests.Memories;

public sealed class MomentTests
{
    private static readonly SKColor raglan = SKColor.Parse("#8E7CFF"), greyFur = SKColor.Parse("#A3B1C9");

    private static List<SystemPictureData> Photos => MarivelGameManager.GetSystemPicturesDataList().SystemPicturesData;

    [Fact]
    public void Those_that_were_never_seen_come_first_and_what_comes_again_leaves_the_older_picture_in_the_album()
    {
        using var game = Begin();
        var manager = game.Ask(() => MarivelGameManager.Moments);
        var first = Next();
        game.Do(() => first.Caption = "Ours!");
        var seen = Enumerable.Range(0, 21).Select(_ => Next().Item).Append(first.Item).ToHashSet();
        // Two of the 24 wait for autumn and winter.
        Assert.Equal((22, 22), (seen.Count, game.Ask(manager.GetUnlockedCount)));
        Assert.Empty(game.Ask(() => Photos));
        var (file, date) = game.Ask(() => (first.File, first.Date));
        while (game.Ask(() => first.Date) == date)
            Next();
        var older = Assert.Single(game.Ask(() => Photos), picture => picture.PlayerPrefKey == file);
        Assert.Equal(("Ours!", "", 2), game.Ask(() => (older.Caption, first.Caption, first.Item.GetUnitsFromSaveManager())));
        Assert.Equal(date.ToString("MM/dd/yyyy HH:mm:ss"), older.Date);

        MomentMemory Next()
        {
            game.Clock.Pass(3601);
            game.Do(manager.SetVarsForNormalMoment);
            return manager.StartItemMoment!;
        }
    }

    [Fact]
    public void What_shows_snow_comes_in_winter_only()
    {
        using var game = Home.Of(1, "2024-06-05 09:00");
        game.Pass(1);
        game.Do(static () =>
        {
            var all = InventoriesRecord.GetInventoryDictionary(eInventoryType.StandardMomentsDay)!;
            foreach (var seen in all.InventoryObjects.Where(static item => item.ObjectName != "CabinCocoa"))
                seen.AddPersistent(1);
        });
        Assert.NotEqual("CabinCocoa", Next());
        game.Clock.Pass(200 * 86400);
        Assert.Equal("CabinCocoa", Next());

        string Next() => game.Ask(static () =>
        {
            MarivelGameManager.Moments.SetVarsForNormalMoment();
            return MarivelGameManager.Moments.StartItemMoment!.Item.ObjectName;
        });
    }

    /// <summary>The game may end while the day's memory still waits for its window.</summary>
    [Fact]
    public void A_memory_that_nobody_has_seen_comes_once_more_and_counts_then()
    {
        using var game = Begin();
        game.Do(static () => MarivelGameManager.Moments.SetVarsForNormalMoment());
        var save = game.Save();
        for (var start = 0; start < 2; start++)
        {
            using var next = Play.From(save, "2024-03-05 12:00");
            next.Pass(6);
            Assert.Equal(start == 0, next.Ask(static () => Zell.PopUp.Top is DiaryBFDModalWithClosePopup));
            Assert.Equal((15, 1), next.Ask(static () => (LevelProgression.PlayerExperience, MarivelGameManager.Moments.GetUnlockedCount())));
            next.Strike(Key.Escape);
            save = next.Save();
        }
    }

    [Fact]
    public void A_picture_shows_todays_clothes_and_the_players_own_pet_and_comes_back_if_its_file_is_lost()
    {
        using var game = Begin();
        var memory = game.Ask(() => new MomentMemory(InventoriesRecord.GetInventoryDictionary(eInventoryType.StandardMomentsDay)!.GetItemByName("StarterTogether")!));
        game.Do(memory.Renew);
        using var plain = Picture(game, memory);
        game.Do(() =>
        {
            var actor = Couple.Partner();
            actor.LoadConfigurationByName("Shirt_243");
            actor.SaveVisualData();
            PetStoreHelper.SetPets([new PetStoredData { PetConfigName = "Cat005", PetName = "Mist", PetType = PetType.Cat, PetId = "1" }]);
            File.Delete(SystemPicture.GetTextureFileSavePath(memory.File));
            memory.Restore();
        });
        using var dressed = Picture(game, memory);
        Assert.True(Count(dressed, raglan) > Count(plain, raglan) + 500, "nobody wears the raglan");
        Assert.True(Count(dressed, greyFur) > Count(plain, greyFur) + 500, "the cat is missing");
    }

    [Theory]
    [InlineData("GardenPaint")]
    [InlineData("RoadsideSelfie")]
    public void In_the_open_it_is_as_dark_as_around_the_house(string name)
    {
        using var game = Home.Of(1, "2024-12-20 18:30");
        var memory = game.Ask(() => new MomentMemory(InventoriesRecord.GetInventoryDictionary(eInventoryType.StandardMomentsDay)!.GetItemByName(name)!));
        game.Pass(1);
        game.Do(memory.Renew);
        using var picture = Picture(game, memory);
        var snow = picture.GetPixel(540, 40);
        Assert.True(snow.Blue > snow.Red + 30, $"the snow is {snow}");
    }

    [Fact]
    public void The_first_picture_shows_the_bed_that_was_bought_where_it_stands()
    {
        using var game = Begin();
        game.Do(static () =>
        {
            foreach (var bed in new[] { "honey-bed", "honey-house-bed" })
                UserInventoryController.EraseItem(WispItemsDatabase.GetItemByName(bed)!.Guid);
            WispItemsDatabase.GetItemByName("honey-brass-bed")!.GetInventoryItem().AddPersistent(1);
            FirstDay.Prepare(TutorialKeys.FirstPartnerLootBox);
            One.Of<MomentsCreator>()!.LoadMoment(Assets.Load<CustomizedMomentData>(CustomizedMomentData.Folder + "FirstCat")!);
            var room = One.Of<MomentsCreator>()!.Owner.FindAll<Furnishing>().ConvertAll(static piece => piece.Name);
            Assert.Contains("honey-brass-bed", room);
            Assert.DoesNotContain("honey-bed", room);
            Assert.Single(room, "honey-cat-basket");
        });
    }

    [Fact]
    public void A_pet_is_photographed_in_the_room_where_its_basket_stands()
    {
        using var game = Home.Of(3);
        game.Pass(1);
        game.Do(static () =>
        {
            var rooms = MarivelGameManager.RoomSavedData!;
            rooms.Layouts[1].Placeables.Add(new() { PlaceableGUID = FirstPet.Beds[0].UniqueID });
            MarivelGameManager.RoomSavedData = rooms;
            One.Of<MomentsCreator>()!.LoadMoment(Assets.Load<CustomizedMomentData>(CustomizedMomentData.Folder + "FirstCat")!);
            var room = One.Of<MomentsCreator>()!.Owner.FindAll<Furnishing>().ConvertAll(static piece => piece.Name);
            Assert.Contains("sorbet-bed", room);
            Assert.Single(room, "honey-cat-basket");
        });
    }

    [Fact]
    public void One_that_cannot_be_photographed_keeps_nobody_waiting()
    {
        using var game = Begin();
        var kept = new List<string>();
        game.Do(() =>
        {
            var whole = Assets.Load<CustomizedMomentData>(CustomizedMomentData.Folder + "FirstCat")!;
            var nowhere = new CharacterActivityData { ActivityName = "Main_Dance", Seat = "honey-sofa/last" };
            foreach (var moment in new[] { new CustomizedMomentData("Broken", whole.Layout with { CharacterActivities = [nowhere] }), whole })
                MarivelGameManager.Moments.ReleaseSpecificCustomMoment(moment, checkInventory: false, kept: () => kept.Add(moment.UniqueId));
        });
        game.WaitFor(DiaryBFDModalWithClosePopup.Picture);
        Assert.Equal(["Broken", "FirstCat"], kept);
        Assert.Single(game.Errors);
        Assert.Single(game.Ask(static () => Photos));
    }

    [Fact]
    public void It_is_over_whichever_way_its_window_closes_and_counts_once()
    {
        using var game = Begin();
        foreach (var leave in new[] { () => game.Strike(Key.Escape), () => game.Click("Close"), () => game.Do(static () => Zell.PopUp.CloseAll()) })
        {
            var experience = game.Ask(() => LevelProgression.PlayerExperience);
            game.Do(() => MarivelGameManager.Moments.ReleaseSpecificMoment(InventoriesRecord.GetItemFromInventoryTypeAndId(eInventoryType.TutorialMoments, 2)!));
            game.Pass(1);
            Assert.Equal((true, false), game.Ask(() => (MomentsManager.ShowingMoment, MarivelGameManager.Moments.CanReleseMoment())));
            Assert.True(game.Ask(static () => ((Control)Scenes.FindByName("Gain")!).OnScreen.Top >= 0), "nobody sees the experience");
            leave();
            game.Pass(1);
            Assert.Equal((false, experience + 15), game.Ask(() => (MomentsManager.ShowingMoment, LevelProgression.PlayerExperience)));
        }
    }

    [Theory]
    [InlineData("en")]
    [InlineData("ar")]
    public void Whoever_has_seen_it_sees_it_fly_to_the_menu_that_leads_to_the_album(string language)
    {
        using var game = Begin();
        game.Do(() => Localization.SelectLanguage(language));
        game.Do(() => MarivelGameManager.Moments.ReleaseSpecificMoment(InventoriesRecord.GetItemFromInventoryTypeAndId(eInventoryType.TutorialMoments, 2)!));
        game.Pass(1);
        var photo = game.Ask(static () => Scenes.Find<MemoryStage>()!.Frame);
        game.Strike(Key.Escape);
        game.Pass(0.3);
        var (left, whole) = game.Ask(() => (FromMenu(photo.OnScreen.MidX), FromMenu(Screen.Size.X / 2)));
        Assert.InRange(left / whole, 0, 0.6f);

        static float FromMenu(float x) => x - ((Control)Scenes.FindByName("Menu")!).OnScreen.MidX;
    }

    [Fact]
    public void What_was_arranged_for_a_day_is_photographed_for_the_album()
    {
        using var game = Begin();
        game.Do(() => MarivelGameManager.Moments.ReleaseSpecificCustomMoment(Assets.Load<CustomizedMomentData>("Moments/HoneyHug")!, true));
        Assert.False(game.Ask(() => MomentsManager.ShowingMoment));
        game.Do(() => MarivelGameManager.Moments.ReleaseSpecificCustomMoment(Assets.Load<CustomizedMomentData>("Moments/OrchardWalk")!, true));
        game.WaitFor(DiaryBFDModalWithClosePopup.Picture, 2);
        var photo = Assert.Single(game.Ask(() => Photos));
        Assert.StartsWith("SYSTEM_PICTURE_CUSTOMMOMENT_OrchardWalk_", photo.PlayerPrefKey);
        Assert.True(game.Ask(() => File.Exists(SystemPicture.GetTextureFileSavePath(photo.PlayerPrefKey))));
        Assert.True(game.Ask(() => InventoriesRecord.GetInventoryDictionary(eInventoryType.CustomMoments)!.GetItemByName("OrchardWalk")!.IsUnlocked()));
    }

    [Fact]
    public void Special_days_come_by_themselves_when_asked_and_due()
    {
        using var game = Begin();
        game.Do(static () => MarivelGameManager.Moments.ReleaseCustomMoment());
        Assert.False(game.Ask(static () => MomentsManager.ShowingMoment));
        game.Clock.Pass(3601);
        game.Do(static () => MarivelGameManager.Moments.ReleaseCustomMoment());
        game.WaitFor(DiaryBFDModalWithClosePopup.Picture, 2);
        Assert.Single(game.Ask(static () => InventoriesRecord.GetInventoryDictionary(eInventoryType.CustomMoments)!.GetUnlockedItems()));
    }

    [Fact]
    public void Who_stays_overnight_gets_a_memory_and_then_the_days_gift()
    {
        using var game = Begin();
        game.Clock.Pass(TimeSpan.FromHours(15).TotalSeconds);
        game.WaitFor(DiaryBFDModalWithClosePopup.Moment, 10);
        game.Pass(3);
        Assert.False(game.Ask(() => Zell.PopUp.IsPopupEnabled(DailyRewardPopup.Name + "(Clone)")));
        game.Click("Close");
        game.WaitFor(DailyRewardPopup.Name, 5);
        Assert.False(game.Ask(static () => MarivelGameManager.Moments.CanReleseMoment()));
    }

    private static Play Begin()
    {
        var game = Home.Of(1);
        game.WaitFor(() => Announcements.AreOver, 5);
        return game;
    }

    private static SKBitmap Picture(Play game, MomentMemory memory)
    {
        var file = game.Ask(() => SystemPicture.GetTextureFileSavePath(memory.File));
        game.WaitFor(() => File.Exists(file), 2);
        var picture = SKBitmap.Decode(file);
        Assert.Equal(MomentCapture.Size, picture.Info.Size);
        return picture;
    }

    private static int Count(SKBitmap picture, SKColor colour) =>
        picture.Pixels.Count(pixel => Math.Abs(pixel.Red - colour.Red) + Math.Abs(pixel.Green - colour.Green) + Math.Abs(pixel.Blue - colour.Blue) < 24);
}
