using Marivel.Game.Items;
using Marivel.Game.Stores;
using Marivel.Look.Interface;

namespace Marivel.Game.Minigames;

/// <summary>Fills up the tokens for a short break or Zirivova.</summary>
internal static class ResetMinigamesTokens
{
    private const int Zirivova = 10;
    private const string Placement = "Minigames_TokensReset", NextBreak = "ArcadeRefillBreak";

    /// <summary>Two buttons for a row.</summary>
    /// <param name="refilled">Called when the tokens are there.</param>
    public static ReloadButtons Make(Action? refilled = null)
    {
        var buttons = new ReloadButtons("Arcade_Refill", "Arcade_Refill", Style.Plain);
        buttons.Show(new(Zirivova, Placement, NextBreak, () =>
        {
            ArcadeTokens.Refill();
            refilled?.Invoke();
        })
        {
            Next = static () => ArcadeTokens.AllBack,
            Rest = TimeSpan.FromHours(1),
            LeadsToMoney = !MinigamesManager.IsPlaying,
        });
        // Nobody goes shopping in the middle of a match, so only what can be paid is offered there.
        if (MinigamesManager.IsPlaying)
            buttons.PayButton.Active = UICurrencyController.Dollars >= Zirivova;
        return buttons;
    }
}
