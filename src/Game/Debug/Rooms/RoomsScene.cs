using Marivel.Game.House;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>The designers' tool, in which showrooms and places for dates are furnished by hand. It speaks English only, and its save is nobody's.</summary>
public static class RoomsScene
{
    public const string Name = "Rooms";

    private const float Bar = 80, ZoomStep = 0.25f;

    public static IEnumerable<SceneObject> Build()
    {
        var audio = new AudioManager { Mixer = Device.Current.Mixer };
        yield return new SceneObject("Save").With(new SaveManagerInitializator());
        yield return new SceneObject("Zell").With(new Zell(), audio, new ToolAudioManager { Engine = audio }, new NTimeManager());
        yield return new Canvas("Popups").With(new PopupNavigationController());
        // Escape is the tool's own: there is no home to say goodbye to.
        PopupNavigationController.AllowBackButton = false;
        Camera.Main.Background = new SKColor(0xE4, 0xDD, 0xEE);
        var zoom = EventRoomCreatorPopup.MakeZoom();
        yield return new SceneObject("Zoom").With(zoom);
        var room = new EventRoomCreatorController();
        yield return new Group("Place") { Children = { new Group("Room").With(room) } };
        yield return Window(room, zoom);
    }

    private static Canvas Window(EventRoomCreatorController room, CameraZoom zoom)
    {
        var popup = new EventRoomCreatorPopup { CameraZoom = zoom, RoomController = room, OpenSFX = "", CloseSFX = "" };
        var tool = new EventRoomCreatorUIController { RoomController = room, EventRoomCreatorPopup = popup };
        var bar = new Panel("Bar")
        {
            Skin = Workshop.Sheet,
            Padding = 12,
            Place = Place.TopLeft(InventoryShelf.Breadth, 24),
            Children =
            {
                new Row
                {
                    Height = Bar - 24,
                    Spacing = 12,
                    Children =
                    {
                        tool.RoomsDropdown,
                        popup.SetsDropdown,
                        Tool.Key("New room", () => tool.OnNewButtonPress(isDate: false)),
                        Tool.Key("New date", () => tool.OnNewButtonPress(isDate: true)),
                        Tool.Key("Save as", tool.OnSaveAsButtonPressed),
                        Tool.Key("Save", tool.OnSaveButtonPressed, Workshop.MainKey),
                    },
                },
            },
        };
        var view = new Row
        {
            Place = Place.BottomRight(24, 24),
            Spacing = 12,
            Children =
            {
                Tool.Key("Clear", tool.OnClearRoomButtonPress),
                new Spacer(24),
                Tool.Key("−", () => zoom.Zoom(ZoomStep)),
                Tool.Key("+", () => zoom.Zoom(-ZoomStep)),
                Tool.Key("Floor", zoom.TargetFloor),
                Tool.Key("Walls", zoom.TargetWall),
            },
        };
        var answer = new Panel("Answer")
        {
            Skin = Workshop.Sheet,
            Padding = (20, 12),
            Place = Place.BottomLeft(InventoryShelf.Breadth, 24),
            Children = { tool.Result },
        };
        return new Canvas(Name)
        {
            RightToLeft = false,
            Children =
            {
                new Stack("Furnishing") { Place = Place.Fill, Children = { popup.PlaceableEditButtons, popup.Shelf } }.With(popup),
                bar,
                tool.ItemPivotsPopup,
                view,
                answer,
            },
        }.With(tool);
    }
}
