using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Marivel.Core;

/// <summary>Copies of objects, texts with their words set apart, objects put back in place.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public static partial class ExtensionMethods
{
    /// <summary>A copy whose fields hold the same values and the same objects.</summary>
    public static T? CloneObject<T>(this T? original)
        where T : class => original is null ? null : (T)MemberwiseClone(original);

    /// <summary>"MaxLevelReached" becomes "Max Level Reached".</summary>
    public static string SplitByCapital(this string value) => LaterCapital().Replace(value, " $0");

    /// <summary>"myValue2Test" becomes "My Value 2 Test".</summary>
    public static string ToTitleCase(this string value) => WithFirst(WordEnd().Replace(value, "$0 "), char.ToUpper);

    public static string ToCamelCase(this string value) => WithFirst(value, char.ToLower);

    public static string ToTitleLowerCase(this string value) => Digit().Replace(value.ToTitleCase().ToLower(), " $0");

    /// <summary>"max level" becomes "MaxLevel".</summary>
    public static string ToPascalCase(this string value) => WithFirst(
        AfterBlank().Replace(value, static found => found.Groups["first"].Value.ToUpper()), char.ToUpper);

    /// <summary>Puts an object in the middle of the house, upright and in its own size.</summary>
    public static void GlobalReset(this SceneObject each)
    {
        each.Scale = Vector2.One;
        each.Angle = 0;
        for (var up = each.Parent; up is not null; up = up.Parent)
            each.Angle -= up.Angle;
        each.WorldPosition = default;
    }

    /// <summary>Puts an object where its parent is, upright and in its own size.</summary>
    public static void LocalReset(this SceneObject each) => (each.Position, each.Angle, each.Scale) = (default, 0, Vector2.One);

    private static string WithFirst(string value, Func<char, char> change) => value == "" ? "" : change(value[0]) + value[1..];

    [UnsafeAccessor(UnsafeAccessorKind.Method)]
    private static extern object MemberwiseClone(object original);

    [GeneratedRegex(@"(?<!^)\p{Lu}")]
    private static partial Regex LaterCapital();

    [GeneratedRegex(@"(?<!^)(\p{N}(?=\p{Lu})|\p{Ll}(?=[\p{Lu}\p{N}]))")]
    private static partial Regex WordEnd();

    [GeneratedRegex(@"\p{N}")]
    private static partial Regex Digit();

    [GeneratedRegex("(?<= )(?<first>.)|(?<!^) ", RegexOptions.Singleline)]
    private static partial Regex AfterBlank();
}
