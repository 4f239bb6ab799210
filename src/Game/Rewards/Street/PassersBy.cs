using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.People;
using Marivel.Look.Pets;

namespace Marivel.Game.Rewards;

/// <summary>Lets somebody pass by the house now and then, in its light and hidden with it.</summary>
internal sealed class PassersBy : Component
{
    private static readonly Vector2 letterBox = Outside.OnLawn(-5.2f, 1.2f);

    protected override void OnFirstFrame()
    {
        if (WispActivitiesLoader.ActivitiesRoot is not { } street)
            return;
        var (going, back) = (Neighbour(Facing.BackRight), Neighbour(Facing.FrontLeft));
        Start(KeepApart(going, back));
        street.Add(Way("Minty car", 0, 24, Car(), null, new RunnerController { SmoothTime = 3 }, Outside.OnLawn(38, -8.4f), Outside.OnLawn(-14, -8.4f)));
        street.Add(Way("Neighbour", 8, 19, going, back, new RunnerController { SmoothTime = 0.7f, MovePattern = MovePattern.BackAndForth }, Outside.OnLawn(-13, 0), letterBox));
        street.Add(Way("Cat at dusk", 18, 21, Cat(), null, new RunnerController { SmoothTime = 0.8f, CoolDownInMinutes = 2 }, Outside.OnLawn(-8, 16), Outside.OnLawn(-8, -1.5f)));
    }

    /// <param name="from">The hours in which it can be seen.</param>
    /// <param name="back">Seen on the way back, where there is one.</param>
    private static SceneObject Way(string name, int from, int until, Visual going, Visual? back, RunnerController runner, params ReadOnlySpan<Vector2> stops)
    {
        var (body, moving) = (new SceneObject("Body") { Children = { going } }, new Group(name));
        if (back is not null)
            body.Add(back);
        moving.Add(body);
        var way = new SceneObject(name);
        foreach (var stop in stops)
            way.Add(new SceneObject("Waypoint") { Position = stop }.With(new WaypointController { Stop = way.Children.Count, GoingObjectToTurnOn = going, ComingBackObjectToTurnOn = back }));
        way.Add(moving.With(
            new RunnerController { SmoothTime = runner.SmoothTime, MovePattern = runner.MovePattern, CoolDownInMinutes = runner.CoolDownInMinutes, DirectionObjects = back is null ? [going] : [going, back] },
            new Follow<int>(() => (int)(-100 * moving.Position.Y), order => moving.Order = order),
            new Follow<bool>(() => NTimeManager.CurrentTime.Hour >= from && NTimeManager.CurrentTime.Hour < until, seen => body.Active = seen)));
        return way;
    }

    private static Group Car() => new("Car")
    {
        Children = { new Sprite(Pictures.Find("street-minty-car-0-shadow")) { Order = -1, Touchable = false }, new Sprite(Pictures.Find("street-minty-car-0")) { Touchable = false } },
    };

    private static PetFigure Cat() => new(Look.Pets.Cat.Kind, Look.Pets.Cat.Stray) { Posture = PetFigure.FirstStep, Facing = Facing.FrontRight };

    private static Figure Neighbour(Facing facing) => new(CharactersAssetRecord.Residents[^1].Person) { Pose = Poses.Walk, Facing = facing };

    /// <summary>Nobody is seen twice: whoever visits the house doesn't fetch letters meanwhile.</summary>
    private static IEnumerator<Wait> KeepApart(params Figure[] neighbour)
    {
        while (true)
        {
            var around = Scenes.FindAll<NWispActorActivityController>().Select(static each => each.Character?.Resident?.Person).ToHashSet();
            if (around.Contains(neighbour[0].Person) && CharactersAssetRecord.Residents.FirstOrDefault(each => !around.Contains(each.Person)) is { } other)
            {
                foreach (var figure in neighbour)
                    figure.Person = other.Person;
            }
            yield return Wait.Seconds(1);
        }
    }
}

internal sealed class PassersByPart() : ScenePart(static () => new SceneObject("PassersBy").With(new PassersBy()));
