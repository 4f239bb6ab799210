namespace Marivel.Game.Narrative;

/// <summary>The buttons of the bars that a new player knows by now. Steps name them, and the bars show no others until the first day is over.</summary>
public static class OpenedButtons
{
    private static readonly PerRun<Known> known = new(static () => new Known());

    /// <summary>Raised when other buttons are to be shown.</summary>
    public static Signal Changed => known.Value.Changed;

    /// <summary>Whether they are being opened right now, which draws attention.</summary>
    public static bool AreNew { get => known.Value.AreNew; private set => known.Value.AreNew = value; }

    public static bool Has(SceneObject button) => known.Value.Buttons?.Contains(button.Name) ?? TutorialManager.Finished(TutorialKeys.TutorialEnded);

    /// <param name="buttons">By the names of their objects.</param>
    public static void Set(params IReadOnlyList<string> buttons) => Tell(buttons);

    /// <summary>The first day is over.</summary>
    public static void OpenAll() => Tell(null);

    private static void Tell(IReadOnlyList<string>? buttons)
    {
        known.Value.Buttons = buttons;
        AreNew = true;
        Changed.Raise();
        AreNew = false;
    }

    private sealed class Known
    {
        /// <summary>Null where no step leads.</summary>
        public IReadOnlyList<string>? Buttons { get; set; }

        public bool AreNew { get; set; }

        public Signal Changed { get; } = new();
    }
}
