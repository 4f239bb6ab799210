namespace Marivel.Game.Narrative;

/// <summary>The buttons of the bars that a new player knows by now. Steps name them, and the bars show no others until the first day is over.</summary>
public static class OpenedButtons
{
    private static readonly PerRun<Known> known = new(static () => new Known());

    /// <summary>Raised when other buttons are to be shown.</summary>
    public static Signal Changed => known.Value.Changed;

    public static bool Has(SceneObject button) => TutorialManager.Finished(TutorialKeys.TutorialEnded) || known.Value.Buttons.Contains(button.Name);

    /// <param name="buttons">By the names of their objects.</param>
    public static void Set(params IReadOnlyList<string> buttons)
    {
        known.Value.Buttons = buttons;
        Changed.Raise();
    }

    private sealed class Known
    {
        public IReadOnlyList<string> Buttons { get; set; } = [];

        public Signal Changed { get; } = new();
    }
}
