namespace Marivel.Game.Narrative;

/// <summary>How far the walk through what there is to tell has come.</summary>
public static class Announcements
{
    private static readonly PerRun<bool> areOver = new(static () => false);
    private static readonly PerRun<(DateTime Day, HashSet<StartState> Steps)> told = new(static () => (default, []));

    /// <summary>Whether the player was told everything, or is too new for it.</summary>
    public static bool AreOver
    {
        get => areOver.Value;
        set => areOver.Value = value;
    }

    /// <summary>What the player was told today, since the game was started.</summary>
    public static HashSet<StartState> Told
    {
        get
        {
            if (told.Value.Day != NTimeManager.CurrentTime.Date)
                told.Value = (NTimeManager.CurrentTime.Date, []);
            return told.Value.Steps;
        }
    }
}

/// <summary>Has something to tell the player when the game begins. The walk finds it in the scene by its step.</summary>
public interface IAnnouncement
{
    StartState Step { get; }

    /// <summary>Whether there is anything to tell today.</summary>
    bool IsDue();

    /// <summary>Its turn has come; its window opens as soon as no other is in the way. The minigames' tutorial begins here.</summary>
    void Prepare();

    void Fill(ModalWithClosePopup popup)
    {
    }
}
