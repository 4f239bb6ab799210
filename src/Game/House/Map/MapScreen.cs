using Marivel.Game.Items;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>Builds the map of the house.</summary>
internal static class MapScreen
{
    private const float PurseFrom = 40;

    public static Control Make()
    {
        var close = new IconButton("close") { Name = "Close", Place = Place.TopRight(40, 40) };
        var title = new Label(style: Letters.Title(72, Palette.Azure.Rich(0.85f))) { Key = "Map_Title", OneLine = true, TextAlign = Align.Middle, Place = Place.AlongTop(44), Margin = (160, 0), BlocksTouches = false };
        title.Add(new BesidePurse(title, PurseFrom));
        var rooms = new HexagonalLayout { Place = Place.Middle(0, 32) };
        var popup = new MapPopup { RoomsContainer = rooms, CloseButton = close };
        var screen = new Stack { Place = Place.Fill, Children = { rooms, title, close } };
        return new Stack(MapPopup.Name) { Place = Place.Fill, Active = false, Children = { screen } }.With(popup, PopupMotion.For(screen));
    }

    /// <summary>The cell that sells the next room.</summary>
    public static Control NextRoom(int price, Action buy)
    {
        var plate = new Panel { Skin = Plates.Plain(Palette.Ivory, 30), Height = 60, Padding = (18, 4), BlocksTouches = false, Align = Align.Middle, Children = { new Price("gem", price, 36) } };
        var label = new Label(style: Letters.Title(40, Palette.Coral.Rich(0.85f))) { Key = "Map_NewRoom", OneLine = true, TextAlign = Align.Middle, Align = Align.Middle, MaxWidth = 200 };
        return new Button("NewRoom")
        {
            Skin = HousePlates.NextRoom,
            OnClick = buy,
            Children = { new Column { Place = Place.Middle(0, -6), Spacing = 8, BlocksTouches = false, Children = { label, plate } } },
        };
    }
}

internal sealed class MapWindow() : KeptPopup(MapPopup.Name, MapScreen.Make);
