using System.Text.RegularExpressions;
using Marivel.Game.People;

namespace Marivel.Game.Dialogue;

/// <summary>Texts of dialogues: beside what all texts may leave open, they can name variables of the flowchart that runs.</summary>
public static partial class SubstituteText
{
    /// <summary>The text of a key.</summary>
    public static string Get(string key, ZellFlowchart? flowchart) => SubstituteVariables(TextTag.ReplaceAll(Localization.GetUnfilled(key)), flowchart);

    /// <summary>Fills in a text that is no key's.</summary>
    public static string SubstituteVariables(string input, ZellFlowchart? flowchart) =>
        Localization.SubstituteVariables(input, name => ValueOf(name, flowchart));

    /// <summary>Null leaves it to the texts' own placeholders.</summary>
    private static string? ValueOf(string name, ZellFlowchart? flowchart) => name switch
    {
        "User:" + GivenNames.MainCharacter => GivenNames.Called(GivenNames.MainCharacter, "Name_You"),
        "User:" + GivenNames.Partner => GivenNames.Called(GivenNames.Partner, "Name_Partner"),
        _ => flowchart?.GetOwnVariable(name) ?? (Id.Match(name) is { Success: true, Value: var id } ? SaveManager.GetPersistentVariableBase(id)?.Value : null),
    };

    /// <summary>Of a variable of the save; writers may put a word before it that says which one it is.</summary>
    [GeneratedRegex("[a-f0-9]{8}(?:-[a-f0-9]{4}){3}-[a-f0-9]{12}")]
    private static partial Regex Id { get; }
}
