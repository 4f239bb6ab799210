using Marivel.Game.Memories;

namespace Marivel.Game.Debug;

/// <summary>Opens testers' windows by key while C is held, and photographs what was arranged for a day. Players have no such keys.</summary>
public sealed class TesterKeys : Component
{
    private const string Moment = "TerraceSurprise";

    private static readonly (Func<bool> IsStruck, string Popup)[] keys =
    [
        (static () => Pointer.WasLetGo(Key.H), "CheatsPopup"),
        (static () => Pointer.WasLetGo(Key.P), "SafeCodePopup"),
        (static () => Pointer.WasHit(Key.T), "FurnitureTruckPopup"),
        (static () => Pointer.WasLetGo(Key.G), "CheatsMinigamesPopup"),
        (static () => Pointer.WasLetGo(Key.R), "WhatsNewPopup"),
    ];

    protected override void OnFrame()
    {
        if (!Device.Current.Debug || !Pointer.IsHeld(Key.C))
            return;
        if (Pointer.WasHit(Key.M) && Assets.Load<CustomizedMomentData>(CustomizedMomentData.Folder + Moment) is { } moment)
            MarivelGameManager.Moments.ReleaseSpecificCustomMoment(moment, false);
        foreach (var (isStruck, popup) in keys)
        {
            if (!isStruck())
                continue;
            Zell.PopUp.CloseAll();
            Zell.PopUp.Open(popup);
        }
    }
}
