using Marivel.Host;
using Marivel.Look.People;
using Marivel.Look.Pets;
using Marivel.Look.Rig;

namespace Marivel.Look;

/// <summary>Still pictures of people and of what they wear, painted when first seen. All have the same shape, so that they can lie side by side.</summary>
public static class Portraits
{
    private const int Width = 240, Height = 200;
    private const int Free = 20;

    /// <summary>What round frames cut off at the top.</summary>
    private const int RoundEdge = 28;

    private const int PetHigh = 174;

    /// <summary>Clothes and pets are first painted small to see how much room they take.</summary>
    private const float Rough = 0.2f;

    private const int Reach = 400;
    private static readonly Pose spread = new() { [Joint.RArm] = -24, [Joint.LArm] = 24 };

    /// <summary>What pictures of clothes leave free on both sides, in pixels.</summary>
    public static float Border => Free * Sharp;

    private static float Sharp => Picture.SharpScale(Screen.PixelsPerUnit);

    /// <summary>Head and shoulders. Whoever wears a tall hat is seen from farther away.</summary>
    public static Picture Of(Person person) => Close(person, Math.Min(172, Portrait.Below(Height - RoundEdge, person)), 0);

    /// <summary>As near as the highest bun allows, for pictures that are about hair or skin.</summary>
    public static Picture Head(Person person) => Close(person, 206, 22);

    /// <summary>All of a pet, cats as large as dogs.</summary>
    public static Picture Of(Species kind, Coat coat) => Painted((kind.Name, coat), canvas => Fitted(canvas, PetHigh, near =>
    {
        Figures.Shade(near, 4, 0, 46 * kind.Scale, 1.2f);
        new PetPainter(kind, coat).Paint(near, "Sit", Side.Front);
    }));

    /// <summary>Something by itself, or on somebody's head where it needs one.</summary>
    public static Picture Of(Garment garment, Person wearer) => garment switch
    {
        ShirtRecipe shirt => Alone(shirt, () => [.. new ShirtTailor(shirt, Build.Neutral, Side.Front).Sew(), .. Feet(shirt.Shoes, shirt.Skirt, shirt.Legs)]),
        TrousersRecipe trousers =>
            Alone(trousers, () => [.. new TrousersTailor(trousers, Build.Neutral, Side.Front).Sew(), .. Feet(trousers.Shoes, trousers.Skirt, trousers)]),
        ItemRecipe { Name: not "No Item" } item => Alone(item, () => item.Cutouts(Side.Front)),
        HatRecipe => Of(wearer.Wear(garment)),
        FaceDecoRecipe => Close((wearer with { Hat = null }).Wear(garment), 274, 74),
        SkinColor => Head((wearer with { Hat = null, Deco = null }).Wear(garment)),
        _ => Head((wearer with { Hat = null }).Wear(garment)),
    };

    /// <summary>Whether a garment's picture is one of somebody, cut off at the bottom, and not of the thing by itself.</summary>
    public static bool NeedsWearer(Garment garment) => garment is not (ShirtRecipe or TrousersRecipe or ItemRecipe { Name: not "No Item" });

    /// <summary>Shoes that no leg leads to would float.</summary>
    private static IEnumerable<Cutout> Feet(ShoeRecipe? shoes, SkirtCut? skirt, TrousersRecipe? legs)
    {
        var leads = skirt is null ? legs is { Leg: > 1.7f } or { Tights: not null } : skirt.Tights is not null;
        return leads && shoes is not null ? Shoes.Sew(shoes, Side.Front) : [];
    }

    /// <param name="tall">The height of a head without a hat.</param>
    /// <param name="cropped">How much of the neck lies below the picture.</param>
    private static Picture Close(Person person, float tall, float cropped) => Painted((person, tall, cropped), canvas =>
    {
        canvas.Translate(Width / 2f, Height + cropped);
        Portrait.Paint(canvas, person with { Item = null }, Expression.Normal, tall);
    });

    private static Picture Alone(Garment garment, Func<IEnumerable<Cutout>> sew) => Painted(garment, canvas =>
    {
        var doll = new Doll(Side.Front, new Frame()).Wear(sew());
        Fitted(canvas, Height - 24, near => doll.Draw(near, spread));
    });

    /// <summary>In the middle, as large as there is room.</summary>
    private static void Fitted(SKCanvas canvas, float tall, Action<SKCanvas> paint)
    {
        using var rough = Paper.Draw((int)(2 * Reach * Rough), (int)(2 * Reach * Rough), small =>
        {
            small.Scale(Rough);
            small.Translate(Reach, Reach);
            paint(small);
        });
        if (Paper.Used(rough, 60) is not { } used)
            return;
        var (wide, high) = (used.Width / Rough, used.Height / Rough);
        var scale = Math.Min(2.6f, Math.Min((Width - 2 * Free) / wide, tall / high));
        canvas.Translate(Width / 2f, Height / 2f);
        canvas.Scale(scale);
        canvas.Translate(Reach - used.MidX / Rough, Reach - used.MidY / Rough);
        paint(canvas);
    }

    /// <summary>Loaded behind the frame, since a page shows many at once.</summary>
    private static Picture Painted(object key, Action<SKCanvas> paint)
    {
        var scale = Sharp;
        var size = new SKSizeI((int)(Width * scale), (int)(Height * scale));
        return Pictures.Painted(("portrait", key, scale), _ => new Picture("portrait", size, () => Paper.Draw(size.Width, size.Height, canvas =>
        {
            canvas.Scale(scale);
            paint(canvas);
        })))!;
    }
}
