namespace Marivel.Game.People;

/// <summary>All looks that an actor can take on: its wardrobe.</summary>
/// <param name="characterName">The activity in which the actor is seen first, or the character's name.</param>
/// <param name="characters">The name texts of those who share the wardrobe.</param>
public sealed class ActorVisualConfiguration(string characterName, IReadOnlyList<string> characters, IReadOnlyList<CharacterVisualConfigurationData> configurations)
{
    private readonly Dictionary<string, CharacterVisualConfigurationData> byName = configurations.ToDictionary(static each => each.ConfigurationName);
    private readonly Dictionary<int, CharacterVisualConfigurationData> byId = configurations.ToDictionary(static each => each.Id);

    public string CharacterName => characterName;

    public IReadOnlyList<string> Characters => characters;

    public IReadOnlyList<CharacterVisualConfigurationData> ConfigurationsData => configurations;

    public CharacterVisualConfigurationData? GetDataByName(string dataName) => byName.GetValueOrDefault(dataName);

    public CharacterVisualConfigurationData? GetDataById(int id) => byId.GetValueOrDefault(id);

    /// <summary>Those whose names contain the word, such as all shirts.</summary>
    public List<CharacterVisualConfigurationData> GetConfigurationSetByNameIncidences(string word) =>
        [.. configurations.Where(each => each.ConfigurationName.Contains(word, StringComparison.Ordinal))];
}
