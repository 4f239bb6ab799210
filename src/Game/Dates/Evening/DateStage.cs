using Marivel.Game.House;

namespace Marivel.Game.Dates;

/// <summary>Where dates are seen: puts the place before the camera, lets it drop in and goes away with it.</summary>
public sealed class DateStage : Group
{
    /// <summary>Windows up to two and a half times as wide as high come a little nearer, so that a place outdoors fills them.</summary>
    private const float ViewSize = 3.6f, NearestView = 3.4f;

    private const float DropHeight = 7.5f, DropSeconds = 0.75f, DropDelay = 0.1f;

    /// <summary>When the place first touches the ground, and how far apart its pieces jump.</summary>
    private const float Touches = 0.4f, Apart = 0.025f, SettleSeconds = 0.5f;

    /// <summary>How far the place makes way for a panel, and a room for the purse that comes with it.</summary>
    private const float BesidePanel = 2.05f, BelowPurse = 0.2f;

    private static readonly Vector2 settle = new(0.03f, -0.12f);

    /// <summary>The speech box covers the room's front.</summary>
    private static readonly Vector2 middle = new(0, 2.93f);

    private OtherHour? hour;

    public DateStage()
        : base("DateStage")
    {
        Active = false;
        Speech = new StageSpeech(Display);
        Add(new Group("EventRoom").With(Display, Speech));
        this.With(new Follow<Vector2>(static () => Screen.Size, _ => Focus()));
    }

    public EventRoomDisplay Display { get; } = new();

    /// <summary>Whether the place makes way for a panel beside it.</summary>
    public bool IsAside
    {
        get;
        set
        {
            field = value;
            Focus();
        }
    }

    internal StageSpeech Speech { get; }

    internal bool IsSeen => Active && Layer != SortingLayer.Stage;

    /// <summary>Puts everything and everybody there, out of the player's sight.</summary>
    public void Prepare(EventRoomData place)
    {
        Display.LoadLayoutWithActivities(place);
        Layer = SortingLayer.Stage;
        Active = true;
    }

    public void Show(bool on)
    {
        Layer = SortingLayer.Default;
        Active = on;
        hour?.Dispose();
        ShowHour();
        Focus();
    }

    /// <summary>Lets windows show the place's own hour, also after another one has come at home.</summary>
    internal void ShowHour() => hour = IsSeen && Display.Place?.Hour is { } own ? new OtherHour(own) : null;

    public void Leave()
    {
        Show(false);
        IsAside = false;
        Display.Clear();
    }

    /// <summary>The place comes from above, and its furniture settles a moment later. Outdoors only those who are there come so.</summary>
    public void DropIn(Action landed)
    {
        Show(true);
        // Whoever looked up at home would come past the picture's upper edge.
        if (Display.View is not null)
            Camera.Main.FinishTweens();
        Display.Change(Display.Place!.RoomName);
        SceneObject falling = Display.Place!.Outdoors is null ? this : Display.Room;
        falling.Position = new Vector2(0, DropHeight);
        falling.MoveTo(Vector2.Zero, DropSeconds).Ease(Ease.OutBounce).After(DropDelay).Then(landed);
        foreach (var (i, piece) in Display.Pieces.Index())
            piece.Owner.Punch(settle, SettleSeconds).After(DropDelay + Touches + i * Apart);
        Speech.After(DropDelay + Touches, static () => Zell.AudioManager.PlaySoundOneShotByName("AddFurniture"));
    }

    private void Focus()
    {
        if (!IsSeen)
            return;
        // Outdoors the view never leaves the picture.
        var (size, most, aspect) = (ViewSize, float.MaxValue, Screen.Size.X / Screen.Size.Y);
        if (Display.View is { } picture)
        {
            size = Math.Clamp(picture.Width / 2 / aspect, NearestView, ViewSize);
            most = Math.Max(0, picture.Width / 2 - size * aspect);
        }
        var aside = Math.Min(most, IsAside ? BesidePanel : 0);
        var down = IsAside && Display.View is null ? BelowPurse : 0;
        MarivelGameManager.Camera?.FocusTarget(
            middle + new Vector2(Screen.RightToLeft ? -aside : aside, down), zoomOut: true, locksCamera: true, useFocusedLimits: true, overrideZoom: true, size);
    }
}
