namespace Marivel.Game.Dialogue;

/// <summary>One answer that a player can choose.</summary>
/// <param name="Text">Its key.</param>
/// <param name="Price">Shown on it; none if 0.</param>
/// <param name="Offer">What is sold by it, which also sets the price.</param>
/// <param name="If">Whether it is offered; always if null.</param>
internal sealed record MenuOption(string Text, int Price, StoreOffer? Offer, string Block, Condition? If, int Line)
{
    public int Cost => Offer?.Price ?? Price;

    public bool IsOffered(ZellFlowchart flowchart) => (Offer?.IsAvailable ?? true) && (If?.Holds(flowchart) ?? true);
}

/// <summary>Lets the player choose how a talk goes on.</summary>
internal sealed class ZellMenu : Command
{
    public string? MenuTitle { get; init; }

    public List<MenuOption> Options { get; } = [];

    public override IEnumerator<Wait>? Enter(BlockRun run)
    {
        var offered = Options.FindAll(option => option.IsOffered(run.Flowchart));
        return offered.Count > 0 && NarrativeAssets.GetMenuDialog("") is { } dialog ? Ask(dialog, offered, run) : null;
    }

    private IEnumerator<Wait> Ask(ZellMenuDialog dialog, List<MenuOption> offered, BlockRun run)
    {
        string? chosen = null;
        dialog.Clear();
        dialog.SetTitleString(MenuTitle is null ? null : () => SubstituteText.Get(MenuTitle, run.Flowchart));
        foreach (var option in offered)
            dialog.AddOption(() => SubstituteText.Get(option.Text, run.Flowchart), option.Text, new(option.Cost, () => chosen = option.Block, run.Block, option.Block));
        dialog.Open();
        yield return Wait.Until(() => chosen is not null || !dialog.IsOpen);
        ZellSayDialog.ReadAll();
        if (chosen is not null)
            run.GoTo(chosen);
    }
}
