using System.Globalization;

namespace Marivel.Core;

/// <summary>A language of the game.</summary>
/// <param name="Code">Such as "en" or "zh-Hans".</param>
/// <param name="Name">In the language itself.</param>
/// <param name="IsOffered">Whether players can choose it; the others are still to be translated.</param>
public sealed record Language(string Code, string Name, bool IsOffered = true, bool IsRightToLeft = false)
{
    private static readonly NumberFormatInfo withComma = new() { NumberDecimalSeparator = ",", NumberGroupSeparator = "." };

    private static readonly Language[] all =
    [
        new("en", "English"),
        new("es", "Español"),
        new("ja", "日本語", IsOffered: false),
        new("zh-Hans", "简体中文", IsOffered: false),
        new("zh-Hant", "繁體中文", IsOffered: false),
        new("ko", "한국어", IsOffered: false),
        new("ar", "العربية", IsRightToLeft: true),
    ];

    public static IReadOnlyList<Language> All => all;

    /// <summary>How numbers are written that players read; the game itself runs under an invariant culture.</summary>
    public NumberFormatInfo Numbers => Code == "es" ? withComma : NumberFormatInfo.InvariantInfo;

    /// <summary>The place in the list, which is fixed: some screens go by it.</summary>
    public int Index => Array.IndexOf(all, this);

    /// <summary>Whether players can type names; where they can't, everybody keeps a usual one.</summary>
    public bool HasTypedNames => Index is not (>= 2 and <= 5);
}
