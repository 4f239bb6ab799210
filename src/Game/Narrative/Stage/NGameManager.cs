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

    public static NGameManager? Instance => One.Of<NGameManager>();

    /// <summary>Looks at the stage in place of the house's.</summary>
    public required Camera Camera { get; init; }

    public required CameraDrag View { get; init; }

    public required NStageController StageController { get; init; }

    /// <summary>What is seen of a stage at rest. People stand at height 0.</summary>
    public static SKRect Frame
    {
        get
        {
            var (half, lower) = (Size * Screen.Size.X / Screen.Size.Y, -Feet * 2 * Size / Screen.Size.Y);
            return new SKRect(-half, lower, half, lower + 2 * Size);
        }
    }

    protected override void OnFrame()
    {
        if (window != Screen.Size)
            Look();
    }

    /// <summary>Takes down what stands.</summary>
    internal void Clear()
    {
        StageController.Owner.Clear();
    }

    /// <summary>Sets up a scene with everybody in it.</summary>
    internal NSceneController Put(NSceneData data, IReadOnlyList<int> overwrittenActivities, bool isReload)
    {
        MarivelGameManager.CancelReload();
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        Zell.PopUp.Away = new Surroundings { House = false, Bars = Bars.None, Music = data.Music, LocksView = true };
        Show(true);
        var (scene, objects) = (new NSceneController(data), Found.Each<NSceneObject>().ToList());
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

internal sealed class StagePart() : ScenePart(static () =>
{
    var (camera, view, stage) = (new Camera("StageCamera") { Background = Palette.Plum.Rich(0.3f) }, new CameraDrag(), new NStageController());
    return new SceneObject("Stage")
    {
        Active = false,
        Children = { camera.With(view), stage.Places, new SceneObject("Scene").With(stage) },
    }.With(new NGameManager { Camera = camera, View = view, StageController = stage });
});
