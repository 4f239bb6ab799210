using Marivel.Game.Narrative;

namespace Marivel.Game.Dialogue;

/// <summary>Makes what answers taps on an activity.</summary>
internal static class TapControllers
{
    /// <summary>By the names under which activities ask for them.</summary>
    private static readonly Dictionary<string, Func<NInteractionControllerBase>> makers = new()
    {
        [nameof(NInteractionController)] = static () => new NInteractionController(),
        [nameof(CharacterInteractionController)] = static () => new CharacterInteractionController(),
        [nameof(WispCharacterInteractionController)] = static () => new WispCharacterInteractionController(),
        [nameof(BuyRoomInteractionController)] = static () => new BuyRoomInteractionController(),
        [nameof(RandomStreetPetInteractionController)] = static () => new RandomStreetPetInteractionController(),
    };

    /// <summary>Whether taps on the activity lead to all that they should.</summary>
    public static bool IsReady(NActivityData activity) => activity.Tap is null || makers.ContainsKey(activity.Tap.Controller);

    /// <summary>Most say the block that bears their name.</summary>
    public static NInteractionControllerBase Of(NActivityData activity) =>
        makers.TryGetValue(activity.Tap?.Controller ?? "", out var make) ? make() : new WispCharacterInteractionController();
}
