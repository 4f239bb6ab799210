using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.People;

/// <summary>Somebody before the mirror, and beside them all that they can wear.</summary>
public sealed partial class CharacterCustomizationPopup
{
    private const float SheetWidth = 1064;

    private static readonly (ClothSelectionType Type, string Icon)[] tabs =
    [
        (ClothSelectionType.HairStyle, "hair"),
        (ClothSelectionType.Shirt, "shirt"),
        (ClothSelectionType.Pants, "trousers"),
        (ClothSelectionType.Hat, "hat"),
        (ClothSelectionType.Item, "bag"),
        (ClothSelectionType.FaceDeco, "face"),
        (ClothSelectionType.SkinColor, "palette"),
    ];

    internal CharacterCustomizationPopup()
    {
        CloseButton = new IconButton("back") { Name = "Close", Place = Place.TopLeft(40, 40) };
        AcceptButton = new PushButton("Closet_Accept", icon: "check", size: 44) { Width = 400, Height = 104, TakesEnter = true };
        InputName.Changed.Add(_ => ShowNameState());
        InputName.Ended.Add(_ => ChangeName());
        ChangeNameBtn = new IconButton("check", Style.Calm, 88) { Name = "Rename", Place = Place.Middle(296, 460), Active = false, OnClick = ChangeName };
        MainCharacterIndicator = new Avatar(Palette.Sunny, "MainCharacter") { OnClick = () => Select(main: true) };
        PartnerIndicator = new Avatar(Palette.Sky, "Partner") { OnClick = () => Select(main: false) };
        PetListBtn = new IconButton("paw") { Name = "Pets", OnClick = PetPopups.OpenList };
        StoreButton = new IconButton("store") { Name = "Store", OnClick = OpenSpecialItems };
        PreviousPage = new IconButton("back") { Name = "PreviousPage", OnClick = () => Turn(Section.Back) };
        NextPage = new IconButton("next") { Name = "NextPage", OnClick = () => Turn(Section.Next) };
        ClothTabButtons = tabs.ToDictionary(static tab => tab.Type, MakeTab);
        ClothSelectionButtons = [.. Enumerable.Range(0, CharacterCustomizationSection.ItemsToShow).Select(MakeCard)];
        foreach (var card in ClothSelectionButtons)
            Page.Add(card);
        ConfirmationPopup = PopupScreen.Within(
            "Closet_Unsaved",
            new PushButton("Closet_Drop", Style.Plain) { Name = "Drop", Costs = true, OnClick = OnDiscardChanges },
            new PushButton("Closet_Keep") { Name = "Keep", TakesEnter = true, OnClick = OnSaveChanges });
        var wall = new DressingRoomWall();
        var room = new Stack
        {
            Place = Place.Fill,
            Children =
            {
                Mirror(),
                Sheet(),
                CloseButton,
                Offers(),
                new Column { Place = Place.TopLeft(40, 160), Spacing = 16, Children = { MainCharacterIndicator, PartnerIndicator } },
                new Column { Place = Place.BottomLeft(40, 40), Spacing = 16, Children = { PetListBtn, StoreButton } },
            },
        };
        new Stack { Place = Place.Fill, Children = { wall, room, ConfirmationPopup } }.With(PopupMotion.For(room, wall), this);
    }

    public NWispActorActivityController MainCharacter { get; } = Couple.MainCharacter();

    public NWispActorActivityController PartnerCharacter { get; } = Couple.Partner();

    public Avatar MainCharacterIndicator { get; }

    public Avatar PartnerIndicator { get; }

    /// <summary>By the places that they are for.</summary>
    public IReadOnlyDictionary<ClothSelectionType, Tab> ClothTabButtons { get; }

    /// <summary>Holds the page; its cards are wider where no colours lie beside them.</summary>
    public Grid Page { get; } = new() { Columns = 3, Spacing = new(16, 16), Place = Place.TopLeft() };

    /// <summary>One page of things to wear.</summary>
    public IReadOnlyList<PictureCard> ClothSelectionButtons { get; }

    /// <summary>Holds the colours for hair and faces.</summary>
    public ScrollList Colours { get; } = new("Colours") { Width = 96, Place = Place.AlongRight(), Spacing = 8, ItemLength = 80 };

    public Label TabTitle { get; } = new(style: Letters.Heading(36)) { OneLine = true, TextAlign = Align.Middle };

    public PageDots PageDots { get; } = new() { Aligned = Align.Middle };

    public Button NextPage { get; }

    public Button PreviousPage { get; }

    public NameField InputName { get; } = new("PersonName")
    {
        Place = Place.Middle(32, 460),
        Width = 416,
        Height = 88,
        Padding = (84, 12, 24, 12),
        Style = Letters.Body(36),
        Children = { new Icon("pencil", 48) { Place = Place.Left(-60) } },
    };

    public IconButton ChangeNameBtn { get; }

    public Button PetListBtn { get; }

    public Button StoreButton { get; }

    /// <summary>Raised with the tab whenever its page is filled anew.</summary>
    public Signal<ClothSelectionType> OnTabOpened { get; } = new();

    /// <summary>Asks what becomes of a look that was tried on but not accepted.</summary>
    public Control ConfirmationPopup { get; }

    private Tab MakeTab((ClothSelectionType Type, string Icon) tab) =>
        new(tab.Icon, null) { Name = $"Tab_{tab.Type}", Height = 96, Grow = 1, OnClick = () => SwitchTabByEnum(tab.Type) };

    private PictureCard MakeCard(int i) =>
        new(i, $"Card{i}") { Fit = Fit.Inside, OnClick = () => OnItemSelected(Section.Shown.ElementAt(i), CurrentClothType) };

    private Stack Mirror() => new()
    {
        Place = Place.Fill,
        Margin = (0, 0, SheetWidth + 40, 0),
        BlocksTouches = true,
        Children =
        {
            new MirrorStage(MainCharacter.Owner, PartnerCharacter.Owner) { Place = Place.Middle(32, 22) },
            InputName,
            ChangeNameBtn,
        },
    };

    private Column Offers()
    {
        var offers = new Column { Place = Place.BottomLeft(32, 280), Spacing = 16 };
        foreach (var offer in Found.Each<ClosetOffer>())
            offers.Add(offer.Make(OnTabOpened));
        return offers;
    }

    private Panel Sheet()
    {
        var top = new Row { Spacing = 8 };
        foreach (var tab in ClothTabButtons.Values)
            top.Add(tab);
        var foot = new Row
        {
            Height = 104,
            Items = Align.Middle,
            Spacing = 16,
            Children = { PreviousPage, new Column { Grow = 1, Spacing = 16, Children = { TabTitle, PageDots } }, NextPage, AcceptButton! },
        };
        return new Panel("Sheet")
        {
            Skin = Plates.Sheet,
            Place = new Place(new(1, 0.5f), new(1, 0.5f), new(1, 0.5f), new(-40, 0)),
            Width = SheetWidth,
            Height = 1000,
            Padding = (32, 24, 32, 32),
            Children = { new Column { Spacing = 24, Children = { top, new Stack { Grow = 1, Children = { Page, Colours } }, foot } } },
        }.With(new PageWheel(by => Turn(() => Section.Leaf(by))));
    }
}

internal sealed class ClosetWindow() : NamedPopup(CharacterCustomizationPopup.Name, static () => new CharacterCustomizationPopup().Owner);
