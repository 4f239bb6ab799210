namespace Marivel.Core;

/// <summary>A backdrop: a pattern over two colours.</summary>
/// <param name="TilingTexture">The pattern's picture.</param>
/// <param name="TilingValues">How often it repeats across and down in a window of 16:9. Without, it is a view that fills the window.</param>
public sealed record UIBackgroundData(
    string ID, string TilingTexture, Vector2 TilingValues, SKColor BackgroundColor, SKColor GradientColor, SKColor TilingTextureColor)
{
    public bool IsView => TilingValues == default;
}
