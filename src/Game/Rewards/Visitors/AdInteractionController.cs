using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Rewards;

/// <summary>A visitor who gives something and then stays away for a day. Whoever wants a short break for it only comes when there is one.</summary>
public sealed class AdInteractionController : WispCharacterInteractionController, IAdInteraction
{
    /// <summary>The break still fades before them, and they want to be seen once more.</summary>
    private const float GoodbyeSeconds = 0.8f;

    private GiftRow? selectedReward;

    private TapRow Tap => ActivityController!.Data!.Tap!;

    private bool IsWelcome => Comes(ActivityController!.Data!);

    /// <summary>Whether somebody finds here what they come for.</summary>
    public static bool Comes(NActivityData visit) => visit.Tap is not { AdIdentifier: not "" } || Zell.Ads.IsAdAvaible();

    /// <summary>Offers the break. A visitor whose break was left early goes as well.</summary>
    public void TriggerAd()
    {
        if (!Zell.Ads.IsAdAvaible())
        {
            MarivelGameManager.ShowNoAdsPopup();
            return;
        }
        selectedReward = Tap.PossibleRewards.Count > 0 ? Tap.PossibleRewards[Device.Current.Random.Next(Tap.PossibleRewards.Count)] : null;
        Zell.Ads.ShowVideoAd(
            (_, completed) =>
            {
                MarivelGameManager.AllowActivityReloadOnTimePassed = true;
                if (completed)
                    GiveReward();
                SetInteractionState(false);
                StayAway();
                After(GoodbyeSeconds, ExitAnimation);
            },
            selectedReward is { } reward ? $"{Tap.AdIdentifier}_{eInventoryType.Currency}_{reward.Currency.Number}" : Tap.AdIdentifier);
    }

    public void GiveReward()
    {
        if (selectedReward is not { } reward)
            return;
        selectedReward = null;
        UICurrencyController.Grant(reward.Currency, reward.Amount, Owner.WorldPosition);
    }

    public override void ExitAnimation()
    {
        StayAway();
        base.ExitAnimation();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Owner.Add(new Follow<bool>(() => IsWelcome, Show));
    }

    private void Show(bool state)
    {
        SwitchGrpahicRepresentationToState(state);
        SetInteractionState(state);
    }
}

internal sealed class TapOnGiver() : TapAnswer<AdInteractionController>;
