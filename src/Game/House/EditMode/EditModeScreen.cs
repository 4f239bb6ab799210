using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>Builds the screen on which rooms are furnished: the shelf at the side, the room beside it.</summary>
internal static class EditModeScreen
{
    public static Control Make()
    {
        var shelf = new InventoryShelf();
        var (close, done, reset) = (new IconButton("close") { Name = "Close" }, new PushButton("Edit_Done", Style.Main, "check", 44) { Height = 104 }, new IconButton("broom") { Name = "EmptyRoom" });
        var (up, floor, down) = (Way("up"), new FloorSign { Place = Place.Middle(0, 2) }, Way("down"));
        var floors = new Row("Floors")
        {
            Place = Place.TopLeft(624, 72),
            Spacing = 12,
            Items = Align.Middle,
            Children = { new Column { Spacing = 16, Children = { up, down } }, new Icon("elevator", 104) { Children = { floor } } },
        };
        Button[] arrows =
        [
            Way("next", Place.TopRight(40, 232)), Way("back", Place.TopLeft(860, 72)),
            Way("next", Place.BottomRight(40, 224)), Way("back", Place.BottomLeft(624, 160)),
        ];
        var hint = new Panel("Hint")
        {
            Place = Place.TopLeft(),
            Skin = Plates.Plain(Palette.Ivory, 32),
            Padding = (32, 20),
            BlocksTouches = false,
            Children = { new Label(style: Letters.Heading(32)) { Key = "Edit_Hint", TextAlign = Align.Middle, MaxWidth = 400 } },
        };
        var selection = new PieceButtons();
        var tools = new Stack("Tools")
        {
            Place = Place.Fill,
            Children =
            {
                hint,
                selection,
                floors,
                new Row { Place = Place.BottomRight(40, 40), Spacing = 24, Items = Align.End, Children = { reset, done } },
            },
        };
        foreach (var arrow in arrows)
            tools.Add(arrow);
        close.Place = Place.TopRight(40, 40);
        tools.Add(close);

        var popup = new EditModePopup
        {
            Shelf = shelf,
            PlaceableEditButtons = selection,
            AcceptButton = done,
            CloseButton = close,
            Arrows = arrows,
            FloorNavigation = floors,
            FloorTxt = floor.Number,
            FloorTopArrow = up,
            FloorBottomArrow = down,
            ResetRoomButton = reset,
            Hint = hint,
        };
        return new Stack(EditModePopup.Name) { Place = Place.Fill, Active = false, Children = { tools, shelf } }.With(popup, Motion(shelf, tools));
    }

    private static IconButton Way(string icon, Place? place = null) => new(icon, Style.Calm) { Place = place };

    /// <summary>The shelf slides in from its side, the rest appears.</summary>
    private static Animator Motion(Control shelf, Control tools)
    {
        return new Animator
        {
            Unscaled = true,
            Clips =
            [
                new Clip("hidden", 0, _ => Show(0)),
                new Clip("open", 0.35f, t => Show(Ease.OutCubic(t))),
                new Clip("close", 0.25f, t => Show(1 - Ease.InCubic(t))),
            ],
        };

        void Show(float part)
        {
            shelf.Position = new Vector2((part - 1) * InventoryShelf.Breadth, 0);
            tools.Opacity = part;
        }
    }
}

internal sealed class EditModeWindow() : KeptPopup(EditModePopup.Name, EditModeScreen.Make);
