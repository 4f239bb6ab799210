using Marivel.Host;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>Floor and two back walls of a room with the light in its middle, its place being the room's front corner. Lies in the room's group, below the furniture.</summary>
public sealed class RoomShell : SceneObject
{
    private const float Middle = RoomOrder.Side / 2f;

    private readonly Sprite floor = new(name: "Floor") { Order = RoomOrder.Floor };
    private readonly Sprite left = new(name: "LeftWall") { Order = RoomOrder.Walls };
    private readonly Sprite right = new(name: "RightWall") { Order = RoomOrder.Walls };

    /// <summary>In their corner, so that it ends where they do.</summary>
    private readonly LampLight onWalls =
        new(new Vector2(2.7f, 1.7f), 0.5f) { Position = RoomOrder.Place(RoomOrder.Side, RoomOrder.Side) + new Vector2(0, 0.9f), Order = RoomOrder.OnSurfaces };

    public RoomShell()
        : base("Shell")
    {
        Add(floor);
        Add(left);
        Add(right);
        Add(new LampLight(new Vector2(3.1f, 1.7f), 0.5f) { Position = RoomOrder.Place(Middle, Middle) + new Vector2(0, 0.3f), Order = RoomOrder.OnSurfaces });
        Add(onWalls);
        Show();
    }

    /// <summary>Whether a light is on here at night.</summary>
    public bool IsLit
    {
        private get;
        set
        {
            field = value;
            LightWalls();
        }
    } = true;

    /// <summary>The floor's name in its set, such as "planks".</summary>
    public string Floor
    {
        get;
        set
        {
            field = value;
            Show();
        }
    } = "planks";

    /// <summary>The wallpaper's name in its set, such as "meadow".</summary>
    public string Wallpaper
    {
        get;
        set
        {
            field = value;
            Show();
        }
    } = "meadow";

    public WallKind LeftWall
    {
        get;
        set
        {
            field = value;
            Show();
        }
    } = WallKind.Full;

    public WallKind RightWall
    {
        get;
        set
        {
            field = value;
            Show();
        }
    } = WallKind.Full;

    /// <summary>Whether its walls catch the light. Where they don't, that would lie over everybody in the rooms behind.</summary>
    public bool HasHighWalls => LeftWall == WallKind.Full && RightWall == WallKind.Full;

    private void Show()
    {
        floor.Picture = Pictures.Find($"floor-{Floor}");
        left.Picture = Wall("left", LeftWall);
        right.Picture = Wall("right", RightWall);
        LightWalls();
    }

    private void LightWalls() => onWalls.Active = IsLit && HasHighWalls;

    private Picture? Wall(string side, WallKind kind) => kind switch
    {
        WallKind.None => null,
        WallKind.Low => Pictures.Find($"wall-{Wallpaper}-{side}-low"),
        _ => Pictures.Find($"wall-{Wallpaper}-{side}"),
    };
}
