using System.Diagnostics;
using Marivel.Game.House;
using Marivel.Game.Shell;

namespace Marivel.Tests.House;

/// <summary>What a house with all its 32 rooms costs: going to another floor, and each frame there.</summary>
public static class FloorBench
{
    private const int Frames = 120;

    public static IEnumerable<(string Name, double Value, string Unit)> Measure()
    {
        using var game = Home.Of(32);
        game.Pass(2);
        for (var floor = 1; floor < 4; floor++)
            Show(game, floor);
        yield return ("floor-load", Enumerable.Range(4, 4).Max(floor => Show(game, floor)), "ms");
        yield return ("floor-frame", Frame(game), "ms");
        yield return ("atlas-pages", game.Device.Atlas.PageCount, "pages");
        game.Do(() => MarivelGameManager.TopController.OpenMap());
        game.Pass(1.5);
        yield return ("map-frame", Frame(game), "ms");
    }

    private static double Show(Play game, int floor) => Time(() => game.Do(() => MarivelGameManager.House!.ShowFloor(floor)));

    private static double Frame(Play game)
    {
        using var recorder = new SKPictureRecorder();
        var times = Enumerable.Range(0, Frames).Select(_ => Time(() =>
        {
            var canvas = recorder.BeginRecording(SKRect.Create(1920, 1080));
            game.Frame(1 / 60.0, canvas);
            recorder.EndRecording().Dispose();
        })).Order().ToArray();
        return times[Frames / 2];
    }

    private static double Time(Action action)
    {
        var began = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }
}
