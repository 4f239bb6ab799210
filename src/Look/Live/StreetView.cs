using Marivel.Host;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>A street that goes by: the ground under somebody's feet at height 0, and two planes behind it that move more slowly.</summary>
/// <param name="left">Its left end, in units.</param>
/// <param name="order">Its stretches from left to right, by their numbers.</param>
public sealed class StreetView(float left, IReadOnlyList<int> order) : Visual("Street")
{
    public const float PixelsPerUnit = 110, StretchWidth = Street.Width / PixelsPerUnit;

    /// <summary>How much of the way the planes behind go along with the eye.</summary>
    private const float TownLags = 0.55f, DistanceLags = 0.88f;

    /// <summary>Puts so many stretches in a row, none beside its like.</summary>
    public static IReadOnlyList<int> Shuffle(int count, Random random)
    {
        var order = new List<int>();
        while (order.Count < count)
        {
            var round = Enumerable.Range(0, Street.Stretches.Length).ToArray();
            do
                random.Shuffle(round);
            while (order.Count > 0 && order[^1] == round[0]);
            order.AddRange(round);
        }
        return order[..count];
    }

    protected override void Draw(Pen pen)
    {
        var eye = Camera.Main;
        var (middle, half) = (eye.WorldPosition.X, Screen.Size.X / eye.Zoom / 2);
        pen.Canvas.Scale(1 / PixelsPerUnit, -1 / PixelsPerUnit);
        Repeat(Street.Distance, middle * DistanceLags);
        Repeat(Street.Town, middle * TownLags);
        for (var i = 0; i < order.Count; i++)
        {
            var (picture, x) = (Street.Stretches[order[i]].Picture, left + i * StretchWidth);
            // What comes next is painted before it is seen.
            if (x > middle + half || x + StretchWidth < middle - half)
                pen.IsReady(picture);
            else
                Put(picture, x);
        }
        Repeat(Street.Ground, left);
        for (var i = 1; i < order.Count; i++)
            Put(Street.Joint.Picture, left + i * StretchWidth - StreetSheet.JointWidth / PixelsPerUnit / 2);

        void Repeat(StreetSheet sheet, float from)
        {
            var first = MathF.Floor((middle - half - from) / StretchWidth);
            for (var x = from + first * StretchWidth; x < middle + half; x += StretchWidth)
                Put(sheet.Picture, x);
        }

        void Put(Picture picture, float x) => pen.Draw(picture, SKRect.Create(x * PixelsPerUnit, -picture.Pivot.Y, picture.Size.Width, picture.Size.Height));
    }
}
