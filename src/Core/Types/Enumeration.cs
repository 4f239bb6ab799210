using System.Reflection;
using System.Runtime.CompilerServices;

namespace Marivel.Core;

/// <summary>A fixed set of named members with ids: the public static fields of the class that derives from this. Saves hold the id alone.</summary>
/// <remarks>Mark each class with <c>[JsonConverter(typeof(EnumerationJson))]</c>.</remarks>
public abstract class Enumeration(int id, [CallerMemberName] string name = "") : IComparable<Enumeration>
{
    public int ID { get; private set; } = id;

    /// <summary>Empty for an id that a save brought along and no member has.</summary>
    public string Name => name ?? "";

    public static bool operator ==(Enumeration? one, Enumeration? other) => one?.Equals(other) ?? other is null;

    public static bool operator !=(Enumeration? one, Enumeration? other) => !(one == other);

    /// <summary>All members in the order of their declaration.</summary>
    public static IReadOnlyList<Enumeration> GetMerbersOf(Type type) =>
        [.. type.GetFields(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly).Select(field => field.GetValue(null)).OfType<Enumeration>()];

    public static IReadOnlyList<T> GetMerbersOf<T>()
        where T : Enumeration => Members<T>.All;

    public static Enumeration? GetMemberByID(Type type, int id) => GetMerbersOf(type).FirstOrDefault(member => member.ID == id);

    public static T? GetMemberByID<T>(int id)
        where T : Enumeration => Array.Find(Members<T>.All, member => member.ID == id);

    public static Enumeration? GetMemberByName(Type type, string name) => GetMerbersOf(type).FirstOrDefault(member => member.Name == name);

    public static T? GetMemberByName<T>(string name)
        where T : Enumeration => Array.Find(Members<T>.All, member => member.Name == name);

    /// <summary>Every such class of the game.</summary>
    public static IEnumerable<Type> GetAllDefinitions() =>
        typeof(Enumeration).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Enumeration)) && !type.IsAbstract);

    public int CompareTo(Enumeration? other) => ID.CompareTo(other?.ID);

    public override bool Equals(object? other) => other is Enumeration same && same.GetType() == GetType() && same.ID == ID;

    public override int GetHashCode() => HashCode.Combine(GetType(), ID);

    public override string ToString() => $"{GetType().Name}, ID: {ID}, Name: {Name}";

    /// <summary>The member of this id, or one without a name, so that what a newer version saved is not lost.</summary>
    internal static T Restore<T>(int id)
        where T : Enumeration
    {
        if (GetMemberByID<T>(id) is { } known)
            return known;
        var unknown = (T)RuntimeHelpers.GetUninitializedObject(typeof(T));
        unknown.ID = id;
        return unknown;
    }

    private static class Members<T>
        where T : Enumeration
    {
        public static readonly T[] All = [.. GetMerbersOf(typeof(T)).Cast<T>()];
    }
}
