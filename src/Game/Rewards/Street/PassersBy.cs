using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.People;

namespace Marivel.Game.Rewards;

/// <summary>Lets somebody pass by the house now and then, in its light and hidden with it. The first day belongs to the couple.</summary>
internal sealed class PassersBy : Component
{
    /// <summary>Whoever has just come in looks at the house first.</summary>
    private const float SecondsBetween = 25;

    private static int Hour => NTimeManager.CurrentTime.Hour;

    private static bool IsQuiet => TutorialManager.Finished(TutorialKeys.TutorialEnded) && IsDry;

    private static bool IsDry => WeatherManager.GetTodayWeather() is not { Type: Weather.Rainy or Weather.Thunderstorm };

    protected override void OnFirstFrame() => Start(Come());

    /// <summary>
    /// They turn a little before each mark, which therefore lies beyond the corner that is meant.
    /// The first and the last lie where no view reaches, however it is moved: nobody comes out of thin air.
    /// </summary>
    private static IEnumerator<Wait> Come()
    {
        yield return Wait.Seconds(SecondsBetween);
        var car = Car();
        Add(
            "Minty car",
            static () => true,
            new RunnerController { SmoothTime = 3, DirectionObjects = [car] },
            (Outside.OnLawn(38, -8.4f), car, null),
            (Outside.OnLawn(-24, -8.4f), null, null));
        PetFigure[] cat = [Cat(Facing.FrontRight), Cat(Facing.BackRight), Cat(Facing.FrontLeft)];
        var (down, up, away) = (cat[0], cat[1], cat[2]);
        KeepApart(cat);
        Add(
            "Cat at dusk",
            static () => IsQuiet && Hour is >= 18 and < 21,
            new RunnerController { SmoothTime = 0.8f, CoolDownInMinutes = 2, DirectionObjects = cat },
            (Outside.OnLawn(-6.4f, 24), down, null),
            (Outside.OnLawn(-6.4f, 6.6f), up, null),
            (Outside.OnLawn(-1.5f, 7.6f), down, null),
            // Between the mailbox and the house, for whoever passes by is drawn before the garden.
            (Outside.OnLawn(-0.9f, 2.5f), down, null),
            (Outside.OnLawn(-4.5f, -4.5f), away, null),
            (Outside.OnLawn(-21, -3.3f), null, null));
        yield return Wait.Seconds(SecondsBetween);
        var person = CharactersAssetRecord.Residents[Device.Current.Random.Next(CharactersAssetRecord.Residents.Count)].Person;
        Figure[] neighbour =
        [
            new(person) { Pose = Poses.Walk, Facing = Facing.BackRight },
            new Figure(person) { Facing = Facing.FrontRight }.With(new Reader()),
            new(person) { Pose = Poses.Walk, Facing = Facing.FrontLeft },
        ];
        Add(
            "Neighbour",
            static () => IsQuiet && Hour is >= 8 and < 19,
            new RunnerController { SmoothTime = 0.7f, MovePattern = MovePattern.BackAndForth, DirectionObjects = neighbour },
            (Outside.OnLawn(-26, -3.3f), neighbour[0], null),
            (Outside.OnLawn(5.6f, -3.3f), neighbour[1], neighbour[2]),
            (Outside.OnLawn(4.2f, -3.3f), neighbour[1], neighbour[2]));
        while (true)
        {
            KeepApart(neighbour);
            KeepApart(cat);
            yield return Wait.Seconds(1);
        }
    }

    /// <param name="way">The marks, with what the runner shows from there on its way out and home.</param>
    private static void Add(string name, Func<bool> comes, RunnerController runner, params ReadOnlySpan<(Vector2 Place, SceneObject? Going, SceneObject? ComingBack)> way)
    {
        if (WispActivitiesLoader.ActivitiesRoot is not { } street)
            return;
        var body = new SceneObject("Body");
        foreach (var look in runner.DirectionObjects)
            body.Add(look);
        var moving = new Group(name) { Children = { body } };
        var passer = new SceneObject(name);
        foreach (var (place, going, comingBack) in way)
            passer.Add(new SceneObject("Mark") { Position = place }.With(
                new WaypointController { Stop = passer.Children.Count, GoingObjectToTurnOn = going, ComingBackObjectToTurnOn = comingBack }));
        passer.Add(moving.With(
            runner,
            new Follow<int>(() => (int)(-100 * moving.Position.Y), order => moving.Order = order),
            new Follow<bool>(comes, seen => body.Active = seen)));
        street.Add(passer);
    }

    private static Group Car() => new("Car")
    {
        Children =
        {
            new Sprite(Pictures.Find("street-minty-car-3-shadow")) { Order = -1, Touchable = false },
            new Sprite(Pictures.Find("street-minty-car-3")) { Touchable = false },
        },
    };

    private static PetFigure Cat(Facing facing) => new(Look.Pets.Cat.Kind, Look.Pets.Cat.Kind.Coats[0]) { Posture = PetFigure.FirstStep, Facing = facing };

    /// <summary>Nobody is seen twice: whoever visits the house doesn't pass by meanwhile.</summary>
    private static void KeepApart(Figure[] neighbour)
    {
        var around = Scenes.FindAll<NWispActorActivityController>().Select(static each => each.Character?.Resident?.Person).ToHashSet();
        if (!around.Contains(neighbour[0].Person) || CharactersAssetRecord.Residents.FirstOrDefault(each => !around.Contains(each.Person)) is not { } other)
            return;
        foreach (var figure in neighbour)
            figure.Person = other.Person;
    }

    /// <summary>Nor does a cat that lives here: this one's coat is like none of theirs.</summary>
    private static void KeepApart(PetFigure[] cat)
    {
        var own = PetStoreHelper.GetPets().Select(static pet => pet.PetConfigName).ToHashSet();
        var coat = ActorConfigurationHelper.Strays(PetType.Cat).FirstOrDefault(each => !own.Contains(each.ConfigurationName))?.Pet?.Coat ?? Look.Pets.Cat.Washed;
        foreach (var figure in cat.Where(figure => figure.Coat != coat))
            figure.Become(figure.Kind, coat);
    }
}

/// <summary>Stands and reads. Whoever greets them is waved at.</summary>
internal sealed class Reader : Component, IClickHandler
{
    private const float SecondsToWave = 2;

    bool IClickHandler.Invites => Reading.Pose == Poses.Read;

    private Figure Reading => (Figure)Owner;

    void IClickHandler.OnClick(PointerEvent touch)
    {
        if (!touch.IsTap || Reading.Pose != Poses.Read)
            return;
        Reading.Pose = Poses.Wave;
        After(SecondsToWave, Read);
    }

    protected override void OnEnable() => Read();

    private void Read() => Reading.Pose = Poses.Read;
}

internal sealed class PassersByPart() : ScenePart(static () => new SceneObject("PassersBy").With(new PassersBy()));
