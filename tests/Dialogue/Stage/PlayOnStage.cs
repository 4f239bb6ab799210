using Marivel.Game.Dialogue;
using Marivel.Game.Narrative;
using Marivel.Tests.House;

namespace Marivel.Tests.Dialogue;

/// <summary>Plays to watch.</summary>
internal static class PlayOnStage
{
    public static Theatre? Theatre => Scenes.Find<Theatre>();

    /// <summary>The curtain has just opened on a scene.</summary>
    public static Play Of(int scene, string at = "2024-03-05 19:00", Desktop? desktop = null)
    {
        var game = Home.Of(1, at, desktop);
        game.Pass(2);
        game.GoToPlay(scene);
        return game;
    }

    extension(Play game)
    {
        public void GoToPlay(int scene)
        {
            game.Do(() => NSceneManager.ChangeToScene(scene));
            game.WaitFor(() => NSceneManager.IsReady && NSceneManager.CurrentScene?.SceneData.Id == scene);
            game.WaitFor(static () => Scenes.Find<ZellSayDialog>() is { IsWriting: true });
        }

        /// <summary>Goes home without being asked.</summary>
        public void LeavePlay()
        {
            game.Do(static () => NSceneManager.ChangeToScene(NSceneData.House));
            game.WaitFor(static () => NSceneManager.CurrentScene is null);
            game.WaitUntilQuiet();
        }

        /// <summary>Those who are on stage, by their numbers.</summary>
        public int[] Cast() => game.Ask(static () => NSceneManager.CurrentScene!.GeneratedActivityControllers.Select(static each => each.Id).ToArray());
    }
}
