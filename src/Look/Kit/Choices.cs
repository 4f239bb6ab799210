using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look.Kit;

/// <summary>A tab of a window.</summary>
public sealed class Tab : Toggle
{
    private readonly Icon? sign;
    private readonly Style chosen;

    /// <param name="key">The key of its text; none if null.</param>
    public Tab(string? icon, string? key, SKColor? accent = null)
        : base(key ?? icon)
    {
        chosen = Style.Bright(accent ?? Palette.Teal);
        Skin = Plates.Tab(chosen.Body);
        Height = 88;
        var row = new Row { Spacing = 12, Content = Align.Middle, Items = Align.Middle };
        if (icon is not null)
            row.Add(sign = new Icon(icon, key is null ? 64 : 52));
        if (key is not null)
            row.Add(Label = new Label { Key = key, OneLine = true });
        Add(row);
    }

    /// <summary>A teal shirt would sink into a teal tab: on bright ground the icon has an edge.</summary>
    public override bool Selected
    {
        get => base.Selected;
        set
        {
            base.Selected = value;
            sign?.Look = value ? chosen : Style.Plain;
        }
    }
}

/// <summary>A small choice, such as a filter.</summary>
public sealed class Chip : Toggle
{
    public Chip(string key)
        : base(key)
    {
        Skin = Plates.Chip;
        Height = 64;
        MinWidth = 88;
        Key = key;
    }
}
