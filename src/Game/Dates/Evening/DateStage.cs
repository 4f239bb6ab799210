using Marivel.Game.House;

namespace Marivel.Game.Dates;

/// <summary>Where dates are seen: puts the place before the camera, lets it drop in and goes away with it.</summary>
public sealed class DateStage : Group
{
    private const float ViewSize = 3.6f, DropSeconds = 0.8f, DropDelay = 0.15f, DropHeight = 7.5f;

    /// <summary>The speech box covers the room's front, and the answers its right corner.</summary>
    private static readonly Vector2 middle = new(0, 2.93f);

    /// <summary>Where answers stand on the left, the couple makes way for them.</summary>
    private static readonly Vector2 besideAnswers = new(-0.9f, 0);

    public DateStage()
        : base("DateStage")
    {
        Active = false;
        Add(new Group("EventRoom").With(Display));
    }

    public EventRoomDisplay Display { get; } = new();

    /// <summary>How far the view moves aside for what stands beside the place.</summary>
    public Vector2 Aside
    {
        get;
        set
        {
            field = value;
            Focus();
        }
    }

    public void Load(EventRoomData place) => Display.LoadLayoutWithActivities(place);

    public void Show(bool on)
    {
        Active = on;
        if (on)
            Focus();
    }

    public void Leave()
    {
        Show(false);
        Aside = default;
        Display.ClearAllPlaceables();
    }

    /// <summary>The place comes from above, and its furniture settles a moment later. Outdoors only the furniture does.</summary>
    public void DropIn(Action landed)
    {
        Show(true);
        Position = new Vector2(0, DropHeight);
        this.MoveTo(Vector2.Zero, DropSeconds).Ease(Ease.OutBounce).After(DropDelay).Then(landed);
    }

    private void Focus()
    {
        if (Active)
            MarivelGameManager.Camera?.FocusTarget(middle + Aside + (Screen.RightToLeft ? besideAnswers : default), zoomOut: true, locksCamera: true, useFocusedLimits: true, overrideZoom: true, ViewSize);
    }
}
