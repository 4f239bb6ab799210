using Marivel.Game;

namespace Marivel.Tests.Host;

/// <summary>Only what has changed is painted anew. Each frame is compared with one that is painted as a whole.</summary>
public sealed class LastPictureTests
{
    private static readonly Picture[] pictures = [.. Enumerable.Range(0, 6).Select(static i => Paint(i * 60))];
    private readonly Random random = new(7);

    [Fact]
    public void Whatever_happens_in_a_scene_is_seen()
    {
        var (house, figure, list, label) = (new SceneObject(), Figure(), List(), new Label("Hello, <wave>you</wave>!") { Place = Place.Top(20), Height = 80 });
        var burst = new Burst(pictures[0]) { Position = new Vector2(-4, 0), Life = 0.3f };
        var bar = new Image(pictures[1]) { Place = Place.TopLeft(30, 30), Width = 200, Height = 60, Fit = Fit.Stretch, Amount = 0.5f };
        var desktop = new Desktop { Pixels = new(960, 540) };
        using var game = new Play(() =>
        {
            for (var i = 0; i < 40; i++)
                house.Add(new Sprite(pictures[i % 6]) { Position = Anywhere(), Order = i });
            foreach (var each in new SceneObject[] { house, figure, burst, new Canvas { list, label, bar, new Button { Text = "Tap", Place = Place.Bottom(20) } } })
                Scenes.Add(each);
        }, desktop: desktop);
        Action[] happenings =
        [
            () => Any().Position += new Vector2(0.1f, 0.05f),
            () => Any().Angle += 20,
            () => Any().Color = SKColor.FromHsl(random.Next(360), 80, 70),
            () => Any().Order = random.Next(40),
            () => Any().Opacity = random.NextSingle(),
            () => Any().Look = (SpriteLook)random.Next(4),
            () => Any().Picture = pictures[random.Next(6)],
            () => Any().Destroy(),
            () => house.Add(new Sprite(pictures[random.Next(6)]) { Position = Anywhere(), Order = random.Next(40) }),
            () => figure.Opacity = random.Next(3) / 2f,
            () => figure.Light = SKColor.FromHsl(random.Next(360), 50, 80),
            () => figure.Find<Mask>()!.Position = new Vector2(random.NextSingle(), 0),
            () => figure.Order = random.Next(40),
            () => list.Offset += 7,
            () => label.Text = $"{random.Next(1000)} coins",
            () => label.Opacity = random.NextSingle(),
            () => bar.Amount = random.NextSingle(),
            () => bar.Active = !bar.Active,
            burst.Play,
            () => Camera.Main.Position += new Vector2(0.3f, 0),
            () => Camera.Main.Background = SKColor.FromHsl(random.Next(360), 50, 80),
            () => desktop.Pixels = new(900 + random.Next(100), 540),
            () => { },
        ];

        // Pictures are on their pages from the second frame on.
        game.See().Dispose();
        for (var round = 0; round < 5; round++)
        {
            foreach (var happening in happenings)
            {
                game.Do(happening);
                Compare(game, $"round {round}, happening {Array.IndexOf(happenings, happening)}");
            }
        }

        Sprite Any() => (Sprite)house.Children[random.Next(house.Children.Count)];
    }

    /// <summary>Texts that stand still are then painted only once.</summary>
    [Fact]
    public void Texts_look_the_same_while_all_around_them_moves()
    {
        var style = TextStyle.Plain with { Outline = SKColors.White, OutlineWidth = 6, Shadow = SKColors.Black.WithAlpha(90) };
        var house = new SceneObject();
        var label = new Label("Ärger, 12 coins", style) { Place = Place.Top(20), Height = 80 };
        var small = new Label("مرحبا") { Place = Place.TopLeft(41, 333) };
        using var game = new Play(() =>
        {
            for (var i = 0; i < 300; i++)
                house.Add(new Sprite(pictures[i % 6]) { Position = Anywhere() });
            Scenes.Add(house);
            Scenes.Add(new Canvas { label, small });
        }, desktop: new Desktop { Pixels = new(1001, 540) });
        game.See().Dispose();
        Action[] happenings = [() => { }, () => label.Text = "13 coins", () => label.Position = new(0.4f, 3), () => label.Opacity = 0.4f, () => small.Scale = new(1.3f), () => { }];
        foreach (var happening in happenings)
        {
            game.Do(happening);
            for (var i = 0; i < 20; i++)
            {
                game.Do(() => house.Position = new Vector2(i % 7, i % 5) / 10);
                Compare(game, $"happening {Array.IndexOf(happenings, happening)}, frame {i}");
            }
        }
    }

    /// <summary>What lies still behind something that moves is painted only once.</summary>
    [Fact]
    public void What_lies_behind_a_moving_thing_is_never_out_of_date()
    {
        var (house, figure, late) = (new SceneObject(), Figure(), new Sprite(pictures[4]) { Order = 3 });
        figure.Position = default;
        using var game = new Play(() =>
        {
            for (var i = 0; i < 40; i++)
                house.Add(new Sprite(pictures[i % 6]) { Position = new(random.NextSingle() * 4 - 2, random.NextSingle() * 4 - 2), Order = i, Opacity = i % 3 / 2f });
            Scenes.Add(house);
            Scenes.Add(figure);
        }, desktop: new Desktop { Pixels = new(1003, 541) });
        Action[] happenings =
        [
            () => { },
            () => Any().Angle += 20,
            () => Any().Order = 39,
            () => Any().Destroy(),
            () => house.Add(late),
            () => late.Position += new Vector2(0.5f, 0),
            () => figure.Opacity = 0.5f,
            () => figure.Order = 5,
            () => figure.Order = 60,
            () => late.Order = 70,
            () => Camera.Main.Background = SKColors.Coral,
            () => Camera.Main.Position += new Vector2(0.01f, 0),
        ];
        game.See().Dispose();
        foreach (var happening in happenings)
        {
            game.Do(happening);
            for (var i = 0; i < 14; i++)
            {
                game.Do(() => figure.Children[^1].Angle += 3);
                if (i % 3 == 0)
                    Compare(game, $"happening {Array.IndexOf(happenings, happening)}, frame {i}");
                else
                    game.See().Dispose();
            }
        }

        Sprite Any() => (Sprite)house.Children[random.Next(30)];
    }

    /// <summary>What changes there isn't painted, but is there as soon as it can be seen.</summary>
    [Fact]
    public void What_lies_behind_others_is_never_out_of_date()
    {
        var (house, sign) = (new SceneObject(), new ColorPlane(SKColors.Orange) { Place = Place.TopLeft(100, 80), Width = 900, Height = 600 });
        var (cover, screen) = (new ColorPlane(SKColors.Teal, SKColors.Navy) { Place = Place.Fill, Active = false }, new Canvas());
        var front = new Sprite(pictures[1]) { Layer = SortingLayer.OverUI };
        using var game = new Play(() =>
        {
            for (var i = 0; i < 12; i++)
                house.Add(new Sprite(pictures[i % 6]) { Position = Anywhere(), Order = i });
            screen.Add(sign);
            screen.Add(cover);
            Array.ForEach([house, screen, front], static each => Scenes.Add(each));
        }, desktop: new Desktop { Pixels = new(1003, 541) });
        Action[] happenings =
        [
            () => { },
            () => sign.Opacity = 0.5f,
            () => sign.Opacity = 1,
            () => sign.Position += new Vector2(30.3f, 7),
            () => sign.Active = false,
            () => sign.Active = true,
            () => sign.Angle += 90,
            () => sign.Scale = new(0.8f),
            () => screen.Layer = SortingLayer.Default,
            () => screen.Order = 60,
            () => screen.Order = -60,
            () => screen.Layer = SortingLayer.UI,
            () => cover.Active = true,
            () => front.Position += new Vector2(0.5f, 0),
            () => cover.Opacity = 0.5f,
            () => cover.Opacity = 1,
            () => cover.Active = false,
        ];
        game.See().Dispose();
        foreach (var happening in happenings)
        {
            game.Do(happening);
            for (var i = 0; i < 3; i++)
            {
                Compare(game, $"happening {Array.IndexOf(happenings, happening)}, frame {i}");
                game.Do(() => house.Children[random.Next(12)].Position = Anywhere());
            }
        }
    }

    [Fact]
    public void The_window_is_given_only_what_it_does_not_show_yet()
    {
        var (all, sprite, shown) = (SKRectI.Create(1920, 1080), new Sprite(pictures[0]), new Shown { IsHeld = true });
        using var game = new Play(() => Scenes.Add(sprite));
        using var window = SKSurface.Create(new SKImageInfo(all.Width, all.Height));
        for (var i = 0; i < 3; i++)
            Look();

        Assert.Empty(Look());
        game.Do(() => sprite.Position = new(0.5f, 0));
        Assert.InRange(Assert.Single(Look()).Width, 100, 200);
        game.Do(() => sprite.Position = new(1, 0));
        shown.IsHeld = false;
        Assert.Equal([all], Look());
        Assert.Empty(Look());
        shown.Forget();
        Assert.Equal([all], Look());

        IReadOnlyList<SKRectI> Look()
        {
            game.Frame(0, window.Canvas, shown);
            return shown.Parts;
        }
    }

    [Fact]
    public void Tidying_up_memory_changes_nothing_in_the_window()
    {
        using var game = new Play(static () => Scenes.Add(new Canvas { new ColorPlane(SKColors.Teal, SKColors.Navy) { Place = Place.Fill } }));
        using var window = SKSurface.Create(new SKImageInfo(1920, 1080));
        var shown = new Shown { IsHeld = true };
        for (var i = 0; i < 6; i++)
        {
            game.Frame(0, window.Canvas, shown);
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        Assert.Empty(shown.Parts);
    }

    [Fact]
    public void Rain_falls_before_and_behind_things()
    {
        var (behind, before, rain) = (new Sprite(pictures[0]), new Sprite(pictures[2]) { Position = new(2, 0), Order = 2 }, new Rain { Order = 1 });
        using var game = new Play(() => Scenes.Add(new SceneObject { behind, before, rain }));
        for (var i = 0; i < 3; i++)
            game.See().Dispose();

        Assert.Equal((true, false, true), (IsWet(0), IsWet(2), IsWet(4)));
        rain.Height = 0.2f;
        before.Position = new(4, 0);
        for (var i = 0; i < 4; i++)
            game.See().Dispose();
        Assert.Equal((true, true, false), (IsWet(0), IsWet(2), IsWet(4)));
        var cover = game.Ask(static () => Scenes.Add(new Canvas { Children = { new ColorPlane(SKColors.Teal) { Place = Place.Fill } } }));
        Assert.False(IsWet(0) || IsWet(2) || IsWet(4));
        game.Do(cover.DestroyNow);
        Assert.Equal((true, true, false), (IsWet(0), IsWet(2), IsWet(4)));
        rain.Active = false;
        Assert.False(IsWet(0));

        bool IsWet(float x) => game.PixelAt(960 + (int)(x * 108), 540 - (int)(rain.Height * 108)) == SKColors.Blue;
    }

    [Fact]
    public void Rain_leaves_no_trail_in_a_window_that_holds_its_picture()
    {
        var (sprite, rain) = (new Sprite(pictures[0]), new Rain { Order = 1 });
        using var game = new Play(() => Scenes.Add(new SceneObject { sprite, rain }));
        using var window = SKSurface.Create(new SKImageInfo(1920, 1080));
        var shown = new Shown { IsHeld = true };
        for (var i = 0; i < 9; i++)
        {
            game.Do(() => sprite.Position += new Vector2(i % 2 * 0.2f, 0));
            rain.Height += i % 3 * 0.3f;
            rain.Active = i < 7;
            game.Frame(0, window.Canvas, shown);
            using var seen = SKBitmap.FromImage(window.Snapshot());
            Compare(game, seen, $"frame {i}");
        }
        Assert.InRange(shown.Parts.Count, 0, 2);
    }

    [Theory]
    [InlineData("2024-06-05 11:00")]
    [InlineData("2024-12-05 21:00")]
    public void A_house_where_people_live_is_never_out_of_date(string at)
    {
        using var game = new Play(MarivelProgram.Start, at, desktop: new Desktop { Pixels = new(1280, 720) });
        for (var i = 0; i < 6; i++)
        {
            game.Pass(0.3);
            game.See().Dispose();
            Compare(game, $"look {i}");
        }
    }

    /// <summary>Draws a frame as the window does, and the same moment as a whole.</summary>
    private static void Compare(Play game, string when)
    {
        using var seen = game.See();
        Compare(game, seen, when);
    }

    private static void Compare(Play game, SKBitmap seen, string when)
    {
        using var whole = game.Ask(static () => SKBitmap.FromImage(Screen.Photograph()));
        var (a, b) = (seen.Pixels, whole.Pixels);
        for (var i = 0; i < a.Length; i++)
        {
            if (a[i] != b[i] && (Differ(a[i].Red, b[i].Red) || Differ(a[i].Green, b[i].Green) || Differ(a[i].Blue, b[i].Blue)))
                Assert.Fail($"{when}: ({i % seen.Width}, {i / seen.Width}) is {a[i]} instead of {b[i]}.");
        }

        // The same colours may be rounded in another way where less is painted.
        static bool Differ(byte one, byte other) => Math.Abs(one - other) > 2;
    }

    /// <summary>Fades as one, lies half behind a mask.</summary>
    private static Group Figure() => new()
    {
        Children =
        {
            new Mask(pictures[0]) { Scale = new Vector2(0.7f) },
            new Sprite(pictures[2]) { Masking = Masking.VisibleInside },
            new Group { Children = { new Sprite(pictures[3]) { Masking = Masking.VisibleOutside, Position = new Vector2(0.4f, 0.4f) } }, Opacity = 0.7f },
        },
        Position = new Vector2(3, -1),
        Order = 20,
    };

    private static ScrollList List()
    {
        var list = new ScrollList { Place = Place.Right(30), Width = 300, Height = 300 };
        for (var i = 0; i < 12; i++)
            list.Add(new Label($"Row {i}") { Height = 60 });
        return list;
    }

    private static Picture Paint(int hue) => new("test", new SKSizeI(108, 108), () =>
    {
        using var surface = SKSurface.Create(new SKImageInfo(108, 108));
        using var paint = new SKPaint { Color = SKColor.FromHsl(hue, 70, 60), IsAntialias = true };
        surface.Canvas.DrawRoundRect(4, 10, 100, 80, 30, 30, paint);
        return surface.Snapshot();
    }, new SKPoint(54, 54), 108);

    private sealed class Rain : Visual
    {
        private readonly SKPaint paint = new() { Color = SKColors.Blue, StrokeWidth = 0.1f };

        public float Height { get; set; }

        protected internal override bool IsEverywhere => true;

        protected internal override void Draw(Pen pen) => pen.Canvas.DrawPoints(SKPointMode.Lines, [new(-8, Height), new(8, Height)], paint);
    }

    private Vector2 Anywhere() => new(random.NextSingle() * 14 - 7, random.NextSingle() * 8 - 4);
}
