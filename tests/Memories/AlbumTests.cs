using Marivel.Game.Memories;
using Marivel.Game.People;
using Marivel.Look.Kit;
using Marivel.Look.Recipes;
using Marivel.Tests.House;

namespace Marivel.Tests.Memories;

public sealed class AlbumTests
{
    [Fact]
    public void The_first_photo_is_the_players_to_take()
    {
        using var game = Begin(0);
        game.WaitFor("Memories_First");
        game.Picture("album-empty");
        game.Click("Camera");
        game.WaitFor("Shutter");
        Assert.Equal(1, game.Ask(static () => Zell.PopUp.NavigationStackCount));
    }

    [Fact]
    public void Hundreds_of_photos_cost_no_more_than_those_in_view()
    {
        using var game = Begin(500);
        Assert.InRange(game.Ask(static () => Scenes.FindAll<Photo>().Count), 8, 16);
        Assert.Equal("499", game.Ask(static () => Scenes.Find<Photo>()!.Caption.Text));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Do(static () => Zell.PopUp.Open("MemoriesPopup"));
        game.Click("ScrollBar");
        game.WaitUntilQuiet();
        Assert.InRange(game.Ask(static () => Scenes.Find<MemoriesController>()!.Scroller.Progress), 0.4f, 0.6f);
        game.Wheel("ScrollBar", 500);
        game.WaitUntilQuiet();
        Assert.Equal(0, game.Ask(static () => Scenes.Find<MemoriesController>()!.Scroller.Progress));
        game.Wheel("Memories", -500);
        game.WaitUntilQuiet();
        Assert.True(game.Ask(static () => Scenes.FindAll<Photo>().Exists(static photo => photo.Caption.Text == "0")));

        // Photos come into view while others look which of them is the next to be read.
        for (var height = 600; height < 1100; height += 100)
        {
            game.Device.Desktop.Pixels = new SKSizeI(1024, height);
            game.Frame();
            game.Do(static () => Scenes.Find<MemoriesController>()!.Scroller.Offset -= 500);
            game.Pass(0.3);
        }
    }

    [Fact]
    public void Nothing_moves_before_whoever_takes_the_scroll_bar_does()
    {
        using var game = Begin(12);
        var bar = game.Ask(static () => ((Control)Scenes.FindByName("ScrollBar")!).OnScreen);
        var (taken, lower) = (new Vector2(bar.MidX, bar.Top + 0.4f * bar.Height), new Vector2(bar.MidX, bar.Top + 0.5f * bar.Height));
        game.Do(() => Pointer.Press(taken));
        game.Frame();
        Assert.Equal(0, Scrolled());
        game.Do(() => Pointer.Move(lower));
        game.Frame();
        Assert.InRange(Scrolled(), 0.1f, 0.5f);
        game.Do(() => Pointer.Release(lower));

        float Scrolled() => game.Ask(static () => Scenes.Find<MemoriesController>()!.Scroller.Progress);
    }

    [Theory]
    [InlineData("""{}""", 0)]
    [InlineData("""{"systemPicturesData":null}""", 0)]
    [InlineData("""{"systemPicturesData":[{"playerPrefKey":"a","caption":"{\"","date":"","width":4,"height":3},{"playerPrefKey":"b","caption":"","date":"","width":"x","height":3},{"playerPrefKey":"c"}]}""", 2)]
    [InlineData("""{"systemPicturesData":[{"playerPrefKey":"a","caption":"","date":""},{"playerPrefKey":"b",caption":"","date":""},null,{"playerPrefKey":"c","caption":"","date":""}]}""", 2)]
    public void A_damaged_list_keeps_the_photos_that_are_whole_and_takes_new_ones(string list, int whole)
    {
        using var game = new Play();
        game.Do(() => SaveManager.SetPersistentVariable("User", "SystemPicturesDataList", list));
        Assert.Equal(whole, game.Ask(static () => PhotoMemory.All.Count()));
        Assert.Equal(whole == 0 ? 0 : 1, game.Errors.Count);
        game.Do(static () => PhotoMemory.Add("new", DateTime.Today, new SKSizeI(4, 3)));
        game.Do(SaveManager.WriteChanges);
        using var later = Play.From(game.Save(), "2024-03-06 09:00", static () => { });
        Assert.Equal(whole + 1, later.Ask(static () => PhotoMemory.All.Count()));
        Assert.All(later.Ask(static () => PhotoMemory.All.ToArray()), static photo => Assert.NotNull(photo.Caption));
    }

    [Fact]
    public void Photos_are_leafed_through_and_taken_out()
    {
        using var game = Begin(3);
        game.Picture("album");
        game.Click("Memory");
        game.WaitUntilQuiet();
        Assert.Equal("2", Shown(game));
        game.Strike(Key.Left);
        Assert.Equal("2", Shown(game));
        game.Strike(Key.Right);
        Assert.Equal("1", Shown(game));
        game.Picture("album-near");
        // On the way to a button nobody leaves the photo that they mean.
        game.Do(static () => Screen.Focus = (Control)Scenes.FindByName("Share")!);
        game.Strike(Key.Left);
        Assert.Equal(("Delete", "1"), (game.Ask(static () => Screen.Focus!.Name), Shown(game)));
        game.Click("Delete");
        game.WaitUntilQuiet();
        game.Click("No");
        game.WaitUntilQuiet();
        Assert.Equal(3, game.Ask(static () => PhotoMemory.All.Count()));
        game.Click("Delete");
        game.Click("Yes");
        game.WaitUntilQuiet();
        Assert.Equal("0", Shown(game));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        Assert.Equal(["2", "0"], game.Ask(static () => Scenes.FindAll<MemoriesRowCellView>().Select(static cell => cell.Memory.Caption)));
        game.Do(static () => SaveManager.RestoreBackup(SaveManager.MakeBackup()));
        Assert.Equal(["0", "2"], game.Ask(static () => PhotoMemory.All.Select(static photo => photo.Caption)));
    }

    [Fact]
    public void Whoever_taps_a_photo_opens_it_and_presses_none_of_the_buttons_that_a_mouse_finds_there()
    {
        using var game = Begin(3);
        var hidden = game.Ask(static () => Middle("Delete"));
        game.Do(() => Pointer.Press(hidden));
        game.Pass(0.1);
        game.Do(() => Pointer.Release(hidden));
        game.WaitUntilQuiet();
        Assert.Equal("2", Shown(game));
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Do(static () => Pointer.Move(Middle("Memory")));
        game.Pass(0.5);
        game.Click("Delete");
        game.WaitFor("No");
    }

    /// <summary>Of some photos in the album the bin lies just where the question's yes comes up.</summary>
    [Fact]
    public void Whoever_clicks_the_bin_twice_at_leisure_is_asked_before_the_photo_goes()
    {
        using var game = Begin(12);
        game.Do(static () => MemoriesDeletePopup.Ask(PhotoMemory.All.First(), static () => { }));
        game.WaitUntilQuiet();
        var yes = game.Ask(static () => Middle("Yes"));
        game.Click("No");
        game.WaitUntilQuiet();
        game.Do(() =>
        {
            Scenes.Find<MemoriesController>()!.Scroller.Offset += Bin(yes).Y - yes.Y;
            Pointer.Move(yes);
        });
        game.Pass(1);
        for (var click = 0; click < 2; click++)
        {
            game.Click(yes.X, yes.Y);
            game.Pass(0.6);
        }
        game.WaitFor("Yes");
        Assert.Equal(12, game.Ask(static () => PhotoMemory.All.Count()));
        game.Click("Yes");
        Assert.Equal(11, game.Ask(static () => PhotoMemory.All.Count()));

        static Vector2 Bin(Vector2 above) => Scenes.FindAll<IconButton>().Where(static each => each.Name == "Delete")
            .Select(static each => new Vector2(each.OnScreen.MidX, each.OnScreen.MidY))
            .First(bin => Math.Abs(bin.X - above.X) < 100 && bin.Y > above.Y);
    }

    [Theory]
    [InlineData("Our first evening", "Our first evening #Marivel")]
    [InlineData("", null)]
    public void A_card_goes_to_the_players_pictures_and_its_text_to_the_clipboard(string caption, string? text)
    {
        var desktop = new SharingDesktop();
        using var game = Begin(1, desktop);
        game.Do(() => SecondCameraShare.Share(Captioned(caption), "Test"));
        game.WaitFor("Share_Saved");
        game.Pass(0.5);
        game.Picture("share");
        using var card = SKBitmap.Decode(desktop.Shared);
        Assert.Equal((1024, 1024), (card.Width, card.Height));
        Assert.InRange(card.GetPixel(0, 0).Red, 220, 255);
        Assert.Equal("Image.png", desktop.Name);
        Assert.Contains(
            text is null ? game.Ask(static () => Enumerable.Range(1, 5).Select(static i => Texts.L($"Share_Screen_{i}") + " #Marivel").ToArray()) : [text],
            each => each == desktop.Clipboard);
        game.Click("Toast");
        Assert.Equal("/pictures", desktop.Opened?.LocalPath);

        static PhotoMemory Captioned(string caption)
        {
            var photo = PhotoMemory.All.First();
            photo.Caption = caption;
            return photo;
        }
    }

    [Fact]
    public void A_photo_that_is_on_another_device_says_so_and_is_not_shared_blank()
    {
        var desktop = new SharingDesktop();
        using var game = Begin(5, desktop);
        game.WaitFor("Cloud_Photos");
        game.Picture("album-elsewhere");
        game.Click("Memory");
        game.WaitUntilQuiet();
        Assert.NotEmpty(game.Ask(static () => Scenes.Find<MemoriesCloseUpPopup>()!.Stage.Photo!.Print.FindAll<Label>()));
        game.Picture("photo-elsewhere");
        game.Click("Share");
        game.WaitFor("Share_Failed");
        Assert.Empty(desktop.Shared);
    }

    /// <summary>In a home from another device the memories' pictures are taken anew as the album opens.</summary>
    [Fact]
    public void Pictures_that_are_taken_anew_while_one_photo_is_looked_at_are_in_the_album_afterwards()
    {
        using var game = Begin(0);
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Do(static () =>
        {
            for (var memory = 0; memory < 9; memory++)
                MarivelGameManager.Moments.SetVarsForNormalMoment();
        });
        game.Pass(5);
        game.Do(static () =>
        {
            foreach (var memory in MomentMemory.All)
                File.Delete(SystemPicture.GetTextureFileSavePath(memory.File));
            Zell.PopUp.Open("MemoriesPopup");
        });
        game.Frame();
        game.Frame();
        game.Do(static () => Scenes.Find<MemoriesRowCellView>()!.Clicked.Raise());
        game.Pass(5);
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Pass(1);
        Assert.All(game.Ask(static () => Scenes.FindAll<Photo>().Select(static photo => photo.Print.IsBlank).ToArray()), Assert.False);
    }

    [Fact]
    public void Long_names_leave_the_photo_on_a_card_free()
    {
        using var game = Begin(1);
        game.Do(static () =>
        {
            GivenNames.Write(GivenNames.MainCharacter, "Maximiliane W.");
            GivenNames.Write(GivenNames.Partner, "Bartholomew II");
            PetStoreHelper.SetPets([new() { PetId = "1", PetConfigName = "Cat000", PetName = "Mister Muffin", PetType = PetType.Cat }]);
            SecondCameraShare.Share(PhotoMemory.All.First(), "Test");
        });
        game.WaitFor("ShareCard");
        game.WaitUntilQuiet();
        game.Picture("share-long-names");
        var (photo, names) = game.Ask(static () =>
        {
            var card = Scenes.Find<ShareCard>()!;
            return (card.Find<Photo>()!.OnScreen, card.FindAll<Label>().Single(static label => label.Text.Contains("Muffin")).OnScreen);
        });
        Assert.InRange(names.Top, photo.Bottom, photo.Bottom + 40);
    }

    [Theory]
    [InlineData(1, "Ana, Leo and Mist")]
    [InlineData(2, "Ana and Leo")]
    public void A_card_names_no_pet_that_may_not_be_on_the_photo(int pets, string names)
    {
        using var game = Begin(1);
        game.Do(() =>
        {
            GivenNames.Write(GivenNames.MainCharacter, "Ana");
            GivenNames.Write(GivenNames.Partner, "Leo");
            foreach (var name in new[] { "Mist", "Rex" }.Take(pets))
                PetStoreHelper.AddPet("Cat000", name, PetType.Cat);
            SecondCameraShare.Share(PhotoMemory.All.First(), "Test");
        });
        game.WaitFor(names);
    }

    [Theory]
    [InlineData("Accept", "Ours")]
    [InlineData("next", "Ours")]
    [InlineData("Close", "Ours")]
    [InlineData("", "Ours")]
    [InlineData("Cancel", "2")]
    [InlineData("Escape", "2")]
    public void What_is_written_on_a_photo_counts_unless_it_is_refused(string way, string caption)
    {
        using var game = Begin(3);
        game.Click("Memory");
        game.WaitUntilQuiet();
        game.Click("Edit");
        game.Type("Ours");
        Assert.Equal("Ours", Shown(game));
        if (way == "Escape")
            game.Strike(Key.Escape);
        else if (way != "")
            game.Click(way);
        using var later = Play.From(game.Save(), "2024-03-06 09:00", static () => { });
        Assert.Equal(["0", "1", caption], later.Ask(static () => PhotoMemory.All.Select(static photo => photo.Caption)));
    }

    [Fact]
    public void Photos_on_which_nobody_has_written_tell_what_they_could_be_called_or_their_day()
    {
        using var game = Begin(1);
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        var moment = game.Ask(static () =>
        {
            PhotoMemory.All.First().Caption = "";
            MarivelGameManager.Moments.SetVarsForNormalMoment();
            Zell.PopUp.Open("MemoriesPopup");
            return MarivelGameManager.Moments.StartItemMoment!;
        });
        game.WaitUntilQuiet();
        Assert.Equal([game.Ask(() => moment.Suggestion), "5 March 2021"], game.Ask(static () => Scenes.FindAll<Photo>().Select(static photo => photo.Caption.Text)));
        game.Do(() => moment.Caption = "Ours!");
        game.Pass(1);
        Assert.Equal(("Ours!", Palette.Plum), game.Ask(static () => (Scenes.Find<Photo>()!.Caption.Text, Scenes.Find<Photo>()!.Caption.Style.Color)));
    }

    private static Vector2 Middle(string name) => Scenes.FindByName(name) is Control { OnScreen: var area } ? new(area.MidX, area.MidY) : default;

    private static string Shown(Play game) => game.Ask(static () => Scenes.Find<MemoriesCloseUpPopup>()!.Stage.Photo!.Caption.Text);

    /// <summary>The album is open and holds so many photos, captioned with their numbers.</summary>
    private static Play Begin(int photos, Desktop? desktop = null)
    {
        var game = Home.Of(1, desktop: desktop);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(() =>
        {
            var list = MarivelGameManager.GetSystemPicturesDataList();
            for (var i = 0; i < photos; i++)
                list.SystemPicturesData.Add(new SystemPictureData($"SYSTEM_PICTURE_{i}", $"{i}", $"03/05/2021 14:{i / 60:00}:{i % 60:00}", 1024, 1024));
            MarivelGameManager.UpdateSystemPicturesDataList(list);
            using var picture = Camera.Main.Photograph(new SKSizeI(512, 512));
            for (var i = 0; i < Math.Min(photos, 3); i++)
                SystemPicture.WriteTextureFile($"SYSTEM_PICTURE_{i}", picture);
            Zell.PopUp.Open("MemoriesPopup");
        });
        game.WaitUntilQuiet();
        return game;
    }

    private sealed class SharingDesktop : Desktop
    {
        public byte[] Shared { get; private set; } = [];

        public string Name { get; private set; } = "";

        public Uri? Opened { get; private set; }

        public override string? Share(string name, ReadOnlySpan<byte> content)
        {
            (Name, Shared) = (name, content.ToArray());
            return "/pictures";
        }

        public override void Open(Uri address) => Opened = address;
    }
}
