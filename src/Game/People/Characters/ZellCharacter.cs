using Marivel.Look.People;

namespace Marivel.Game.People;

/// <summary>Somebody who can speak.</summary>
/// <param name="Speaker">Says in dialogues whose line it is.</param>
/// <param name="Name">By which activities and rules know them.</param>
/// <param name="Look">The resident that they look like; null for those whom the player dresses.</param>
/// <param name="SayDialog">The speech box that is theirs alone; null for most.</param>
/// <param name="Visit">The number of the activity that tells when they come by; 0 for those who live here.</param>
/// <param name="Brings">The icon of what they come with.</param>
/// <param name="Color">Lies behind their name while they speak on a stage.</param>
/// <param name="Voice">How high they speak, from 0.8 to 1.3.</param>
public sealed record ZellCharacter(
    string Speaker,
    string Name,
    string? Look = null,
    string? SayDialog = null,
    int Visit = 0,
    string Brings = "",
    SKColor? Color = null,
    float Voice = 1)
{
    public string NameText => Name;

    /// <summary>Whether the player gave the name.</summary>
    public bool IsSaveManagerValue { get; private set; }

    /// <summary>The name that the player gave.</summary>
    public string CharacterNameText { get; private set; } = "";

    /// <summary>What they always wear; null for those whom the player dresses.</summary>
    public ActorDressData? DressData => Resident is { } resident ? new ActorDressData(resident.Outfit) : null;

    internal Resident? Resident => Look is null ? null : CharactersAssetRecord.Residents.FirstOrDefault(each => each.Name == Look);

    public void Rename(string name)
    {
        CharacterNameText = name;
        IsSaveManagerValue = true;
    }
}
