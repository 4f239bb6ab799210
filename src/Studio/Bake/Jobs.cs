using Marivel.Look;
using Marivel.Look.Drawing;
using Marivel.Look.Interface;
using Marivel.Look.People;
using Marivel.Look.Recipes;
using Marivel.Look.Scenery;
using Marivel.Studio.Samples;

namespace Marivel.Studio.Bake;

/// <summary>Everything that the game loads as finished pictures.</summary>
public static class Jobs
{
    private const float Soft = 0.25f, Far = 2 / 3f;

    /// <summary>From the hips to the side of the widest shirt, in cells.</summary>
    private const float HalfSleeper = 0.5f;

    private static readonly (string Name, string[] Icons)[] backdrops =
    [
        ("StoreBackground", ["store", "heart", "sofa", "shirt"]),
        ("EditModeBackground", ["edit", "house", "plant", "lamp"]),
        ("BG_Album", ["album", "sofa", "lamp", "plant"]),
        ("BG_Map", ["map", "house", "heart", "star"]),
        ("BG_CharacterCustomization", ["shirt", "closet", "heart", "star"]),
        ("BG_NewPetBFD", ["paw", "heart", "fish", "star"]),
        ("BG_EventRooms", ["heart", "star", "moon", "sparkle"]),
        ("BG_IAPs_SpecialBox", ["gift", "gem", "star", "gacha"]),
        ("BG_Memories", ["memories", "heart", "camera", "star"]),
        ("BG_Arcade", ["minigames", "trophy", "token", "star"]),
    ];

    public static IEnumerable<Job> All() =>
    [
        .. Catalogue.Sets.AsParallel().AsOrdered().SelectMany(set => set.Pieces().Select(piece => (set.Name, Piece: piece))).DistinctBy(each => each.Piece.Name)
            .Select(each => new Job(each.Piece.Name, each.Name, () => Fingerprint.Of(each.Piece), () => Furnish(each.Piece)) { Piece = each.Piece }),
        .. Catalogue.Floors.Select(floor => Surface($"floor-{floor.Name}", floor, Surfaces.Candy, ("", WallKind.Full, ShellPart.Floor))),
        .. Catalogue.Wallpapers.Select(paper => Surface(
            $"wall-{paper.Name}",
            Surfaces.Planks,
            paper,
            ("-left", WallKind.Full, ShellPart.LeftWall),
            ("-right", WallKind.Full, ShellPart.RightWall),
            ("-left-low", WallKind.Low, ShellPart.LeftWall),
            ("-right-low", WallKind.Low, ShellPart.RightWall))),
        .. SeasonLook.All.AsParallel().AsOrdered().SelectMany(Garden),
        new("house-balcony", "garden", () => Fingerprint.Of(Outdoors.Balcony()), () => [new("house-balcony", Furniture.Paint(Outdoors.Balcony()))]),
        new("house-plinth", "garden", () => Fingerprint.Of(House.Plinth()), () => [new("house-plinth", Furniture.Paint(House.Plinth()), Scale: 0.5f)]),
        .. backdrops.Select(each => Drawing(each.Name, "backdrops", () => Flat(each.Name, Backdrops.Tile(2, each.Icons)))),
        Drawing("splash-house", "splash", () => Flat("splash-house", Splash.House(scale: 0.5f))),
        Drawing("splash-logo", "splash", () => new("splash-logo", Splash.Logo())),
        Drawing("splash-dog", "splash", () => new("splash-dog", Splash.Dog())),
        .. SeasonLook.All.Select(static season => Place($"roadside-{season.Name}", Roadside.Floor, 1920, 1080, canvas => Roadside.Draw(canvas, season, 1920, 1080))),
        Wide("terrace", Terrace.Draw),
        Wide("duck-pond", DuckPond.Draw),
        Wide("kite-hill", KiteHill.Draw),
        Wide("star-meadow", canvas => StarMeadow.Draw(canvas, Neighbours())),
        Wide("harvest-street", canvas => HarvestStreet.Draw(canvas, Neighbours("Anselm"))),
        Wide("winter-market", canvas => WinterMarket.Draw(canvas, Neighbours("Rosa", "Anselm"))),
        Wide("new-year-roof", canvas => NewYearRoof.Draw(canvas, Neighbours())),
        .. HandShadows.All.Select(shadow => Flying(shadow.Key, HandShadows.Size, HandShadows.OnWall(shadow.Value))),
        Flying("film-ending", 900, StarMeadow.DrawEnding),
        Flying("film-holiday", 900, StarMeadow.DrawHoliday),
        Flying("flying-kite", InTheAir.KiteSize, InTheAir.DrawKite),
        .. new[] { Palette.Pink, Palette.Mint, Palette.Lilac, Palette.Butter }.Select(
            (colour, i) => Flying($"firework-{i}", InTheAir.FireworkSize, canvas => InTheAir.DrawFirework(canvas, colour))),
        .. SeasonLook.All.Select(static season =>
            Place(Orchard.PictureIn(season), Orchard.Floor, Orchard.Size.Width, Orchard.Size.Height, canvas => Orchard.Draw(canvas, season))),
        Drawing("stall-room", "places", static () => Flat("stall-room", Paper.Draw(StallRoom.Size.Width, StallRoom.Size.Height, StallRoom.Draw))),
    ];

    /// <summary>Every view with its shadow, and what lies over people where people can sit; one picture for the store.</summary>
    private static IEnumerable<Shot> Furnish(Model piece)
    {
        for (var i = 0; i < Cells.Views; i++)
        {
            if (!Cells.IsSeen(piece, i))
                continue;
            var (name, view, shift) = ($"{piece.Name}-{i}", Cells.ViewOf(i), Pixels(Cells.Anchor(piece, i)));
            var turn = Iso.Turn(view, piece.Width, piece.Depth);
            var seats = piece.Spots.Select(spot => Iso.Project(Vector3.Transform(spot, turn))).ToList();
            yield return new(name, Furniture.Paint(piece, view).Moved(shift)) { Seats = seats.Count > 0 ? seats : null };
            yield return new($"{name}-shadow", Furniture.Shade(piece, view).Moved(shift), Soft);
            if (Furniture.LooksOut(piece))
                yield return new($"{name}-night", Furniture.Darken(piece, view).Moved(shift));
            foreach (var (half, curtain) in piece.Parts.Where(part => part.Hangs && Sunlight.ComesThrough(piece.Name)).Index())
                yield return new($"{name}-curtain-{half}", Painting.Of(piece, view, only: new HashSet<Part> { curtain }).Moved(shift));
            if (seats.Count == 0)
                continue;
            if (piece.IsBed && seats.Count == 2 && view is View.Front or View.FrontMirrored)
                yield return NearHalf(piece, view, name);
            yield return new($"{name}-over", Furniture.Paint(piece, view, Portion.Over));
        }
        yield return Flat(piece.Name, Furniture.Show(piece));
    }

    /// <summary>The quilt of whoever sleeps nearer in a bed for two: it leaves the other face free.</summary>
    private static Shot NearHalf(Model piece, View view, string name)
    {
        var turn = Iso.Turn(view, piece.Width, piece.Depth);
        var near = piece.Spots.Index().MinBy(each => Vector3.Transform(each.Item, turn) is var hips ? hips.X + hips.Y : 0);
        var other = piece.Spots[1 - near.Index];
        var beside = near.Item with { X = near.Item.X + MathF.Sign(other.X - near.Item.X) * HalfSleeper };
        var (feet, head) = (Project(0), Project(piece.Depth));
        var quilt = Furniture.Paint(piece, view, Portion.Over);
        return new($"{name}-over-{near.Index}", feet.X < head.X ? quilt.Below(feet, head) : quilt.Below(head, feet));

        SKPoint Project(float y) => Iso.Project(Vector3.Transform(beside with { Y = y }, turn));
    }

    private static Job Surface(string name, Floor floor, Wallpaper paper, params (string End, WallKind Walls, ShellPart Part)[] parts) => new(name, "surfaces",
        () => Fingerprint.Of(Shell.Build(floor, paper, WallKind.Full, WallKind.Full)),
        () => [.. parts.Select(part => new Shot(name + part.End, Shell.Paint(floor, paper, part.Walls, part.Walls, part.Part))), Sample(name, floor, paper)]);

    /// <summary>A small room, as stores show floors and wallpapers.</summary>
    private static Shot Sample(string name, Floor floor, Wallpaper paper)
    {
        var walls = name.StartsWith("wall", StringComparison.Ordinal) ? WallKind.Full : WallKind.None;
        return new($"{name}-store", Furniture.Paint(Shell.Build(floor, paper, walls, walls)), Soft);
    }

    private static IEnumerable<Job> Garden(SeasonLook season)
    {
        var land = $"garden-{season.Name}";
        yield return Drawing(land, "garden", () => new(land, Land.Paint(season), PixelsPerUnit: House.Floor.Scale));
        foreach (var (plants, side) in new[] { (House.Behind(season), "behind"), (House.Before(season), "before") })
        {
            var order = Order.FarToNear([.. plants.Select(plant => plant.Box)]);
            for (var i = 0; i < plants.Length; i++)
            {
                var plant = plants[order[i]];
                var name = $"{land}-{side}-{i:00}-{plant.Model.Name}";
                yield return new(name, "garden", () => Fingerprint.Of(plant.Model), () =>
                [
                    new(name, Furniture.Paint(plant.Model, plant.View), Far),
                    new($"{name}-shadow", Furniture.Shade(plant.Model, plant.View), Soft),
                ])
                { At = [plant.X, plant.Y] };
            }
        }
    }

    /// <param name="except">Who comes in person.</param>
    private static IReadOnlyList<Person> Neighbours(params string[] absent) =>
        [.. Data.Cast.Where(resident => !absent.Contains(resident.Name)).Select(static resident => resident.Person)];

    private static Job Wide(string name, Action<SKCanvas> draw) => Place(name, Outing.Floor, Outing.Size.Width, Outing.Size.Height, draw);

    /// <summary>As sharp as the furniture, for people are photographed there.</summary>
    private static Job Place(string name, Ground floor, int width, int height, Action<SKCanvas> draw) => Drawing(name, "places", () =>
    {
        var sharp = Math.Max(1, Iso.PixelsPerUnit / floor.Scale);
        var size = new SKSizeI((int)(width * sharp), (int)(height * sharp));
        var picture = Paper.Draw(size.Width, size.Height, canvas =>
        {
            canvas.Scale(sharp);
            draw(canvas);
        });
        return new(name, new(picture, new SKPoint(floor.Corner.X * sharp, floor.Corner.Y * sharp), SKRect.Create(size.Width, size.Height)), PixelsPerUnit: floor.Scale * sharp);
    });

    /// <summary>Flat drawings are quick, so they are compared by what comes out.</summary>
    private static Job Drawing(string name, string folder, Func<Shot> paint)
    {
        var drawn = new Lazy<Shot>(paint);
        return new(name, folder, () => Fingerprint.Of(drawn.Value.Picture.Image), () => [drawn.Value]);
    }

    private static Job Flying(string name, int size, Action<SKCanvas> draw) => Drawing(name, "places", () => new(name, new(Paper.Draw(size, size, canvas =>
    {
        canvas.Translate(size / 2f, size / 2f);
        draw(canvas);
    }), new(size / 2f, size / 2f), SKRect.Create(size, size))));

    private static Shot Flat(string name, SKImage picture) => new(name, new(picture, default, picture.Info.Rect)) { IsWhole = true };

    private static SKPoint Pixels(Vector3 cells)
    {
        var at = Iso.Project(cells);
        return new(at.X * Iso.PixelsPerUnit, at.Y * Iso.PixelsPerUnit);
    }
}
