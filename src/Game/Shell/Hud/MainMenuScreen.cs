using Marivel.Game.Stores;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>Builds the menu of everything one can do at home.</summary>
internal static class MainMenuScreen
{
    private static readonly (string Icon, string Key, string Popup)[] places =
    [
        ("quests", "Hud_Quests", "QuestsPopup"), ("memories", "Menu_Memories", "MemoriesPopup"), ("calendar", "Menu_Calendar", "CalendarPopup"),
        ("album", "Menu_Album", "AlbumPopup"), ("settings", "Menu_Settings", "SettingsPopup"),
    ];

    public static Control Make()
    {
        var tiles = new Grid { Columns = 4, Spacing = new Vector2(24, 24), Cell = new Vector2(264, 232), Place = Place.Middle() };
        var window = new Window("Menu_Title", Palette.Teal, 1232, 760) { Content = tiles };
        var menu = new MainMenuUIPopup { CloseButton = window.CloseButton };
        var (market, alert) = (Tile("store", "Market_Title", menu.OpenStore), new Badge());
        market.Add(alert);
        market.Add(new Follow<bool>(static () => WeeklyDeal.IsOver, isNew => alert.Active = isNew));
        tiles.Add(market);
        tiles.Add(Tile("map", "Menu_Map", static () => MarivelGameManager.TopController.OpenMap()));
        foreach (var (icon, key, popup) in places)
            tiles.Add(Tile(icon, key, () => menu.OpenPopupWithName(popup)));
        tiles.Add(Tile("key", "Exit_Leave", static () => Zell.PopUp.AskToLeave()));
        return PopupScreen.Of(window, menu);
    }

    private static Button Tile(string icon, string key, Action open) => new(key)
    {
        Skin = Plates.Card,
        OnClick = open,
        Children =
        {
            new Column
            {
                Place = Place.Middle(),
                Spacing = 12,
                Items = Align.Middle,
                Children = { new Icon(icon, 120), new Label(style: Letters.Heading(34)) { Key = key, OneLine = true, MaxWidth = 224 } },
            },
        },
    };
}

internal sealed class MainMenuWindow() : NamedPopup("MainMenuPopup", MainMenuScreen.Make);
