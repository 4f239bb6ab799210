namespace Marivel.Game.House;

/// <summary>Zooms between two sizes while the camera glides towards the floor or the walls.</summary>
public sealed class CameraZoom : Component
{
    private Vector2 targetPos;

    /// <summary>Half the height that is seen close by; unless set, what fits the house.</summary>
    public float MinSize { get; set; }

    /// <summary>Half the height that is seen from afar; unless set, what is seen at first.</summary>
    public float MaxSize { get; set; }

    public Vector2 DefaultPos { get; init; }

    public Vector2 ZoomFloorPos { get; init; }

    public Vector2 ZoomWallsPos { get; init; }

    /// <summary>0 far away, 1 close by.</summary>
    public float ZoomProgress { get; private set; }

    /// <summary>Towards the walls instead of the floor.</summary>
    public bool WallZoom { get; private set; }

    public Signal<float> OnZoomChanged { get; } = new();

    public void Zoom(float increment)
    {
        Aim(Math.Clamp(ZoomProgress - increment, 0, 1));
        OnZoomChanged.Raise(ZoomProgress);
    }

    public void SliderZoom(float value) => Aim(value);

    public void TargetWall() => Turn(true);

    public void TargetFloor() => Turn(false);

    public void ResetZoom()
    {
        Aim(0);
        Camera.Main.Position = targetPos = DefaultPos;
    }

    protected override void OnCreate()
    {
        if (MaxSize == 0)
        {
            MinSize = CameraAspectRatioAdjust.SmallerThan16_9 ? 5 : 4;
            MaxSize = Camera.Main.Size;
        }
        targetPos = DefaultPos;
    }

    protected override void OnFrame() => Camera.Main.Position += (targetPos - Camera.Main.Position) * Math.Clamp(Time.Delta * 10, 0, 1);

    private void Turn(bool toWall)
    {
        WallZoom = toWall;
        Zoom(0);
    }

    private void Aim(float progress)
    {
        ZoomProgress = progress;
        var part = Math.Clamp(progress, 0, 1);
        Camera.Main.Size = float.Lerp(MaxSize, MinSize, part);
        targetPos = Vector2.Lerp(DefaultPos, WallZoom ? ZoomWallsPos : ZoomFloorPos, part);
    }
}

/// <summary>Zooms and frames with one slider.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class ZoomControl : Component
{
    public required CameraSettingsData View { get; init; }

    public void AdjustZoom(float value)
    {
        Camera.Main.Size = float.Lerp(View.MinZoom, View.MaxZoom, value);
        Camera.Main.Position = Vector2.Lerp(View.NoZoomPos, View.FullZoomPos, Math.Clamp(value, 0, 1));
    }
}

/// <summary>From where a popup wants the house to be seen.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed record CameraSettingsData(float MinZoom, float MaxZoom, Vector2 NoZoomPos, Vector2 FullZoomPos, Vector2 OriginalCamPosition, Vector2 EditModePosition);
