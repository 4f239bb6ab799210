using Marivel.Game;
using Marivel.Game.Core;
using Marivel.Game.Dialogue;
using Marivel.Game.Narrative;

namespace Marivel.Tests.Dialogue;

/// <summary>People to talk to, standing before the house.</summary>
internal static class Talk
{
    public static Play InHouse(string at = "2024-03-05 09:00")
    {
        var game = new Play(MarivelProgram.Start, at);
        game.WaitFor("House");
        game.WaitUntilQuiet();
        return game;
    }

    /// <summary>Somebody takes up their activity; the object bears the activity's name.</summary>
    public static void Place(this Play game, int activity) => game.Do(() =>
    {
        var data = NActivityDatabase.GetActivityById(activity)!;
        var actor = Couple.Partner(data).Owner;
        actor.Name = data.DataName;
        actor.Position = new Vector2(0, 2);
        ((Group)actor).Order = 900;
        Scenes.Add(actor);
    });

    /// <summary>Taps somebody's middle; they breathe and so never stand quite still.</summary>
    public static void Tap(this Play game, string name)
    {
        var place = game.Ask(() => Camera.Main.ScreenPoint(Scenes.FindByName(name)!.WorldPosition + new Vector2(0, 0.3f)));
        game.Click(place.X, place.Y);
    }

    /// <summary>Completes what is being said and goes on.</summary>
    public static void Next(this Play game)
    {
        game.Click(960, 900);
        game.Click(960, 900);
    }
}
