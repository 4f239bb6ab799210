using Marivel.Host;
using Marivel.Look.Interface;
using Marivel.Look.Scenery;

namespace Marivel.Look.Kit;

/// <summary>The wall and floor of the room in which people dress.</summary>
public sealed class DressingRoomWall : Image
{
    public DressingRoomWall()
        : base(Stages.Paint("dressing-room", SKRect.Create(Board.Width, Board.Height), DressingRoom.DrawRoom))
    {
        Fit = Fit.Stretch;
        Place = Place.Fill;
    }
}

/// <summary>Somebody before a tall mirror.</summary>
public sealed class MirrorStage : Stack
{
    /// <summary>How far the tallest hats stand out over the mirror.</summary>
    public const float Overhead = 60;

    private const float Wide = 560, High = 940, Top = 92, Feet = 936;

    public MirrorStage(params ReadOnlySpan<SceneObject> shown)
        : base("Stage")
    {
        Width = Wide;
        Height = High;
        BlocksTouches = false;
        const float zoom = 448;
        Diorama = new Diorama(shown) { Zoom = zoom, Look = new Vector2(0, (Feet - Top - High / 2) / zoom) };
        Add(new Image(Stages.Paint("mirror", SKRect.Create(0, Top, Wide, High), static canvas => DressingRoom.DrawStage(canvas, Wide / 2))));
        Add(Diorama);
        Add(Stages.LooksOn(Diorama));
    }

    public Diorama Diorama { get; }
}

/// <summary>A pet on its cushion.</summary>
public sealed class CushionStage : Stack
{
    private const float Wide = 760, High = 800, Near = 900, Farther = 770;

    public CushionStage(params ReadOnlySpan<SceneObject> shown)
        : base("Stage")
    {
        Width = Wide;
        Height = High;
        BlocksTouches = false;
        Diorama = new Diorama(shown);
        LookFrom(Near);
        // Ears that stand up would reach out of the picture.
        if (shown is [PetFigure pet])
            Add(new Follow<bool>(() => pet.Coat.Pointed, isTall => LookFrom(isTall ? Farther : Near)));
        Add(new Image(Stages.Paint("cushion", SKRect.Create(Wide, High), static canvas =>
        {
            const float x = Wide / 2;
            canvas.Puff(Shapes.Oval(x, High - 128, 368, 108), Palette.Teal, 4);
            canvas.Puff(Shapes.Oval(x, High - 148, 368, 108), Palette.Teal.Pale(0.3f), 4);
            canvas.Line(Shapes.Oval(x, High - 148, 324, 88), Palette.Ivory, 4, 14, 12);
        })));
        Add(Diorama);
        Add(Stages.LooksOn(Diorama));
    }

    public Diorama Diorama { get; }

    private void LookFrom(float zoom)
    {
        Diorama.Zoom = zoom;
        Diorama.Look = new Vector2(0, (High / 2 - 175) / zoom);
    }
}

internal static class Stages
{
    /// <summary>Lets those who stand there look the way one reads, towards what is chosen for them.</summary>
    public static Component LooksOn(Diorama place) => new Follow<Facing>(static () => Facings.Onwards, onwards =>
    {
        foreach (var each in place.FindAll<Puppet>(inactiveToo: true))
            each.Facing = onwards;
    });

    /// <summary>A drawing in reference units as a picture.</summary>
    public static Picture Paint(string name, SKRect area, Action<SKCanvas> draw)
    {
        var scale = Screen.PixelsPerUnit;
        var size = new SKSizeI((int)MathF.Ceiling(area.Width * scale), (int)MathF.Ceiling(area.Height * scale));
        return Pictures.Painted((name, scale), _ => new Picture(name, size, () => Paper.Draw(size.Width, size.Height, canvas =>
        {
            // To the last pixel, or what lies behind would show at its edges.
            canvas.Scale(size.Width / area.Width, size.Height / area.Height);
            canvas.Translate(-area.Left, -area.Top);
            draw(canvas);
        }))
        { IsNeededAtOnce = true })!;
    }
}
