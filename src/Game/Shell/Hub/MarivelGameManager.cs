using Marivel.Game.Stores;

namespace Marivel.Game.Shell;

/// <summary>The hub of the main scene: hands out its managers and the player's counters.</summary>
public sealed partial class MarivelGameManager : Component
{
    public static MarivelGameManager? Instance => One.Of<MarivelGameManager>();

    public static UICurrencyController CurrencyController => One.Of<UICurrencyController>()!;
}
