using Marivel.Game.House;
using Marivel.Look.Art;

namespace Marivel.Game.Narrative;

/// <summary>The place where scenes stand. Nothing comes by itself while one does.</summary>
public sealed class NGameManager : Component, IInTheWay
{
    /// <summary>Half the height that is seen, in units: people fill half of it.</summary>
    private const float Size = 1.5f;

    /// <summary>How high above the window's lower edge people stand, right over what is said.</summary>
    private const float Feet = 373;

    private const float Angle = 60;

    private Camera? houseCamera;
    private Vector2 window;

    private NGameManager() => new SceneObject("Stage")
    {
        Active = false,
        Children = { Camera.With(View), StageController.Places, new SceneObject("Scene").With(StageController) },
    }.Add(this);

    public static NGameManager? Instance => One.Of<NGameManager>();

    /// <summary>Looks at the stage in place of the house's.</summary>
    public Camera Camera { get; } = new("StageCamera") { Background = Palette.Plum.Rich(0.3f) };

    public CameraDrag View { get; } = new();

    public NStageController StageController { get; } = new();

    /// <summary>What is seen of a stage at rest. People stand at height 0.</summary>
    public static SKRect Frame
    {
        get
        {
            var half = Size * Screen.Size.X / Screen.Size.Y;
            var lower = -Feet * 2 * Size / Screen.Size.Y;
            return new SKRect(-half, lower, half, lower + 2 * Size);
        }
    }

    internal static SceneObject Make() => new NGameManager().Owner;

    /// <summary>Takes down what stands.</summary>
    internal void Clear() => StageController.Owner.Clear();

    /// <summary>Sets up a scene with everybody in it.</summary>
    internal NSceneController Put(NSceneData data, IReadOnlyList<int> overwrittenActivities, bool isReload)
    {
        MarivelGameManager.CancelReload();
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        Zell.PopUp.Away = new Surroundings { House = false, Bars = Bars.None, Music = data.Music, LocksView = true };
        Show(true);
        var scene = new NSceneController(data);
        var objects = Found.Each<NSceneObject>().ToList();
        StageController.Owner.Add(new SceneObject(data.DataName).With([scene, .. objects]));
        var wanted = objects.Aggregate(overwrittenActivities, static (wanted, each) => each.OnSceneLoadStart(wanted));
        scene.Load(wanted, objects.Exists(static each => each.OnlyLoadOverwrittenActivities()), isReload);
        foreach (var each in objects)
            each.OnSceneLoadEnd(scene);
        return scene;
    }

    /// <summary>Gives the house back, as it is by now.</summary>
    internal void GoHome()
    {
        if (!Owner.IsActive)
            return;
        // A programme or a curtain may still hang there.
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        Show(false);
        Zell.PopUp.Away = null;
        MarivelGameManager.House?.ShowAnew();
    }

    protected override void OnFrame()
    {
        if (window != Screen.Size)
            Look();
    }

    private void Look()
    {
        window = Screen.Size;
        View.Initialize(new CameraSettings(new Vector2(Frame.MidX, Frame.MidY), Size / MathF.Tan(Angle * MathF.PI / 360), Angle, Frame) { FocusTime = 0.6f });
    }

    /// <summary>The house's camera would move the stage with every drag, and a garden that nobody sees costs time.</summary>
    private void Show(bool stage)
    {
        if (Owner.Active == stage)
            return;
        if (stage)
        {
            houseCamera = Camera.Main;
            Camera.Main = Camera;
            // People are painted as sharp as they will be seen.
            Look();
        }
        else
        {
            Camera.Main = houseCamera!;
        }
        Owner.Active = stage;
        MarivelGameManager.Camera?.Owner.Active = !stage;
        MarivelGameManager.House?.Outside.Active = !stage;
    }
}

internal sealed class StagePart() : ScenePart(NGameManager.Make);
