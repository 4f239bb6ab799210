namespace Marivel.Game.Rewards;

/// <summary>A kind of thing that codes bring. Deriving from it is all it takes.</summary>
/// <param name="type">As the server knows it.</param>
public abstract class CodeGift(string type)
{
    private static readonly PerRun<Dictionary<string, CodeGift>> all = new(static () =>
        Found.Each<CodeGift>().ToDictionary(static each => each.type, StringComparer.OrdinalIgnoreCase));

    private readonly string type = type;

    public static CodeGift? Of(string type) => all.Value.GetValueOrDefault(type);

    /// <summary>Whether this version of the game has it.</summary>
    public virtual bool Exists(int quantity) => true;

    /// <summary>Whether the player has it already, and nobody needs a second one.</summary>
    public virtual bool IsOwned(int quantity) => false;

    /// <summary>Why the player can't have it just now, if so.</summary>
    public virtual string? Obstacle(int quantity) => null;

    /// <summary>Puts it into the save.</summary>
    public abstract void Give(int quantity, PrizeReveal reveal);
}
