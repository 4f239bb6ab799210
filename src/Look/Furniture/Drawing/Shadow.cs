namespace Marivel.Look.Drawing;

/// <summary>The soft shadow that a piece leaves on the floor or, for wall pieces, on the wall behind it.</summary>
public static class Shadow
{
    private const float Step = 0.07f;

    public static Painting Of(Model piece, View view)
    {
        var turn = Iso.Turn(view, piece.Width, piece.Depth);
        var around = new Surroundings(piece.Parts, turn);
        var box = Box.Around(piece.Parts.SelectMany(part => part.Mesh.Vertices.Select(v => Vector3.Transform(v.At, part.Place * turn))));
        var wall = piece.Stand == Stand.Wall;
        var along = !wall ? Vector3.UnitX : view is View.Front ? Vector3.UnitX : Vector3.UnitY;
        var up = wall ? Vector3.UnitZ : Vector3.UnitY;
        var normal = !wall ? Vector3.UnitZ : view is View.Front ? -Vector3.UnitY : -Vector3.UnitX;
        var start = wall ? turn.Translation + box.Low * (along + up) : box.Low * (along + up);
        var reach = 0.7f + Vector3.Dot(box.Size, Vector3.Abs(normal)) * 0.75f;
        start -= (along + up) * reach;
        var columns = (int)((Vector3.Dot(box.Size, along) + 2 * reach) / Step);
        var rows = (int)((Vector3.Dot(box.Size, up) + 2 * reach) / Step);

        var toLight = wall ? Vector3.Normalize(Iso.ToLight + 1.3f * normal) : Iso.ToLight;
        var (contact, cast) = wall ? (0.36f, 0.24f) : (0.52f, 0.26f);

        using var bitmap = new SKBitmap(columns, rows, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++)
            {
                var at = start + along * (column + 0.5f) * Step + up * (row + 0.5f) * Step;
                var open = around.Open(at, normal, null, onFloor: false);
                var lit = around.Lit(at, normal, null, toLight);
                var dark = 1 - (1 - contact * (1 - open)) * (1 - cast * (1 - lit));
                bitmap.SetPixel(column, row, new(0x6A, 0x3E, 0x5E, (byte)(255 * dark)));
            }
        }

        var (corner, right, back) = (Iso.Project(start), Iso.Project(along * Step), Iso.Project(up * Step));
        var matrix = new SKMatrix(right.X, back.X, corner.X, right.Y, back.Y, corner.Y, 0, 0, 1);
        using var image = SKImage.FromBitmap(bitmap);
        return Painting.Bake(matrix.MapRect(SKRect.Create(columns, rows)), canvas =>
        {
            canvas.Concat(matrix);
            canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKCubicResampler.Mitchell));
        });
    }
}
