using Marivel.Game.Narrative;

namespace Marivel.Game.Progression;

/// <summary>Knows whether there are news, and whether the player has read them.</summary>
public sealed class WhatsNewController : Component, IAnnouncement
{
    private static readonly PersistentVariable<string> lastViewed = PersistentVariable.Of("User", "LastViewedWhatsNew", "");
    private static readonly PersistentVariable<bool> available = PersistentVariable.Of("User", "WhatsNewAvailable", false);

    public static string LastViewedWhatsNew
    {
        get => lastViewed.Value;
        set => lastViewed.Value = value;
    }

    /// <summary>Whether the newspaper boy has something to tell.</summary>
    public static bool IsWhatsNewAvailable => available.Value;

    string IAnnouncement.Window => WhatsNewPopup.Name;

    StartState IAnnouncement.Step => StartState.WhatsNew;

    /// <summary>The newspaper boy has them meanwhile.</summary>
    bool IAnnouncement.CanWait => true;

    bool IAnnouncement.ComesAtMidnight => true;

    bool IAnnouncement.IsKnown => !IsNewDataAvailable();

    public static WhatsNewData? GetAvailableData() => WhatsNewData.All.FirstOrDefault(static news => news.IsAvailable);

    /// <summary>Also notes whether there are any news at all.</summary>
    public bool IsNewDataAvailable()
    {
        var news = GetAvailableData();
        available.Value = news is not null;
        return news is not null && news.Name != LastViewedWhatsNew;
    }

    /// <summary>Shows the news again, whoever asks for them.</summary>
    public void Show()
    {
        if (GetAvailableData() is null)
            return;
        Zell.PopUp.CloseAll();
        Zell.PopUp.Open(WhatsNewPopup.Name);
    }

    /// <summary>Nothing is new to somebody who plays for the first time. Who never closes the game does so for a day.</summary>
    bool IAnnouncement.IsDue() => (MarivelGameManager.TotalSessions > 1 || MarivelGameManager.DaysSinceGameStart > 0) && IsNewDataAvailable();

    protected override void OnCreate() => Owner.Add(new Follow<int>(static () => NTimeManager.CurrentTime.Hour, _ => IsNewDataAvailable()));
}

public static class NewsAccess
{
    extension(MarivelGameManager)
    {
        public static WhatsNewController WhatsNewController => One.Of<WhatsNewController>()!;
    }
}

internal sealed class NewsPart() : ScenePart(static () => new SceneObject("News").With(new WhatsNewController()));
