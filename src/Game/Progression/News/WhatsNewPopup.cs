using Marivel.Game.House;
using Marivel.Game.Stores;
using Marivel.Look.Kit;

namespace Marivel.Game.Progression;

/// <summary>The paper: a headline and what else is on offer.</summary>
public sealed class WhatsNewPopup : ModalWithClosePopup
{
    public const string Name = "WhatsNewPopup";

    private const float UnfoldSeconds = 0.4f, HeadlineWide = 720;

    /// <summary>Of the pictures beside the headline, where there are three or two.</summary>
    private const float PictureWide = 204, WiderPicture = 248;

    private readonly WhatsNewData news = WhatsNewController.GetAvailableData() ?? WhatsNewData.All[0];
    private readonly Row content = new() { Spacing = 24 };
    private readonly Window window;

    private WhatsNewPopup()
    {
        content.Grow = 1;
        window = new Window("WhatsNew_Title", Palette.Coral) { Content = new Column { Place = Place.Fill, Spacing = 8, Children = { content, LastLine() } } };
        CloseButton = window.CloseButton;
    }

    public override void Open()
    {
        WhatsNewController.LastViewedWhatsNew = news.Name;
        Fill();
        base.Open();
        window.Count(0, 1, UnfoldSeconds, part => window.Scale = new Vector2(1, part)).Ease(Ease.OutBack);
    }

    /// <summary>What was taken meanwhile is no news any more.</summary>
    public override void ReOpen()
    {
        Fill();
        base.ReOpen();
    }

    public override void Close()
    {
        Report("Close_Button", "Main");
        base.Close();
    }

    private void Fill()
    {
        content.Clear();
        if (news.Sections is not [var headline, .. var others])
            return;
        var first = Headline(headline);
        content.Add(first);
        if (others.Count == 0)
        {
            // The rest was taken: it has the page for itself.
            first.Grow = 1;
            return;
        }
        var beside = new Column { Grow = 1, Spacing = 16 };
        foreach (var section in others)
            beside.Add(others.Count > 1 ? Beside(section, others.Count > 2 ? PictureWide : WiderPicture) : Poster(section));
        content.Add(beside);
    }

    /// <summary>The date, and a word that leads to where it is of use.</summary>
    private Row LastLine()
    {
        var word = new Button("Word") { Skin = Plates.Bare, OnClick = static () => Zell.PopUp.Open("SafeCodePopup") };
        word.Add(new Row { Spacing = 12, Items = Align.Middle, Children = { new Icon("mail", 44), new Label(L("News_Code", news.Code), Letters.Heading(30)) { OneLine = true } } });
        var date = new Label(style: Letters.Note(30)) { Source = static () => DayText.Of(NTimeManager.CurrentTime), OneLine = true };
        return new Row { Height = 48, Items = Align.Middle, Children = { date, new Spacer(), word } };
    }

    private Panel Headline(NewsSection section) => new("Headline")
    {
        Skin = Plates.Card,
        Width = HeadlineWide,
        Children =
        {
            new Column
            {
                Spacing = 10,
                Items = Align.Middle,
                Children =
                {
                    new Stack { Aligned = Align.Stretch, Grow = 1, Children = { Picture(section), When(section, Place.BottomRight(16, 16)) } },
                    new Label(style: Letters.Heading(56)) { Key = section.TitleKey, OneLine = true },
                    new Label(style: Letters.Note(28)) { Key = section.TextKey, TextAlign = Align.Middle, Margin = (24, 0) },
                    new PushButton("News_Look", size: 48) { Name = "Look", Aligned = Align.Stretch, Height = 112, TakesEnter = true, OnClick = () => GoTo(section) },
                },
            },
        },
    };

    private Panel Beside(NewsSection section, float pictureWide) => new("Beside")
    {
        Skin = Plates.Card,
        Grow = 1,
        Children =
        {
            new Row
            {
                Spacing = 24,
                Children =
                {
                    new Stack { Width = pictureWide, Children = { Picture(section) } },
                    new Column
                    {
                        Grow = 1,
                        Children =
                        {
                            new Label(style: Letters.Heading(40)) { Key = section.TitleKey, OneLine = true },
                            new Label(style: Letters.Note(28)) { Key = section.TextKey },
                            new Spacer(),
                            Way(section),
                        },
                    },
                },
            },
        },
    };

    /// <summary>One that has the page's side for itself.</summary>
    private Panel Poster(NewsSection section) => new("Beside")
    {
        Skin = Plates.Card,
        Grow = 1,
        Children =
        {
            new Column
            {
                Spacing = 10,
                Children =
                {
                    new Stack { Grow = 1, Children = { Picture(section) } },
                    new Label(style: Letters.Heading(44)) { Key = section.TitleKey, OneLine = true, TextAlign = Align.Middle },
                    new Label(style: Letters.Note(28)) { Key = section.TextKey, TextAlign = Align.Middle, Margin = (24, 0) },
                    Way(section),
                },
            },
        },
    };

    /// <summary>How long there is time, and the way there.</summary>
    private Row Way(NewsSection section) => new()
    {
        Height = 80,
        Items = Align.Middle,
        Children =
        {
            When(section, null),
            new Spacer(),
            new PushButton("News_Go", Look.Interface.Style.Plain) { Name = "Go", Active = section.SoonFrom is null, OnClick = () => GoTo(section) },
        },
    };

    private static Well Picture(NewsSection section)
    {
        if (section.Pack is { } pack)
            return new Well(pack.Colour, DealCard.Things(pack)) { Place = Place.Fill, Padding = 0 };
        var set = section.Set!;
        return new Well(set.SectionAColor, ModelRoom.Picture(set.ShowRoomList[0].Layout)) { Place = Place.Fill, Padding = 0 };
    }

    /// <summary>Says from when it can be had, or how long still; nothing of what stays.</summary>
    private static Panel When(NewsSection section, Place? place)
    {
        if (section.SoonFrom is { } start)
            return new Panel("Soon")
            {
                Skin = Plates.Badge(Palette.Teal),
                Height = 48,
                Place = place,
                Children = { new Label(L("News_Soon", DayText.Of(start)), Letters.Heading(28, Palette.Ivory)) { OneLine = true } },
            };
        if (section.End is not { } end)
            return new Panel { Active = false };
        var clock = new Tag("clock") { Place = place };
        var countdown = new Countdown(left => clock.Label.Source = () => MarivelGameManager.GetRemainingTimeForSpan(left), static () => { });
        countdown.Restart(end);
        clock.Add(countdown);
        return clock;
    }

    private void GoTo(NewsSection section)
    {
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        if (section.Set is { } set)
        {
            Report("Surprise_Store", "GachaStorePopup");
            GachaStorePopup.OpenAt(set);
            return;
        }
        Report("IAP_Popup", "IAP_Sets");
        Zell.PopUp.Open("IAP_Container_Popup", prepare: static shop => ((IHasTabs)shop).ShowMenu((int)EIAPCategory.SpecialDeals));
    }

    private void Report(string pressed, string loading) => MVAnalytics.Send("Whats_New_Pressed", new Dictionary<string, object>
    {
        ["Element_Pressed"] = pressed,
        ["Duration"] = CountTimeEnds(),
        ["Loading_to"] = loading,
    });

    internal static Control Make()
    {
        var paper = new WhatsNewPopup();
        return PopupScreen.Of(new Stack { Place = Place.Fill, Children = { paper.window } }, paper);
    }
}

internal sealed class NewsWindow() : NamedPopup(WhatsNewPopup.Name, WhatsNewPopup.Make);
