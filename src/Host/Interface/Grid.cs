namespace Marivel.Host;

/// <summary>Children in equal cells, row after row.</summary>
public class Grid(string? name = null) : Control(name)
{
    /// <summary>How many cells in a row; as many as fit if 0.</summary>
    public int Columns { get; set => Change(ref field, value); }

    /// <summary>A fixed size for all cells. Otherwise columns share the width and cells are as high as the highest.</summary>
    public Vector2? Cell { get; set => Change(ref field, value); }

    /// <summary>Between cells, across and down.</summary>
    public Vector2 Spacing { get; set => Change(ref field, value); }

    protected override Vector2 Measure(Vector2 room)
    {
        var inset = new Vector2(Inset.Width, Inset.Height);
        var (columns, cell, count) = Cells(room.X - inset.X);
        var rows = (count + columns - 1) / Math.Max(1, columns);
        return new Vector2(columns * (cell.X + Spacing.X) - Spacing.X, rows * (cell.Y + Spacing.Y) - Spacing.Y) + inset;
    }

    protected override void Arrange()
    {
        var inset = Inset;
        var (columns, cell, _) = Cells(Size.X - inset.Width);
        var index = 0;
        foreach (var each in Children)
        {
            if (each is not Control { IsLaidOut: true } child)
                continue;
            if (child.Place is not null)
            {
                PutAtPlace(child);
                continue;
            }
            var corner = new Vector2(index % columns, index / columns) * (cell + Spacing) + new Vector2(inset.Left, inset.Top);
            PutAtPlace(child, SKRect.Create(corner.X, corner.Y, cell.X, cell.Y));
            index++;
        }
    }

    private (int Columns, Vector2 Cell, int Count) Cells(float width)
    {
        var (count, most) = (0, Vector2.Zero);
        foreach (var each in Children)
        {
            if (each is not Control { IsLaidOut: true, Place: null } child)
                continue;
            count++;
            if (Cell is null)
                most = Vector2.Max(most, child.SizeIn(new Vector2(float.PositiveInfinity)));
        }
        var cell = Cell ?? most;
        var columns = Columns > 0 ? Columns
            : float.IsFinite(width) ? Math.Max(1, (int)((width + Spacing.X + 0.01f) / Math.Max(1, cell.X + Spacing.X)))
            : Math.Max(1, count);
        if (Cell is not null || !float.IsFinite(width))
            return (columns, cell, count);
        cell.X = Math.Max(0, (width + Spacing.X) / columns - Spacing.X);
        cell.Y = 0;
        foreach (var each in Children)
        {
            if (each is Control { IsLaidOut: true, Place: null } child)
                cell.Y = Math.Max(cell.Y, child.SizeIn(new Vector2(cell.X, float.PositiveInfinity)).Y);
        }
        return (columns, cell, count);
    }
}
