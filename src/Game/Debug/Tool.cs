using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>The controls of the testers' window.</summary>
internal static class Tool
{
    public static Label Say(string text = "", float size = 28) => new(style: Letters.Body(size)) { IsLiteral = true, OneLine = true, Text = text };

    public static Label Note(string text = "", float size = 24) => new(style: Letters.Note(size)) { IsLiteral = true, OneLine = true, Text = text };

    public static Button Key(string text, Action onClick, Skin? skin = null) => new(text) { Skin = skin ?? Workshop.Key, Text = text, OnClick = onClick };

    public static TextField Field(string hint, TextKind kind = TextKind.Any, float? width = null) =>
        new(hint) { Skin = Workshop.Field, Placeholder = hint, Kind = kind, Width = width };

    public static Toggle Tick(string name) => new(name) { Skin = Workshop.Tick, Width = 48, Height = 48 };

    /// <summary>A list on a sheet of its own, as a table.</summary>
    public static Panel Table(Control? heading, ScrollList rows)
    {
        rows.Grow = 1;
        var column = new Column();
        if (heading is not null)
            column.Add(heading);
        column.Add(rows);
        return new Panel { Skin = Workshop.Sheet, Grow = 1, Children = { column } };
    }

    /// <summary>A line that leads further.</summary>
    /// <param name="isMarked">Something below it waits to be saved.</param>
    public static Button Entry(string text, Action onClick, bool isMarked)
    {
        var entry = new Button(text) { Skin = Workshop.Line, Text = text, Height = 72, Selected = isMarked, OnClick = onClick };
        entry.Label.TextAlign = Align.Start;
        return entry;
    }

    /// <summary>Groups one below the other.</summary>
    public static Column Column(params ReadOnlySpan<Control> groups)
    {
        var column = new Column { Spacing = 24, Grow = 1 };
        foreach (var group in groups)
            column.Add(group);
        return column;
    }

    /// <summary>What belongs together, line by line below its name.</summary>
    public static Column Group(string title, params ReadOnlySpan<Control[]> lines)
    {
        var group = new Column { Spacing = 8, Items = Align.Start, Children = { Note(title, 26) } };
        foreach (var line in lines)
        {
            var row = new Row { Spacing = 8, Items = Align.Middle };
            foreach (var control in line)
                row.Add(control);
            group.Add(row);
        }
        return group;
    }

    /// <summary>A page with its own controls beside the choice of pages, and room for the result below.</summary>
    public static Stack Page(Control head, Control body)
    {
        head.Height = 72;
        head.Margin = (336, 0, 376, 0);
        body.Grow = 1;
        return new Stack { Place = Place.Fill, Children = { new Column { Place = Place.Fill, Margin = (0, 0, 0, 88), Spacing = 16, Children = { head, body } } } };
    }
}
