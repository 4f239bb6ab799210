using Marivel.Game.Narrative;

namespace Marivel.Game.Rewards;

/// <summary>Hands over Zirivova that was earned elsewhere. Before the first day is over, it stays there.</summary>
public sealed class OfferwallChecker : Component
{
    protected override void OnFirstFrame() => Zell.Ads.OnOfferwallCreditAvaible.Add(OpenReward);

    private static void OpenReward((Action<VariableBase?, int> Pay, int Amount) credit)
    {
        if (TutorialManager.Finished(TutorialKeys.TutorialEnded))
            Zell.PopUp.Open<RewardPopUpModal>(RewardPopUpModal.Name, prepare: reward => reward.SetReward(credit.Pay, credit.Amount));
    }
}

internal sealed class OfferwallPart() : ScenePart(static () => new SceneObject("Offerwall").With(new OfferwallChecker()));
