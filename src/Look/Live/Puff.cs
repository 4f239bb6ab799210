using Marivel.Host;

namespace Marivel.Look;

/// <summary>A soft little cloud of dust, to be thrown by a <see cref="Burst"/>.</summary>
public static class Puff
{
    private const int Size = 96;

    public static Picture Picture => Pictures.Painted("puff", static _ => new Picture(
        "puff",
        new SKSizeI(Size, Size),
        static () => Paper.Draw(Size, Size, static canvas => canvas.Glow(Size / 2, Size / 2, Size / 2, Palette.Ivory)),
        new SKPoint(Size / 2, Size / 2)))!;
}
