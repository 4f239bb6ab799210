using Marivel.Game.Shell;

namespace Marivel.Game.Debug;

/// <summary>Opens windows for testers while C is held: H the testers' tools, P the codes, T the lorry, G the minigames.</summary>
internal sealed class DebugKeys : Component
{
    private static readonly IReadOnlyDictionary<Key, string> windows = new Dictionary<Key, string>
    {
        [Key.H] = "CheatsPopup",
        [Key.P] = "SafeCodePopup",
        [Key.T] = "FurnitureTruckPopup",
        [Key.G] = "CheatsMinigamesPopup",
    };

    protected override void OnFrame()
    {
        if (!Pointer.IsHeld(Key.C))
            return;
        foreach (var (key, window) in windows)
        {
            if (!Pointer.WasHit(key))
                continue;
            Zell.PopUp.CloseAll();
            CheatsManager.Open(window);
        }
    }
}
