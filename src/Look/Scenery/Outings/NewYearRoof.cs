using Marivel.Look.People;
using Marivel.Look.Recipes;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Scenery;

/// <summary>The terrace under snow, in the night when the whole town sits on its roofs.</summary>
public static class NewYearRoof
{
    private static readonly SKColor night = new(0xB6, 0xB0, 0xE8), snow = new(0xE6, 0xE4, 0xFA);

    public static void Draw(SKCanvas canvas, IReadOnlyList<Person> people)
    {
        canvas.Blend(SKRect.Create(Outing.Size.Width, Outing.Size.Height), 0, new(0x24, 0x24, 0x62), new(0x3E, 0x36, 0x86), new(0x66, 0x50, 0xA4), new(0x7A, 0x5E, 0xAC));
        Outing.Stars(canvas, 170, 420, 5);
        DrawTown(canvas, people);
        Terrace.DrawHouseBelow(canvas, new(0x94, 0x6E, 0xAE), new(0x7C, 0x5A, 0x9C));
        using (canvas.In(night))
        {
            new Room(Surfaces.Herringbone, Surfaces.Night with { Skirting = SKColors.White }, WallKind.Low, WallKind.Low, [], []).Draw(canvas, Outing.Floor);
            Drifts(canvas);
            Outing.Floor.Furnish(canvas, [.. Terrace.Lamps(),
                new(Outdoors.Bush(Outdoors.Snow, Palette.Coral, 2), 1.2f, 6), new(Outdoors.Bush(Outdoors.Snow, Palette.Coral, 3), 2.4f, 6),
                new(Outdoors.Bush(Outdoors.Snow, Palette.Coral, 5), 6, 1.4f), new(Outdoors.Bush(Outdoors.Snow, Palette.Coral, 7), 6, 2.6f),
                new(Cabin.Snowman(), 5.4f, 5.4f)]);
        }
        Terrace.DrawLights(canvas);
    }

    /// <summary>Snow that the wind has blown together.</summary>
    private static void Drifts(SKCanvas canvas)
    {
        foreach (var (x, y, size) in new[] { (0.9f, 4.6f, 0.5f), (2.1f, 1.1f, 0.6f), (4.9f, 1f, 0.5f), (1f, 2.4f, 0.36f), (4.4f, 5.6f, 0.5f), (5.8f, 0.6f, 0.5f) })
        {
            var at = Outing.Floor.At(x, y);
            canvas.Fill(Oval(at.X, at.Y, 90 * size, 32 * size), SKColors.White.Fade(0.75f));
            canvas.Fill(Oval(at.X + 50 * size, at.Y + 14 * size, 50 * size, 18 * size), SKColors.White.Fade(0.75f));
        }
    }

    /// <summary>Roofs at all heights, the far ones first, with everybody on them.</summary>
    private static void DrawTown(SKCanvas canvas, IReadOnlyList<Person> people)
    {
        var guest = 0;
        foreach (var (x, y, width, size, count) in new[]
        {
            (60f, 500f, 190f, 0.42f, 2), (620f, 486f, 210f, 0.42f, 2), (850f, 586f, 190f, 0.46f, 1), (1010f, 520f, 170f, 0.4f, 0),
            (1480f, 556f, 180f, 0.42f, 2), (1690f, 476f, 220f, 0.42f, 2), (2130f, 520f, 190f, 0.42f, 2), (2350f, 480f, 200f, 0.42f, 1),
            (-60f, 640f, 230f, 0.56f, 2), (200f, 602f, 210f, 0.56f, 2), (440f, 596f, 210f, 0.5f, 2), (646f, 660f, 170f, 0.62f, 2),
            (1900f, 606f, 240f, 0.56f, 2), (2160f, 650f, 220f, 0.56f, 2), (2400f, 616f, 220f, 0.56f, 2),
            (400f, 716f, 210f, 0.66f, 2), (160f, 740f, 220f, 0.66f, 2), (1880f, 728f, 220f, 0.66f, 2), (2130f, 756f, 230f, 0.66f, 2), (2380f, 736f, 220f, 0.66f, 2),
        })
        {
            var near = (size - 0.4f) / 0.26f;
            var wall = new SKColor(0x5E, 0x4A, 0x92).Mix(new(0x4C, 0x3A, 0x7C), near);
            canvas.Fill(new SKRect(x, y, x + width, 1100), 10, wall);
            for (var window = 0; window < 9; window++)
            {
                if ((window * 7 + (int)x) % 3 != 0)
                    canvas.Fill(SKRect.Create(x + 22 + window % 3 * (width - 64) / 2, y + 44 + window / 3 * 62, 20, 27), 4, new(0xFF, 0xD8, 0x92, 200));
            }
            using (canvas.In(SKColors.White.Mix(new(0x8A, 0x80, 0xC8), 0.85f - 0.4f * near)))
            {
                for (var i = 0; i < count; i++)
                {
                    var pose = (guest % 4) switch { 0 => Poses.Wave, 1 => Poses.Cheer, 2 => Poses.Together, _ => Poses.Laugh };
                    canvas.Stand(people.Neighbour(guest++ * 8 % 35), pose, x + width * (count == 1 ? 0.5f : 0.3f + i * 0.42f), y + 2, size, i == 1);
                }
            }
            var cap = Join(Box(x - 9, y - 7, width + 18, 18, 9), Oval(x + width * 0.28f, y + 10, width * 0.16f, 10), Oval(x + width * 0.74f, y + 9, width * 0.12f, 8));
            canvas.Fill(cap, snow, snow.Mix(wall, 0.3f));
        }
    }
}
