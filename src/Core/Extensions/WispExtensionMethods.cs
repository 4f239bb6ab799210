namespace Marivel.Core;

/// <summary>Copies of a vector or colour with one part changed.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public static class WispExtensionMethods
{
    public static Vector3 SetX(this Vector3 vector, float x) => vector with { X = x };

    public static Vector3 SetY(this Vector3 vector, float y) => vector with { Y = y };

    public static Vector3 SetZ(this Vector3 vector, float z) => vector with { Z = z };

    public static Vector3 TimesX(this Vector3 vector, float x) => vector with { X = vector.X * x };

    public static Vector3 AddX(this Vector3 vector, float plusX) => vector with { X = vector.X + plusX };

    public static Vector3 AddY(this Vector3 vector, float plusY) => vector with { Y = vector.Y + plusY };

    public static Vector3 AddZ(this Vector3 vector, float plusZ) => vector with { Z = vector.Z + plusZ };

    public static SKColorF SetAlpha(this SKColorF color, float alphaValue) => color.WithAlpha(alphaValue);
}
