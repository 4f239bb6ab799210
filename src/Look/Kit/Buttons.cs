using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look.Kit;

/// <summary>A button of the kit: its content pales while it cannot be used.</summary>
public abstract class KitButton(string? name) : Button(name)
{
    private const float Faint = 0.5f;

    /// <summary>Icons and the like beside the text.</summary>
    protected Control? Signs { get; init; }

    protected override bool Step(float seconds)
    {
        var isMoving = base.Step(seconds);
        Pale();
        return isMoving;
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        Pale();
    }

    protected static Label Say(string key) => new() { Key = key, OneLine = true, TextAlign = Align.Middle };

    private void Pale()
    {
        if (Signs is not null)
            Signs.Opacity = 1 - State.Disabled * Faint;
    }
}

/// <summary>The usual button: a text, with an icon before it if it has one.</summary>
public sealed class PushButton : KitButton
{
    /// <param name="key">The key of its text.</param>
    public PushButton(string key, Style? look = null, string? icon = null, float size = 36)
        : base(key)
    {
        // A short break is a price, too.
        Costs = icon == "video";
        Skin = Plates.Cushion(look ?? Style.Main, size: size);
        Height = 96;
        MinWidth = 160;
        Label = Say(key);
        var row = new Row { Spacing = 12, Content = Align.Middle, Items = Align.Middle };
        if (icon is not null)
            row.Add(Signs = new Icon(icon, size * 1.35f, look ?? Style.Main));
        row.Add(Label);
        Add(row);
    }
}

/// <summary>A square button with a sign.</summary>
public sealed class IconButton : KitButton
{
    public IconButton(string icon, Style? look = null, float size = 96)
        : base(icon)
    {
        Skin = Plates.Cushion(look ?? Style.Plain, size * 0.34f);
        Width = Height = size;
        Padding = (0, 0, 0, 8);
        Icon = new Icon(icon, size * 0.62f, look) { Place = Place.Middle() };
        Add(Signs = Icon);
    }

    public Icon Icon { get; }
}

/// <summary>A large button of a bar: a picture with its name below.</summary>
public sealed class DockButton : KitButton
{
    public DockButton(string icon, string key, Style? look = null)
        : base(key)
    {
        Skin = Plates.Cushion(look ?? Style.Plain, size: 26);
        Width = Height = 136;
        Padding = (8, 10, 8, 14);
        Icon = new Icon(icon, look?.Outline is null ? 84 : 76, look) { Floats = true, Place = Place.Top() };
        Label = Say(key);
        Label.Place = Place.AlongBottom();
        Label.Height = 32;
        Add(Signs = Icon);
        Add(Label);
    }

    public Icon Icon { get; }
}
