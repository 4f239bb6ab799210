using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Game.Stores;

namespace Marivel.Game.Debug;

internal sealed class MarkTapSpots() : TestersWord("ñMarkTapSpots", static () => VaruvederadazCheats.ShowPointers(withCross: true));

internal sealed class DrawXhairTapMarks() : TestersWord("ñDrawXhairTapMarks", static () => VaruvederadazCheats.ShowPointers());

/// <summary>A short break that pays nothing, wherever the word occurs.</summary>
internal sealed class PopVid() : TestersWord(nameof(PopVid), static () => Zell.Ads.ShowVideoAd(null, ""))
{
    protected override bool Is(string code) => code.Contains(Word, StringComparison.Ordinal);
}

internal sealed class DrainAllPurses() : TestersWord(nameof(DrainAllPurses), static () => UICurrencyController.Dollars = UICurrencyController.RaraCoins = 0);

internal sealed class TurnOnOfferBundles() : TestersWord(nameof(TurnOnOfferBundles), static () => StarterPackData.ForceEnablePacks = true);

/// <summary>Everything that was taken is on offer again.</summary>
internal sealed class ClearOfferBundleTimers() : TestersWord(nameof(ClearOfferBundleTimers), static () =>
{
    StarterPackData.ValidateOnlyDates = true;
    foreach (var pack in StarterPackData.All.Where(static pack => !pack.IsWelcome))
        pack.DateVariable = NTimeManager.CurrentTime.AddDays(-1);
});

internal sealed class ClearBoxMarker() : TestersWord(nameof(ClearBoxMarker), static () => StarterPackData.ForceEnablePacks = StarterPackData.ValidateOnlyDates = false);
