using Marivel.Game.Items;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>Lies beside a room that is being furnished: five layers, their filters, and the pieces page by page.</summary>
public sealed class InventoryShelf : Panel, IShelf
{
    /// <summary>How much of the screen it takes, with the room around it.</summary>
    public const float Breadth = Wide + 80;

    private const int ItemsToShow = 12;
    private const float Wide = 536;

    /// <param name="makeButton">Makes a button for one piece.</param>
    public InventoryShelf(Func<ItemButton>? makeButton = null)
        : base("Shelf")
    {
        ItemButtons = [.. Enumerable.Range(0, ItemsToShow).Select(_ => makeButton?.Invoke() ?? new ItemButton())];
        Place = new(new(0, 0.5f), new(0, 0.5f), new(0, 0.5f), new(40, 0));
        Width = Wide;
        Height = 1000;
        Skin = Plates.Sheet;
        Padding = (16, 16, 16, 24);
        var top = new Row { Content = Align.Stretch, Height = 88 };
        foreach (var tab in TabOptions)
            top.Add(tab);
        var grid = new Grid { Columns = 3, Cell = new(152, 152), Spacing = new(24, 16), Place = Place.Fill };
        foreach (var item in ItemButtons)
            grid.Add(item);
        Add(new Column
        {
            Spacing = 20,
            Children =
            {
                top,
                new Stack { Height = 64, Children = { FurnitureFilterSection, WallFurnitureFilterSection, TitleText } },
                new Stack { Height = 656, Children = { grid, Empty } },
                new Row { Height = 88, Items = Align.Middle, Children = { PreviousPageButton, PageDisplay, NextPageButton } },
            },
        });
    }

    public IReadOnlyList<ItemButton> ItemButtons { get; }

    /// <summary>One for each layer.</summary>
    public IReadOnlyList<Toggle> TabOptions { get; } = [.. BaseInventoryPopup.Titles.Select(static layer => new Tab(layer.Icon, null) { Name = layer.Key, Width = 88 })];

    public FurnitureFilterController FurnitureFilterSection { get; } = new(
        ("Filter_Seats", ItemTag.Rest), ("Filter_Tables", ItemTag.Tables), ("Filter_Beds", ItemTag.Entertainment),
        ("Filter_Bath", ItemTag.Furniture), ("Filter_Decor", ItemTag.Decor), ("Filter_Misc", ItemTag.Misc));

    public FurnitureFilterController WallFurnitureFilterSection { get; } = new(
        ("Filter_Windows", ItemTag.Windows), ("Filter_Doors", ItemTag.Doors), ("Filter_Shelves", ItemTag.Shelves), ("Filter_Decor", ItemTag.Decor));

    public Label TitleText { get; } = new(style: Letters.Heading(36)) { OneLine = true, TextAlign = Align.Middle, Height = 64 };

    /// <summary>Seen where there is nothing to put up.</summary>
    public Label Empty { get; } = new(style: Letters.Note(32)) { Key = "Edit_Empty", Width = 400, TextAlign = Align.Middle, Place = Place.Middle(0, -40) };

    public Label PageDisplay { get; } = new(style: Letters.Heading(36)) { Grow = 1, TextAlign = Align.Middle, OneLine = true };

    public Button PreviousPageButton { get; } = Turn("back", "PreviousPage");

    public Button NextPageButton { get; } = Turn("next", "NextPage");

    private static IconButton Turn(string icon, string name) => new(icon, Style.Calm) { Name = name, Height = 88 };
}
