using Marivel.Look.Rig;

namespace Marivel.Game.People;

/// <summary>How a look dresses one layer of a body.</summary>
/// <param name="TargetName">The layer's name.</param>
/// <param name="Color">What the colours of the layer are multiplied with.</param>
/// <param name="Sprite">What is painted there, seen from the front; null for looks that only colour or move the layer.</param>
public sealed record VisualConfigurationChunkData(string TargetName, SKColor Color, Cutout? Sprite) : VisualConfigurationExtraObject(Color, Sprite)
{
    public bool Enabled { get; init; } = true;

    /// <summary>Below 0 the extra objects hang behind what is worn there.</summary>
    public int SortingOrder { get; init; }

    /// <summary>Painted with the layer.</summary>
    public IReadOnlyList<VisualConfigurationExtraObject> ExtraObjects { get; init; } = [];
}

/// <summary>Something painted on a layer of a body, moved from its joint.</summary>
public record VisualConfigurationExtraObject(SKColor Color, Cutout? Sprite)
{
    /// <summary>In pixels of the drawing, y down.</summary>
    public Vector2 PositionOffSet { get; init; }

    /// <summary>In degrees, clockwise.</summary>
    public float RotationOffset { get; init; }

    public Vector2 LocalScale { get; init; } = Vector2.One;

    internal void Paint(SKCanvas canvas, Cutout? worn = null)
    {
        using var tint = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(Color, SKBlendMode.Modulate) };
        canvas.SaveLayer(tint);
        canvas.Translate(PositionOffSet.X, PositionOffSet.Y);
        canvas.RotateDegrees(RotationOffset);
        canvas.Scale(LocalScale.X, LocalScale.Y);
        (Sprite ?? worn)?.Paint(canvas);
        canvas.Restore();
    }
}
