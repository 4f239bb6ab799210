/*
 * Ties each saved value's C# type to the tag under which its definition and text are handled.
 * GetEnumFromType picks the tag for a generic read or write, GetTypeFromEnum leads back to a type.
 */
namespace Marivel.Core;

/// <summary>The kinds of saved values and the types they stand for.</summary>
public static class PersistentTypeData
{
    public enum TypeData
    {
        Int = 0,
        Float = 1,
        String = 2,
        Bool = 3,
        DateTime = 4,
        Double = 5,

        /// <summary>A record, kept as JSON.</summary>
        Null = 99,
    }

    /// <summary>
    /// A type that isn't listed gets Null and so counts as a record: long does, although int does
    /// not.
    /// </summary>
    public static TypeData GetEnumFromType<T>() =>
        typeof(T) == typeof(int) ? TypeData.Int
        : typeof(T) == typeof(bool) ? TypeData.Bool
        : typeof(T) == typeof(string) ? TypeData.String
        : typeof(T) == typeof(DateTime) ? TypeData.DateTime
        : typeof(T) == typeof(float) ? TypeData.Float
        : typeof(T) == typeof(double) ? TypeData.Double
        : TypeData.Null;

    /// <summary>
    /// Not a full inverse: Null gives string, the type of its JSON text, and an unlisted number
    /// such as 6 gives null.
    /// </summary>
    public static Type? GetTypeFromEnum(TypeData tag) => tag switch
    {
        TypeData.Int => typeof(int),
        TypeData.Float => typeof(float),
        TypeData.String or TypeData.Null => typeof(string),
        TypeData.Bool => typeof(bool),
        TypeData.DateTime => typeof(DateTime),
        TypeData.Double => typeof(double),
        _ => null,
    };

    /// <summary>The text of a value that nobody has set.</summary>
    internal static string EmptyText(TypeData tag) => tag switch
    {
        TypeData.Int or TypeData.Float or TypeData.Double => "0",
        TypeData.Bool => "False",
        TypeData.DateTime => DateText.Of(default),
        _ => "",
    };
}
