using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>Builds the window with the day's ladder.</summary>
internal static class LadderScreen
{
    public static Control Make()
    {
        var close = new IconButton("close") { Name = "Close", Place = Place.TopRight(40, 40) };
        var climb = new PushButton("Ladder_Climb", icon: "video", size: 60) { Name = "Climb", Height = 136, Width = 448, Align = Align.Middle };
        var (next, how) = (new Label(style: Letters.Heading(44)) { TextAlign = Align.Middle }, new Label(style: Letters.Note(32)) { TextAlign = Align.Middle });
        var (stage, time) = (new LadderStage(), new Tag("clock") { Align = Align.Middle });
        AdsRewardsPopup popup = null!;
        var countdown = new Countdown(left => time.Label.Source = () => L("Ladder_Time", MarivelGameManager.GetRemainingTimeForSpan(left)), () => popup.SetupItems());
        popup = new AdsRewardsPopup
        {
            Stage = stage,
            Title = next,
            Message = how,
            AdButton = climb,
            Countdown = countdown,
            CloseButton = close,
            Surroundings = new() { House = false, Bars = Bars.Currencies, Backdrop = "BG_Orchard" },
        };
        climb.Clicked.Add(popup.Climb);
        var words = new Column
        {
            Place = Place.On(0.5f, 0.5f, 535, 0),
            Width = 592,
            Spacing = 32,
            Children =
            {
                new Label(style: Letters.Title(84, Palette.Coral.Rich(0.85f))) { Key = "Ladder_Title", OneLine = true, TextAlign = Align.Middle },
                new Panel { Skin = Plates.Sheet, Padding = (40, 40, 40, 48), Children = { new Column { Spacing = 24, Children = { next, how, time } } } },
                climb,
            },
        };
        var screen = new Stack { Place = Place.Fill, Children = { stage, words, close } };
        return new Stack { Place = Place.Fill, Active = false, Children = { screen } }.With(popup, countdown, PopupMotion.Fading(screen));
    }
}

internal sealed class LadderWindow() : KeptPopup(AdsRewardsPopup.Name, LadderScreen.Make);
