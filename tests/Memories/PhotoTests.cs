using Marivel.Game.House;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;
using Marivel.Look;
using Marivel.Look.Kit;
using Marivel.Look.People;
using Marivel.Tests.House;

namespace Marivel.Tests.Memories;

public sealed class PhotoTests
{
    private static List<PhotoMemory> Photos => [.. PhotoMemory.All];

    [Fact]
    public void Two_quick_clicks_take_one_photo_of_what_the_finder_frames()
    {
        using var game = WithCamera("2021-03-05 14:00", new SKSizeI(1024, 600));
        var taken = 0;
        game.Do(() => Deeds.Done.Add(deed => taken += deed == Quest.TakePicture ? 1 : 0));
        game.Clock.Pass((new DateTime(2021, 3, 5, 14, 7, 9) - game.Device.Clock.Now).TotalSeconds);
        game.Strike(Key.Space);
        game.Strike(Key.Space);
        game.WaitUntilQuiet();
        game.Picture("photo");
        var photo = Assert.Single(game.Ask(static () => Photos));
        Assert.Equal("SYSTEM_PICTURE_03/05/2021 14:07:09", photo.File);
        Assert.Equal(1, taken);
        var file = Path.Combine(game.Device.DataFolder, "SystemPictures", "SYSTEM_PICTURE_03_05_2021_14_07_09.png");
        using (var picture = SKBitmap.Decode(file))
            Assert.Equal((1024, 1024), (picture.Width, picture.Height));
        Assert.Equal("SYSTEM_PICTURE_03/05/2021 14:07:09 2", game.Ask(static () => PhotoMemory.KeyFor(new DateTime(2021, 3, 5, 14, 7, 9))));

        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.True(game.Ask(static () => Zell.PopUp.Top is PictureCameraController));
    }

    [Theory]
    [InlineData(0.02)]
    [InlineData(0.1)]
    public void Whoever_has_heard_the_shutter_has_the_photo_though_the_window_closes_at_once(double seconds)
    {
        using var game = WithCamera("2021-03-05 14:00", new SKSizeI(1024, 600));
        game.Device.Atlas.LoadsAtOnce = false;
        game.Do(static () => Scenes.Find<PictureCameraController>()!.TakePicture());
        game.Pass(seconds);
        using var later = Play.From(game.Save(), "2021-03-05 15:00");
        Assert.Single(later.Ask(static () => Photos));
    }

    [Fact]
    public void Nobody_blinks_on_a_photo()
    {
        using var game = Home.Of(1);
        game.WaitFor("TopBar");
        var person = game.Ask(static () => new Figure(new Person(), "Somebody") { Gaze = Gaze.Ahead });
        game.Do(() => Scenes.Add(person));
        game.Pass(10);
        var face = game.Ask(() => person.FindAll<Sprite>().Find(static sprite => sprite is { Name: "Face", Picture: not null })!);
        for (var blink = 0; blink < 3; blink++)
        {
            var open = face.Picture;
            game.WaitFor(() => face.Picture != open, 10);
            game.Do(static () => WorldspaceCapture.Capture(default, 1).Dispose());
            Assert.Equal(open, face.Picture);
        }
    }

    [Fact]
    public void Behind_the_lens_everybody_goes_on_living_undisturbed()
    {
        using var game = WithCamera("2024-03-05 09:59", new SKSizeI(1728, 972));
        var view = game.Ask(static () => Camera.Main.Position);
        game.DragBy("Finder", 900, 0);
        Assert.Equal(view, game.Ask(static () => Camera.Main.Position));
        Assert.InRange(game.Ask(static () => Scenes.Find<PictureCameraController>()!.Finder.OnScreen.Right), 1700, 1920);
        var side = game.Ask(Side);
        game.Do(static () => Pointer.Key(Key.S));
        game.Pass(1);
        game.Do(static () => Pointer.Key(Key.S, down: false));
        Assert.InRange(side - game.Ask(Side), 250, 350);
        game.Device.Desktop.Pixels = new SKSizeI(900, 972);
        game.Pass(0.2);
        game.Do(static () => Assert.InRange(Scenes.Find<PictureCameraController>()!.Finder.OnScreen.Right, 0, Screen.Size.X));
        game.Device.Desktop.Pixels = new SKSizeI(1728, 972);
        game.Pass(0.2);
        game.Do(static () => Assert.IsNotAssignableFrom<Control>(Pointer.Under(new Vector2(300, 900))[0]));
        game.Drag(new Vector2(400, 700), new Vector2(300, 700));
        Assert.NotEqual(view, game.Ask(static () => Camera.Main.Position));

        game.Pass(90);
        Assert.True(game.Ask(static () => Zell.PopUp.IsInTheWay && !MarivelGameManager.Curtain!.Owner.IsActive));
        game.Strike(Key.Escape);
        game.WaitFor(static () => MarivelGameManager.Curtain!.Owner.IsActive, 5, "No curtain came");
        Assert.Equal(Bars.All, game.Ask(static () => Zell.PopUp.Around.Bars));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_lens_comes_near_and_leaves_the_view_as_it_was_also_if_it_closes_while_it_still_zooms(bool byWheel)
    {
        using var game = Home.Of(1);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        var view = game.Ask(View);
        game.Do(PictureCameraController.ShowCamera);
        game.WaitUntilQuiet();
        var near = game.Ask(View).Size;
        Assert.InRange(near, 0, view.Size * 0.75f);
        game.Click("plus");
        game.WaitUntilQuiet();
        Assert.InRange(game.Ask(View).Size, 0, near * 0.9f);
        // Whoever is quick leaves while it is still on its way.
        if (byWheel)
            game.Do(static () => Pointer.Wheel(new Vector2(400, 500), new(0, -3)));
        else
            game.Click("minus");
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.Equal(view, game.Ask(View));
        // Or comes back while the view is still on its way home.
        game.Do(PictureCameraController.ShowCamera);
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.Pass(0.1);
        game.Do(PictureCameraController.ShowCamera);
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.Equal(view, game.Ask(View));

        static (Vector2 Place, float Size) View() => (Camera.Main.Position, Camera.Main.Size);
    }

    [Fact]
    public void The_finder_shows_nothing_that_the_photo_leaves_out()
    {
        using var game = Home.Of(1);
        game.WaitFor("TopBar");
        game.Do(static () =>
        {
            MarivelGameManager.IdleLoopManager.SetNextPartnerReward(NTimeManager.CurrentTime.AddHours(1));
            MarivelGameManager.IdleLoopManager.SetupPartnerLootbox();
        });
        game.WaitUntilQuiet();
        Assert.True(game.Ask(IsClockSeen));
        game.Do(PictureCameraController.ShowCamera);
        game.WaitUntilQuiet();
        Assert.False(game.Ask(IsClockSeen));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.True(game.Ask(IsClockSeen));

        static bool IsClockSeen() => Scenes.FindAll<Tag>().Exists(static tag => tag.Name == "GiftClock");
    }

    /// <summary>The arrow to a new machine takes the place of its balloon, also in the moment in which the camera closes.</summary>
    [Fact]
    public void The_balloon_over_the_arcade_is_seen_after_a_photo_from_the_time_of_the_arrow()
    {
        using var game = Home.Of(1);
        game.WaitFor("TopBar");
        game.Do(static () => SaveManager.SetPersistentVariable("Minigames", "TutorialStep", 1));
        game.WaitUntilQuiet();
        game.Do(PictureCameraController.ShowCamera);
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Do(static () => TutorialManager.ForceFinish(TutorialKeys.ExtendedTutorial_Minigames));
        game.WaitUntilQuiet();
        Assert.True(game.Ask(static () => Scenes.FindByName("Arcade")!.Find<Balloon>()) is { Opacity: 1 });
    }

    [Fact]
    public void What_is_typed_on_a_photo_counts_when_it_is_accepted()
    {
        using var game = Home.Of(1);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        var closed = 0;
        game.Do(() => DiaryBFDModalWithClosePopup.Show(PhotoMemory.Add("SYSTEM_PICTURE_LATE", new DateTime(2021, 3, 5), new SKSizeI(4, 3)), () => closed++));
        game.WaitUntilQuiet();
        var print = game.Ask(static () => Scenes.Find<DiaryBFDModalWithClosePopup>()!.Stage.Photo!.Print);
        Assert.True(print.IsBlank);
        Assert.False(Directory.Exists(game.Ask(SystemPicture.GetTextureFileDirectory)));
        game.Do(static () =>
        {
            using var late = SKImage.Create(new SKImageInfo(4, 3));
            SystemPicture.WriteTextureFile("SYSTEM_PICTURE_LATE", late);
        });
        game.Pass(0.1);
        Assert.False(print.IsBlank);

        foreach (var (typed, key, caption) in new[] { ("No", Key.Escape, ""), ("The rug is theirs", Key.Enter, "The rug is theirs"), ("", Key.Escape, "The rug is theirs") })
        {
            game.Click("Edit");
            game.Type(typed);
            game.Strike(key);
            Assert.Equal(caption, game.Ask(static () => Photos[0].Caption));
        }
        Assert.Contains("The rug is theirs", game.Ask(SaveManager.MakeBackup));
        Assert.Equal(0, closed);
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.Equal(1, closed);
    }

    [Fact]
    public void What_is_deleted_of_a_long_date_can_be_typed_anew()
    {
        using var game = Home.Of(1);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(static () => Localization.SelectLanguage("es"));
        game.Do(static () => DiaryBFDModalWithClosePopup.Show(PhotoMemory.Add("SYSTEM_PICTURE_DATE", new DateTime(2021, 9, 25), new SKSizeI(4, 3), "DatePlace_DuckPond")));
        game.WaitUntilQuiet();
        game.Click("Edit");
        game.Strike(Key.End);
        game.Strike(Key.Backspace);
        game.Type("2");
        game.Strike(Key.Enter);
        Assert.Equal("Estanque de los patos, 25 de septiembre de 2022", game.Ask(static () => Photos[0].Caption));
    }

    [Fact]
    public void A_new_photo_is_as_large_as_before_after_a_look_at_its_card()
    {
        using var game = Home.Of(1);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(static () => DiaryBFDModalWithClosePopup.Show(PhotoMemory.Add("SYSTEM_PICTURE_NEW", new DateTime(2021, 3, 5), new SKSizeI(4, 3))));
        game.WaitUntilQuiet();
        var before = game.Ask(Seen);
        game.Click("Share");
        game.WaitFor(SecondCameraShare.Name);
        game.WaitUntilQuiet();
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.Equal(before, game.Ask(Seen));

        static SKRect Seen() => Scenes.Find<DiaryBFDModalWithClosePopup>()!.Stage.Photo!.OnScreen;
    }

    [Fact]
    public void The_selected_room_can_be_photographed()
    {
        using var game = Home.Of(2);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        SKImage? taken = null;
        game.Do(() => MarivelGameManager.WorldspaceCapture.CurrentRoomThumbnail(picture => taken = picture));
        game.WaitFor(() => taken is not null, 1);
        Assert.Equal((1024, 1024), (taken!.Width, taken.Height));
    }

    [Fact]
    public void Pictures_of_older_games_move_into_files_of_their_own()
    {
        using var game = new Play();
        game.Do(static () =>
        {
            const string key = "SYSTEM_PICTURE_03/05/2021 14:07:09";
            Device.Current.Preferences.Set(key, Convert.ToBase64String([1, 2, 3]));
            Assert.Equal([1, 2, 3], File.ReadAllBytes(SystemPicture.ReadTextureFile(key)));
            Assert.False(Device.Current.Preferences.Has(key));
            Assert.False(File.Exists(SystemPicture.ReadTextureFile("SYSTEM_PICTURE_LOST")));
        });
    }

    private static float Side() => Scenes.Find<PictureCameraController>()!.Finder.OnScreen.Width;

    private static Play WithCamera(string at, SKSizeI window)
    {
        var game = Home.Of(1, at);
        game.Device.Desktop.Pixels = window;
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(PictureCameraController.ShowCamera);
        game.WaitUntilQuiet();
        return game;
    }
}
