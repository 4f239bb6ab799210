namespace Marivel.Game.House;

/// <summary>Zooming with the wheel or two fingers.</summary>
public sealed partial class WispCameraController
{
    private const float WheelGlide = 16;

    /// <summary>Where the wheel zooms, and how far it still has to: it glides there, while fingers are followed at once.</summary>
    private Pinch gliding;

    private float LeftToGlide => gliding.Factor > 0 ? gliding.Factor : 1;

    /// <summary>How far a camera that looks at a popup's room moves aside when it comes nearer, so that the room stays in the middle beside the shelf.</summary>
    private static Vector2 AsideWhenNear => new(Screen.RightToLeft ? -0.45f : 0.45f, 0);

    private void Zoom(Pinch pinch)
    {
        if (!AllowZoom || IsViewLocked || !float.IsFinite(pinch.Factor) || pinch.Factor <= 0)
            return;
        OnPinch.Raise(pinch);
        if (focusedCamera)
            ZoomFocused(pinch.Factor);
        else if (controlCamera && !isCancelled && Pointer.WheelTurns != 0)
            gliding = pinch with { Factor = pinch.Factor * LeftToGlide };
        else if (controlCamera && !isCancelled)
        {
            isPinched = true;
            ZoomFreely(pinch);
        }
    }

    private void Glide()
    {
        if (LeftToGlide == 1)
            return;
        var step = MathF.Abs(MathF.Log(LeftToGlide)) < 0.004f ? LeftToGlide : MathF.Pow(LeftToGlide, 1 - MathF.Exp(-WheelGlide * Time.UnscaledDelta));
        var before = Eye.Size;
        ZoomFreely(gliding with { Factor = step });
        gliding = Eye.Size == before ? default : gliding with { Factor = LeftToGlide / step };
    }

    /// <summary>What lies under the pointer, or under either finger, stays there.</summary>
    private void ZoomFreely(Pinch pinch)
    {
        Eye.StopTweens();
        var before = Eye.HousePoint(pinch.Middle - pinch.Shift);
        var max = Bounds is { } bounds ? Math.Min(FreeLimits.Max, LargestWithin(bounds)) : FreeLimits.Max;
        Eye.Size = Math.Clamp(Eye.Size / pinch.Factor, Math.Min(FreeLimits.Min, max), max);
        Eye.Position += before - Eye.HousePoint(pinch.Middle);
        OnZoomProgress.Raise((Eye.Size - FreeLimits.Min) / (FreeLimits.Max - FreeLimits.Min));
    }

    private void ZoomFocused(float factor)
    {
        var (min, max) = IsPopupOpen && !OverrideZoomInPopup ? focusedLimitsInPopup : focusedLimits;
        max = Math.Max(min, Math.Min(max, farthest));
        var before = Eye.Size;
        Eye.Size = Math.Clamp(before / factor, min, max);
        if (IsPopupOpen && OverrideZoomInPopup && Eye.Size != before)
            GoTo(Eye.Size > before ? targetPosition : targetPosition + AsideWhenNear, 1);
        OnZoomProgress.Raise((Eye.Size - min) / (max - min + 0.001f));
    }

    private sealed class Shared
    {
        public bool AllowZoom { get; set; } = true;

        public bool AllowSwipe { get; set; } = true;

        public bool OverrideZoomInPopup { get; set; }

        public Signal<float> ZoomProgress { get; } = new();
    }
}
