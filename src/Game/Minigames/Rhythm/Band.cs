using Marivel.Game.People;
using Marivel.Look.People;

namespace Marivel.Game.Minigames;

/// <summary>The couple dances on a stage, and Caspar plays the ukulele to it.</summary>
internal sealed class Band : SceneObject
{
    private const float Apart = 1.45f, Height = 0.88f;

    private readonly Figure[] all;

    public Band()
        : base("Band")
    {
        all =
        [
            Person(Couple.Partner(), -Apart),
            Person(Couple.MainCharacter(), 0),
            new Figure(CharactersAssetRecord.GetCharacter("Caspar")!.Resident!.Person, "Caspar") { Position = new Vector2(Apart, 0.02f), Facing = Facing.FrontLeft },
        ];
        Add(Stage);
        foreach (var person in all)
        {
            person.Scale = new Vector2(Height);
            Add(person);
        }
        all[0].Pose = Poses.Dance;
        all[1].Pose = Poses.Dance;
        all[2].Pose = Poses.Strum;
    }

    public TheatreStage Stage { get; } = new();

    /// <summary>Swings there in one beat and back in the next.</summary>
    /// <param name="apart">Beats between neighbours.</param>
    public void Dance(float beats, float apart = 1)
    {
        foreach (var (i, person) in all.Index())
            person.Swing = (1 - MathF.Cos((beats + i * apart) * MathF.PI)) / 2;
    }

    public void Take(PoseSet pose)
    {
        foreach (var person in all)
        {
            person.Pose = pose;
            person.Swing = null;
        }
    }

    private static Figure Person(NWispActorActivityController actor, float x)
    {
        actor.LoadVisualData();
        var person = (Figure)actor.Owner;
        person.Position = new Vector2(x, 0);
        return person;
    }
}
