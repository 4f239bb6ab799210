using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Online;

/// <summary>A question about something that can't be taken back: yes can only be said once the player has ticked that they know.</summary>
public abstract class TickedQuestion : ModalWithClosePopup
{
    private readonly Toggle agree = new("Agree");
    private readonly CloudButton yes;
    private readonly Label fault = new(style: Letters.Body(28, Palette.Coral.Rich(0.5f))) { TextAlign = Align.Middle, Active = false };
    private readonly Panel note;

    /// <param name="key">Of its texts, which end in _Title, _Text and _Yes.</param>
    protected TickedQuestion(string key)
    {
        (Title, Message) = PopupScreen.Words(key);
        yes = new CloudButton(key + "_Yes", height: 96, size: 36) { Interactable = false };
        var no = new PushButton("Cloud_Cancel", Style.Plain);
        CloseButton = no;
        agree.Changed.Add(isTicked => yes.Interactable = isTicked);
        note = PopupScreen.Note(Title, Message, no, yes);
        note.Width = 880;
        note.Children[0].Insert(
            2,
            new Row { Spacing = 24, Items = Align.Middle, Content = Align.Middle, Children = { agree, new Label(style: Letters.Heading(30)) { Key = "Cloud_IKnow" } } });
        note.Children[0].Insert(3, fault);
    }

    /// <summary>What is under way can't be taken back, so nothing may look as if it could.</summary>
    public override bool CanBeLeft => !yes.IsWorking;

    public override void OnCloseButton()
    {
        if (CanBeLeft)
            base.OnCloseButton();
    }

    public override void OnBackKey() => OnCloseButton();

    private protected Control Screen() => PopupScreen.Of(note, this);

    /// <summary>Does it; the window closes if that went well.</summary>
    protected abstract Task<AuthError> Agree();

    /// <summary>It is done, and the window has gone.</summary>
    protected virtual void Agreed()
    {
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        yes.Clicked.Add(Go);
    }

    private async void Go()
    {
        yes.IsWorking = true;
        agree.Interactable = false;
        CloseButton!.Interactable = false;
        fault.Active = false;
        var error = await FirebaseErrorHandler.Of(Agree);
        if (IsClosed)
            return;
        yes.IsWorking = false;
        agree.Interactable = true;
        CloseButton.Interactable = true;
        if (error == AuthError.None)
        {
            OnCloseButton();
            Agreed();
            return;
        }
        fault.Key = FirebaseErrorHandler.KeyOf(error);
        fault.Active = true;
    }
}
