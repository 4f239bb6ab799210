using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>The menu of everything one can do at home, whose buttons open other windows above it.</summary>
public sealed class MainMenuUIPopup : ModalWithClosePopup
{
    public void OpenStore() => OpenPopupWithName("StoreUIPopup");

    public void OpenPopupWithName(string name) => Zell.PopUp.Open(name);

    internal static Control Make()
    {
        var tiles = new Grid { Columns = 4, Spacing = new Vector2(24, 24), Cell = new Vector2(264, 232), Place = Place.Middle() };
        var window = new Window("Menu_Title", Palette.Teal, 1232, 760) { Content = tiles };
        var menu = new MainMenuUIPopup { CloseButton = window.CloseButton };
        foreach (var tile in MenuEntry.MakeAll(static entry => entry.AtHome, Tile, menu.OpenPopupWithName))
            tiles.Add(tile);
        return PopupScreen.Of(window, menu);
    }

    private static Button Tile(string icon, string words, Action open) => new(words)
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
                Children = { new Icon(icon, 120), new Label(style: Letters.Heading(34)) { Key = words, OneLine = true, MaxWidth = 224 } },
            },
        },
    };
}

internal sealed class MainMenuWindow() : NamedPopup("MainMenuPopup", MainMenuUIPopup.Make);
