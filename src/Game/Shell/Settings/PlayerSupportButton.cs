using Marivel.Game.Online;

namespace Marivel.Game.Shell;

/// <summary>One of the kinds of letters to player support.</summary>
public sealed class PlayerSupportButton(EInquiryHelp inquiryType) : Component
{
    private static readonly PerRun<TapGuard> guard = new(static () => new TapGuard());

    public EInquiryHelp InquiryType { get; } = inquiryType;

    public Action<EInquiryHelp>? Chosen { get; set; }

    private Button ButtonComp => (Button)Owner;

    public void ClickInquiry()
    {
        if (guard.Value.Accepts())
            Chosen?.Invoke(InquiryType);
    }

    public void Toggle(bool status)
    {
        ButtonComp.Selected = status;
        ButtonComp.Interactable = !status;
    }

    protected override void OnCreate() => ButtonComp.Clicked.Add(ClickInquiry);
}
