namespace Marivel.Game.People;

/// <summary>The names that the player gave the couple. They are kept and shown as they were typed.</summary>
public static class GivenNames
{
    public const string MainCharacter = "MainCharacterName";
    public const string Partner = "PartnerName";

    private const string Collection = "User";

    /// <summary>Stands in front of the keys of usual names, which are saved where no name can be typed.</summary>
    private const string UsualName = "Name_";

    /// <summary>The name as it is shown.</summary>
    public static string Read(string variable) => Shown(SaveManager.GetPersistentVariable(Collection, variable, ""));

    /// <summary>The given name, or a usual one until there is one.</summary>
    public static string Called(string variable, string usual) => Read(variable) is { Length: > 0 } given ? given : L(usual);

    public static string Shown(string name) => name.StartsWith(UsualName, StringComparison.Ordinal) && Localization.KeyExist(name) ? L(name) : name;

    public static void Write(string variable, string name) => SaveManager.SetPersistentVariable(Collection, variable, name);
}
