using Marivel.Game.Online;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>Asks what a player's letter is about, and perhaps has the answer already.</summary>
public sealed class PlayerSupportController : Component
{
    private static readonly Dictionary<EInquiryHelp, (string Key, string Icon)> kinds = new()
    {
        [EInquiryHelp.Bug] = ("PS_BugDescription_1", "warning"),
        [EInquiryHelp.Purchase] = ("PS_PuchaseDescription", "gem"),
        [EInquiryHelp.Suggestion] = ("PS_SuggestionDescription", "heart"),
        [EInquiryHelp.Other] = ("PS_OthersDescription", "mail"),
    };

    public required IReadOnlyList<PlayerSupportButton> OptionButtons { get; init; }

    public required ContactHelp ContactHelp { get; init; }

    public required Label DescriptionText { get; init; }

    public required Label DescriptionText2 { get; init; }

    public required Icon Image { get; init; }

    public required Control FaqButton { get; init; }

    /// <summary>Where the help pages are.</summary>
    public string FaqURL { get; init; } = KeysFile.HelpURL;

    public void SetupInquiry(EInquiryHelp inquiry)
    {
        ContactHelp.SetInquiry((int)inquiry);
        var isBug = inquiry == EInquiryHelp.Bug;
        FaqButton.Active = isBug;
        DescriptionText2.Active = isBug;
        if (kinds.TryGetValue(inquiry, out var kind))
            (DescriptionText.Key, Image.Shown) = kind;
        foreach (var button in OptionButtons)
            button.Toggle(button.InquiryType == inquiry);
    }

    public void GoToFAQ()
    {
        if (!string.IsNullOrWhiteSpace(FaqURL))
            GoToWebsite.Open(FaqURL);
    }

    protected override void OnEnable() => SetupInquiry(EInquiryHelp.Bug);
}
