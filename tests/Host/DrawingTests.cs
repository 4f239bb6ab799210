namespace Marivel.Tests.Host;

public sealed class DrawingTests
{
    private static readonly Picture red = Square(SKColors.Red);
    private static readonly Picture blue = Square(SKColors.Blue);
    private static readonly Picture green = Square(SKColors.Lime);

    [Fact]
    public void Layers_go_before_orders_and_groups_sort_as_one()
    {
        using var game = new Play(() =>
        {
            // Alone, the blue one would lie above the green one.
            Scenes.Add(new Group("low") { Children = { new Sprite(red) { Order = 1 }, new Sprite(blue) { Order = 9 } }, Order = 1 });
            Scenes.Add(new Sprite(green) { Order = 2 });
            Scenes.Add(new Sprite(red) { Layer = SortingLayer.UIBackground, Order = 100 });
        });

        Assert.Equal(SKColors.Lime, game.PixelAt(960, 540));
        game.Do(() => Scenes.FindByName("low")!.Get<Group>()!.Order = 3);
        Assert.Equal(SKColors.Blue, game.PixelAt(960, 540));
    }

    [Fact]
    public void Sprites_that_are_drawn_together_keep_their_order_colour_and_opacity()
    {
        var white = Square(SKColors.White);
        using var game = new Play(() =>
        {
            for (var i = 0; i < 1500; i++)
                Scenes.Add(new Sprite(white) { Color = i == 1499 ? new SKColor(200, 100, 50) : SKColors.Blue, Angle = 90 * (i % 4) });
            Scenes.Add(new Sprite(white) { Color = SKColors.Black, Opacity = 0.5f, Scale = new Vector2(0.5f) });
            Scenes.Add(new Sprite(red) { Look = SpriteLook.Grey, Scale = new Vector2(0.2f) });
            Scenes.Add(new Sprite(green) { Scale = new Vector2(0.1f) });
        });
        game.See().Dispose();

        using var seen = game.See();
        Assert.Equal((SKColors.Lime, new SKColor(200, 100, 50)), (seen.GetPixel(960, 540), seen.GetPixel(1000, 540)));
        Assert.Equal((76, 100), (seen.GetPixel(967, 540).Green, seen.GetPixel(980, 540).Red));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_cannot_be_drawn_is_left_out_and_the_game_goes_on(bool failsAsAWhole)
    {
        var broken = new Broken(failsAsAWhole);
        using var game = new Play(() =>
        {
            Scenes.Add(broken);
            Scenes.Add(new Sprite(green) { Opacity = 0.5f, Order = 1 });
        });
        var seen = game.PixelAt(960, 540);
        var frame = game.Ask(static () => Time.Frame);
        Assert.Contains("This can't be drawn", game.Errors[0]);
        game.Do(broken.Destroy);
        game.Frame();
        Assert.Equal(frame + 1, game.Ask(static () => Time.Frame));
        var whole = game.PixelAt(960, 540);
        Assert.NotEqual(game.PixelAt(10, 10), whole);
        if (!failsAsAWhole)
            Assert.Equal(whole, seen);
    }

    [Fact]
    public void A_canvas_is_one_thing_among_the_sprites()
    {
        using var game = new Play(() =>
        {
            Scenes.Add(new Sprite(green) { Layer = SortingLayer.CharacterUI });
            Scenes.Add(new Canvas { Children = { new Image(red) { Width = 400, Height = 400, Fit = Fit.Stretch, Place = Place.Middle() } } });
        });

        Assert.Equal(SKColors.Lime, game.PixelAt(960, 540));
        Assert.Equal(SKColors.Red, game.PixelAt(800, 540));
    }

    [Fact]
    public void The_interface_travels_with_the_camera_and_world_places_match()
    {
        using var game = new Play(() =>
        {
            Camera.Main.Position = new Vector2(3, 2);
            Camera.Main.Size = 4;
            Scenes.Add(new Sprite(green, "piece") { Position = new Vector2(4, 3) });
            Scenes.Add(new Canvas { Children = { new Image(red, "icon") { Width = 20, Height = 20, Place = Place.TopLeft() } } });
        });
        game.Frame();
        game.Do(() => Scenes.FindByName("icon")!.WorldPosition = Scenes.FindByName("piece")!.WorldPosition);

        Assert.Equal(SKColors.Red, game.PixelAt(960 + 135, 540 - 135));
    }

    [Fact]
    public void Masks_let_sprites_show_inside_or_outside_of_them()
    {
        using var game = new Play(() => Scenes.Add(new Group
        {
            Children =
            {
                new Mask(green) { Scale = new Vector2(0.5f) },
                new Sprite(red) { Masking = Masking.VisibleOutside },
                new Sprite(blue) { Masking = Masking.VisibleInside },
            },
        }));

        Assert.Equal(SKColors.Blue, game.PixelAt(960, 540));
        Assert.Equal(SKColors.Red, game.PixelAt(960 + 40, 540));
    }

    [Fact]
    public void A_mask_reaches_into_the_groups_beside_it_and_hides_from_the_pointer_too()
    {
        using var game = new Play(() =>
        {
            Scenes.Add(new Group
            {
                Children =
                {
                    new Mask(green) { Scale = new Vector2(0.5f), Order = 9 },
                    new Group { Children = { new Sprite(blue, "inside") { Masking = Masking.VisibleInside } } },
                },
            });
            // In another group there is no mask.
            Scenes.Add(new Group { Children = { new Sprite(red, "alone") { Masking = Masking.VisibleOutside, Position = new Vector2(2, 0) } } });
        });

        using (var seen = game.See())
            Assert.Equal((true, false, true), (seen.GetPixel(960, 540) == SKColors.Blue, seen.GetPixel(1000, 540) == SKColors.Blue, seen.GetPixel(1176, 540) == SKColors.Red));
        Assert.Equal("inside", Hit(960));
        Assert.Null(Hit(1000));
        Assert.Equal("alone", Hit(1176));

        string? Hit(float x) => game.Ask(() => Pointer.Under(new Vector2(x, 540)).SingleOrDefault()?.Name);
    }

    [Fact]
    public void A_new_order_counts_in_every_kind_of_parent()
    {
        using var game = new Play(() =>
        {
            Scenes.Add(new Group { Children = { new SceneObject { Children = { new Sprite(red, "a") } }, new Sprite(blue, "b") } });
            Scenes.Add(new Canvas { Children = { new Diorama(new Sprite(red, "a") { Position = new Vector2(3, 0) }, new Sprite(blue, "b") { Position = new Vector2(3, 0) }) } });
        });

        Assert.Equal((SKColors.Blue, SKColors.Blue), (game.PixelAt(960, 540), game.PixelAt(960 + 324, 540)));
        game.Do(() => Scenes.FindAll<Sprite>().ForEach(static each => each.Order = each.Name == "a" ? 1 : 0));
        Assert.Equal((SKColors.Red, SKColors.Red), (game.PixelAt(960, 540), game.PixelAt(960 + 324, 540)));
    }

    [Fact]
    public void Groups_fade_in_screens_and_in_the_house()
    {
        using var game = new Play(() =>
        {
            Scenes.Add(new Group { Children = { new Sprite(red) }, Opacity = 0 });
            Scenes.Add(new Canvas { Children = { new Diorama(new Group { Children = { new Sprite(red) }, Position = new Vector2(3, 0), Opacity = 0 }) } });
        });

        Assert.Equal(game.PixelAt(10, 10), game.PixelAt(960, 540));
        Assert.Equal(game.PixelAt(10, 10), game.PixelAt(960 + 324, 540));
    }

    [Fact]
    public void Light_falls_on_all_that_a_group_holds_but_not_on_what_shines()
    {
        using var game = new Play(() =>
        {
            var balloon = new Group { Shines = true, Children = { new Sprite(red) { Position = new(3, 0) } } };
            Scenes.Add(new Group { Light = new SKColor(0x80, 0x80, 0xFF), Children = { new Group { Children = { new Sprite(red), balloon } } } });
            Scenes.Add(new Sprite(red) { Position = new(-3, 0) });
        });

        Assert.Equal(new SKColor(0x80, 0, 0), game.PixelAt(960, 540));
        Assert.Equal(SKColors.Red, game.PixelAt(960 + 324, 540));
        Assert.Equal(SKColors.Red, game.PixelAt(960 - 324, 540));
    }

    [Fact]
    public void A_figure_that_fades_does_not_let_its_body_through()
    {
        using var game = new Play(() =>
        {
            Scenes.Add(Figure());
            Scenes.Add(new Canvas { Children = { new Diorama(Figure()) { Opacity = 0.5f, Look = new Vector2(-3, 0) } } });
        });
        using var seen = game.See();

        var (ground, house, screen) = (seen.GetPixel(10, 10), seen.GetPixel(960, 540), seen.GetPixel(960 + 324, 540));
        Assert.Equal(ground.Red / 2, house.Red, 1.0);
        Assert.Equal(ground.Blue / 2 + 128, house.Blue, 1.0);
        // The one on the screen fades with its own group and with the screen.
        Assert.Equal(ground.Red * 3 / 4, screen.Red, 1.0);

        static Group Figure() => new() { Children = { new Sprite(red, "body"), new Group { Children = { new Sprite(blue, "clothes") } } }, Opacity = 0.5f };
    }

    [Fact]
    public void Controls_can_hang_on_objects_of_the_house()
    {
        using var game = new Play(() => Scenes.Add(new Group
        {
            Children =
            {
                new SceneObject
                {
                    Position = new Vector2(2, 1),
                    Scale = new Vector2(0.01f, -0.01f),
                    Children = { new Image(blue, "sign") { Width = 100, Height = 100, Fit = Fit.Stretch } },
                },
            },
        }));

        Assert.Equal(SKColors.Blue, game.PixelAt(960 + 216 - 50, 540 - 108 + 50));
        Assert.Equal("sign", game.Ask(() => Pointer.Under(new Vector2(960 + 216 + 50, 540 - 108 - 50)).Single().Name));
        game.Do(() => Assert.Equal(new Vector2(2, 1), Scenes.FindByName("sign")!.WorldPosition));
    }

    [Fact]
    public void Layers_that_the_camera_does_not_see_are_neither_drawn_nor_hit()
    {
        using var game = new Play(() =>
        {
            Scenes.Add(new Sprite(red, "front") { Layer = SortingLayer.CharacterUI });
            Scenes.Add(new Sprite(blue, "behind"));
            Camera.Main.Layers = new HashSet<SortingLayer> { SortingLayer.Default };
        });

        Assert.Equal(SKColors.Blue, game.PixelAt(960, 540));
        Assert.Equal("behind", game.Ask(() => Pointer.Under(new Vector2(960, 540)).Single().Name));
    }

    [Fact]
    public void Pictures_that_come_later_are_seen_at_any_size()
    {
        using var game = new Play(() => Scenes.Add(new Sprite(red) { Scale = new Vector2(0.2f) }));
        for (var i = 0; i < 3; i++)
            Assert.Equal(SKColors.Red, game.PixelAt(960, 540));

        game.Do(() => Scenes.Add(new Sprite(blue) { Scale = new Vector2(0.2f) }));
        for (var i = 0; i < 3; i++)
            Assert.Equal(SKColors.Blue, game.PixelAt(960, 540));
    }

    [Fact]
    public void A_camera_zooms_smoothly_and_knows_what_it_sees()
    {
        var far = new Sprite(red) { Position = new Vector2(12, 0) };
        using var game = new Play(() => Scenes.Add(far));

        Assert.False(game.Ask(() => Camera.Main.Sees(far)));
        game.Do(() => Camera.Main.ZoomTo(10, 1));
        game.Pass(0.5);
        Assert.InRange(game.Ask(() => Camera.Main.Size), 5.1f, 9.99f);
        game.Pass(0.6);
        Assert.Equal(10, game.Ask(() => Camera.Main.Size));
        Assert.True(game.Ask(() => Camera.Main.Sees(far)));
        Assert.Equal(SKColors.Red, game.PixelAt(960 + 12 * 54, 540));
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void Gliding_comes_to_the_goal_without_passing_it_at_any_frame_rate(int rate)
    {
        var (glide, place, halfWay) = (new Glide(), Vector2.Zero, 0f);
        for (var frame = 1; frame <= 2 * rate; frame++)
        {
            place = glide.Step(place, Vector2.UnitX, 0.3f, 1f / rate);
            Assert.InRange(place.X, 0, 1.0001f);
            if (frame == rate / 6)
                halfWay = place.X;
        }
        Assert.Equal(0.3, halfWay, 0.03);
        Assert.Equal(1, place.X, 0.001);
    }

    [Fact]
    public void Textures_repeat_and_scroll()
    {
        var halves = Paint(static canvas =>
        {
            canvas.Clear(SKColors.Red);
            using var paint = new SKPaint { Color = SKColors.Blue };
            canvas.DrawRect(0, 0, 54, 108, paint);
        });
        var wall = new Image(halves) { Fit = Fit.Tile, Tiles = new Vector2(8, 4) };
        using var game = new Play(() => Scenes.Add(new Canvas { Children = { wall } }));

        Assert.Equal((SKColors.Blue, SKColors.Red), (game.PixelAt(240 * 5 + 60, 700), game.PixelAt(240 * 5 + 180, 700)));
        wall.Scroll = new Vector2(0.5f, 0);
        Assert.Equal((SKColors.Red, SKColors.Blue), (game.PixelAt(240 * 5 + 60, 700), game.PixelAt(240 * 5 + 180, 700)));
    }

    [Fact]
    public void Only_what_is_drawn_of_a_sprite_can_be_hit()
    {
        var ring = Paint(static canvas =>
        {
            using var paint = new SKPaint { Color = SKColors.Red, IsStroke = true, StrokeWidth = 20 };
            canvas.DrawCircle(54, 54, 40, paint);
        });
        using var game = new Play(() =>
        {
            Scenes.Add(new Sprite(green, "behind") { Tag = "Placeable" });
            Scenes.Add(new Sprite(ring, "ring") { Order = 1 });
        });
        game.Frame();

        Assert.Equal(["ring", "behind"], game.Ask(() => Pointer.Under(new Vector2(960 + 40, 540)).Select(each => each.Name)));
        Assert.Equal(["behind"], game.Ask(() => Pointer.Under(new Vector2(960, 540)).Select(each => each.Name)));
    }

    [Fact]
    public void A_still_frame_of_a_full_house_allocates_next_to_nothing()
    {
        using var game = new Play(() =>
        {
            for (var i = 0; i < 600; i++)
                Scenes.Add(new Sprite(red) { Position = new Vector2(i % 16 - 8, i / 60 - 5), Order = i * 7 % 50 });
        });
        using var surface = SKSurface.Create(new SKImageInfo(1920, 1080));
        for (var i = 0; i < 20; i++)
            game.Frame(canvas: surface.Canvas);

        // Memory is handed out and counted in pieces, so a single frame may seem to take a whole one.
        Assert.InRange(Enumerable.Range(0, 5).Min(_ => Allocated(() => game.Frame(canvas: surface.Canvas))), 0, 2000);

        static long Allocated(Action act)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            act();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    [Fact]
    public void A_burst_flies_apart_once_and_falls_silent()
    {
        var burst = new Burst(green) { Speed = 4, Size = (0.2f, 0.2f), Fall = 0, Count = 30 };
        using var game = new Play(() => Scenes.Add(burst));
        Assert.Equal(0, Greens());
        Assert.False(game.Ask(() => burst.IsPlaying));

        game.Do(burst.Play);
        var atOnce = Greens();
        game.Pass(0.4);
        Assert.InRange(Greens(), atOnce * 5, int.MaxValue);

        game.Pass(0.5);
        Assert.False(game.Ask(() => burst.IsPlaying));
        Assert.Equal(0, Greens());

        burst.Loops = true;
        game.Do(burst.Play);
        game.Pass(5);
        Assert.NotEqual(0, Greens());
        game.Do(burst.Stop);
        game.Pass(0.9);
        Assert.Equal(0, Greens());

        int Greens()
        {
            using var seen = game.See();
            return seen.Pixels.Count(static pixel => pixel == SKColors.Lime);
        }
    }

    [Fact]
    public void Lines_for_developers_last_as_long_as_asked()
    {
        using var game = new Play();
        game.Do(() =>
        {
            DebugLines.Add(new(-1, 0), new(1, 0), SKColors.Red);
            DebugLines.Add(new(-1, 1), new(1, 1), SKColors.Blue, seconds: 1, width: 20);
        });

        using (var first = game.See())
            Assert.Equal((SKColors.Red, SKColors.Blue, SKColors.Blue), (first.GetPixel(960, 540), first.GetPixel(960, 423), first.GetPixel(960, 440)));
        game.Pass(0.5);
        using (var later = game.See())
            Assert.Equal((false, SKColors.Blue), (later.GetPixel(960, 540) == SKColors.Red, later.GetPixel(960, 432)));
        game.Pass(0.6);
        Assert.NotEqual(SKColors.Blue, game.PixelAt(960, 432));
    }

    [Fact]
    public void A_photograph_becomes_a_file_and_a_picture_again()
    {
        using var game = new Play(() =>
        {
            Scenes.Add(new Sprite(red) { Position = new Vector2(3, 0) });
            Scenes.Add(new Canvas { Children = { new Image(blue) { Fit = Fit.Stretch } } });
        });
        game.Do(() =>
        {
            var file = Path.Combine(Device.Current.DataFolder, "photo.png");
            using (var photo = new Camera { Position = new Vector2(3, 0), Size = 0.5f }.Photograph(new SKSizeI(400, 400)))
            using (var small = photo.Resample(100, 100))
                PictureFile.Write(file, small);
            Scenes.Add(new Sprite(PictureFile.Open(file)) { Layer = SortingLayer.OverUI, Scale = new Vector2(8) });
            File.WriteAllText(file + ".bad", "no picture");
            Assert.Null(PictureFile.Open(file + ".bad"));
            Assert.Null(PictureFile.Open(file + ".missing"));
        });

        // The picture's pivot is its corner.
        Assert.Equal(SKColors.Red, game.PixelAt(1100, 700));
        Assert.Equal(SKColors.Blue, game.PixelAt(700, 300));
    }

    /// <summary>Fails in the midst of drawing, or before that even begins.</summary>
    private sealed class Broken(bool asAWhole) : Visual
    {
        public override Matrix3x2 Local => asAWhole ? throw new InvalidOperationException("This can't be drawn.") : base.Local;

        protected internal override void Draw(Pen pen)
        {
            pen.Opacity = 0;
            pen.Canvas.Save();
            pen.Canvas.ClipRect(SKRect.Empty);
            pen.Canvas.SaveLayer();
            throw new InvalidOperationException("This can't be drawn.");
        }
    }

    private static Picture Square(SKColor colour) => Paint(canvas => canvas.Clear(colour));

    /// <summary>One unit of the house wide at the usual zoom, its pivot in the middle.</summary>
    private static Picture Paint(Action<SKCanvas> paint) => new("test", new SKSizeI(108, 108), () =>
    {
        using var surface = SKSurface.Create(new SKImageInfo(108, 108));
        paint(surface.Canvas);
        return surface.Snapshot();
    }, new SKPoint(54, 54), 108);
}
