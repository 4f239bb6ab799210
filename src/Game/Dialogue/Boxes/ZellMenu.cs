using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Dialogue;

/// <summary>One answer that a player can choose.</summary>
/// <param name="Text">Its key.</param>
/// <param name="Icon">Stands before the text; none if empty.</param>
/// <param name="Price">Shown on it; none if 0.</param>
/// <param name="Offer">What is sold by it, which also sets the price.</param>
/// <param name="If">Whether it is shown; always if null.</param>
/// <param name="Needs">Whether it can be chosen; always if null.</param>
internal sealed record MenuOption(string Text, string Icon, int Price, StoreOffer? Offer, string Block, Condition? If, Condition? Needs, int Line)
{
    public int Cost => Offer?.Price ?? Price;

    public string Currency => Offer?.Currency ?? "coin";

    /// <summary>What the player has of that.</summary>
    public int Purse => Offer?.Purse ?? UICurrencyController.RaraCoins;

    public bool IsOffered(ZellFlowchart flowchart) => (Offer?.IsAvailable ?? true) && (If?.Holds(flowchart) ?? true);

    public bool IsInteractable(ZellFlowchart flowchart) => Needs?.Holds(flowchart) ?? true;

    /// <summary>Whether it leads at once to what nobody can take back.</summary>
    public bool IsForGood(ZellFlowchart flowchart) =>
        flowchart.FindBlock(Block)?.Versions.SelectMany(static version => version.Commands).SelectMany(TalkWays.Inside)
            .Any(static command => command is GameCommand { IsForGood: true }) == true;

    public string Say(ZellFlowchart flowchart)
    {
        var text = SubstituteText.Get(Text, flowchart);
        return Offer?.Describe(text) ?? text;
    }
}

/// <summary>Lets the player choose how a talk goes on.</summary>
internal sealed class ZellMenu : Command
{
    private static readonly PerRun<Signal> multiMenu = new(static () => new Signal());

    /// <summary>Raised after each answer that sells nothing was added to a menu.</summary>
    public static Signal OnMultiMenu => multiMenu.Value;

    public string? MenuTitle { get; init; }

    /// <summary>The menu's name; the usual one if empty.</summary>
    public string SelectedDialog { get; init; } = "";

    public List<MenuOption> Options { get; } = [];

    /// <summary>Where nothing can be chosen, the talk goes on without a menu.</summary>
    public override IEnumerator<Wait>? Enter(BlockRun run)
    {
        var offered = (from option in Options where option.IsOffered(run.Flowchart) select (option, IsInteractable: option.IsInteractable(run.Flowchart))).ToList();
        return offered.Exists(static each => each.IsInteractable) && NarrativeAssets.GetMenuDialog(SelectedDialog) is { } dialog ? Ask(dialog, offered, run) : null;
    }

    private IEnumerator<Wait> Ask(ZellMenuDialog dialog, List<(MenuOption Option, bool IsInteractable)> offered, BlockRun run)
    {
        string? chosen = null;
        dialog.Clear();
        Func<string>? title = MenuTitle is null ? null : () => SubstituteText.Get(MenuTitle, run.Flowchart);
        dialog.SetTitleString(title);
        foreach (var (option, isInteractable) in offered)
        {
            dialog.AddOption(option, isInteractable, new(run.Flowchart, run.Block!, option.Block, title?.Invoke() ?? "", option.Cost, () => chosen = option.Block));
            if (option.Offer is null)
                OnMultiMenu.Raise();
        }
        ZellSayDialog.KeepOpen();
        dialog.Open();
        yield return Wait.Until(() => chosen is not null || !dialog.IsOpen);
        ZellSayDialog.ReadAll();
        if (chosen is not null)
            run.GoTo(chosen);
    }
}
