using System.Text;

namespace Marivel.Game.People;

/// <summary>The names that the player gave the couple. They are kept and shown as they were typed.</summary>
public static class GivenNames
{
    public const string MainCharacter = "MainCharacterName";
    public const string Partner = "PartnerName";

    /// <summary>Stands in the save for the name of a pet that has none yet, so that it is read in any language.</summary>
    public const string Pet = "Name_Pet";

    private const string Collection = "User";

    /// <summary>Stands in front of the keys of usual names, which are saved where no name can be typed.</summary>
    private const string UsualName = "Name_";

    /// <summary>They count as letters, and nothing is drawn for them.</summary>
    private const string Fillers = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>The name as it is shown.</summary>
    public static string Read(string variable) => Shown(SaveManager.GetPersistentVariable(Collection, variable, ""));

    /// <summary>The given name, or a usual one until there is one.</summary>
    public static string Called(string variable, string usual) => Read(variable) is var given && IsName(given) ? given : L(usual);

    /// <summary>What a pet is called that was given this name.</summary>
    public static string OfPet(string given) => IsName(given) ? Shown(given) : L(Pet);

    /// <summary>Whether anything of it can be seen. Blanks and what only joins or turns letters are no name.</summary>
    public static bool IsName(string text)
    {
        foreach (var letter in text.EnumerateRunes())
        {
            var isSeen = Rune.IsLetterOrDigit(letter) || Rune.IsPunctuation(letter) || Rune.IsSymbol(letter) || Rune.IsNumber(letter);
            if (isSeen && !Fillers.Contains(letter.ToString(), StringComparison.Ordinal))
                return true;
        }
        return false;
    }

    public static string Shown(string name) => name.StartsWith(UsualName, StringComparison.Ordinal) && Localization.KeyExist(name) ? L(name) : name;

    public static void Write(string variable, string name) => SaveManager.SetPersistentVariable(Collection, variable, name);
}
