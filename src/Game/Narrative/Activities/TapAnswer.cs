namespace Marivel.Game.Narrative;

/// <summary>What answers taps on activities that ask for it by its type's name. Deriving from <see cref="TapAnswer{T}"/> beside that type is all it takes.</summary>
public abstract class TapAnswer(string name, Func<Component> make, Func<Group>? makeBody)
{
    /// <summary>Says the block that bears the activity's name.</summary>
    private const string Usual = "WispCharacterInteractionController";

    private static readonly Dictionary<string, TapAnswer> all = Found.Each<TapAnswer>().ToDictionary(static each => each.name);

    private readonly string name = name;
    private readonly Func<Component> make = make;
    private readonly Func<Group>? makeBody = makeBody;

    /// <summary>Whether taps on the activity lead to all that they should.</summary>
    public static bool IsReady(NActivityData activity) => Find(activity) is not null;

    public static Component To(NActivityData activity) => (Find(activity) ?? all[Usual]).make();

    /// <summary>Null for people and for the player's pets.</summary>
    public static Group? BodyOf(NActivityData activity) => Find(activity)?.makeBody?.Invoke();

    private static TapAnswer? Find(NActivityData activity) => all.GetValueOrDefault(activity.Tap?.Controller ?? Usual);
}

/// <param name="makeBody">Makes what is tapped, where that is neither a person nor one of the player's pets.</param>
public abstract class TapAnswer<T>(Func<Group>? makeBody = null) : TapAnswer(typeof(T).Name, static () => new T(), makeBody)
    where T : Component, new();
