using Marivel.Game.Items;

namespace Marivel.Game.Dialogue;

/// <summary>Somebody says a line.</summary>
/// <param name="speaker">Who, as dialogues call them.</param>
/// <param name="showCount">How often it is said until the game is started anew; always if null.</param>
internal sealed class ZellSay(string speaker, WispCharacterFaceExpression face, int? showCount) : Command
{
    public const string Narrator = "Narrator";
    private const string PetSpeaker = "Pet";

    /// <summary>For all who have no box of their own.</summary>
    private const string UsualBox = "_DefaultSay_";

    private int executionCount;

    /// <summary>The keys of the texts of which one is drawn.</summary>
    public List<string> Wordings { get; } = [];

    public override bool WaitsForReader => true;

    private ZellCharacter? Character => CharactersAssetRecord.GetZellAssets().FirstOrDefault(each => each.Speaker == speaker);

    public override IEnumerator<Wait>? Enter(BlockRun run)
    {
        if (executionCount >= showCount || NarrativeAssets.GetSayDialogue(Character?.Name ?? UsualBox) is not { } dialog)
            return null;
        executionCount++;
        dialog.SetCharacter(Character, face, Name);
        var key = Wordings[Device.Current.Random.Next(Wordings.Count)];
        dialog.Say(() => SubstituteText.Get(key, run.Flowchart));
        return WaitUntilShown(dialog);
    }

    /// <summary>The name on the plate.</summary>
    private string Name() => speaker switch
    {
        Narrator => "",
        PetSpeaker => Markup.Literal(Character is { CharacterNameText: not "" and var given } ? GivenNames.Shown(given) : L("Name_Pet")),
        _ => SubstituteText.Get(speaker, null),
    };

    private static IEnumerator<Wait> WaitUntilShown(ZellSayDialog dialog)
    {
        yield return Wait.Until(() => !dialog.IsWriting);
    }
}
