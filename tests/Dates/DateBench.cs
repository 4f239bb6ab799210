using Marivel.Game.Dialogue;
using Marivel.Tests.House;
using Marivel.Tests.People;

namespace Marivel.Tests.Dates;

/// <summary>The worst frame from the click on yes until the place of a date is in view.</summary>
public static class DateBench
{
    private const double Seconds = 1.2;

    public static IEnumerable<(string Name, double Value, string Unit)> Measure()
    {
        using var game = Home.Of(1, "2024-12-05 19:00");
        game.Pass(2);
        game.Device.Atlas.LoadsAtOnce = false;
        game.Click("Hud_Date");
        using var recorder = new SKPictureRecorder();
        while (game.Ask(static () => Scenes.Find<ZellMenuDialog>() is not { IsOpen: true }))
        {
            game.Do(static () => Scenes.Find<ZellSayDialog>()?.OnNext());
            PeopleBench.Draw(game, recorder);
            Thread.Sleep(10);
        }
        game.Do(static () => Scenes.Find<ZellMenuDialog>()!.Options.Children.OfType<Button>().First().Clicked.Raise());
        var worst = Enumerable.Range(0, (int)(Seconds * 60)).Max(_ =>
        {
            Thread.Sleep(10);
            return PeopleBench.Draw(game, recorder);
        });
        game.Device.Atlas.LoadsAtOnce = true;
        yield return ("date-worst-frame", worst, "ms");
    }
}
