using Marivel.Game.Debug;
using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.Progression;

namespace Marivel.Game.Shell;

/// <summary>The scene in which the game is played: the house, the bars around it and all services.</summary>
public static class MainScene
{
    public const string Name = "Main";

    public static IEnumerable<SceneObject> Build()
    {
        var (topBar, bottomBar) = (TopLayoutController.Make(), BottomLayoutController.Make());
        var cheats = new CheatsManager { MenuToShow = topBar.Find("MenuItems"), TemplateToShow = static open => FoldOutMenu.Item("search", "Menu_QA", open) };
        yield return new SceneObject("Save").With(new SaveManagerInitializator());
        yield return new SceneObject("Zell").With(new Zell(), new NTimeManager(), cheats, new AdjustSessionTracking());
        yield return Popups();
        var outside = new Outside().With(new OutsideWeather());
        yield return new Group("Garden") { Layer = SortingLayer.UIBackground, Children = { outside } };
        yield return new Group("Behind") { Order = -1, Children = { outside.BehindRooms } };
        yield return new Group("Before") { Order = 1000, Children = { outside.Foreground } };
        yield return new SceneObject("HouseCamera").With(new CameraAspectRatioAdjust(), new WispCameraController { Bounds = new SKRect(-14, -5, 14, 13) });
        var curtain = SlidingCover.Curtain(new Drapes());
        var lift = SlidingCover.Curtain(new LiftDoors());
        var house = new HouseController { Outside = outside, ReloadCurtain = curtain.Get<CurtainAnimated>(), LiftCurtain = lift.Get<CurtainAnimated>() };
        yield return new SceneObject("House").With(house, new Renewal());
        yield return new Group("Showroom") { Active = false }.With(new NShowroomDisplay());
        yield return new Group("Activities") { Order = 1001 }.With(new WispActivitiesLoader { Outside = outside });
        yield return new BackgroundLayoutController().Owner;
        var bars = new Stack { Place = Place.Fill, Children = { bottomBar, topBar } };
        yield return new Canvas("Hud") { Children = { bars } }.With(new CanvasAutoHide { CanvasToHide = bars, TimeToHide = 30 });
        yield return Icons(topBar, bottomBar);
        if (Device.Current.Debug)
            yield return DebugOverlay.Make();
        yield return curtain;
        yield return lift;
        yield return Fade();
        yield return new SceneObject("CharacterSelection").With(new CharacterSelectionTutorialBlock());
        foreach (var part in ScenePart.MakeAll())
            yield return part;
        yield return new SceneObject("Hub").With(new WispStartFlowManager(), new TesterKeys(), new MainSceneController());
    }

    /// <summary>Covers everything while something is rebuilt.</summary>
    private static Canvas Fade()
    {
        var cover = new FadeMaterial { Place = Place.Fill, BlocksTouches = false };
        return new Canvas("Fade") { Layer = SortingLayer.OverUI, Order = 1000, Children = { cover } }.With(new TransitionController { FadeMaterial = cover });
    }

    private static Canvas Popups()
    {
        var canvas = new Canvas("Popups") { Order = 10 };
        foreach (var screen in KeptPopup.MakeAll())
            canvas.Add(screen);
        return canvas.With(new PopupNavigationController());
    }

    /// <summary>Coins and the like that fly to their counters.</summary>
    private static Canvas Icons(Control topBar, Control bottomBar)
    {
        var canvas = new Canvas("Flying") { Layer = SortingLayer.OverUI };
        return canvas.With(new ParticleController
        {
            CanvasRect = canvas,
            ParticleTargets = [topBar.Find("coin")!, topBar.Find("gem")!, topBar.Find("coin")!, topBar.Find("gem")!, bottomBar.Find("Hud_Decorate")!, topBar.Find("Menu")!],
        });
    }
}
