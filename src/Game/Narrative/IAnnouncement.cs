namespace Marivel.Game.Narrative;

/// <summary>How far the walk through what there is to tell has come.</summary>
public static class Announcements
{
    /// <summary>For so long the house is seen between two windows that open by themselves.</summary>
    public const float Breath = 3;

    /// <summary>For so long the new year belongs to the fireworks.</summary>
    private static readonly TimeSpan fireworks = TimeSpan.FromSeconds(10);

    private static readonly PerRun<bool> areOver = new(static () => false);
    private static readonly PerRun<DateTime> enoughOn = new(static () => default);

    /// <summary>Whether the player was told everything, or is too new for it.</summary>
    public static bool AreOver
    {
        get => areOver.Value;
        set => areOver.Value = value;
    }

    /// <summary>Whether a window opened by itself today, since the game was started, that was neither a memory nor the day's gift. One is enough.</summary>
    public static bool AreEnough => enoughOn.Value == NTimeManager.CurrentTime.Date;

    /// <summary>While its first fireworks are seen nothing comes between them and the player.</summary>
    public static bool IsYearBeginning => NTimeManager.CurrentTime is { DayOfYear: 1 } now && now.TimeOfDay < fireworks;

    public static void NoteWindow() => enoughOn.Value = NTimeManager.CurrentTime.Date;

    /// <summary>Lets something open by itself, as soon as nothing has been in the way for some seconds. Nobody is called away from where a hand leads them.</summary>
    /// <param name="isTime">What else must hold by then.</param>
    public static Routine WhenFree(float quiet, Action open, Func<bool>? isTime = null) =>
        Zell.PopUp.WhenFree(quiet, open, () => !IsYearBeginning && ITutorialHand.Current is not { IsSeen: true } && isTime?.Invoke() != false);
}

/// <summary>Has something to tell the player when the game begins. Being in the scene is all it takes.</summary>
public interface IAnnouncement
{
    /// <summary>The window that tells it.</summary>
    string Window { get; }

    /// <summary>Those that came later have none of their own.</summary>
    StartState Step => StartState.None;

    /// <summary>Its place in the walk: the lowest comes first.</summary>
    int Rank => 10 * (int)Step;

    /// <summary>Whether it had better come with another start than be one window too many.</summary>
    bool CanWait => false;

    /// <summary>Whether the new day brings it to those who stay overnight, too.</summary>
    bool ComesAtMidnight => false;

    /// <summary>Whether the player has come there first, while its window still waited.</summary>
    bool IsKnown => false;

    /// <summary>Whether there is anything to tell today.</summary>
    bool IsDue();

    /// <summary>Its turn has come; its window opens as soon as no other is in the way.</summary>
    void Prepare()
    {
    }

    void Fill(ModalWithClosePopup popup)
    {
    }
}
