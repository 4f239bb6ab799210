namespace Marivel.Game.Dialogue;

/// <summary>What a choice stands for.</summary>
/// <param name="CommandParentBlock">The block that asks.</param>
/// <param name="DialogActionTargetBlock">Where the talk goes on.</param>
/// <param name="Cost">None if 0.</param>
internal sealed record MenuDialogConfiguration(
    ZellFlowchart Flowchart, Block CommandParentBlock, string DialogActionTargetBlock, string QuestionText, int Cost, Action Call);

/// <summary>Belongs to a button with a choice, and tells whoever listens what was chosen and how long that took.</summary>
internal sealed class MenuDialogButton : Component
{
    private static readonly PerRun<Signal<MenuChoice>> pressed = new(static () => new Signal<MenuChoice>());
    private readonly DateTime configTime = NTimeManager.CurrentTime;

    public static Signal<MenuChoice> OnButtonPress => pressed.Value;

    public required Label Title { get; init; }

    public required MenuDialogConfiguration Config { get; init; }

    public void MenuDialogButtonOnClick()
    {
        OnButtonPress.Raise(new MenuChoice($"Menu_{Config.CommandParentBlock.Name}", Config.Flowchart, Config.CommandParentBlock, new()
        {
            ["Type"] = "Normal",
            ["Cost"] = $"{Config.Cost}",
            ["TimeTaken"] = $"{(NTimeManager.CurrentTime - configTime).Seconds}",
            ["QuestionText"] = Config.QuestionText,
            ["ResponseText"] = Title.Text,
            ["TargetBlock"] = Config.DialogActionTargetBlock,
        }));
        Config.Call();
    }
}

/// <summary>What a player answered, as it can be reported.</summary>
internal sealed record MenuChoice(string EventName, ZellFlowchart Flowchart, Block Block, Dictionary<string, string> Parameters);
