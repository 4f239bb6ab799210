using Marivel.Game.People;
using Marivel.Look.Kit;
using Marivel.Look.Pets;

namespace Marivel.Game.House;

/// <summary>Takes the player to another floor.</summary>
public sealed class ElevatorPopup : ModalWithClosePopup
{
    public const string Name = "ElevatorPopup";

    private readonly PetFigure pet = new(Cat.Kind, Cat.Kind.Coats[0], "Pet") { Position = new Vector2(1.37f, -0.28f), Active = false };
    private NWispActorActivityController? rider;

    internal ElevatorPopup()
    {
        CloseButton = new IconButton("close") { Name = "Close", Place = Place.TopRight(40, 40) };
        Hall = new Stack
        {
            Place = Place.Middle(),
            Width = HousePlates.LiftHall.Size.Width,
            Height = HousePlates.LiftHall.Size.Height,
            Children =
            {
                new Image(HousePlates.LiftHall),
                Cabin,
                Dial,
                new Thing(Pictures.Find("honey-plant")) { Place = Place.On(0.5f, 0.5f, 184 - 960, 832 - 540), Width = 208, Height = 288, BlocksTouches = false },
            },
        };
        var title = new Label(style: Letters.Heading(48)) { Key = "Elevator_Title", TextAlign = Align.Middle };
        var panel = new Panel
        {
            Skin = Plates.Sheet,
            Place = Place.On(0.5f, 0.5f, 1476 - 960, 0),
            Width = 600,
            Height = 872,
            Padding = (32, 36, 32, 40),
            Children = { new Column { Spacing = 36, Children = { title, ButtonsParent } } },
        };
        var hall = new Stack { Place = Place.Fill, RightToLeft = false, Children = { Hall, panel } };
        var screen = new Stack { Place = Place.Fill, Children = { hall, CloseButton } };
        new Stack(Name) { Place = Place.Fill, Active = false, Children = { screen } }.With(this, PopupMotion.For(screen));
    }

    /// <summary>Takes the buttons, the lowest floor at its bottom.</summary>
    public Control ButtonsParent { get; } = new Grid { Columns = 2, Cell = new(152, 152), Spacing = new(80, 24), Aligned = Align.Middle };

    /// <summary>Takes the numbers around the hand over the door.</summary>
    public LiftDial Dial { get; } = new() { Place = Place.On(0.5f, 0.5f, 600 - 960, 124 - 540) };

    /// <summary>Where the player's character waits, a pet beside the door.</summary>
    public Diorama Cabin { get; } = new()
    {
        Place = Place.On(0.5f, 0.5f, 600 - 960, 640 - 540),
        Width = 272,
        Height = 560,
        Zoom = 290,
        Look = new Vector2(0, 0.91f),
        BlocksTouches = false,
    };

    /// <summary>All that is seen behind the buttons.</summary>
    public Control Hall { get; }

    public override void Open()
    {
        foreach (var old in ButtonsParent.Children.ToArray())
            old.Destroy();
        for (var row = HousePlan.Floors / 2 - 1; row >= 0; row--)
        {
            ButtonsParent.Add(new ElevatorButton(2 * row));
            ButtonsParent.Add(new ElevatorButton(2 * row + 1));
        }
        var house = MarivelGameManager.House!;
        Dial.PointAt(house.CurrentFloor, house.HouseFloorsUnlocked);
        ShowFamily();
        base.Open();
    }

    private void ShowFamily()
    {
        if (rider is null)
        {
            rider = Couple.MainCharacter();
            Cabin.Ground.Add(rider.Owner);
            Cabin.Ground.Add(pet);
        }
        rider.LoadVisualData();
        var first = PetStoreHelper.GetPets().FirstOrDefault();
        pet.Active = first is not null;
        if (first is not null && ActorConfigurationHelper.OfPets(first.PetType).GetDataByName(first.PetConfigName)?.Pet is var (kind, coat))
            pet.Become(kind, coat);
    }

    /// <summary>The hall fills windows of any shape, and in high ones grows around the door, which stays in sight.</summary>
    protected override void OnLateFrame()
    {
        var room = Screen.Size / Hall.Size;
        Hall.Pivot = new(room.Y > room.X ? 0.5f + (600 - 960) / Hall.Size.X : 0.5f, 0.5f);
        Hall.Scale = new Vector2(Math.Max(room.X, room.Y));
    }
}

internal sealed class ElevatorWindow() : KeptPopup(ElevatorPopup.Name, static () => new ElevatorPopup().Owner);
