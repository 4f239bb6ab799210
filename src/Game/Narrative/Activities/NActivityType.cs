using System.Text.Json.Serialization;

namespace Marivel.Game.Narrative;

/// <summary>The kinds of activities.</summary>
[JsonConverter(typeof(EnumerationJson))]
public sealed class NActivityType : Enumeration
{
    public static readonly NActivityType Basic = new(0, nameof(Basic));
    public static readonly NActivityType Character = new(1, nameof(Character));
    public static readonly NActivityType Actor = new(3, nameof(Actor));
    public static readonly NActivityType Background = new(4, nameof(Background));
    public static readonly NActivityType CharacterActor = new(5, nameof(CharacterActor));
    public static readonly NActivityType Pet = new(6, nameof(Pet));
    public static readonly NActivityType StreetCharacter = new(7, nameof(StreetCharacter));

    private NActivityType(int id, string name)
        : base(id, name)
    {
    }
}
