using Marivel.Game.House;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>Shows a new player where the machine stands, and leads there: from the edge of the view, or from above it.</summary>
internal sealed class ArcadeMapPointer : Component
{
    /// <summary>How much room the bars along the edges take.</summary>
    private const float Edge = 220;

    private const float HalfMachine = 130;

    private const float ArrowSize = 76, Seconds = 1.2f, ArrowAt = 100, Nudge = 12;

    private readonly Panel arrow = new()
    {
        Skin = Plates.Plain(Palette.Coral, ArrowSize / 2),
        Place = Place.Middle(),
        Width = ArrowSize,
        Height = ArrowSize,
        BlocksTouches = false,
        Children = { new Icon("next", 52, Style.Main) { Place = Place.Middle() } },
    };

    private readonly IconButton button;

    private ArcadeMapPointer()
    {
        button = new IconButton("minigames", Style.Calm, 112)
        {
            Name = "ArcadePointer",
            Place = Place.Middle(),
            RightToLeft = false,
            Active = false,
            Children = { arrow },
            OnClick = Lead,
        };
        new Canvas("MapPointer") { Order = -1, Children = { button } }.Add(this);
    }

    /// <summary>Takes the place of the machine's balloon: further up hang notices.</summary>
    private static Vector2 Head => ArcadeMachine.Place + ArcadeMachine.Head;

    public static SceneObject Make() => new ArcadeMapPointer().Owner;

    protected override void OnFrame()
    {
        button.Active = ArcadeMachine.IsPointedAt;
        if (!button.Active)
            return;
        var machine = Machine;
        var isInView = IsInView(machine);
        var place = isInView
            ? Camera.Main.ScreenPoint(Head) - new Vector2(0, ArrowAt + ArrowSize / 2 + Nudge)
            : Vector2.Clamp(machine, new Vector2(Edge), Screen.Size - new Vector2(Edge));
        button.WorldPosition = Camera.Main.HousePoint(place);
        var way = Vector2.Normalize(machine - (isInView ? place : Screen.Size / 2));
        arrow.Position = way * (ArrowAt + Nudge * MathF.Sin((float)(Time.Game % Seconds) / Seconds * MathF.Tau));
        arrow.Angle = -MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
    }

    /// <summary>On the screen.</summary>
    private static Vector2 Machine => Camera.Main.ScreenPoint(ArcadeMachine.Place + Vector2.UnitY);

    /// <summary>Half a machine at the edge is none: there is no room for the arrow above it.</summary>
    private static bool IsInView(Vector2 machine) => SKRect.Create(HalfMachine, 0, Screen.Size.X - 2 * HalfMachine, Screen.Size.Y).Contains(machine.X, machine.Y);

    /// <summary>By lift first, if the player is upstairs.</summary>
    private static void Lead()
    {
        if (MarivelGameManager.House is { CurrentFloor: > 0 } house)
        {
            house.LoadHouseFloor(0);
            return;
        }
        if (IsInView(Machine))
        {
            Zell.PopUp.Open(MinigamesLauncherPopup.Name);
            return;
        }
        MarivelGameManager.Camera?.FocusTarget(ArcadeMachine.Place + Vector2.UnitY, zoomOut: true, locksCamera: false, useFocusedLimits: true, overrideZoom: true);
    }
}

internal sealed class ArcadeMapPointerPart() : ScenePart(ArcadeMapPointer.Make);
