using Marivel.Game.Dialogue;
using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;

namespace Marivel.Tests;

/// <summary>A player who does what the tutorial's hand shows, and nothing else.</summary>
public sealed partial class Play
{
    /// <summary>Goes on until something holds. Where nothing is shown for long, a player would be stuck.</summary>
    /// <param name="seen">Told of everything that is shown before it is done.</param>
    public void FollowTheHand(Func<bool> until, Action<Guidance>? seen = null)
    {
        const double patience = 12;
        const int mostDeeds = 200;
        var deeds = 0;
        for (var idle = 0.0; !Ask(until); idle += FrameSeconds)
        {
            if (idle > patience || deeds > mostDeeds)
                Assert.Fail($"{(idle > patience ? "Nobody shows what to do" : "It leads nowhere")}. {Describe()}");
            if (Follow(seen))
                (idle, deeds) = (0, deeds + 1);
            Frame();
        }
    }

    /// <summary>Whether there was anything to do.</summary>
    private bool Follow(Action<Guidance>? seen)
    {
        if (Ask(static () => ZellSayDialog.IsBeingRead))
        {
            Strike(Key.Space);
            return true;
        }
        if (Ask(static () => Zell.PopUp.Top is DiaryBFDModalWithClosePopup { Animating: false }))
        {
            Click("Close");
            return true;
        }
        if (Ask(static () => Zell.PopUp.Top is ItemBFD { Animating: false }))
        {
            Click(Ask(static () => Screen.Size.X) / 2, Ask(static () => Screen.Size.Y) / 2);
            return true;
        }
        // Whoever is asked about what the hand showed says yes.
        if (Ask(static () => Zell.PopUp.Top) is ConfirmPurchasePopup { Animating: false } question)
        {
            Click(question.AcceptButton!.Name);
            return true;
        }
        if (Ask(static () => Scenes.Find<MarivelTutorialController>()) is not { IsSeen: true, Shown: { } shown } hand)
            return false;
        seen?.Invoke(shown);
        var (from, fault) = Ask(() => Aim(shown.Targets[0]));
        if (fault is not null)
            return false;
        if (shown.Onto is { } goal)
            Drag(from, from + Ask(() => Camera.Main.ScreenPoint(goal.WorldPosition) - Camera.Main.ScreenPoint(shown.Targets[0].WorldPosition)));
        else
            Click(from.X, from.Y);
        return true;
    }
}
