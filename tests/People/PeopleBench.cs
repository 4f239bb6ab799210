using System.Diagnostics;
using Marivel.Look;
using Marivel.Look.People;
using Marivel.Tests.House;

namespace Marivel.Tests.People;

/// <summary>What people cost: eight of them on the screen, and the worst frame while one goes through the closet.</summary>
public static class PeopleBench
{
    private const int Frames = 300;

    public static IEnumerable<(string Name, double Value, string Unit)> Measure()
    {
        var outfits = Shirts.All.Zip(Trousers.All, Hats.All).Take(8).ToArray();
        using var game = new Play(() =>
        {
            foreach (var (i, (shirt, trousers, hat)) in outfits.Index())
                Scenes.Add(new Figure(new Person { Shirt = shirt, Trousers = trousers, Hat = hat }) { Position = new(i - 4, 0) });
        });
        game.Pass(1);
        var full = Typical(game);
        game.Do(static () => Scenes.FindAll<Figure>().ForEach(static figure => figure.Active = false));
        yield return ("people-frame", full - Typical(game), "ms");
        yield return ("closet-worst-frame", Closet(), "ms");
    }

    /// <summary>Pictures are painted beside the frames, as they are for players.</summary>
    private static double Closet()
    {
        using var game = Home.Of(1);
        game.WaitFor("Hud_Closet");
        game.WaitUntilQuiet();
        game.Device.Atlas.LoadsAtOnce = false;
        game.Click("Hud_Closet");
        Worst(game, 60);
        var worst = 0d;
        foreach (var tab in new[] { "Tab_Shirt", "Tab_Pants", "Tab_Hat", "Tab_Item" })
        {
            game.Click(tab);
            worst = Math.Max(worst, Worst(game, 20));
            game.Click("Card1");
            worst = Math.Max(worst, Worst(game, 20));
        }
        game.Device.Atlas.LoadsAtOnce = true;
        return worst;
    }

    private static double Worst(Play game, int frames)
    {
        using var recorder = new SKPictureRecorder();
        return Enumerable.Range(0, frames).Max(_ =>
        {
            Thread.Sleep(5);
            return Draw(game, recorder);
        });
    }

    private static double Typical(Play game)
    {
        using var recorder = new SKPictureRecorder();
        return Enumerable.Range(0, Frames).Select(_ => Draw(game, recorder)).Order().ElementAt(Frames / 2);
    }

    /// <summary>The milliseconds of one frame.</summary>
    internal static double Draw(Play game, SKPictureRecorder recorder)
    {
        var began = Stopwatch.GetTimestamp();
        game.Frame(1 / 60.0, recorder.BeginRecording(SKRect.Create(1920, 1080)));
        recorder.EndRecording().Dispose();
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }
}
