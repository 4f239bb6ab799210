using Marivel.Game.People;

namespace Marivel.Game.Dialogue;

/// <summary>Somebody says a line.</summary>
/// <param name="speaker">Who, as dialogues call them.</param>
internal sealed class ZellSay(string speaker, Manner manner) : Command
{
    public const string Narrator = "Narrator";
    private const string PetSpeaker = "Pet";

    /// <summary>For all who have no box of their own.</summary>
    private const string UsualBox = "_DefaultSay_";

    private int executionCount;

    public string Speaker => speaker;

    public Manner Manner => manner;

    /// <summary>The keys of the texts of which one is drawn.</summary>
    public List<string> Wordings { get; } = [];

    public override bool WaitsForReader => true;

    private ZellCharacter? Character => CharactersAssetRecord.GetZellAssets().FirstOrDefault(each => each.Speaker == speaker);

    public override IEnumerator<Wait>? Enter(BlockRun run)
    {
        var open = manner.ExtendPrevious ? NarrativeAssets.SayDialogs.FirstOrDefault(static dialog => dialog.Owner.IsActive) : null;
        if (executionCount >= manner.ShowCount || (open ?? NarrativeAssets.GetSayDialogue(Character?.SayDialog ?? manner.SayDialog ?? UsualBox)) is not { } dialog)
            return null;
        executionCount++;
        dialog.SetCharacter(Character, manner.Face, Name);
        var key = Wordings[Device.Current.Random.Next(Wordings.Count)];
        dialog.Get<DialogPacingConfigurator>()?.ConfigurePacing(SubstituteText.Get(key, run.Flowchart));
        dialog.Say(() => SubstituteText.Get(key, run.Flowchart), manner);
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
