using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>A card that shows a picture of what can be chosen.</summary>
public sealed class PictureCard : Toggle
{
    private static readonly SKColor[] tints = [Palette.Sky, Palette.Blush, Palette.Sunny];
    private readonly Image image = new() { Lingers = true, Fit = Fit.Cover };

    /// <param name="place">Among its neighbours, which differ in colour.</param>
    public PictureCard(int place = 0, string? name = null)
        : base(name)
    {
        Skin = Plates.Card;
        Padding = (10, 10, 10, 16);
        Add(new Well(tints[place % tints.Length], image) { Padding = 0 });
    }

    public Picture? Picture
    {
        get => image.Picture;
        set => image.Picture = value;
    }

    /// <summary>Fills the card unless told otherwise.</summary>
    public Fit Fit { init => image.Fit = value; }
}

/// <summary>A pot of colour that can be chosen.</summary>
public sealed class Dye : Toggle
{
    private readonly SKColor colour;

    public Dye(SKColor colour, string? name = null)
        : base(name)
    {
        this.colour = colour;
        Skin = Plates.Dye(colour);
        Width = Height = 80;
    }

    public SKColor Colour => colour;
}

/// <summary>A round picture of somebody who can be chosen.</summary>
public sealed class Avatar : Toggle
{
    public Avatar(SKColor tint, string? name = null)
        : base(name)
    {
        Skin = Plates.Avatar(tint);
        Width = Height = 96;
    }

    public Picture? Picture { get; set; }

    protected override void Draw(Pen pen)
    {
        base.Draw(pen);
        if (Picture is not { } shown)
            return;
        var inside = SKRect.Create(9, 9, Size.X - 18, Size.Y - 18);
        pen.Canvas.Save();
        using var round = new SKRoundRect(inside, inside.Width / 2);
        pen.Canvas.ClipRoundRect(round, antialias: true);
        var height = Size.Y * 1.14f;
        var width = height * shown.Size.Width / shown.Size.Height;
        pen.Draw(shown, SKRect.Create(Size.X / 2 - width / 2, -Size.Y * 0.04f, width, height), SKColors.White);
        pen.Canvas.Restore();
    }
}
