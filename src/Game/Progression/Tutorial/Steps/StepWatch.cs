using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Memories;
using Marivel.Game.People;
using Marivel.Game.Stores;

namespace Marivel.Game.Progression;

/// <summary>Lets a step of the first day begin anew when nothing leads on, so that nobody is ever stuck.</summary>
internal sealed class StepWatch : Component
{
    private const float Patience = 5;

    /// <summary>More of a slow frame doesn't count: a step needs some frames to begin, however long they take.</summary>
    private const float LongestFrame = 0.1f;

    private float idle;

    /// <summary>Whether nothing is open that leads on by itself, such as a reveal.</summary>
    internal static bool NeedsHand => Zell.PopUp.Top is null or EditModePopup or IAPStorePopup or CharacterCustomizationPopup;

    /// <summary>Somebody speaks, something is pointed at, the curtain moves, or a window such as a reveal waits for a click.</summary>
    private static bool IsLeading =>
        One.Of<MarivelTutorialController>() is { IsSeen: true }
        || Pointer.IsDown
        || MomentsManager.ShowingMoment
        || ZellSayDialog.IsTalkOpen
        || MarivelGameManager.Curtain is { Owner.IsActive: true }
        || Zell.PopUp.Top is { Animating: true }
        || !NeedsHand;

    protected override void OnFrame()
    {
        if (MarivelTutorialController.Finished)
        {
            Enabled = false;
            return;
        }
        idle = IsLeading ? 0 : idle + Math.Min(Time.Delta, LongestFrame);
        if (idle < Patience || Scenes.FindAll<FirstDayStep>().Find(static step => step.Block.Triggered) is not { } step)
            return;
        idle = 0;
        Log.Error($"{step.Key} led nowhere and begins anew.");
        step.BeginAnew();
    }
}
