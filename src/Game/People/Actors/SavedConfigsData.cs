namespace Marivel.Game.People;

/// <summary>An outfit as it is saved: the numbers of all that is worn.</summary>
public sealed class SavedConfigsData
{
    public List<int>? ConfigIds { get; init; }
}
