using System.Text.Json.Serialization;

namespace Marivel.Game.Progression;

/// <summary>How a quest comes to the player.</summary>
[JsonConverter(typeof(EnumerationJson))]
public sealed class QuestType : Enumeration
{
    /// <summary>May be drawn for any day.</summary>
    public static readonly QuestType Repeatable = new(0, nameof(Repeatable));

    public static readonly QuestType Milestone = new(1, nameof(Milestone));

    /// <summary>Stands first in the list and shows the player the way.</summary>
    public static readonly QuestType Tutorial = new(2, nameof(Tutorial));

    private QuestType(int id, string name)
        : base(id, name)
    {
    }
}
