using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.House;

/// <summary>Lets everybody in the house do something else.</summary>
public sealed class Renewal : Component
{
    private Routine? delayed;

    /// <summary>Whether everybody may be sent somewhere else when their hour is over.</summary>
    public bool IsAllowed { get; set; } = true;

    /// <summary>Nobody leaves in the middle of a talk, also while it leads to a window.</summary>
    public static bool IsTalkUnderWay => Scenes.FindAll<IStory>().Exists(static story => story.IsTalking);

    private static bool CanBegin => MarivelGameManager.AllowActivityReloadOnTimePassed && !IsTalkUnderWay && Zell.PopUp.Away is null;

    /// <summary>Rebuilds rooms and people behind a curtain, once nobody talks any more and the player is at home.</summary>
    public void Begin()
    {
        if (MarivelGameManager.Curtain is not { } curtain)
            return;
        if (!CanBegin)
        {
            BeginOnce(static () => CanBegin && !Zell.PopUp.IsAnyPopupOpen());
            return;
        }
        Log.Info("<color=yellow>Regenerating Activities...</color>");
        curtain.Owner.Active = true;
        curtain.TransitionCurtain(() =>
        {
            // A last tap may have come just before the curtain, and have led to the theatre.
            if (!CanBegin)
            {
                Begin();
                return;
            }
            Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
            MarivelGameManager.House?.ShowAnew(forceNewSeed: true);
        });
    }

    /// <summary>Begins at once, or when the last window has closed.</summary>
    public void BeginWhenFree()
    {
        if (Zell.PopUp.IsAnyPopupOpen())
            BeginOnce(static () => !Zell.PopUp.IsAnyPopupOpen());
        else
            Begin();
    }

    /// <summary>Forgets what was to begin later.</summary>
    public void Cancel() => delayed?.Stop();

    protected override void OnCreate() => PetPopups.PetSettled.Add(BringPet);

    protected override void OnDestroy() => PetPopups.PetSettled.Remove(BringPet);

    /// <summary>A pet that has just moved in is seen at once.</summary>
    private void BringPet()
    {
        IsAllowed = true;
        WispActivitiesLoader.ResetLeftTimeForGeneration();
        Begin();
    }

    private void BeginOnce(Func<bool> isTime)
    {
        Cancel();
        delayed = Start(Later());

        IEnumerator<Wait> Later()
        {
            yield return Wait.Until(isTime);
            Begin();
        }
    }
}

public static class RenewalAccess
{
    extension(MarivelGameManager)
    {
        /// <summary>Whether everybody may be sent somewhere else when their hour is over.</summary>
        public static bool AllowActivityReloadOnTimePassed
        {
            get => One.Of<Renewal>() is { IsAllowed: true };
            set => One.Of<Renewal>()?.IsAllowed = value;
        }

        public static void ReloadScene() => One.Of<Renewal>()?.Begin();

        public static void CancelReload() => One.Of<Renewal>()?.Cancel();
    }
}
