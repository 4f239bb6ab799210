namespace Marivel.Game.Narrative;

/// <summary>The names of the regions that scenes belong to.</summary>
public sealed record NRegionDatabase(IReadOnlyList<string> RegionNames)
{
    private const string AssetPath = "RegionDatabase/RegionDatabase";

    public static NRegionDatabase? Instance => Assets.Load<NRegionDatabase>(AssetPath);

    public static bool Exist => Assets.Reload<NRegionDatabase>(AssetPath) is not null;
}
