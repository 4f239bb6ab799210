namespace Marivel.Game.Dialogue;

/// <summary>What a thought balloon of one kind invites to. Deriving one in a feature's folder is all it takes.</summary>
public abstract class Invitation(EThoughtBalloon kind)
{
    private static readonly Dictionary<EThoughtBalloon, Invitation> all = Found.Each<Invitation>().ToDictionary(static each => each.kind);

    private readonly EThoughtBalloon kind = kind;

    /// <summary>Null for thoughts that only want to be talked about.</summary>
    public static Invitation? To(EThoughtBalloon kind) => all.GetValueOrDefault(kind);

    /// <summary>What somebody thinks of.</summary>
    /// <param name="what">Any of its kind if null.</param>
    public abstract string Icon(string? what);

    /// <summary>Whoever thinks of it was tapped.</summary>
    /// <inheritdoc cref="Icon"/>
    public abstract void Accept(string? what);
}
