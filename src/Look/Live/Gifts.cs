using Marivel.Host;

namespace Marivel.Look;

/// <summary>Presents in any colour, and the prints of their papers.</summary>
public static class Gifts
{
    private const string Box = "honey-gift-closed";

    /// <summary>Where boxes stand that are shown together, from back to front, in pixels of one box's picture.</summary>
    private static readonly Dictionary<int, SKPointI[]> groups = new()
    {
        [1] = [new(0, 0)],
        [3] = [new(104, 0), new(0, 60), new(208, 60)],
        [5] = [new(104, 0), new(312, 0), new(0, 60), new(208, 60), new(416, 60)],
    };

    /// <summary>A baked picture with another colour for its coral.</summary>
    public static Picture? Dyed(string name, SKColor colour) => Pictures.Painted((name, colour), _ =>
        Pictures.Find(name) is { } picture ? picture.Remade(picture.Size, picture.Pivot, image => Pigment.Replace(image, colour)) : null);

    /// <summary>One, three or five boxes that take turns in their colours.</summary>
    public static Picture Boxes(int count, IReadOnlyList<SKColor> colours) =>
        Together(Box, count, string.Join(',', colours), image => [.. colours.Take(count).Select(colour => Pigment.Replace(image, colour))]);

    /// <summary>One, three or five boxes of another look, as they are.</summary>
    public static Picture Boxes(int count, string box) => Together(box, count, "", static image => [image]);

    /// <param name="colours">Tells what <paramref name="dye"/> does.</param>
    /// <param name="dye">Makes the boxes of the picture, which take turns.</param>
    private static Picture Together(string look, int count, string colours, Func<SKImage, SKImage[]> dye) => Pictures.Painted((look, count, colours), _ =>
    {
        var (box, places) = (Pictures.Find(look)!, groups[count]);
        var size = new SKSizeI(box.Size.Width + places.Max(static place => place.X), box.Size.Height + places.Max(static place => place.Y));
        return box.Remade(size, default, image =>
        {
            var boxes = dye(image);
            var group = Paper.Draw(size.Width, size.Height, canvas =>
            {
                foreach (var (i, place) in places.Index())
                    canvas.DrawImage(boxes[i % boxes.Length], place.X, place.Y, SKSamplingOptions.Default);
            });
            foreach (var dyed in boxes.Where(each => each != image))
                dyed.Dispose();
            return group;
        });
    })!;

    /// <summary>Three signs scattered in white, to be repeated and tinted.</summary>
    public static Picture Print(IReadOnlyList<Emblem> signs) => Pictures.Painted(string.Join(',', signs), _ =>
    {
        const int step = 176, row = 152, scale = 2;
        return new Picture("print", new SKSizeI(3 * step * scale, 2 * row * scale), () => Paper.Draw(3 * step * scale, 2 * row * scale, canvas =>
        {
            canvas.Scale(scale);
            for (var i = 0; i < 7; i++)
            {
                // The lower row is shifted by half a step, so that its first sign comes back in on the right.
                var (x, y) = i < 3 ? ((i + 0.5f) * step, row * 0.5f) : ((i - 3) * step, row * 1.5f);
                canvas.Fill(Emblems.At(signs[(i < 3 ? i : i - 2) % 3], x, y, 72, i % 3 == 0 ? -14 : 12), SKColors.White);
            }
        }));
    })!;
}
