namespace Marivel.Game.Narrative;

/// <summary>Something that can be seen in a scene or room: somebody in a pose, an animal, litter.</summary>
public abstract class NActivityData
{
    private readonly ActivityRow row;

    private protected NActivityData(ActivityRow row)
    {
        this.row = row;
        ExclusionDependencies = new NNarrativeActivityExclusions(this, row);
    }

    /// <summary>When it may be seen, and beside whom.</summary>
    public NNarrativeActivityExclusions ExclusionDependencies { get; }

    /// <summary>The scene's number × 1000 + the number within the scene.</summary>
    public int Id => row.Id;

    public int LocalId => row.Id % NActivityDatabase.ActivitiesOfScene;

    public string DataName => row.DataName;

    public string FullDataName => $"({Id}) {DataName}";

    public abstract NActivityType Type { get; }

    /// <summary>What its object is built from.</summary>
    public string Template => row.Template;

    /// <summary>Of people or pets, by its name in their recipes.</summary>
    public string Pose => row.Pose ?? "Stand";

    /// <summary>The part that is played on a stage; null where nothing is played.</summary>
    public string? Role => row.Role;

    /// <summary>What is worn over the clothes for that.</summary>
    public string? Costume => row.Costume;

    internal TapRow? Tap => row.Tap;

    public override string ToString() => FullDataName;

    internal static NActivityData Of(ActivityRow row) => row.Type switch
    {
        nameof(NActivityType.Character) => new NCharacterActivityData(row),
        nameof(NActivityType.Actor) => new NActorActivityData(row),
        nameof(NActivityType.Background) => new NBackgroundActivityData(row),
        nameof(NActivityType.CharacterActor) => new CharacterActorActivityData(row),
        nameof(NActivityType.Pet) => new PetActivityData(row),
        nameof(NActivityType.StreetCharacter) => new StreetCharacterActivity(row),
        _ => new NBasicActivityData(row),
    };
}

public sealed class NBasicActivityData : NActivityData
{
    internal NBasicActivityData(ActivityRow row)
        : base(row)
    {
    }

    public override NActivityType Type => NActivityType.Basic;
}

public class NActorActivityData : NActivityData
{
    internal NActorActivityData(ActivityRow row)
        : base(row)
    {
    }

    public override NActivityType Type => NActivityType.Actor;
}
