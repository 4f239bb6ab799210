using Marivel.Game;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look;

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

    /// <summary>Somebody takes up their activity before the house; the object bears the activity's name.</summary>
    public static void Place(this Play game, int activity, float x = 0) => game.Do(() =>
    {
        Scenes.FindByName(NActivityDatabase.GetActivityById(activity)!.DataName)?.DestroyNow();
        var actor = (Puppet)ActivityTemplates.Make(NActivityDatabase.GetActivityById(activity)!).Owner;
        (actor.Position, actor.Order) = (new Vector2(x, 2), 900);
        Scenes.Add(actor);
        if (actor.Get<NWispActorPetActivityController>() is { } pet)
            pet.SetPetData(new PetStoredData { PetId = "1", PetName = "Mochi", PetConfigName = "Dog001", PetType = PetType.Dog });
    });

    /// <summary>Taps somebody wherever they can be hit; they breathe and so never stand quite still.</summary>
    public static void Tap(this Play game, string name)
    {
        var place = game.Ask(() =>
        {
            var target = Scenes.FindByName(name)!;
            return Enumerable.Range(1, 20).Select(step => Camera.Main.ScreenPoint(target.WorldPosition + new Vector2(0, step * 0.05f)))
                .First(point => Pointer.Under(point) is [var top, ..] && top.IsBelow(target));
        });
        game.Click(place.X, place.Y);
    }
}
