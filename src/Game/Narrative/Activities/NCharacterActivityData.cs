using Marivel.Game.People;

namespace Marivel.Game.Narrative;

/// <summary>An activity of somebody who can speak.</summary>
public class NCharacterActivityData : NActivityData
{
    private readonly ActivityRow row;
    private IReadOnlyList<ZellCharacter>? characters;

    internal NCharacterActivityData(ActivityRow row)
        : base(row) => this.row = row;

    public override NActivityType Type => NActivityType.Character;

    /// <summary>Names what is said when it is tapped.</summary>
    public string FlowchartId => row.Flowchart;

    /// <summary>Who takes part, the most important first.</summary>
    public IReadOnlyList<ZellCharacter> Characters => characters ??= [.. row.Characters.Select(CharactersAssetRecord.GetCharacter).OfType<ZellCharacter>()];

    public bool HasCharacters => Characters.Count > 0;

    /// <summary>Whether it can be shown wherever its character is missed: it needs nothing and keeps nobody away.</summary>
    public bool CanBeBackupCharacter => Characters.Count == 1 && !ExclusionDependencies.AsksForItems
        && row is { TutorialMembers: [], OverwrittenActivities: [], ExcludedActivities: [], RequiredActivities: [], ConsumableItems: [] };

    /// <summary>Where on a stage they stay all the time, as a part of its width, and how far behind the others; null for those who come and go.</summary>
    public Vector2? OnStage => row.At is [var part, var behind] ? new Vector2(part, behind) : null;

    public bool HasCharacter(ZellCharacter character) => Characters.Contains(character);

    public bool HasAnyCharacter(IEnumerable<ZellCharacter> characters) => characters.Any(HasCharacter);

    public bool HasZellCharacter(string nameText) => Characters.Any(each => each.NameText == nameText);

    public bool HasAnyZellCharacter(IEnumerable<string> nameTexts) => nameTexts.Any(HasZellCharacter);
}
