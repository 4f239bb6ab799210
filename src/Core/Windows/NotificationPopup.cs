namespace Marivel.Core;

/// <summary>Whoever waits for a notification to be over.</summary>
public interface IPopupHandler
{
    void OnPopupFinish();
}

/// <summary>How a story goes on after a notification.</summary>
public enum StoryAlertOpenMode
{
    wait = 0,
    waitToAutoClose = 10,
    waitToCloseByUserInput = 20,
    close = 30,
}

public sealed record NotificationData(string LocalizedText, Picture? Icon, float WaitTime, IPopupHandler? Command, StoryAlertOpenMode OpenMode);

/// <summary>A piece of news inside a story; its button comes late or not at all.</summary>
public sealed class NotificationPopup : AlertPopup
{
    private IPopupHandler? callerCommand;

    public Image? IconRenderer { get; init; }

    public void Configure(NotificationData data)
    {
        Message?.Text = data.LocalizedText;
        if (IconRenderer is not null)
        {
            IconRenderer.Picture = data.Icon;
            IconRenderer.Active = data.Icon is not null;
        }
        callerCommand = data.Command;
        if (data.OpenMode is not (StoryAlertOpenMode.waitToCloseByUserInput or StoryAlertOpenMode.waitToAutoClose))
            return;
        AcceptButton?.Active = false;
        Start(data.OpenMode == StoryAlertOpenMode.waitToAutoClose ? Finish(data.WaitTime) : OfferButton(data.WaitTime));
    }

    private IEnumerator<Wait> OfferButton(float seconds)
    {
        yield return Wait.Seconds(seconds);
        AcceptButton?.Active = true;
    }

    private IEnumerator<Wait> Finish(float seconds)
    {
        yield return Wait.Seconds(seconds);
        callerCommand?.OnPopupFinish();
    }
}
