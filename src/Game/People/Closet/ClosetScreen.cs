/*
 * Builds the closet as one tree of controls and hands the parts that react to a
 * CharacterCustomizationPopup on its root. Make first creates the buttons, cards and labels, then
 * sets the mirror on the left and the sheet on the right, and puts the question about unsaved
 * changes over both. No click is handled here: the popup gets the same instances that stand in the
 * tree. ClosetWindow passes Make on as the builder under the popup's name.
 */
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.People;

/// <summary>Builds the closet: somebody before the mirror, and beside them all that they can wear.</summary>
internal static class ClosetScreen
{
    /// <summary>
    /// Used for the sheet and again for the stage's right margin, 1064 + 40 = 1104, so that the
    /// mirror is centred in the room the sheet leaves.
    /// </summary>
    private const float SheetWidth = 1064;

    /// <summary>
    /// The order here is the order of the tabs on the sheet. A type may stand here once, as Make
    /// turns the list into a dictionary and a second entry would throw.
    /// </summary>
    private static readonly (ClothSelectionType Type, string Icon)[] tabs =
    [
        (ClothSelectionType.HairStyle, "hair"), (ClothSelectionType.Shirt, "shirt"), (ClothSelectionType.Pants, "trousers"), (ClothSelectionType.Hat, "hat"),
        (ClothSelectionType.Item, "bag"), (ClothSelectionType.FaceDeco, "face"), (ClothSelectionType.SkinColor, "palette"),
    ];

    public static Control Make()
    {
        var (main, partner) = (Couple.MainCharacter(), Couple.Partner());
        var buttons = tabs.ToDictionary(static tab => tab.Type, static tab => new Tab(tab.Icon, null) { Name = $"Tab_{tab.Type}", Height = 96, Grow = 1 });
        // As many cards as a section shows on a page, made once and filled again for other pages.
        // A last page can need fewer: 20 things make pages of 9, 9 and 2.
        PictureCard[] cards = [.. Enumerable.Range(0, CharacterCustomizationSection.ItemsToShow).Select(static i => new PictureCard(i, $"Card{i}") { Fit = Fit.Inside })];
        var colours = new ScrollList("Colours") { Width = 96, Place = Place.AlongRight(), Spacing = 8, ItemLength = 80 };
        var (title, dots) = (new Label(style: Letters.Heading(36)) { OneLine = true, TextAlign = Align.Middle }, new PageDots { Align = Align.Middle });
        var (previous, next) = (new IconButton("back") { Name = "PreviousPage" }, new IconButton("next") { Name = "NextPage" });
        var accept = new PushButton("Closet_Accept", icon: "check", size: 44) { Width = 400, Height = 104, TakesEnter = true };

        var (close, pets, store) = (new IconButton("back") { Name = "Close" }, new IconButton("paw") { Name = "Pets" }, new IconButton("store") { Name = "Store" });
        var (you, other) = (new Avatar(Palette.Sunny, "MainCharacter"), new Avatar(Palette.Sky, "Partner"));
        var (name, rename) = (new NameField("PersonName") { Width = 416, Height = 88, Padding = (84, 12, 24, 12), Children = { new Icon("pencil", 48) { Place = Place.Left(-60) } } }, new IconButton("check", Style.Calm, 88) { Name = "Rename", Active = false });
        close.Place = Place.TopLeft(40, 40);
        var page = new Grid { Columns = 3, Spacing = new(16, 16), Place = Place.TopLeft() };
        // Added in the order of the array, so a card's index in ClothSelectionButtons is also its
        // place in the grid.
        foreach (var card in cards)
            page.Add(card);
        var sheet = Sheet(buttons.Values, page, colours, new Row
        {
            Height = 104,
            Items = Align.Middle,
            Spacing = 16,
            Children = { previous, new Column { Grow = 1, Spacing = 16, Children = { title, dots } }, next, accept },
        });

        var stage = new Stack
        {
            Place = Place.Fill,
            Margin = (0, 0, SheetWidth + 40, 0),
            BlocksTouches = true,
            Children =
            {
                new MirrorStage(main.Owner, partner.Owner) { Place = Place.Middle(32, 22) },
                new Row { Place = Place.Middle(32, 460), Spacing = 12, Children = { name, rename } },
            },
        };
        var (keep, drop) = (new PushButton("Closet_Keep") { Name = "Keep" }, new PushButton("Closet_Drop", Style.Plain) { Name = "Drop" });
        // The offers and the popup share this one signal. It has to exist before the loop, and it
        // goes to the popup as OnTabOpened, so an offer can follow the tabs without knowing the
        // popup.
        var (offers, opened) = (new Column { Place = Place.BottomLeft(32, 280), Spacing = 16 }, new Signal<ClothSelectionType>());
        foreach (var offer in Found.Each<ClosetOffer>())
            offers.Add(offer.Make(opened));
        // Kept out of the room, because PopupMotion takes the two separately.
        var wall = new DressingRoomWall();
        var room = new Stack
        {
            Place = Place.Fill,
            Children =
            {
                stage, sheet, close, offers,
                new Column { Place = Place.TopLeft(40, 160), Spacing = 16, Children = { you, other } },
                new Column { Place = Place.BottomLeft(40, 40), Spacing = 16, Children = { pets, store } },
            },
        };
        var question = PopupScreen.Within("Closet_Unsaved", drop, keep);
        // A control that has to react must be both in the tree and in this list; one that is only
        // placed above stays unknown to the popup.
        return new Stack { Place = Place.Fill, Children = { wall, room, question } }.With(PopupMotion.For(room, wall), new CharacterCustomizationPopup
        {
            MainCharacter = main,
            PartnerCharacter = partner,
            MainCharacterIndicator = you,
            PartnerIndicator = other,
            ClothTabButtons = buttons,
            Page = page,
            ClothSelectionButtons = cards,
            Colours = colours,
            TabTitle = title,
            PageDots = dots,
            NextPage = next,
            PreviousPage = previous,
            InputName = name,
            ChangeNameBtn = rename,
            PetListBtn = pets,
            StoreButton = store,
            OnTabOpened = opened,
            AcceptButton = accept,
            CloseButton = close,
            ConfirmationPopup = question,
            KeepButton = keep,
            DropButton = drop,
        });
    }

    /// <summary>
    /// Tabs, pages and foot stand below each other, and the middle grows into what is left: 1000
    /// high, less 56 of padding, 48 of spacing, 96 for the tabs and 104 for the foot, makes 696.
    /// Page and colours share that space, so of the inner width of 1000 the cards have 904 beside
    /// the colours.
    /// </summary>
    private static Panel Sheet(IEnumerable<Tab> tabs, Control page, Control colours, Control foot)
    {
        var top = new Row { Spacing = 8 };
        foreach (var tab in tabs)
            top.Add(tab);
        return new Panel("Sheet")
        {
            Skin = Plates.Sheet,
            Place = new Place(new(1, 0.5f), new(1, 0.5f), new(1, 0.5f), new(-40, 0)),
            Width = SheetWidth,
            Height = 1000,
            Padding = (32, 24, 32, 32),
            Children = { new Column { Spacing = 24, Children = { top, new Stack { Grow = 1, Children = { page, colours } }, foot } } },
        };
    }
}

internal sealed class ClosetWindow() : NamedPopup(CharacterCustomizationPopup.Name, ClosetScreen.Make);
