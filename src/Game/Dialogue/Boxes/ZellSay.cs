using System.Globalization;
using Marivel.Game.People;

namespace Marivel.Game.Dialogue;

/// <summary>Somebody says a line.</summary>
/// <param name="speaker">Who, as dialogues call them.</param>
internal class ZellSay(string speaker, Manner manner) : Command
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

    /// <summary>The number that a text has in its file, which never changes.</summary>
    public static int NumberOf(string key) => int.Parse(key.AsSpan(key.LastIndexOf('.') + 1), CultureInfo.InvariantCulture);

    public override IEnumerator<Wait>? Enter(BlockRun run)
    {
        var open = manner.ExtendPrevious ? NarrativeAssets.SayDialogs.FirstOrDefault(static dialog => dialog.Owner.IsActive) : null;
        var who = SpeakerIn(run.Flowchart);
        var character = CharactersAssetRecord.GetZellAssets().FirstOrDefault(each => each.Speaker == who);
        if (executionCount >= manner.ShowCount || (open ?? NarrativeAssets.GetSayDialogue(character?.SayDialog ?? manner.SayDialog ?? UsualBox)) is not { } dialog)
            return null;
        executionCount++;
        dialog.SetCharacter(character, manner.Face, () => Name(who, character));
        var key = run.Flowchart.Draw(Wordings);
        dialog.Get<DialogPacingConfigurator>()?.ConfigurePacing(SubstituteText.Get(key, run.Flowchart));
        dialog.Say(() => SubstituteText.Get(key, run.Flowchart), manner);
        return WaitUntilShown(dialog);
    }

    /// <summary>Who speaks when it is said.</summary>
    protected virtual string SpeakerIn(ZellFlowchart flowchart) => speaker;

    /// <summary>What stands on the plate.</summary>
    private static string Name(string who, ZellCharacter? character) => who switch
    {
        Narrator => "",
        PetSpeaker => Markup.Literal(GivenNames.OfPet(character?.CharacterNameText ?? "")),
        _ => SubstituteText.Get(who, null),
    };

    private static IEnumerator<Wait> WaitUntilShown(ZellSayDialog dialog)
    {
        yield return Wait.Until(() => !dialog.IsWriting);
    }
}
