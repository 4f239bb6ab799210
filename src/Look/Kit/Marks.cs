using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>Asks for attention on the corner of something.</summary>
public sealed class Badge : Panel
{
    private static readonly SKColor red = new(0xF2, 0x49, 0x5C);

    public Badge(string text = "!", SKColor? colour = null)
    {
        Skin = Plates.Badge(colour ?? red);
        Height = MinWidth = 40;
        BlocksTouches = false;
        Place = Place.On(1, 0, -16, 8);
        Label = new Label(text, Letters.Number(26, Palette.Ivory)) { OneLine = true, TextAlign = Align.Middle };
        Add(Label);
    }

    public Label Label { get; }
}

/// <summary>A small note whose icon overlaps its beginning, such as the time that is left.</summary>
public sealed class Tag : Panel
{
    public Tag(string icon, string text = "")
    {
        Skin = Plates.Plain(Palette.Sunny.Pale(0.45f));
        Height = 48;
        Padding = (62, 0, 22, 0);
        BlocksTouches = false;
        Label = new Label(text, Letters.Heading(28)) { OneLine = true };
        Add(Label);
        Add(new Icon(icon, 60) { Place = Place.On(0, 0.5f, 26 - 62) });
    }

    public Label Label { get; }
}

/// <summary>A spiky seal for bargains.</summary>
public sealed class Seal : Panel
{
    public Seal(string text, SKColor? colour = null)
    {
        var body = colour ?? Palette.Coral;
        Skin = Plates.Seal(body);
        Width = Height = 116;
        Angle = -10;
        BlocksTouches = false;
        Add(new Label(text, Letters.Title(42, body.Rich(0.85f))) { OneLine = true, TextAlign = Align.Middle, TextUpright = Align.Middle, Place = Place.Fill });
    }
}

/// <summary>A picture in a softly lit hollow, which also ends its shadow.</summary>
public class Well : Panel
{
    public Well(SKColor tint, Control shown, float round = 20)
    {
        Skin = Plates.Well(tint, round);
        BlocksTouches = false;
        Add(shown);
    }

    protected override SKRect? ClipArea => SKRect.Create(Size.X, Size.Y);
}
