using Marivel.Host;
using Marivel.Look.Interface;
using Marivel.Look.People;
using Marivel.Look.Rig;

namespace Marivel.Look.Kit;

/// <summary>The parts of a visitor's stall, and what its goods hang and stand on.</summary>
public static class StallPlates
{
    public const float Width = 980, Height = 850, AwningHeight = 212;

    /// <summary>Where the goods stand, from the stall's top.</summary>
    public const float Counter = 536;

    /// <summary>Of a wooden head with what it wears.</summary>
    public static readonly SKSize HeadSize = new(280, 330);

    private const float Post = 44, Inner = Width - 2 * Post;
    private const int Stripes = 11;
    private static readonly SKColor[] bulbs = [Palette.Sunny, Palette.Coral, Palette.Teal];

    /// <summary>Posts, counter and what is behind the goods.</summary>
    public static Picture Body => Stages.Paint("stall", SKRect.Create(Width, Height), static canvas =>
    {
        canvas.Shadow(SKRect.Create(30, Height - 40, Width - 60, 30), 15, 16, 4, 0.4f);
        canvas.Blend(SKRect.Create(Post, 120, Inner, Counter - 120), 0, Palette.Cream, Palette.Butter.Pale(0.55f));
        for (var x = Post + 24; x < Width - Post; x += 64)
            canvas.Fill(SKRect.Create(x, 120, 32, Counter - 120), 0, Palette.Butter.Fade(0.3f));
        foreach (var x in new[] { Post, Width - Post - 30 })
            canvas.Puff(Shapes.Box(x, 110, 30, Counter - 90, 6), Palette.Wood, 1.6f);
        HangLights(canvas);
        canvas.Puff(Shapes.Box(34, Counter + 20, Width - 68, Height - Counter - 36, 18), Palette.Wood.Pale(0.4f), 2);
        canvas.Soft(Shapes.Box(40, Counter + 40, Width - 80, 14, 4), Palette.DarkWood.Fade(0.4f), 6);
        canvas.Puff(Shapes.Box(10, Counter - 2, Width - 20, 44, 14), Palette.Wood, 2);
    });

    /// <summary>What hangs above the counter when the stall is open.</summary>
    public static Picture Awning(SKColor colour) => Stages.Paint($"awning {colour}", SKRect.Create(Width, AwningHeight), canvas =>
    {
        const float top = 6, hem = 160, slant = 54, side = 6, wide = (Width - 2 * side) / Stripes, narrow = (Width - 2 * (side + slant)) / Stripes;
        canvas.Soft(Shapes.Box(30, 120, Width - 60, 66, 30), Palette.Plum.Fade(0.35f), 10);
        for (var i = 0; i < Stripes; i++)
        {
            var (above, below) = (side + slant + i * narrow, side + i * wide);
            var cloth = Shapes.Poly(0, new(above, top), new(above + narrow + 0.5f, top), new(below + wide + 0.5f, hem), new(below, hem))
                .Join(Shapes.Disc(below + wide / 2, hem, wide / 2));
            var dye = i % 2 == 0 ? colour : Palette.Ivory;
            canvas.Fill(cloth, dye.Pale(0.12f), dye.Rich(0.1f));
        }
        canvas.Fill(SKRect.Create(side + slant - 4, top - 4, Width - 2 * (side + slant) + 8, 12), 6, Palette.Ivory);
    });

    /// <summary>A soft light behind what is tried on.</summary>
    public static Picture Light => Stages.Paint("stall light", SKRect.Create(280, 280), static canvas => canvas.Glow(140, 140, 140, Palette.Sunny.Fade(0.75f)));

    /// <summary>Carries shirts and trousers, or nothing any more.</summary>
    /// <param name="y">How far it hangs below the top.</param>
    public static Image MakeHanger(float y) => new(Stages.Paint("hanger", SKRect.Create(240, 110), static canvas =>
    {
        canvas.Line(Shapes.Svg("M120 50 V38 C140 34 138 10 120 10 C110 10 104 16 104 24"), Palette.Silver.Rich(0.3f), 7);
        canvas.Puff(Shapes.Stroke(15, "M120 52 C90 60 44 78 22 92 M120 52 C150 60 196 78 218 92 M22 94 H218"), Palette.Wood, 1.4f);
    }))
    { Place = Place.Top(y), Width = 240, Height = 110, BlocksTouches = false };

    /// <summary>Something for the head, on one of wood.</summary>
    public static Picture OnHead(Garment garment) => Stages.Paint($"head {garment.Name}", SKRect.Create(HeadSize), canvas =>
    {
        const float neck = 236, most = 1.25f;
        canvas.Puff(Shapes.Oval(140, 312, 62, 13), Palette.DarkWood, 1.5f);
        canvas.Puff(Shapes.Box(131, neck - 20, 18, 94, 6), Palette.DarkWood, 1.2f);
        canvas.Translate(140, neck);
        canvas.Scale(Math.Min(most, (neck - 8) / ((garment as HatRecipe)?.Height ?? 1)));
        var worn = Cutouts(garment).ToList();
        foreach (var behind in worn.Where(static part => part.Layer.EndsWith("_back", StringComparison.Ordinal)))
            behind.Paint(canvas);
        canvas.Puff(Head.Outline(Side.Front), Palette.Wood.Pale(0.35f), 2);
        foreach (var before in worn.Where(static part => part.Layer.EndsWith("_front", StringComparison.Ordinal)))
            before.Paint(canvas);
    });

    private static IEnumerable<Cutout> Cutouts(Garment garment) => garment switch
    {
        HatRecipe hat => hat.Cutouts(Side.Front),
        HairStyle hair => HairPainter.Cutouts(hair, People.Tints.Hairs[0], Side.Front),
        HairColor colour => HairPainter.Cutouts(HairStyles.All[1], colour, Side.Front),
        FaceDecoRecipe deco => [deco.Cutout(null, People.Tints.Hairs[0])],
        _ => [],
    };

    private static void HangLights(SKCanvas canvas)
    {
        const int waves = 4, each = 4;
        const float wide = (Inner - 60) / waves, top = 198, sag = 26;
        for (var wave = 0; wave < waves; wave++)
        {
            var from = Post + 30 + wave * wide;
            canvas.Line(Shapes.Svg(FormattableString.Invariant($"M{from} {top} Q{from + wide / 2} {top + 2 * sag} {from + wide} {top}")), Palette.DarkWood, 4);
            for (var i = 0; i < each; i++)
            {
                var part = (i + 0.5f) / each;
                var (x, y, colour) = (from + part * wide, top + 4 * sag * part * (1 - part) + 12, bulbs[(wave * each + i) % bulbs.Length]);
                canvas.Glow(x, y, 34, colour.Fade(0.5f));
                canvas.Puff(Shapes.Oval(x, y, 8, 11), colour, 1);
            }
        }
    }
}
