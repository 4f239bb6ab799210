using Marivel.Game.Items;
using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>Builds the screen on which rooms are furnished: the shelf at the side, the room beside it.</summary>
internal static class EditModeScreen
{
    private const int ItemsToShow = 12;
    private const float ShelfWidth = 536;

    public static Control Make()
    {
        ItemButton[] items = [.. Enumerable.Range(0, ItemsToShow).Select(static _ => new ItemButton())];
        Tab[] tabs = [.. BaseInventoryPopup.Titles.Select(static layer => new Tab(layer.Icon, null) { Name = layer.Key, Width = 88 })];
        var furniture = new FurnitureFilterController(
            ("Filter_Seats", ItemTag.Rest), ("Filter_Tables", ItemTag.Tables), ("Filter_Beds", ItemTag.Entertainment),
            ("Filter_Bath", ItemTag.Furniture), ("Filter_Decor", ItemTag.Decor), ("Filter_Misc", ItemTag.Misc));
        var walls = new FurnitureFilterController(
            ("Filter_Windows", ItemTag.Windows), ("Filter_Doors", ItemTag.Doors), ("Filter_Shelves", ItemTag.Shelves), ("Filter_Decor", ItemTag.Decor));
        var title = new Label(style: Letters.Heading(36)) { OneLine = true, TextAlign = Align.Middle, Height = 64 };
        var (page, previous, next) = (new Label(style: Letters.Heading(36)) { Grow = 1, TextAlign = Align.Middle, OneLine = true }, Turn("back", "PreviousPage"), Turn("next", "NextPage"));
        var shelf = Shelf(tabs, [furniture, walls, title], items, new Row { Height = 88, Items = Align.Middle, Children = { previous, page, next } });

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
        var (rotate, delete) = (new IconButton("rotate") { Place = Place.TopLeft() }, new IconButton("box") { Name = "PutAway", Place = Place.TopLeft() });
        var hint = new Panel("Hint")
        {
            Place = Place.TopLeft(),
            Skin = Plates.Plain(Palette.Ivory, 32),
            Padding = (32, 20),
            BlocksTouches = false,
            Children = { new Label(style: Letters.Heading(32)) { Key = "Edit_Hint", TextAlign = Align.Middle, MaxWidth = 400 } },
        };
        var selection = new Stack("Selection") { Place = Place.Fill, Children = { rotate, delete } };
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
            ItemButtons = items,
            TabOptions = tabs,
            FurnitureFilterSection = furniture,
            WallFurnitureFilterSection = walls,
            TitleText = title,
            PageDisplay = page,
            PreviousPageButton = previous,
            NextPageButton = next,
            PlaceableEditButtons = selection,
            AcceptButton = done,
            CloseButton = close,
            Arrows = arrows,
            FloorNavigation = floors,
            FloorTxt = floor.Number,
            FloorTopArrow = up,
            FloorBottomArrow = down,
            ResetRoomButton = reset,
            RotateButton = rotate,
            DeleteButton = delete,
            Hint = hint,
        };
        return new Stack(EditModePopup.Name) { Place = Place.Fill, Active = false, Children = { tools, shelf } }.With(popup, Motion(shelf, tools));
    }

    private static Panel Shelf(Tab[] tabs, Control[] headings, ItemButton[] items, Control pages)
    {
        var top = new Row { Content = Align.Stretch, Height = 88 };
        foreach (var tab in tabs)
            top.Add(tab);
        var heading = new Stack { Height = 64 };
        foreach (var each in headings)
            heading.Add(each);
        var grid = new Grid { Columns = 3, Cell = new(152, 152), Spacing = new(24, 16), Height = 656 };
        foreach (var item in items)
            grid.Add(item);
        return new Panel("Shelf")
        {
            Place = new(new(0, 0.5f), new(0, 0.5f), new(0, 0.5f), new(40, 0)),
            Width = ShelfWidth,
            Height = 1000,
            Skin = Plates.Sheet,
            Padding = (16, 16, 16, 24),
            Children = { new Column { Spacing = 20, Children = { top, heading, grid, pages } } },
        };
    }

    private static IconButton Turn(string icon, string name) => new(icon, Style.Calm) { Name = name, Height = 88 };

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
            shelf.Position = new Vector2((part - 1) * (ShelfWidth + 80), 0);
            tools.Opacity = part;
        }
    }
}

internal sealed class EditModeWindow() : KeptPopup(EditModePopup.Name, EditModeScreen.Make);
