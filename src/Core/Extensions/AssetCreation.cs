using System.Text.RegularExpressions;

namespace Marivel.Core;

/// <summary>Tells authoring tools how to make a kind of data asset.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public abstract class AssetCreationInfo;

/// <summary>What an authoring tool is asked for before it makes a data asset.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class AssetCreationArgs(string name = "", int id = 0)
{
    public string Name { get; set; } = name;

    public int ID { get; set => field = Math.Max(value, 1); } = id;

    public AssetCreationInfo? CreationInfo { get; set; }

    /// <summary>Numbers the name if it is taken: "Chair" beside "Chair (3)" becomes "Chair (4)".</summary>
    public void ValidateName(IEnumerable<string> names)
    {
        if (string.IsNullOrWhiteSpace(Name))
        {
            Name = "Unnamed";
            return;
        }
        var numbered = new Regex(Regex.Escape(Name) + @"\s\((\d+)\)");
        var highest = names
            .Select(each => numbered.Match(each) is { Success: true } match ? int.Parse(match.Groups[1].Value) : each == Name ? 0 : -1)
            .DefaultIfEmpty(-1)
            .Max();
        if (highest >= 0)
            Name = $"{Name} ({highest + 1})";
    }
}
