namespace Marivel.Core;

/// <summary>Gives a sprite and the mask beside it a shape of triangles.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class OverrideSpriteGeometry : Component
{
    private const int PixelsPerUnit = 216;

    public required Sprite SpriteRenderer { get; init; }

    public Mask? Mask { get; init; }

    /// <summary>In a square one unit wide, from its lower left corner.</summary>
    public required IReadOnlyList<Vector2> Vertices { get; init; }

    /// <summary>Three vertices for each triangle.</summary>
    public required IReadOnlyList<ushort> Triangles { get; init; }

    public void ChangeSprite() =>
        SpriteRenderer.Picture = new Picture("Shape", new SKSizeI(PixelsPerUnit, PixelsPerUnit), Paint, new SKPoint(PixelsPerUnit / 2f, PixelsPerUnit / 2f), PixelsPerUnit);

    protected override void OnFirstFrame()
    {
        ChangeSprite();
        Mask?.Picture = SpriteRenderer.Picture;
    }

    private SKImage Paint()
    {
        using var surface = SKSurface.Create(new SKImageInfo(PixelsPerUnit, PixelsPerUnit));
        var corners = Triangles.Select(index => new SKPoint(Vertices[index].X * PixelsPerUnit, (1 - Vertices[index].Y) * PixelsPerUnit)).ToArray();
        using var white = new SKPaint { Color = SKColors.White };
        surface.Canvas.DrawVertices(SKVertexMode.Triangles, corners, null, white);
        return surface.Snapshot();
    }
}
