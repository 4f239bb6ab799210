/*
 * Builds the window that leads to the other games. Make takes them from CrossPromotionState and
 * puts a row of drawn banners above a scrolling list with one Entry for each game;
 * OtherGamesWindow offers it under the name that ServiceDoors opens. Clicks go through Visit,
 * which reports before it opens the page.
 */
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>Lists the other games, below banners of some of them.</summary>
public sealed class ZellCrossList : ModalWithClosePopup
{
    public const string Name = "OtherGamesPopup";

    private const int Banners = 3;
    private const float BannerHigh = 232, RowHigh = 136;

    internal static Control Make()
    {
        var (games, content) = (CrossPromotionState.Games, new Column { Spacing = 20, Place = Place.Fill });
        // With nothing drawn the row is left out, and the list, which grows, takes its height as
        // well.
        if (CrossPromotionState.Draw(games, Banners, static game => game.Banner) is { Count: > 0 } drawn)
        {
            var banners = new Row { Spacing = 20, Height = BannerHigh };
            foreach (var game in drawn)
                banners.Add(new Button(game.Name) { Grow = 1, Skin = Plates.Card, Children = { Framed(game.Banner) }, OnClick = () => game.Visit("Banner Promo Click") });
            content.Add(banners);
        }
        var list = new ScrollList("Games") { Spacing = 12, ItemLength = RowHigh, Grow = 1 };
        list.Show([.. games], static game => Entry(game));
        content.Add(list);
        var window = new Window("Games_Title", Palette.Teal) { Content = content };
        return PopupScreen.Of(window, new ZellCrossList { CloseButton = window.CloseButton, Title = window.Title });
    }

    /// <summary>
    /// Of the 136 in height the padding takes 12 and 18, which leaves 106 for the icon of 104. A
    /// game without a page is listed too, but its button is inactive.
    /// </summary>
    private static Panel Entry(ZellGame game) => new(game.Name)
    {
        Skin = Plates.Card,
        Height = RowHigh,
        Padding = (16, 12, 24, 18),
        Children =
        {
            new Row
            {
                Spacing = 24,
                Items = Align.Middle,
                Children =
                {
                    new Stack { Width = 104, Height = 104, Children = { Framed(game.StoreIcon) } },
                    new Label(game.Name, Letters.Heading(40)) { OneLine = true, Grow = 1 },
                    new PushButton("Games_Open", Style.Plain) { Active = game.Page != "", OnClick = () => game.Visit("Cross Promo Click") },
                },
            },
        },
    };

    /// <summary>
    /// The mint ground shows until the picture has come, and stays if loading brings nothing.
    /// </summary>
    private static Well Framed(string address) => new(Palette.Mint, new WebPicture(address)) { Place = Place.Fill, Padding = 0 };
}

internal sealed class OtherGamesWindow() : NamedPopup(ZellCrossList.Name, ZellCrossList.Make);
