using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look.Kit;

/// <summary>Dresses a control in a piece of the <see cref="Board"/>.</summary>
internal sealed class BoardSkin(Action<Board, SKRect, PieceState> paint) : PaintedSkin
{
    /// <summary>Warm light would turn a chosen piece's teal into green.</summary>
    private static readonly SKColor glow = Palette.Sunny.Pale(0.4f).Fade(0.3f), glowOfChosen = Palette.Ivory.Fade(0.12f), shade = Palette.Plum.Fade(0.1f);

    /// <summary>How far content sinks in when the piece is pressed.</summary>
    public float Sinks { get; init; }

    /// <summary>Whether it is half transparent while it cannot be used, having no other look for that.</summary>
    public bool Pales { get; init; }

    /// <summary>Whether it lights up under the pointer and darkens when pressed, having no other looks for that.</summary>
    public bool Glows { get; init; }

    /// <summary>How round the ring is that shows what the keyboard would press; none if null.</summary>
    public float? Ring { get; init; }

    public override Vector2 Shift(in PieceState state) => new(0, Sinks * state.Pressed);

    protected override void Paint(SKCanvas canvas, Vector2 size, in PieceState state)
    {
        using var layer = new SKPaint { Color = SKColors.White.WithAlpha((byte)(Pales && state.Disabled == 1 ? 115 : 255)) };
        canvas.SaveLayer(layer);
        var board = new Board(canvas);
        var rect = SKRect.Create(size.X, size.Y);
        paint(board, rect, state);
        if (Glows && state.Hover == 1)
            canvas.DrawColor(state.Pressed == 1 ? shade : state.Selected == 1 ? glowOfChosen : glow, SKBlendMode.SrcATop);
        canvas.Restore();
        if (Ring is { } round && state.Focused == 1)
            board.Focus(rect, Math.Min(round, size.Y / 2));
    }
}
