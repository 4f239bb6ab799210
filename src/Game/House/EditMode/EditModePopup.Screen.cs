using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>The shelf at the side, the room beside it.</summary>
public sealed partial class EditModePopup
{
    internal EditModePopup()
    {
        CloseButton = new IconButton("close") { Name = "Close", Place = Place.TopRight(40, 40) };
        AcceptButton = new PushButton("Edit_Done", Style.Main, "check", 44) { Height = 104 };
        ResetRoomButton = new IconButton("broom") { Name = "EmptyRoom", OnClick = AskToDeleteConfirmation };
        FloorTopArrow = new IconButton("up", Style.Calm) { OnClick = () => SwitchFloor(goUp: true) };
        FloorBottomArrow = new IconButton("down", Style.Calm) { OnClick = () => SwitchFloor(goUp: false) };
        Arrows =
        [
            Way(0, "next", Place.TopRight(40, 232)),
            Way(1, "back", Place.TopLeft(860, 72)),
            Way(2, "next", Place.BottomRight(40, 224)),
            Way(3, "back", Place.BottomLeft(624, 160)),
        ];
        var floor = new FloorSign { Place = Place.Middle(0, 2) };
        FloorTxt = floor.Number;
        FloorNavigation = new Row("Floors")
        {
            Place = Place.TopLeft(624, 72),
            Spacing = 12,
            Items = Align.Middle,
            Children = { new Column { Spacing = 16, Children = { FloorTopArrow, FloorBottomArrow } }, new Icon("elevator", 104) { Children = { floor } } },
        };
        var tools = new Stack("Tools")
        {
            Place = Place.Fill,
            Children =
            {
                Hint,
                PlaceableEditButtons,
                FloorNavigation,
                new Row { Place = Place.BottomRight(40, 40), Spacing = 24, Items = Align.End, Children = { ResetRoomButton, AcceptButton } },
            },
        };
        foreach (var arrow in Arrows)
            tools.Add(arrow);
        tools.Add(CloseButton);
        Question = PopupScreen.Within(
            "EditPopup_Unsaved",
            new PushButton("EditPopup_Drop", Style.Plain) { Name = "Drop", Costs = true, OnClick = CloseWithoutSaving },
            new PushButton("EditPopup_Keep") { Name = "Keep", TakesEnter = true, OnClick = Accept });
        new Stack(Name) { Place = Place.Fill, Active = false, Children = { tools, Shelf, Question } }.With(this, Motion(tools));
    }

    /// <summary>Leads to the rooms next door: upper right, upper left, lower right, lower left.</summary>
    public IReadOnlyList<Button> Arrows { get; }

    /// <summary>Only in houses with more than one floor.</summary>
    public Control FloorNavigation { get; }

    /// <summary>The floor's number.</summary>
    public Label FloorTxt { get; }

    public Button FloorTopArrow { get; }

    public Button FloorBottomArrow { get; }

    public Button ResetRoomButton { get; }

    /// <summary>Asks whoever backs out whether to keep what was changed.</summary>
    public Control Question { get; }

    /// <summary>Lies in empty rooms and tells how to furnish them.</summary>
    public Control Hint { get; } = new Panel("Hint")
    {
        Place = Place.TopLeft(),
        Skin = Plates.Plain(Palette.Ivory, 32),
        Padding = (32, 20),
        BlocksTouches = false,
        Children = { new Label(style: Letters.Heading(32)) { Key = "Edit_Hint", TextAlign = Align.Middle, MaxWidth = 400 } },
    };

    private IconButton Way(int arrow, string icon, Place place) =>
        new(icon, Style.Calm) { Place = place, OnClick = () => SwitchRoom(LeadsTo(arrow) ?? House.CurrentRoom) };

    /// <summary>The shelf slides in from its side, the rest appears.</summary>
    private Animator Motion(Control tools)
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
            Shelf.Position = new Vector2((part - 1) * InventoryShelf.Breadth, 0);
            tools.Opacity = part;
        }
    }
}

internal sealed class EditModeWindow() : KeptPopup(EditModePopup.Name, static () => new EditModePopup().Owner);
