using Marivel.Game.House;
using Marivel.Game.Narrative;

namespace Marivel.Game.Dialogue;

/// <summary>A tap on somebody who plays: before the bow they are far too busy.</summary>
public class ActorInteractionController : WispCharacterInteractionController
{
    private static readonly Vector2 nod = new(-0.03f, 0.05f);

    public override void OnPointerClick(PointerEvent touch)
    {
        if (One.Of<Theatre>() is { IsOver: true })
            base.OnPointerClick(touch);
        else
            Owner.Punch(nod, 0.3f);
    }
}

/// <summary>Whoever reads the story begins it when the curtain is out of the way.</summary>
public sealed class StorytellerInteractionController : ActorInteractionController
{
    public StorytellerInteractionController() => CallStartBlock = true;

    protected override void BeginStartBlock() => Start(Begin());

    private IEnumerator<Wait> Begin()
    {
        yield return Wait.Until(static () => NSceneManager.IsReady && MarivelGameManager.Curtain?.Owner is not { IsActive: true });
        if (Flowchart is not null)
            NarrativeAssets.StartDialogue(Flowchart, StartBlockName);
    }
}

internal sealed class TapOnActor() : TapAnswer<ActorInteractionController>;

internal sealed class TapOnStoryteller() : TapAnswer<StorytellerInteractionController>;

/// <summary>A tap on the board before the house leads to the theatre.</summary>
public sealed class TheatreBoardInteractionController : WispCharacterInteractionController;

internal sealed class TapOnBoard() : TapAnswer<TheatreBoardInteractionController>(static () => new PosterBoard());
