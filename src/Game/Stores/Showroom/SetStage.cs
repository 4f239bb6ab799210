using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>Shows the furnished room of a set beside a panel. The next set's room pushes it out of the view.</summary>
internal sealed class SetStage : Component
{
    /// <summary>Where the panel lies: its width, what is free beside it, and above it.</summary>
    public const float PanelWidth = 688, Edge = 40, PanelTop = 168;

    private const float Panel = PanelWidth + Edge;

    /// <summary>What a room with its walls takes, and where its middle lies from its front corner.</summary>
    private static readonly Vector2 room = new(7.6f, 6.4f), middle = new(0, 2.86f);

    /// <summary>Kept free above the room, and all around it.</summary>
    private const float Above = 120, Around = 40;

    private readonly Ahead ahead = new() { Place = Place.Fill, BlocksTouches = false };
    private Vector2 fitted;
    private WispSetData? shown, awaited;
    private Group? leaving;

    private static NShowroomDisplay Display => MarivelGameManager.ShowroomDisplay!;

    /// <param name="comesFrom">The side of the screen from which it pushes: 1 for the right, −1 for the left, 0 to stand there at once.</param>
    public void Show(WispSetData set, int comesFrom)
    {
        Owner.FinishTweens();
        Display.Owner.Position = default;
        if (comesFrom != 0 && shown is not null)
            PushOut(shown, comesFrom);
        shown = set;
        Display.LoadLayout(set.ShowRoomList[0]);
    }

    /// <summary>Loads what belongs to a set that may come next, so that it stands complete when it does.</summary>
    public void Prepare(WispSetData? next)
    {
        if (next == awaited)
            return;
        awaited = next;
        ahead.Pictures = next is null ? [] : [.. PicturesOf(next)];
    }

    /// <summary>The room comes and goes with the store's window.</summary>
    public void Fade(float opacity) => ((Group)Display.Owner).Opacity = opacity;

    protected override void OnCreate() => Owner.Add(ahead);

    protected override void OnEnable()
    {
        Display.Owner.Active = true;
        fitted = default;
    }

    protected override void OnDisable()
    {
        leaving?.Destroy();
        // Quick players are elsewhere before this one has faded: in the next store, which shows its room by now, or furnishing.
        if (MarivelGameManager.ShowroomDisplay is not { } display || Scenes.FindAll<SetStage>().Exists(other => other != this))
            return;
        display.Owner.Active = false;
        display.Owner.Position = default;
        Fade(1);
        if (MarivelGameManager.House is { InEditMode: false } house)
            GoBackTo(house);
    }

    protected override void OnFrame()
    {
        if (fitted != Screen.Size)
            LookAtRoom();
    }

    /// <summary>The house has been in view since the store began to fade, as near as its room was.</summary>
    private static void GoBackTo(HouseController house)
    {
        var near = Camera.Main.Size;
        house.FocusOnCurrentRoom();
        if (MarivelGameManager.Camera is not { Goal: var (place, size) } camera)
            return;
        Camera.Main.Size = near;
        camera.Approach(place, size);
    }

    /// <summary>It fits into what the panel leaves free, in windows of any shape.</summary>
    private void LookAtRoom()
    {
        fitted = Screen.Size;
        var free = Screen.Size - new Vector2(Panel, Above) - new Vector2(2 * Around);
        var zoom = Math.Min(free.X / room.X, free.Y / room.Y);
        var aside = new Vector2(Screen.RightToLeft ? -Panel : Panel, Above) / 2 / zoom;
        MarivelGameManager.Camera?.FocusTarget(
            Display.Owner.WorldPosition + middle + aside, zoomOut: true, locksCamera: true, useFocusedLimits: true, overrideZoom: true, size: Screen.Size.Y / 2 / zoom);
        Camera.Main.FinishTweens();
    }

    private void PushOut(WispSetData before, int comesFrom)
    {
        var way = comesFrom * 2 * Camera.Main.Size * Screen.Size.X / Screen.Size.Y;
        leaving = RoomOf(before);
        Owner.Count(0, 1, BackgroundLayoutController.PushSeconds, Slide).Ease(Ease.OutCubic).Then(leaving.Destroy);
        Slide(0);

        void Slide(float part)
        {
            leaving.Position = new Vector2(-way * part, 0);
            Display.Owner.Position = new Vector2(way * (1 - part), 0);
        }
    }

    private static IEnumerable<Picture> PicturesOf(WispSetData set)
    {
        var room = RoomOf(set);
        var furniture = room.FindAll<Sprite>(inactiveToo: true).Select(static sprite => sprite.Picture).ToArray();
        room.DestroyNow();
        return furniture.Concat(set.Items.Select(static item => item.Icon?.For(scale: 0))).OfType<Picture>().Concat(GachaBoxes.Tiers.Select((_, tier) => set.DealOf(tier)));
    }

    private static Group RoomOf(WispSetData set)
    {
        var room = new ModelRoom();
        var group = new Group("Passing").With(room);
        Scenes.Add(group);
        room.LoadLayout(set.ShowRoomList[0].Layout);
        return group;
    }
}
