using Marivel.Look.Drawing;
using Marivel.Look.People;
using Marivel.Look.Rig;

namespace Marivel.Look.Scenery;

/// <summary>What the places outdoors share where couples spend an evening: one wide picture whose ground lies under the cells of a room.</summary>
public static class Outing
{
    /// <summary>A little higher than what is seen, so that no edge shows.</summary>
    public static readonly SKSizeI Size = new(2560, 1088);

    private static readonly string[] dyes = ["HairColor_Golden", "HairColor_Red", "HairColor_Black", "HairColor_Brown"],
        shirts = ["Shirt_240", "Shirt_243", "Shirt_246", "Shirt_003", "Shirt_252", "Shirt_001", "Shirt_251"], hats = ["No Hat", "hat_000", "hat_015", "No Hat", "hat_001"];

    public static Ground Floor { get; } = new(new(1280, 980), 150);

    /// <summary>Everything drawn until disposal lies in this light.</summary>
    internal static Scope In(this SKCanvas canvas, SKColor light)
    {
        using var filter = SKColorFilter.CreateLighting(light, SKColors.Black);
        using var paint = new SKPaint { ColorFilter = filter };
        return new Scope(canvas, canvas.SaveLayer(paint));
    }

    /// <summary>A piece whose foot is at a point of the picture, as large as its distance asks for.</summary>
    internal static void Set(this SKCanvas canvas, Model piece, float x, float y, float scale, View view = View.Front) =>
        new Ground(new(x, y), scale).Furnish(canvas, new Standing(piece, -piece.Width / 2, -piece.Depth / 2, view));

    /// <summary>One of the crowd: first everybody the couple knows, then those who look a little like them.</summary>
    internal static Person Neighbour(this IReadOnlyList<Person> people, int number)
    {
        var (person, round) = (people[number % people.Count], number / people.Count);
        return round == 0 ? person : person.Wear(dyes[(number + round) % dyes.Length], shirts[number % shirts.Length], hats[(number + round) % hats.Length]);
    }

    /// <summary>Somebody with their feet at a point of the picture; of full size they are as tall as the couple.</summary>
    internal static void Stand(this SKCanvas canvas, Person who, PoseSet pose, float x, float y, float size, bool mirrored)
    {
        var scale = size * Floor.Scale / Iso.PixelsPerUnit;
        using var place = canvas.At(x, y, 0, mirrored ? -scale : scale, scale);
        Figures.Shade(canvas, 0, 4, 46);
        pose.Dress(who, Side.Front).Draw(canvas, pose.Front);
    }

    /// <summary>Stars over the upper part of the picture.</summary>
    internal static void Stars(SKCanvas canvas, int count, float bottom, int seed)
    {
        var dice = new Random(seed);
        for (var i = 0; i < count; i++)
        {
            var (x, y, size) = (dice.NextSingle() * Size.Width, MathF.Pow(dice.NextSingle(), 1.3f) * bottom, 1 + dice.NextSingle() * 2.4f);
            canvas.Fill(Shapes.Disc(x, y, size), new(0xFF, 0xF6, 0xDC, (byte)(120 + dice.Next(130))));
        }
    }

    /// <summary>What the night lays over a sky that was painted by day.</summary>
    internal static void DrawNight(SKCanvas canvas)
    {
        const float low = 210, lowestStar = 130;
        var dark = new SKColor(0x20, 0x22, 0x66);
        canvas.Blend(SKRect.Create(Size.Width, low), 0, dark.Fade(0.8f), dark.Fade(0.55f), dark.WithAlpha(0));
        Stars(canvas, 130, lowestStar, 4);
    }

    /// <summary>A cord that sags between two points, with lamps.</summary>
    internal static void Lights(SKCanvas canvas, SKPoint from, SKPoint to, float sag, int lamps, float size, params SKColor[] colours)
    {
        SKPoint At(float part) => new(from.X + (to.X - from.X) * part, from.Y + (to.Y - from.Y) * part + sag * 4 * part * (1 - part));

        canvas.Line(Curve.Open([.. Enumerable.Range(0, 11).Select(i => At(i / 10f)).Select(at => new Knot(at.X, at.Y))]), new(0x4E, 0x35, 0x66), size / 4);
        for (var i = 0; i < lamps; i++)
        {
            var (lamp, colour) = (At((i + 1f) / (lamps + 1)), colours[i % colours.Length]);
            canvas.Glow(lamp.X, lamp.Y + size, size * 5, colour.WithAlpha(130));
            canvas.Fill(Shapes.Oval(lamp.X, lamp.Y + size * 1.2f, size, size * 1.25f), colour.Pale(0.25f), colour);
        }
    }
}
