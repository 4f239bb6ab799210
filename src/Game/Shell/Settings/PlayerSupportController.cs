using Marivel.Game.Online;
using Marivel.Game.Rewards;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>Asks what a player's letter is about, and perhaps has the answer already.</summary>
public sealed class PlayerSupportController : Component
{
    private static readonly Dictionary<EInquiryHelp, (string Answer, string Icon)> kinds = new()
    {
        [EInquiryHelp.Bug] = ("PS_BugDescription_1", "warning"),
        [EInquiryHelp.Purchase] = ("PS_PuchaseDescription", "gem"),
        [EInquiryHelp.Suggestion] = ("PS_SuggestionDescription", "heart"),
        [EInquiryHelp.Other] = ("PS_OthersDescription", "mail"),
    };

    private readonly PlayerSupportButton[] optionButtons = [.. kinds.Select(static kind => Kind(kind.Key, kind.Value.Icon))];
    private readonly Label descriptionText = new(style: Letters.Body(34)) { Grow = 1 };
    private readonly Label descriptionText2 = new(style: Letters.Note(30)) { Key = "PS_BugDescription_2", Grow = 1 };
    private readonly Icon image = new("warning", 120) { Place = Place.Middle() };
    private readonly PushButton faqButton;
    private readonly ContactHelp contactHelp = new() { UserIDText = new Label(style: Letters.Heading(34)) { OneLine = true } };

    private PlayerSupportController()
    {
        faqButton = new PushButton("Support_Questions", Style.Plain, "question", size: 30) { Height = 88, OnClick = GoToFAQ };
        var about = new Label(style: Letters.Heading(40)) { Key = "Support_About", OneLine = true, Margin = (16, 0), Grow = 1 };
        var options = new Grid { Columns = 2, Spacing = new Vector2(24, 16) };
        foreach (var kind in optionButtons)
        {
            kind.Chosen = SetupInquiry;
            options.Add(kind.Owner);
        }
        var write = new PushButton("Support_Write", icon: "pencil", size: 48) { Height = 120, MinWidth = 496, OnClick = contactHelp.SendEmail };
        new Column("Support")
        {
            Active = false,
            Spacing = 20,
            Children =
            {
                new Row { Items = Align.Middle, Children = { about, ServiceDoors.Make() } },
                options,
                Answer(),
                new Row { Spacing = 24, Items = Align.Middle, Children = { WhoAsks(), write } },
            },
        }.With(contactHelp, this);
    }

    /// <summary>Where the help pages are.</summary>
    public string FaqURL { get; init; } = KeysFile.HelpURL;

    public static Control Make() => (Control)new PlayerSupportController().Owner;

    public void SetupInquiry(EInquiryHelp inquiry)
    {
        contactHelp.SetInquiry((int)inquiry);
        var isBug = inquiry == EInquiryHelp.Bug;
        faqButton.Active = isBug;
        descriptionText2.Active = isBug;
        if (kinds.TryGetValue(inquiry, out var kind))
        {
            descriptionText.Key = kind.Answer;
            image.Shown = kind.Icon;
        }
        foreach (var button in optionButtons)
            button.Toggle(button.InquiryType == inquiry);
    }

    public void GoToFAQ()
    {
        if (!string.IsNullOrWhiteSpace(FaqURL))
            GoToWebsite.Open(FaqURL);
    }

    protected override void OnEnable() => SetupInquiry(EInquiryHelp.Bug);

    private static void CopyNumber()
    {
        Device.Current.Desktop.Clipboard = FirebaseManager.UserID;
        Toasts.Tell("Support_NumberCopied");
    }

    private static PlayerSupportButton Kind(EInquiryHelp inquiry, string icon)
    {
        var kind = new PlayerSupportButton(inquiry);
        var name = $"Support_{inquiry}";
        var words = new Label(style: Letters.Heading(36)) { Key = name, OneLine = true, Grow = 1 };
        new Button(name)
        {
            Skin = Plates.Choice,
            Height = 96,
            Padding = (24, 0),
            Children = { new Row { Spacing = 20, Items = Align.Middle, Children = { new Icon(icon, 64), words } } },
        }.Add(kind);
        return kind;
    }

    /// <summary>What there is to say to the chosen kind of letter.</summary>
    private Panel Answer()
    {
        var more = new Row { Spacing = 24, Items = Align.Middle, Children = { descriptionText2, faqButton } };
        var words = new Column { Grow = 1, Spacing = 8, Children = { descriptionText, more } };
        return new Panel
        {
            Skin = Plates.Card,
            Grow = 1,
            Padding = (20, 20, 32, 26),
            Children = { new Row { Spacing = 32, Children = { new Well(Palette.Sunny, image) { Width = 184 }, words } } },
        };
    }

    /// <summary>What support needs to know of the player.</summary>
    private Panel WhoAsks()
    {
        var number = new Column { Grow = 1, Children = { new Label(style: Letters.Note()) { Key = "Support_Number", OneLine = true }, contactHelp.UserIDText! } };
        var version = new Label(style: Letters.Note()) { OneLine = true }.With(new GameVersionController());
        var copy = new IconButton("copy", size: 88) { OnClick = CopyNumber };
        return new Panel
        {
            Skin = Plates.Card,
            Grow = 1,
            Padding = (32, 12, 24, 18),
            Children = { new Row { Spacing = 24, Items = Align.Middle, Children = { number, version, copy } } },
        };
    }
}
