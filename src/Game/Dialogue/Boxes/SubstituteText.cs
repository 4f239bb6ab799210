using Marivel.Game.Shell;

namespace Marivel.Game.Dialogue;

/// <summary>Texts of dialogues: beside what all texts may leave open, they can name variables of the flowchart that runs.</summary>
public static class SubstituteText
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
        _ => flowchart?.GetOwnVariable(name),
    };
}
