using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>A snapshot in the list: a tap selects it, and its name and description can be changed in their place.</summary>
internal sealed class SnapshotUIElement : Button
{
    private const float KindWidth = 130, BranchWidth = 76, TimeWidth = 250, MarkWidth = 120;

    public SnapshotUIElement(SnapShot snapShot, bool isSelected, Action<bool> onSelect, Action onChange)
        : base(snapShot.File)
    {
        Skin = Workshop.Line;
        Height = 72;
        Selected = snapShot.File == CheatsManager.SnapShotRestores;
        var selected = Tool.Tick("Selected");
        selected.SetSilently(isSelected);
        selected.Changed.Add(onSelect);
        Clicked.Add(() => selected.IsOn = !selected.IsOn);
        var important = Tool.Tick("Important");
        important.SetSilently(snapShot.Important);
        important.Changed.Add(on =>
        {
            snapShot.Important = on;
            onChange();
        });
        var columns = Columns(
            selected,
            Editor("Name", snapShot.Name, text => snapShot.Name = text, onChange),
            Editor("Description", snapShot.Description, text => snapShot.Description = text, onChange),
            new Label(SnapshotKind.Of(snapShot.Type).Name, Letters.Body(26, SnapshotKind.Of(snapShot.Type).Color)) { OneLine = true },
            Tool.Say($"{snapShot.Branch}", 26),
            Tool.Say($"{snapShot.Time:yyyy-MM-dd HH:mm:ss}", 26),
            important);
        columns.Place = Place.Fill;
        Add(columns);
    }

    public static Control Heading()
    {
        var heading = Columns(new Spacer(48), Tool.Note("Name"), Tool.Note("Description"), Tool.Note("Kind"), Tool.Note("Branch"), Tool.Note("Time"), Tool.Note("Important"));
        heading.Height = 48;
        heading.Margin = (16, 0);
        return heading;
    }

    private static Row Columns(Control tick, Control name, Control description, Control kind, Control branch, Control time, Control important)
    {
        name.Grow = 3;
        description.Grow = 4;
        kind.Width = KindWidth;
        branch.Width = BranchWidth;
        time.Width = TimeWidth;
        important.Width = MarkWidth;
        return new Row { Spacing = 16, Items = Align.Middle, Children = { tick, name, description, kind, branch, time, important } };
    }

    private static TextField Editor(string hint, string text, Action<string> write, Action onChange)
    {
        var editor = Tool.Field(hint);
        editor.SetSilently(text);
        editor.Changed.Add(write);
        editor.Ended.Add(_ => onChange());
        return editor;
    }
}

/// <summary>How a kind of snapshot is told from others.</summary>
internal sealed record SnapshotKind(TypeSH Type, string Name, SKColor Color)
{
    public static IReadOnlyList<SnapshotKind> All { get; } =
    [
        new(TypeSH.Time, "Automatic", new(0x00, 0x8B, 0x9B)),
        new(TypeSH.Trigger, "Event", new(0xD0, 0x20, 0x20)),
        new(TypeSH.Demand, "Local", SKColors.Black),
        new(TypeSH.Online, "Downloaded", new(0x1B, 0x8A, 0x2F)),
        new(TypeSH.Backup, "Imported", new(0xB0, 0x20, 0xB0)),
    ];

    public static SnapshotKind Of(TypeSH type) => All.First(kind => kind.Type == type);
}
