using Marivel.Game.Online;
using Marivel.Game.Rewards;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>Builds the page for letters to player support.</summary>
internal static class SupportPage
{
    public static Column Make()
    {
        PlayerSupportButton[] kinds =
        [
            Kind(EInquiryHelp.Bug, "warning", "Support_Bug"), Kind(EInquiryHelp.Purchase, "gem", "Support_Purchase"),
            Kind(EInquiryHelp.Suggestion, "heart", "Support_Suggestion"), Kind(EInquiryHelp.Other, "mail", "Support_Other"),
        ];
        var options = new Grid { Columns = 2, Spacing = new Vector2(24, 16) };
        foreach (var kind in kinds)
            options.Add(kind.Owner);
        var (text, more) = (new Label(style: Letters.Body(34)) { Grow = 1 }, new Label(style: Letters.Note(30)) { Key = "PS_BugDescription_2", Grow = 1 });
        var image = new Icon("warning", 120) { Place = Place.Middle() };
        var questions = new PushButton("Support_Questions", Style.Plain, "question", size: 30) { Height = 88 };
        var (id, version) = (new Label(style: Letters.Heading(34)) { OneLine = true }, new Label(style: Letters.Note()) { OneLine = true });
        var copy = new IconButton("copy", size: 88) { OnClick = static () => Device.Current.Desktop.Clipboard = FirebaseManager.UserID };
        var write = new PushButton("Support_Write", icon: "pencil", size: 48) { Height = 120, MinWidth = 496 };

        var contact = new ContactHelp { UserIDText = id };
        var controller = new PlayerSupportController
        {
            OptionButtons = kinds,
            ContactHelp = contact,
            DescriptionText = text,
            DescriptionText2 = more,
            Image = image,
            FaqButton = questions,
        };
        foreach (var kind in kinds)
            kind.Chosen = controller.SetupInquiry;
        questions.Clicked.Add(controller.GoToFAQ);
        write.Clicked.Add(contact.SendEmail);
        return new Column("Support")
        {
            Active = false,
            Spacing = 20,
            Children =
            {
                new Row { Items = Align.Middle, Children = { new Label(style: Letters.Heading(40)) { Key = "Support_About", OneLine = true, Margin = (16, 0), Grow = 1 }, ServiceDoors.Make() } },
                options,
                new Panel
                {
                    Skin = Plates.Card,
                    Grow = 1,
                    Padding = (20, 20, 32, 26),
                    Children =
                    {
                        new Row
                        {
                            Spacing = 32,
                            Children =
                            {
                                new Well(Palette.Sunny, image) { Width = 184 },
                                new Column { Grow = 1, Spacing = 8, Children = { text, new Row { Spacing = 24, Items = Align.Middle, Children = { more, questions } } } },
                            },
                        },
                    },
                },
                new Row
                {
                    Spacing = 24,
                    Items = Align.Middle,
                    Children =
                    {
                        new Panel
                        {
                            Skin = Plates.Card,
                            Grow = 1,
                            Padding = (32, 12, 24, 18),
                            Children =
                            {
                                new Row
                                {
                                    Spacing = 24,
                                    Items = Align.Middle,
                                    Children =
                                    {
                                        new Column { Grow = 1, Children = { new Label(style: Letters.Note()) { Key = "Support_Number", OneLine = true }, id } },
                                        version.With(new GameVersionController { VersionText = version }),
                                        copy,
                                    },
                                },
                            },
                        },
                        write,
                    },
                },
            },
        }.With(contact, controller);
    }

    private static PlayerSupportButton Kind(EInquiryHelp inquiry, string icon, string key)
    {
        var kind = new PlayerSupportButton(inquiry);
        _ = new Button(key)
        {
            Skin = Plates.Choice,
            Height = 96,
            Padding = (24, 0),
            Children = { new Row { Spacing = 20, Items = Align.Middle, Children = { new Icon(icon, 64), new Label(style: Letters.Heading(36)) { Key = key, OneLine = true, Grow = 1 } } } },
        }.With(kind);
        return kind;
    }
}
