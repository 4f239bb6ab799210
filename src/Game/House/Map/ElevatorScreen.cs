using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>Builds the hall before the lift with the buttons of all floors.</summary>
internal static class ElevatorScreen
{
    public static Control Make()
    {
        var close = new IconButton("close") { Name = "Close", Place = Place.TopRight(40, 40) };
        var (floors, dial) = (new Grid { Columns = 2, Cell = new(152, 152), Spacing = new(80, 24), Align = Align.Middle }, new LiftDial { Place = Place.On(0.5f, 0.5f, 600 - 960, 124 - 540) });
        var panel = new Panel
        {
            Skin = Plates.Sheet,
            Place = Place.On(0.5f, 0.5f, 1476 - 960, 0),
            Width = 600,
            Height = 872,
            Padding = (32, 36, 32, 40),
            Children = { new Column { Spacing = 36, Children = { new Label(style: Letters.Heading(48)) { Key = "Elevator_Title", TextAlign = Align.Middle }, floors } } },
        };
        var cabin = new Diorama { Place = Place.On(0.5f, 0.5f, 600 - 960, 640 - 540), Width = 272, Height = 560, Zoom = 290, Look = new Vector2(0, 0.91f), BlocksTouches = false };
        var hall = new Stack
        {
            Place = Place.Middle(),
            Width = HousePlates.LiftHall.Size.Width,
            Height = HousePlates.LiftHall.Size.Height,
            Children =
            {
                new Image(HousePlates.LiftHall),
                cabin,
                dial,
                new Thing(Pictures.Find("honey-plant")) { Place = Place.On(0.5f, 0.5f, 184 - 960, 832 - 540), Width = 208, Height = 288, BlocksTouches = false },
            },
        };
        var screen = new Stack { Place = Place.Fill, RightToLeft = false, Children = { hall, panel, close } };
        var popup = new ElevatorPopup { ButtonsParent = floors, Cabin = cabin, Hall = hall, Dial = dial, CloseButton = close };
        return new Stack(ElevatorPopup.Name) { Place = Place.Fill, Active = false, Children = { screen } }.With(popup, PopupMotion.For(screen));
    }
}

internal sealed class ElevatorWindow() : KeptPopup(ElevatorPopup.Name, ElevatorScreen.Make);
