/*
 * Fills the window with one drawn game's picture, a button whose click is reported before the page
 * opens, with a close button on top; OtherGameWindow ties Make to the name of the popup.
 */
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>Another game's picture over the whole window, which leads to its page. It never opens by itself: only testers see it.</summary>
public sealed class ZellCrossInterstatial : ModalWithClosePopup
{
    public const string Name = "OtherGamePopup";

    internal static Control Make()
    {
        var close = new IconButton("close") { Name = "Close", Place = Place.TopRight(40, 40) };
        var screen = new Stack { Place = Place.Fill };
        // Unless exactly one game is drawn there is neither picture nor report, and only the close
        // button is left.
        if (CrossPromotionState.Draw(CrossPromotionState.Games, 1, static game => game.Interstitial) is [var game])
        {
            screen.Add(new Button(game.Name)
            {
                Place = Place.Fill,
                Skin = Plates.Bare,
                Children = { new WebPicture(game.Interstitial) },
                OnClick = () => game.Visit("Cross Promo Click"),
            });
            game.Report("Cross Promo Show");
        }
        // Added after the picture, which fills the same stack and would otherwise cover it.
        screen.Add(close);
        return new Stack { Place = Place.Fill, Children = { screen } }
            .With(new ZellCrossInterstatial { CloseButton = close, Surroundings = new() { House = false, Bars = Bars.None } }, PopupMotion.Fading(screen));
    }
}

internal sealed class OtherGameWindow() : TestersPopup(ZellCrossInterstatial.Name, ZellCrossInterstatial.Make);
