using Marivel.Look.Drawing;
using Marivel.Look.Recipes;

namespace Marivel.Look.Scenery;

public enum WallKind { None, Low, Full }

public enum ShellPart { Floor, LeftWall, RightWall }

/// <summary>Floor and walls of one room, made of the same solids as the furniture.</summary>
public static class Shell
{
    public const float Size = 7;
    public const float WallHeight = 2.25f / Iso.Rise;
    private const float LowHeight = 0.42f;
    private const float Thick = 0.2f;
    private const float Doorway = 2.2f;

    public static Model Build(Floor floor, Wallpaper paper, WallKind left, WallKind right)
    {
        var trim = Palette.Paint(paper.Skirting);
        var piece = new Model("shell", Size, Size, Stand.Rug)
            .Box(0, 0, -0.4f, Size, Size, 0.34f, trim, 0.03f, 0.03f)
            .Box(0, 0, -0.08f, Size, Size, 0.08f, new(floor.Pattern.Middle, 0, Pattern: floor.Pattern), 0.015f, 0.02f);
        foreach (var (kind, isLeft) in new[] { (left, true), (right, false) })
        {
            if (kind == WallKind.Full)
            {
                AddWall(piece, paper, trim, isLeft);
            }
            else if (kind == WallKind.Low)
            {
                AddKerb(piece, trim, isLeft);
            }
        }
        return piece;
    }

    /// <summary>One part by itself, shaded by the others; drawn in this order they make the whole room.</summary>
    public static Painting Paint(Floor floor, Wallpaper paper, WallKind left, WallKind right, ShellPart part)
    {
        var whole = Build(floor, paper, left, right);
        int[] ends = [0, Count(WallKind.None, WallKind.None), Count(left, WallKind.None), whole.Parts.Count];
        return Painting.Of(whole, View.Front, only: whole.Parts.Take(ends[(int)part]..ends[(int)part + 1]).ToHashSet());

        int Count(WallKind leftWall, WallKind rightWall) => Build(floor, paper, leftWall, rightWall).Parts.Count;
    }

    private static void AddWall(Model piece, Wallpaper paper, Stuff trim, bool isLeft)
    {
        Slice(piece, isLeft, 0, WallHeight, 0, Thick, new(paper.Paper.Middle, 0, Pattern: paper.Paper, Glow: 0.62f, Rim: 0), 0);
        if (paper.Panel is { } panel)
        {
            Slice(piece, isLeft, 0, paper.PanelHeight, -0.03f, 0.03f, new(paper.Skirting, 0, Pattern: panel, Glow: 0.3f, Rim: 0.4f), 0);
            Slice(piece, isLeft, paper.PanelHeight, 0.1f, -0.08f, 0.08f, trim, 0.03f);
        }
        Slice(piece, isLeft, 0, 0.22f, -0.07f, 0.07f, trim, 0.03f);
        Slice(piece, isLeft, WallHeight, 0.12f, -0.06f, Thick + 0.12f, trim, 0.04f);
        var (x, y) = isLeft ? (-0.1f, Size - 0.06f) : (Size - 0.06f, -0.1f);
        piece.Box(x, y, -0.08f, isLeft ? 0.16f : Thick + 0.12f, isLeft ? Thick + 0.12f : 0.16f, WallHeight + 0.2f, trim, 0.05f, 0.05f);
    }

    /// <summary>A low wall with a way through in its middle.</summary>
    private static void AddKerb(Model piece, Stuff trim, bool isLeft)
    {
        const float length = (Size - Doorway) / 2;
        foreach (var from in new[] { 0, Size - length })
        {
            var (x, y) = isLeft ? (from, Size - Thick / 2) : (Size - Thick / 2, from);
            piece.Box(x, y, 0, isLeft ? length : Thick, isLeft ? Thick : length, LowHeight, trim, 0.07f, 0.08f);
        }
    }

    /// <summary>A level strip of wall; out is measured from the room's edge, away from the room.</summary>
    private static void Slice(Model piece, bool isLeft, float z, float h, float outward, float thick, Stuff material, float round)
    {
        var length = Size + outward + (isLeft ? thick : 0);
        var outline = Outline.Rectangle(length, h, 0.01f);
        if (isLeft)
        {
            piece.Board(outline, length / 2, Size + outward, z + h / 2, thick, material, round);
        }
        else
        {
            piece.Flank(outline, Size + outward, length / 2, z + h / 2, thick, material, round);
        }
    }
}
