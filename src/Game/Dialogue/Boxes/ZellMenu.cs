namespace Marivel.Game.Dialogue;

/// <summary>One answer that a player can choose.</summary>
/// <param name="Text">Its key.</param>
/// <param name="Price">Shown on it; none if 0.</param>
/// <param name="Offer">What is sold by it, which also sets the price.</param>
internal sealed record MenuOption(string Text, int Price, StoreOffer? Offer, string Block, int Line)
{
    public bool IsOffered => Offer?.IsAvailable ?? true;
}

/// <summary>Lets the player choose how a talk goes on.</summary>
internal sealed class ZellMenu : Command
{
    public string? MenuTitle { get; init; }

    public List<MenuOption> Options { get; } = [];

    public override IEnumerator<Wait>? Enter(BlockRun run)
    {
        if (!Options.Exists(static option => option.IsOffered) || NarrativeAssets.GetMenuDialog("") is not { } dialog)
            return null;
        return Ask(dialog, run);
    }

    private IEnumerator<Wait> Ask(ZellMenuDialog dialog, BlockRun run)
    {
        string? chosen = null;
        dialog.Clear();
        dialog.SetTitleString(MenuTitle is null ? null : () => SubstituteText.Get(MenuTitle, run.Flowchart));
        foreach (var option in Options.Where(static option => option.IsOffered))
            dialog.AddOption(() => SubstituteText.Get(option.Text, run.Flowchart), option.Text, option.Offer?.Price ?? option.Price, () => chosen = option.Block);
        dialog.Open();
        yield return Wait.Until(() => chosen is not null || !dialog.IsOpen);
        ZellSayDialog.ReadAll();
        if (chosen is not null)
            run.GoTo(chosen);
    }
}
