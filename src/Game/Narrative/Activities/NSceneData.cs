using System.Text.RegularExpressions;

namespace Marivel.Game.Narrative;

/// <summary>A stage with its activities. The numbers of scenes follow each other from 1.</summary>
public sealed partial class NSceneData
{
    /// <summary>The number of the one that is no stage.</summary>
    public const int House = 1;

    internal NSceneData(SceneRow row)
    {
        Id = row.Id;
        DataName = row.DataName;
        OwnerRegion = row.Region;
        Music = row.Music;
        Exclusions = new NSceneExclusions(row);
        Activities = [.. row.Activities.Select(NActivityData.Of)];
        RuntimeData = new NSceneRuntimeData(DataName);
    }

    /// <summary>What it remembers.</summary>
    public NSceneRuntimeData RuntimeData { get; }

    public int Id { get; }

    public string IdString => $"{Id:D3}";

    public string DataName { get; }

    public RegionType OwnerRegion { get; }

    /// <summary>Null for that of the house.</summary>
    public string? Music { get; }

    public NSceneExclusions Exclusions { get; }

    public IReadOnlyList<NActivityData> Activities { get; }

    public int ActivityCount => Activities.Count;

    /// <summary>Only of exactly this type.</summary>
    public List<T> FindActivitiesOfSystemType<T>()
        where T : NActivityData => [.. Activities.OfType<T>().Where(static each => each.GetType() == typeof(T))];

    /// <summary>The number with which a name such as "012_Park" begins; -1 without one.</summary>
    public static int GetIdFromSceneName(string sceneName)
    {
        if (LeadingNumber.Match(sceneName) is not { Success: true } match)
            return -1;
        if (int.TryParse(match.Groups[1].Value, out var id))
            return id;
        Log.Error("Cannot parse the id of this scene, check naming.");
        return 0;
    }

    [GeneratedRegex(@"\A(\d+)_")]
    private static partial Regex LeadingNumber { get; }
}

/// <param name="Variables">Conditions in the language of the dialogues, all of which must hold.</param>
/// <param name="OptionalVariables">Conditions of which one must hold.</param>
internal sealed record SceneRow(
    int Id,
    string DataName,
    IReadOnlyList<ActivityRow> Activities,
    RegionType Region,
    bool Locked,
    IReadOnlyList<string>? VipCharacters,
    IReadOnlyList<string>? Variables,
    IReadOnlyList<string>? OptionalVariables,
    string? Music);
