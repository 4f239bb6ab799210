using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.People;
using Marivel.Look.Pets;

namespace Marivel.Game.Rewards;

/// <summary>Lets somebody pass by the house now and then, in its light and hidden with it.</summary>
internal sealed class PassersBy : Component
{
    /// <summary>Whoever has just come in looks at the house first.</summary>
    private const float SecondsBetween = 25;

    protected override void OnFirstFrame() => Start(Come());

    private static IEnumerator<Wait> Come()
    {
        yield return Wait.Seconds(SecondsBetween);
        Add("Minty car", 0, 24, new RunnerController { SmoothTime = 3, CoolDownInMinutes = 2, DirectionObjects = [Car()] }, Outside.OnLawn(38, -8.4f), Outside.OnLawn(-14, -8.4f));
        Add("Cat at dusk", 18, 21, new RunnerController { SmoothTime = 0.8f, CoolDownInMinutes = 4, DirectionObjects = [Cat()] }, Outside.OnLawn(-8, 16), Outside.OnLawn(-8, -1.5f));
        yield return Wait.Seconds(SecondsBetween);
        Figure[] neighbour = [Neighbour(Poses.Walk, Facing.BackRight), Neighbour(Poses.Stand, Facing.BackRight), Neighbour(Poses.Walk, Facing.FrontLeft)];
        Add("Neighbour", 8, 19, new RunnerController { SmoothTime = 0.7f, MovePattern = MovePattern.BackAndForth, DirectionObjects = neighbour }, Outside.OnLawn(-13, 0), Outside.OnLawn(-5.2f, 1.2f));
        while (true)
        {
            KeepApart(neighbour);
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>Of what the runner shows, the first is on its way, the second has arrived, and the third goes home.</summary>
    private static void Add(string name, int from, int until, RunnerController runner, Vector2 start, Vector2 end)
    {
        if (WispActivitiesLoader.ActivitiesRoot is not { } street)
            return;
        var looks = runner.DirectionObjects;
        var body = new SceneObject("Body");
        foreach (var look in looks)
            body.Add(look);
        var moving = new Group(name) { Children = { body } };
        street.Add(new SceneObject(name)
        {
            Children =
            {
                new SceneObject("Start") { Position = start }.With(new WaypointController { Stop = 0, GoingObjectToTurnOn = looks[0] }),
                new SceneObject("End") { Position = end }.With(new WaypointController { Stop = 1, GoingObjectToTurnOn = looks.ElementAtOrDefault(1), ComingBackObjectToTurnOn = looks.ElementAtOrDefault(2) }),
                moving.With(
                    runner,
                    new Follow<int>(() => (int)(-100 * moving.Position.Y), order => moving.Order = order),
                    new Follow<bool>(() => NTimeManager.CurrentTime.Hour >= from && NTimeManager.CurrentTime.Hour < until, seen => body.Active = seen)),
            },
        });
    }

    private static Group Car() => new("Car")
    {
        Children = { new Sprite(Pictures.Find("street-minty-car-0-shadow")) { Order = -1, Touchable = false }, new Sprite(Pictures.Find("street-minty-car-0")) { Touchable = false } },
    };

    private static PetFigure Cat() => new(Look.Pets.Cat.Kind, Look.Pets.Cat.Stray) { Posture = PetFigure.FirstStep, Facing = Facing.FrontRight };

    private static Figure Neighbour(PoseSet pose, Facing facing) => new(CharactersAssetRecord.Residents[^1].Person) { Pose = pose, Facing = facing };

    /// <summary>Nobody is seen twice: whoever visits the house doesn't fetch letters meanwhile.</summary>
    private static void KeepApart(Figure[] neighbour)
    {
        var around = Scenes.FindAll<NWispActorActivityController>().Select(static each => each.Character?.Resident?.Person).ToHashSet();
        if (!around.Contains(neighbour[0].Person) || CharactersAssetRecord.Residents.FirstOrDefault(each => !around.Contains(each.Person)) is not { } other)
            return;
        foreach (var figure in neighbour)
            figure.Person = other.Person;
    }
}

internal sealed class PassersByPart() : ScenePart(static () => new SceneObject("PassersBy").With(new PassersBy()));
