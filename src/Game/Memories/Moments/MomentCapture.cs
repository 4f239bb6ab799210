namespace Marivel.Game.Memories;

/// <summary>Photographs what stands on the stage.</summary>
public sealed class MomentCapture : Component
{
    public const float Shape = 4f / 3;

    public static readonly SKSizeI Size = new(1080, 810);
}
