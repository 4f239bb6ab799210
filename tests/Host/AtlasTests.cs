namespace Marivel.Tests.Host;

public sealed class AtlasTests
{
    private static readonly SKColor[] colours = [SKColors.Red, SKColors.Blue, SKColors.Lime, SKColors.Yellow];

    [Fact]
    public void Pictures_that_nobody_sees_give_their_room_back_and_are_never_missing_when_seen_again()
    {
        using var mayLoad = new ManualResetEventSlim(true);
        var loads = new int[32];
        var pictures = Enumerable.Range(0, loads.Length).Select(i => new Picture("test", new SKSizeI(700, 700), () => Load(i), new SKPoint(350, 350), 700)).ToArray();
        using var game = new Play(() => Array.ForEach(pictures, static each => Scenes.Add(new Sprite(each))));
        var atlas = game.Device.Atlas;
        Draw(seconds: 1);
        var before = atlas.PageCount;
        var pattern = game.Ask(() => atlas.Find(pictures[2])!.Pattern(atlas, new SKSize(350, 350)).Shader);
        game.Do(() => Scenes.FindAll<Sprite>().Skip(1).ToList().ForEach(static each => each.DestroyNow()));
        Draw(seconds: 70);

        Assert.InRange(atlas.PageCount, 1, before - 2);
        Assert.Equal(0, pattern.Handle);
        Assert.Equal((1, colours[0]), (loads[0], game.PixelAt(960, 540)));

        // Not yet loaded again, they are seen as far as they are remembered.
        mayLoad.Reset();
        atlas.LoadsAtOnce = false;
        for (var i = 1; i < pictures.Length; i++)
        {
            game.Do(() => Scenes.Add(new Sprite(pictures[i]) { Order = i }));
            Assert.Equal(colours[i % colours.Length], game.PixelAt(960, 540));
        }
        mayLoad.Set();
        game.Do(() => atlas.Wait().Dispose());
        Assert.Equal(colours[^1], game.PixelAt(960, 540));
        Assert.InRange(loads.Sum(), loads.Length + 8, 2 * loads.Length - 1);

        SKImage Load(int number)
        {
            mayLoad.Wait();
            Interlocked.Increment(ref loads[number]);
            using var surface = SKSurface.Create(new SKImageInfo(700, 700));
            surface.Canvas.Clear(colours[number % colours.Length]);
            return surface.Snapshot();
        }

        void Draw(double seconds)
        {
            using var recorder = new SKPictureRecorder();
            for (var left = seconds; left > 0; left -= 0.25)
            {
                game.Frame(0.25, recorder.BeginRecording(SKRect.Create(1920, 1080)));
                recorder.EndRecording().Dispose();
            }
        }
    }

    [Fact]
    public void Whoever_comes_home_after_having_looked_at_much_else_finds_nothing_missing()
    {
        using var mayLoad = new ManualResetEventSlim(true);
        var home = Large(SKColors.Red);
        using var game = new Play(() => Scenes.Add(new Sprite(home)));
        Draw();
        for (var round = 0; round < 3; round++)
        {
            game.Do(() =>
            {
                Scenes.FindAll<Sprite>().ForEach(static each => each.DestroyNow());
                for (var i = 0; i < 30; i++)
                    Scenes.Add(new Sprite(Large(SKColors.Blue)));
            });
            Draw();
        }
        mayLoad.Reset();
        game.Device.Atlas.LoadsAtOnce = false;
        game.Do(() => Scenes.Add(new Sprite(home) { Order = 1 }));
        Assert.Equal(SKColors.Red, game.PixelAt(960, 540));
        mayLoad.Set();

        Picture Large(SKColor colour) => new("test", new SKSizeI(700, 700), () =>
        {
            mayLoad.Wait();
            using var surface = SKSurface.Create(new SKImageInfo(700, 700));
            surface.Canvas.Clear(colour);
            return surface.Snapshot();
        }, new SKPoint(350, 350), 700);

        void Draw()
        {
            using var recorder = new SKPictureRecorder();
            for (var left = 70.0; left > 0; left -= 0.25)
            {
                game.Frame(0.25, recorder.BeginRecording(SKRect.Create(1920, 1080)));
                recorder.EndRecording().Dispose();
            }
        }
    }

    [Fact]
    public void A_painted_picture_is_there_at_once_however_long_it_was_gone()
    {
        var takes = TimeSpan.Zero;
        var face = new Picture("face", new SKSizeI(900, 900), scale =>
        {
            Thread.Sleep(takes);
            return Fill(SKColors.Red, scale);
        }, new SKPoint(450, 450), 900);
        using var game = new Play(() => Scenes.Add(new Sprite(face) { Scale = new Vector2(0.3f) }));
        game.Device.Atlas.LoadsAtOnce = true;
        Show(static () => { });
        Show(static () => Scenes.Find<Sprite>()!.Scale = Vector2.One);
        // So many others come and go that not even a small copy is left.
        for (var round = 0; round < 3; round++)
        {
            Show(static () =>
            {
                Scenes.Find<Sprite>()!.DestroyNow();
                for (var i = 0; i < 60; i++)
                    Scenes.Add(new Sprite(new Picture("other", new SKSizeI(900, 900), static () => Fill(SKColors.Blue, 1), new SKPoint(450, 450), 900)));
            });
            Show(static () => Scenes.FindAll<Sprite>().Skip(1).ToList().ForEach(static each => each.DestroyNow()));
        }
        game.Device.Atlas.LoadsAtOnce = false;
        takes = TimeSpan.FromSeconds(0.3);
        game.Do(() => Scenes.Add(new Sprite(face) { Order = 1 }));
        Assert.Equal(SKColors.Red, game.PixelAt(960, 540));

        void Show(Action change)
        {
            game.Do(change);
            using var recorder = new SKPictureRecorder();
            for (var left = 70.0; left > 0; left -= 0.25)
            {
                game.Frame(0.25, recorder.BeginRecording(SKRect.Create(1920, 1080)));
                recorder.EndRecording().Dispose();
            }
        }

        static SKImage Fill(SKColor colour, float scale)
        {
            using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(900 * scale), (int)MathF.Ceiling(900 * scale)));
            surface.Canvas.Clear(colour);
            return surface.Snapshot();
        }
    }

    [Fact]
    public void A_blink_that_was_only_seen_from_afar_waits_until_it_is_sharp()
    {
        using var mayPaint = new ManualResetEventSlim(true);
        var (open, shut) = (Eyes(SKColors.Red), Eyes(SKColors.Blue));
        using var game = new Play(() => Array.ForEach([open, shut], static each => Scenes.Add(new Sprite(each) { Scale = new Vector2(0.3f) })));
        game.See().Dispose();
        game.Do(() =>
        {
            Scenes.FindAll<Sprite>().ForEach(static each => each.DestroyNow());
            Scenes.Add(new Sprite(open) { Lingers = true });
        });
        game.See().Dispose();
        mayPaint.Reset();
        game.Device.Atlas.LoadsAtOnce = false;
        game.Do(() => Scenes.Find<Sprite>()!.Picture = shut);
        Assert.Equal(SKColors.Red, game.PixelAt(960, 540));
        mayPaint.Set();
        game.Do(() => game.Device.Atlas.Wait().Dispose());
        Assert.Equal(SKColors.Blue, game.PixelAt(960, 540));

        Picture Eyes(SKColor colour) => new("eyes", new SKSizeI(900, 900), scale =>
        {
            mayPaint.Wait();
            using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(900 * scale), (int)MathF.Ceiling(900 * scale)));
            surface.Canvas.Clear(colour);
            return surface.Snapshot();
        }, new SKPoint(450, 450), 900);
    }

    [Theory]
    [InlineData(3000, 100, 500, 0)]
    [InlineData(100, 1500, 0, 200)]
    public void A_picture_larger_than_a_page_is_whole_beside_others(int width, int height, int x, int y)
    {
        using var game = new Play(() => Array.ForEach([(100, 100), (width, height)], static size =>
            Scenes.Add(new Sprite(new Picture("test", new(size.Item1, size.Item2), () => Corner(size.Item1, size.Item2), new(size.Item1 / 2f, size.Item2 / 2f), 300)))));
        game.Frame(0.1, new SKCanvas(new SKBitmap(1, 1)));
        Assert.Equal((SKColors.Blue, SKColors.Red), (game.PixelAt(960, 540), game.PixelAt(960 + x, 540 + y)));
    }

    [Fact]
    public void Pictures_on_small_cards_take_little_memory()
    {
        using var game = new Play(static () =>
        {
            var cards = new Row { Place = Place.TopLeft() };
            for (var i = 0; i < 12; i++)
                cards.Add(new Image(new Picture("test", new SKSizeI(901, 901), static () => Corner(901, 901))) { Width = 100, Height = 100 });
            Scenes.Add(new Canvas { Children = { cards } });
        });
        Assert.Equal((SKColors.Blue, SKColors.Red), (game.PixelAt(1164, 64), game.PixelAt(1176, 76)));
        game.Frame(0.1, new SKCanvas(new SKBitmap(1, 1)));
        Assert.InRange(game.Device.Atlas.PageCount, 1, 3);
    }

    /// <summary>Blue, with red from seven tenths on in either direction.</summary>
    private static SKImage Corner(int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.Clear(SKColors.Red);
        surface.Canvas.DrawRect(0, 0, width * 0.7f, height * 0.7f, new SKPaint { Color = SKColors.Blue });
        return surface.Snapshot();
    }
}
