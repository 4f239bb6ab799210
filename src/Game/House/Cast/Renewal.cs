using Marivel.Game.People;

namespace Marivel.Game.House;

/// <summary>Lets everybody in the house do something else.</summary>
public sealed class Renewal : Component
{
    private Routine? delayed;
    private bool isWanted;

    private static bool MayChange => MarivelGameManager.House is { MayChange: true };

    private static bool IsFree => !Zell.PopUp.IsAnyPopupOpen() && MayChange;

    /// <summary>
    /// Rebuilds rooms and people behind a curtain, which the windows that led to it don't survive. If the house may not change now, it waits until
    /// they are closed.
    /// </summary>
    public void Begin()
    {
        Cancel();
        if (MayChange)
            Change();
        else
            BeginWhenFree();
    }

    /// <summary>Begins as soon as the house may change and the last window has closed.</summary>
    public void BeginWhenFree()
    {
        Cancel();
        if (IsFree)
            Change();
        else
            delayed = Start(Later());

        IEnumerator<Wait> Later()
        {
            yield return Wait.Until(static () => IsFree);
            Change();
        }
    }

    /// <summary>Forgets what was to begin later, or as soon as the curtain is closed.</summary>
    public void Cancel()
    {
        delayed?.Stop();
        isWanted = false;
    }

    protected override void OnCreate() => PetPopups.PetSettled.Add(BringPet);

    protected override void OnDestroy() => PetPopups.PetSettled.Remove(BringPet);

    /// <summary>A pet that has just moved in is seen at once.</summary>
    private void BringPet()
    {
        MarivelGameManager.AllowActivityReloadOnTimePassed = true;
        Begin();
    }

    private void Change()
    {
        if (MarivelGameManager.Curtain is not { } curtain)
            return;
        Log.Info("<color=yellow>Regenerating Activities...</color>");
        var window = Zell.PopUp.Top;
        isWanted = true;
        curtain.Owner.Active = true;
        curtain.TransitionCurtain(() =>
        {
            // Whoever has left for the theatre finds the house as it is by then.
            if (!isWanted)
                return;
            // A last tap may have come just before the curtain, and led to a talk or a present.
            if (!MayChange || (Zell.PopUp.Top is { } top && top != window))
            {
                BeginWhenFree();
                return;
            }
            Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
            MarivelGameManager.House?.ShowAnew(forceNewSeed: true);
        });
    }
}

public static class RenewalAccess
{
    extension(MarivelGameManager)
    {
        public static void ReloadScene() => One.Of<Renewal>()?.Begin();

        public static void CancelReload() => One.Of<Renewal>()?.Cancel();
    }
}
