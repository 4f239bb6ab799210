using Marivel.Game.House;

namespace Marivel.Game.Debug;

/// <summary>Lets testers go to any date and home again, with Shift and Space. Its windows lie above everything, also above whoever speaks.</summary>
public sealed class EventRoomUIController : Component
{
    private const int AboveSpeech = 50;

    private Canvas? window;

    public static EventRoomUIController? Instance => One.Of<EventRoomUIController>();

    /// <summary>On a date the way home, at home the list of all places. Another time closes it.</summary>
    public void OpenPopup()
    {
        if (window is { IsAlive: true })
        {
            window.Destroy();
            return;
        }
        Control popup = EventRoomManager.Instance is { IsEventRoomLoaded: true } ? new ExitEventRoomPopup(OpenPopup) : new LoadEventRoomPopup(OpenPopup);
        Scenes.Add(window = new Canvas("EventRoomUI") { Layer = SortingLayer.OverUI, Order = AboveSpeech, RightToLeft = false, Children = { popup } });
    }

    protected override void OnFrame()
    {
        if (Device.Current.Debug && Pointer.IsHeld(Key.Shift) && Pointer.WasHit(Key.Space))
            OpenPopup();
    }
}

internal sealed class EventRoomKeys() : ScenePart(static () => new SceneObject("EventRoomKeys").With(new EventRoomUIController()));
