using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>A tab of a window.</summary>
public sealed class Tab : Toggle
{
    /// <param name="key">The key of its text; none if null.</param>
    public Tab(string? icon, string? key, SKColor? accent = null)
        : base(key ?? icon)
    {
        Skin = Plates.Tab(accent ?? Palette.Teal);
        Height = 88;
        var row = new Row { Spacing = 12, Content = Align.Middle, Items = Align.Middle };
        if (icon is not null)
            row.Add(new Icon(icon, key is null ? 64 : 52));
        if (key is not null)
            row.Add(Label = new Label { Key = key, OneLine = true });
        Add(row);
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
