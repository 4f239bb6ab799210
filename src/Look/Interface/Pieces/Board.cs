namespace Marivel.Look.Interface;

/// <summary>A surface on which the pieces of the interface are painted.</summary>
public sealed partial class Board(SKCanvas canvas)
{
    public const float Width = 1920;
    public const float Height = 1080;
    public const float Margin = 40;

    /// <summary>The free border round the picture of a single thing, in which its shadow fades out.</summary>
    public const int Border = 96;

    public static SKRect Screen => SKRect.Create(Width, Height);

    public SKCanvas Canvas => canvas;
}
