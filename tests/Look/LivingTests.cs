using Marivel.Game.Items;
using Marivel.Look;
using Marivel.Look.Art;
using Marivel.Look.Drawing;
using Marivel.Look.People;
using Marivel.Look.Pets;
using Marivel.Look.Rig;
using Catalogue = Marivel.Look.Recipes.Catalogue;

namespace Marivel.Tests.Look;

public sealed class LivingTests
{
    private static readonly Person someone = new Person().Wear("HairColor_Red", "HairStyle_002", "Shirt_000", "Pants_001");

    [Fact]
    public void Every_piece_that_can_be_placed_has_pictures_of_its_size_and_enough_seats()
    {
        using var game = new Play();
        var faults = game.Ask(() => WispItemsDatabase.GetAllItems().OfType<PlaceableItemData>()
            .Where(item => item.ID != PlaceableItemData.AnywhereOnTheFloor)
            .Where(item => new Furnishing(item.DataName) is var piece && (piece.Cells != (item.Size.X, item.Size.Y) || !Pictures.Has(item.DataName)))
            .Select(item => item.DataName).ToList());

        Assert.Empty(faults);
    }

    /// <summary>Else it lies beside its place, with bits of other pictures around it.</summary>
    [Fact]
    public void Every_picture_is_as_large_as_its_list_says()
    {
        var folder = Path.Combine(Play.AuthoredData, "pictures");
        var faults =
            from thing in PictureIndex.Read(Path.Combine(folder, "index.json"))
            from picture in thing.Pictures
            let painted = SKBitmap.DecodeBounds(Path.Combine(folder, thing.Folder, picture.Name + ".webp"))
            where picture.Size is not [var width, var height] || painted.Size != new SKSizeI(width, height)
            select picture.Name;

        Assert.Empty(faults);
    }

    /// <summary>Its nose is a heart, the only red on what is drawn over the cat.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void The_baskets_face_is_seen_while_a_cat_sleeps_in_it(int view)
    {
        using var game = new Play();
        using var picture = SKBitmap.FromImage(game.Ask(() => Pictures.Find($"honey-cat-basket-{view}-over")!.Load()));
        Assert.Contains(picture.Pixels, static pixel => pixel is { Alpha: 255 } && pixel.Red - pixel.Green > 0x50);
    }

    /// <summary>Round frames cut off what is above.</summary>
    /// <summary>Beside the cone, as seen from the neck.</summary>
    [Theory]
    [InlineData("HairStyle_007", Side.Front, 36, -158, true)]
    [InlineData("HairStyle_007", Side.Back, 26, -155, true)]
    [InlineData("HairStyle_005", Side.Front, -34, -155, false)]
    [InlineData("HairStyle_005", Side.Back, 25, -147, false)]
    public void A_party_hat_cuts_nothing_off_the_hair_but_hides_the_bun_that_it_sits_on(string hair, Side side, int x, int y, bool isHair)
    {
        using var head = new SKBitmap(400, 400);
        using var canvas = new SKCanvas(head);
        canvas.Translate(200, 300);
        foreach (var layer in new Person().Wear(hair, "hat_311").Dress(side).Cutouts.Where(static each => each.Layer.StartsWith("Hair", StringComparison.Ordinal)))
            layer.Paint(canvas);
        Assert.Equal(isHair, head.GetPixel(200 + x, 300 + y).Alpha > 128);
    }

    [Fact]
    public void Portraits_show_every_hat_up_to_its_tip()
    {
        using var game = new Play();
        game.Do(static () => Assert.All(Wardrobe.All.OfType<HatRecipe>(), static hat =>
        {
            using var picture = SKBitmap.FromImage(Portraits.Of(someone.Wear(hat)).Load());
            Assert.All(picture.Pixels[..(picture.Width * picture.Height / 10)], static pixel => Assert.Equal(0, pixel.Alpha));
        }));
    }

    [Fact]
    public void No_bare_skin_shows_between_a_hat_and_the_hair_below_it()
    {
        const int size = 300, left = 150, top = 250;
        Assert.All(Hats.All.Where(static hat => hat is { Hides: not null, HidesAllHair: false }), static hat =>
        {
            using var worn = new SKBitmap(size, size);
            using var canvas = new SKCanvas(worn);
            canvas.Translate(left, top);
            hat.Cutouts(Side.Front).Last().Paint(canvas);
            using var shorn = Curve.Closed(hat.Hides!).Op(Head.Outline(Side.Front), SKPathOp.Intersect);
            var pixels = worn.Pixels;
            Assert.DoesNotContain(Enumerable.Range(0, size * size), i => pixels[i].Alpha < 100 && shorn.Contains(i % size - left + 0.5f, i / size - top + 0.5f));
        });
    }

    [Theory]
    [InlineData(3, 2, 3, 1, 5)]
    [InlineData(0, 0, 5, 2, 4)]
    public void Whatever_stands_nearer_hides_what_is_behind_it(int view, int nearX, int nearY, int farX, int farY)
    {
        using var game = new Play();
        game.Do(() =>
        {
            var (near, sofa, far) = (new Furnishing("honey-chair"), new Furnishing("honey-sofa", view), new Furnishing("honey-chair"));
            var (sitting, window) = (new Figure(someone), new Furnishing("honey-window"));
            window.Put(6, 0);
            near.Put(nearX, nearY);
            sofa.Put(1, 4);
            far.Put(farX, farY);
            _ = new RoomFloor { Children = { sofa, near, far } };
            sitting.Sit(sofa.Seats[0]);

            int[] orders = [window.Body.Order, far.Body.Order, sofa.Body.Order, sitting.Order, near.Body.Order];
            Assert.Equal(orders.Order().Distinct(), orders);
        });
    }

    [Fact]
    public void Whoever_hops_before_a_chair_stays_before_it_when_somebody_else_comes()
    {
        using var game = new Play();
        game.Do(() =>
        {
            var (chair, hopping) = (new Furnishing("honey-chair"), new Figure(someone) { Position = RoomOrder.Place(2.5f, 4.5f) });
            chair.Put(3, 5);
            var floor = new RoomFloor { Children = { chair, hopping } };
            hopping.Position += Vector2.UnitY;
            floor.Add(new Figure(someone));
            Assert.True(hopping.Order > chair.Body.Order);
        });
    }

    [Fact]
    public void No_part_of_a_piece_is_painted_over_what_is_clearly_before_it()
    {
        var faults =
            from piece in Catalogue.Sets.SelectMany(static set => set.Pieces())
            from view in Enum.GetValues<View>()
            let turn = Iso.Turn(view, piece.Width, piece.Depth)
            let parts = Order.FarToNear(piece.Parts, turn).Select(part => (Part: part, Box: Order.BoxOf(part, turn))).ToList()
            from later in Enumerable.Range(1, parts.Count - 1)
            from near in parts.Take(later)
            where IsClearlyBefore(near.Box, parts[later].Box) && Order.LiesOn(near.Part, parts[later].Part, turn)
            select $"{piece.Name} {view}";

        Assert.Empty(faults.Distinct());

        static bool IsClearlyBefore(Box near, Box far) =>
            far.Low.X - near.High.X > 0.05f || far.Low.Y - near.High.Y > 0.05f || near.Low.Z - far.High.Z > 0.05f;
    }

    [Theory]
    [InlineData("harbour-bed", 0)]
    [InlineData("honey-bathtub", 1)]
    [InlineData("harbour-whale-tub", 0)]
    [InlineData("jungle-coconut-tub", 3)]
    public void Over_people_lies_the_near_side_of_a_tub_without_its_feet_also_when_it_is_baked_anew(string name, int view)
    {
        using var game = new Play();
        using var painted = Furniture.Paint(Catalogue.Find(name), Cells.ViewOf(view), Portion.Over).Image;
        Assert.Equal(game.Ask(() => Pictures.Find($"{name}-{view}-over")!.Size), Paper.Used(painted)!.Value.Size);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void Whoever_sits_in_a_deckchair_has_their_legs_over_its_front_bar(int view)
    {
        using var game = new Play();
        game.Do(() =>
        {
            var (piece, cover) = (Catalogue.Find("harbour-deckchair"), Pictures.Find($"harbour-deckchair-{view}-over")!);
            var middle = Iso.Project(Vector3.Transform(new Vector3(0.4f, 0.08f, 0.84f), Iso.Turn(Cells.ViewOf(view), piece.Width, piece.Depth)));
            using var painted = SKBitmap.FromImage(cover.Load());
            Assert.Equal(0, painted.GetPixel((int)(cover.Pivot.X + middle.X * cover.PixelsPerUnit), (int)(cover.Pivot.Y + middle.Y * cover.PixelsPerUnit)).Alpha);
        });
    }

    [Fact]
    public void Nobody_sits_behind_the_light_of_their_own_seat()
    {
        using var game = new Play();
        game.Do(static () =>
        {
            var nook = new Furnishing("library-nook");
            nook.Put(0, 0);
            Assert.True(nook.FindAll<LampLight>().Max(static lamp => lamp.Order) < nook.Seats.Min(static seat => seat.Order));
        });
    }

    [Theory]
    [InlineData("honey-window", true)]
    [InlineData("honey-door", true)]
    [InlineData("blossom-door", true)]
    [InlineData("library-door", false)]
    public void Night_falls_behind_whatever_one_looks_out_through(string piece, bool looksOut)
    {
        using var game = new Play(static () => { });
        game.Do(() => Scenes.Add(new Furnishing(piece)));
        // Pictures still find their place on a page while they are first seen.
        At(23).Dispose();
        using var noon = At(12);
        using var night = At(23);
        Assert.Equal(looksOut, !noon.Bytes.AsSpan().SequenceEqual(night.Bytes));

        SKBitmap At(float hour)
        {
            var time = game.Ask(() => new OtherHour(hour));
            var seen = game.See();
            game.Do(time.Dispose);
            return seen;
        }
    }

    [Theory]
    [InlineData(6.8f, true)]
    [InlineData(7.6f, false)]
    public void The_sun_doesnt_shine_from_a_window_on_to_the_furniture_next_door(float x, bool isLit)
    {
        using var game = new Play(static () => { });
        var place = game.Ask(() =>
        {
            var window = Scenes.Add(new Furnishing("honey-window", 3));
            window.Put(5, 6);
            return Camera.Main.ScreenPoint(RoomOrder.Place(x, 4.2f));
        });
        game.Pass(1);
        Assert.Equal(isLit, game.PixelAt((int)place.X, (int)place.Y) != game.PixelAt(5, 5));
    }

    [Fact]
    public void Only_a_piece_that_others_hide_shows_its_edge()
    {
        using var game = new Play(() => { });
        var (near, far, edge) = game.Ask(() => (new Furnishing("honey-wardrobe"), new Furnishing("honey-bookcase"), new HiddenEdge()));
        game.Do(() =>
        {
            near.Put(2, 2);
            far.Put(4, 4);
            Scenes.Add(new Group { Children = { new RoomFloor { Children = { near, far } }, edge } });
        });
        // Pictures still find their place on a page while they are first seen.
        Seen(null).Dispose();
        using var plain = Seen(null);
        using var nearer = Seen(near);
        using var hidden = Seen(far);
        game.Do(() => near.Active = false);
        using var alone = Seen(null);
        using var free = Seen(far);

        Assert.Equal(plain.Bytes, nearer.Bytes);
        Assert.NotEqual(plain.Bytes, hidden.Bytes);
        Assert.Equal(alone.Bytes, free.Bytes);

        SKBitmap Seen(Furnishing? chosen)
        {
            game.Do(() => edge.Piece = chosen);
            return game.See();
        }
    }

    [Fact]
    public void People_dress_turn_and_use_furniture()
    {
        using var game = new Play();
        game.Do(() =>
        {
            var bed = new Furnishing("honey-double-bed", 3);
            var figure = new Figure(someone);
            Scenes.Add(new Group { Children = { bed, figure } });
            bed.Put(0, 0);

            Assert.NotNull(Worn(figure, "FrontSet", "Cloth_c_torso"));
            var shirt = Worn(figure, "FrontSet", "Cloth_c_torso");
            figure.Wear("Shirt_242");
            Assert.NotSame(shirt, Worn(figure, "FrontSet", "Cloth_c_torso"));
            figure.Wear("Shirt_000");
            Assert.Same(shirt, Worn(figure, "FrontSet", "Cloth_c_torso"));

            figure.Facing = Facing.BackLeft;
            Assert.True(figure.Find("BackSet")!.Active && !figure.Find("FrontSet")!.Active);

            figure.Pose = RestPoses.Sleep;
            figure.Sit(bed.Seats[0]);
            Assert.Equal(Facing.FrontRight, figure.Facing);
            Assert.True(figure.Order > bed.Body.Order);
            Assert.NotNull(figure.Find("Cover")!.Get<Sprite>()!.Picture);
        });
        game.Pass(1);
        game.Picture("asleep");
    }

    [Fact]
    public void Nobody_takes_to_bed_what_would_lie_on_the_quilt()
    {
        using var game = new Play();
        var inShirt = Seen("Shirt_253");
        Assert.Equal(inShirt, Seen("Shirt_263", "hat_001", "item_330", "faceDeco_351"));
        Assert.Contains("Cloth_c_torso", inShirt);

        string[] Seen(params string[] clothes)
        {
            var sleeper = game.Ask(() => Scenes.Add(new Figure(someone.Wear(clothes)) { Pose = RestPoses.Sleep }));
            game.Pass(0.5);
            return game.Ask(() => sleeper.Find("FrontSet")!.FindAll<Sprite>().Where(static layer => layer.Active).Select(static layer => layer.Name).ToArray());
        }
    }

    [Theory]
    [InlineData("Stand")]
    [InlineData("Read")]
    [InlineData("Gift")]
    [InlineData("Eat")]
    [InlineData("Browse")]
    public void What_is_held_up_lies_before_a_poncho(string pose)
    {
        using var game = new Play();
        var figure = game.Ask(() => Scenes.Add(new Figure(someone.Wear("Shirt_256", "item_000")) { Pose = PoseSet.Find(pose)! }));
        game.Pass(0.5);
        var poncho = game.Ask(() => figure.Find("FrontSet")!.FindAll<Sprite>().First(static layer => layer.Name == "Cloth_c_cape"));
        Assert.True(poncho.Active && figure.HeldOrder > poncho.Order);
    }

    [Theory]
    [InlineData("Wave")]
    [InlineData("Dance")]
    [InlineData("Rejoice")]
    public void Nobody_opens_the_hand_from_which_something_hangs(string pose)
    {
        var (carrying, free) = (someone.Wear("item_334"), someone);
        Assert.Equal(Hand(Poses.Stand, carrying), Hand(PoseSet.Find(pose)!, carrying));
        Assert.NotEqual(Hand(Poses.Stand, free), Hand(PoseSet.Find(pose)!, free));

        static object? Hand(PoseSet pose, Person who) => pose.Dress(who, Side.Front).Cutouts.First(static layer => layer.Layer == "Skin_r_hand").Source;
    }

    [Theory]
    [InlineData(Side.Front)]
    [InlineData(Side.Back)]
    public void Nobody_swings_a_full_cup_as_they_walk(Side side)
    {
        var walk = Poses.Walk.Of(someone.Wear("item_000"));
        Assert.Equal(walk.At(side)[Joint.RForearm], walk.At(side, second: true)[Joint.RForearm]);
        Assert.NotEqual(walk.At(side)[Joint.RShin], walk.At(side, second: true)[Joint.RShin]);
    }

    [Theory]
    [InlineData("Wave")]
    [InlineData("Rejoice")]
    public void Whoever_waves_or_cheers_throws_up_the_free_hand_only(string pose)
    {
        var carrying = PoseSet.Find(pose)!.Of(someone.Wear("item_000")).Front;
        Assert.Equal(Poses.Carry.Front[Joint.RArm], carrying[Joint.RArm]);
        Assert.InRange(carrying[Joint.LArm].Angle, 90, 180);
    }

    [Theory]
    [InlineData("Shirt_270")]
    [InlineData("Pants_002")]
    public void Whoever_kneels_in_a_skirt_keeps_both_legs_under_it(string skirt)
    {
        var person = someone.Wear(skirt);
        var kneeling = Poses.PlayWithPet.Of(person);
        Assert.All([Joint.LThigh, Joint.RThigh], thigh => Assert.InRange(Math.Abs(kneeling.Front[thigh].Angle), 0, person.Skirt!.Stride(person.Build)));
    }

    [Theory]
    [InlineData("hat_314")]
    [InlineData("hat_315")]
    [InlineData("hat_319")]
    public void What_is_worn_on_hair_rests_on_a_bald_head_too(string hat)
    {
        using var picture = Standing("Bald", hat);
        var column = Enumerable.Range(0, 300).Select(y => picture.GetPixel(103, y).Alpha > 0).SkipWhile(static isPainted => !isPainted);
        Assert.InRange(column.Count(static isPainted => !isPainted), 0, 4);
    }

    [Theory]
    [InlineData("faceDeco_000")]
    [InlineData("faceDeco_352")]
    [InlineData("faceDeco_356")]
    public void What_is_worn_on_the_face_is_seen_on_every_skin(string deco) => Assert.All(Wardrobe.All.OfType<SkinColor>(), skin =>
    {
        using var plain = Standing(skin.Name);
        using var worn = Standing(skin.Name, deco);
        var differences = plain.Pixels.Zip(worn.Pixels, static (a, b) => Vector3.Distance(Tone.ToVector(a), Tone.ToVector(b)));
        float[] seen = [.. differences.Where(static each => each > 0.004f).Order()];
        Assert.True(seen[seen.Length / 2] > 0.05f);
    });

    [Theory]
    [InlineData("Shirt_255")]
    [InlineData("Shirt_260")]
    public void What_hangs_over_the_trousers_lies_over_the_bib_of_dungarees_too(string shirt)
    {
        using var jeans = Standing("Pants_000", shirt);
        using var dungarees = Standing("Pants_282", shirt);
        Assert.All(Enumerable.Range(170, 60), y => Assert.Equal(jeans.GetPixel(104, y), dungarees.GetPixel(104, y)));
    }

    [Fact]
    public void Nothing_shines_through_the_trousers_of_whoever_sits_with_their_back_to_the_viewer()
    {
        using var picture = Drawn(someone.Wear("Pants_000"), RestPoses.Sit, Side.Back, new(100, 200));
        Assert.All(Enumerable.Range(200, 7), y => Assert.Equal(255, picture.GetPixel(80, y).Alpha));
    }

    [Theory]
    [InlineData("Shirt_246")]
    [InlineData("Shirt_258")]
    public void No_hem_peeps_out_below_the_bib_of_dungarees(string shirt)
    {
        using var cardigan = Standing("Pants_282", shirt);
        using var tee = Standing("Pants_282", "Shirt_000");
        Assert.All(Enumerable.Range(250, 60), y => Assert.Equal(tee.GetPixel(104, y), cardigan.GetPixel(104, y)));
    }

    [Theory]
    [InlineData("honey-double-bed")]
    [InlineData("cabin-bed")]
    public void A_quilt_stays_behind_the_footboard_when_somebody_sleeps_below_it(string name)
    {
        using var game = new Play(static () => { });
        var (bed, sleeper) = game.Ask(() => (new Furnishing(name), new Figure(someone) { Pose = RestPoses.Sleep }));
        game.Do(() =>
        {
            bed.Put(0, 0);
            Scenes.Add(new Group { Children = { new RoomFloor { Children = { bed } }, sleeper } });
            sleeper.Sit(bed.Seats[0]);
        });
        game.Pass(1);
        using var slept = game.See();
        game.Do(() => sleeper.Active = false);
        game.Pass(1);
        using var empty = game.See();
        var foot = game.Ask(() => Camera.Main.ScreenPoint(bed.Body.WorldPosition));
        var changed = 0;
        for (var y = 0; y < empty.Height; y++)
        {
            for (var x = 0; x < (int)foot.X; x++)
            {
                if (Math.Abs(slept.GetPixel(x, y).Green - empty.GetPixel(x, y).Green) > 40)
                    changed++;
            }
        }
        Assert.Equal(0, changed);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void What_two_sleepers_wear_stays_under_their_quilt(int view)
    {
        using var game = new Play(static () => { });
        var sleepers = game.Ask(() =>
        {
            var bed = new Furnishing("honey-double-bed", view);
            bed.Put(0, 0);
            Figure[] both = [.. bed.Seats.Select(_ => new Figure(someone) { Pose = RestPoses.Sleep, IsLively = false })];
            Scenes.Add(new Group { Children = { new RoomFloor { Children = { bed } } } });
            foreach (var (sleeper, seat) in both.Zip(bed.Seats))
                sleeper.Sit(seat);
            return both;
        });
        var (narrow, wide) = (Seen("Shirt_000"), Seen("Shirt_261"));
        Assert.DoesNotContain(narrow.Zip(wide), static shade => Math.Abs(shade.First - shade.Second) > 40);

        byte[] Seen(string shirt)
        {
            game.Do(() => Array.ForEach(sleepers, sleeper => sleeper.Wear(shirt)));
            game.Pass(1);
            using var seen = game.See();
            return seen.Bytes;
        }
    }

    [Theory]
    [InlineData("honey-bathtub", 0)]
    [InlineData("honey-armchair", 1)]
    [InlineData("diner-booth", 0)]
    [InlineData("library-nook", 0)]
    public void Nothing_on_a_piece_disappears_when_somebody_uses_it(string name, int view)
    {
        using var game = new Play(static () => { });
        var cover = game.Ask(() =>
        {
            var piece = new Furnishing(name, view);
            var over = new Sprite(name: "Over") { Picture = piece.Seats[0].Cover, Order = 1000, Active = false };
            Scenes.Add(new Group { Children = { piece, over } });
            return over;
        });
        var empty = Seen();
        game.Do(() => cover.Active = true);
        Assert.InRange(empty.Zip(Seen()).Count(static shade => Math.Abs(shade.First - shade.Second) > 40), 0, 100);

        byte[] Seen()
        {
            game.Pass(1);
            using var seen = game.See();
            return seen.Bytes;
        }
    }

    [Fact]
    public void Nobody_stands_quite_still()
    {
        using var game = new Play(() =>
        {
            Scenes.Add(new Figure(someone));
            Scenes.Add(new PetFigure(Dog.Kind, Dog.Kind.Coats[0]));
        });
        game.Pass(0.1);
        var before = game.Ask(Places);
        game.Pass(0.7);
        var after = game.Ask(Places);

        Assert.NotEqual(before.Person, after.Person);
        Assert.NotEqual(before.Pet, after.Pet);

        static (Matrix3x2 Person, (Matrix3x2, Matrix3x2) Pet) Places() => (Place("Skin_head_c"), (Place("Pet_tail"), Place("Pet_body")));

        static Matrix3x2 Place(string name) => Scenes.FindByName(name)!.World;
    }

    /// <param name="half">In a large crowd not everybody has their turn to stir.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Feet_stay_on_their_place_while_people_live_their_pose(int half)
    {
        using var game = new Play();
        var all = game.Ask(() => Poses.Standing
            .Except([Poses.Walk, Poses.Loaded, Poses.Dance, Poses.Cheer, Poses.Yoga, Poses.Shiver, Poses.Bow, Poses.Laugh])
            .Concat([RestPoses.Sit, RestPoses.Sip, RestPoses.Dine, RestPoses.Piano])
            .Where((_, place) => place % 2 == half)
            .Select(static pose => Scenes.Add(new Figure(someone) { Pose = pose })).ToList());
        game.Pass(0.5);
        var (heads, feet) = (game.Ask(Heads), game.Ask(Feet));
        for (var second = 0; second < 30; second++)
        {
            game.Pass(1);
            Assert.All(game.Ask(Feet).Zip(feet), static foot => Assert.True(Vector2.Distance(foot.First.Translation, foot.Second.Translation) < 0.004f));
        }
        Assert.All(game.Ask(Heads).Zip(heads), static head => Assert.NotEqual(head.First, head.Second));

        List<Matrix3x2> Heads() => Places("Skin_head_c");

        List<Matrix3x2> Feet() => [.. Places("Skin_l_foot"), .. Places("Skin_r_foot")];

        List<Matrix3x2> Places(string layer) => all.ConvertAll(who => who.Find("FrontSet")!.Find(layer)!.World);
    }

    /// <summary>Whoever cheers leaps, and whoever plays with a pet kneels.</summary>
    [Fact]
    public void Everybody_has_a_foot_on_the_floor()
    {
        Assert.All(Poses.Standing.Except([Poses.Cheer, Poses.PlayWithPet]), static pose =>
        {
            foreach (var (side, second) in new[] { (Side.Front, false), (Side.Front, true), (Side.Back, false), (Side.Back, true) })
                Assert.InRange(new[] { Joint.LFoot, Joint.RFoot }.Max(foot => Height(foot, side, pose.At(side, second)) - Height(foot, side, Poses.Stand.At(side))), -5, 5);
        });

        static float Height(Joint foot, Side side, Pose pose) => Skeleton.Place(foot, side, pose, new Frame()).MapPoint(0, 0).Y;
    }

    [Theory]
    [InlineData("Cat")]
    [InlineData("Dog")]
    public void Pets_step_as_they_walk(string kind)
    {
        using var game = new Play();
        var species = kind == "Cat" ? Cat.Kind : Dog.Kind;
        var pet = game.Ask(() => Scenes.Add(new PetFigure(species, species.Coats[0]) { Posture = "Walk1" }));
        var seen = new HashSet<Picture?>();
        for (var frame = 0; frame < 30; frame++)
        {
            game.Frame();
            seen.Add(pet.Find("Pet_body")!.Get<Sprite>()!.Picture);
        }
        Assert.Equal(2, seen.Count);
    }

    private static SKBitmap Standing(params string[] clothes) => Drawn(someone.Wear(clothes), Poses.Stand, Side.Front, new(100, 390));

    private static SKBitmap Drawn(Person person, PoseSet pose, Side side, SKPoint origin)
    {
        var picture = new SKBitmap(200, 400);
        using var canvas = new SKCanvas(picture);
        canvas.Translate(origin);
        person.Dress(side).Draw(canvas, pose.At(side));
        return picture;
    }

    private static Picture? Worn(Figure figure, string set, string layer) => figure.Find(set)!.Find(layer)!.Get<Sprite>()!.Picture;
}
