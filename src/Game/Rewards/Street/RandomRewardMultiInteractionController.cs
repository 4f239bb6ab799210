/*
 * Keeps all bits in sight and lets each be used once between renewals; later clicks only shake it
 * and call Answer.
 */
using Marivel.Game.Narrative;

namespace Marivel.Game.Rewards;

/// <summary>All its bits can be seen and shaken again and again, but only a few have something in them.</summary>
public sealed class RandomRewardMultiInteractionController : MultiInteractionSceneObject
{
    private const float OftenABird = 0.4f;

    /// <summary>
    /// Use marks the bits that paid, so the order of clicks decides: with a maximum of 2, the first
    /// two fresh bits pay and the third doesn't.
    /// </summary>
    private protected override bool Pays => States.Count(static each => each.RewardGiven) < Row.MaxRewardNumber;

    private protected override bool IsSeen(InteractionIndividual individual) => true;

    internal override void OnPress(BitInteraction individual)
    {
        Answer();
        individual.Bit.Shake();
        // Use sets State to 0, so a bird can come only from a bit's first click, and only if that
        // paid nothing.
        if (States[individual.Index].State == 1 && !Use(individual) && Device.Current.Random.NextSingle() < OftenABird)
            individual.Bit.ReleaseBird();
    }

    private protected override InteractionIndividual[] Begin() => [.. Row.Places.Select(static _ => new InteractionIndividual(1))];

    private protected override InteractionIndividual[] Renew() => Begin();
}

internal sealed class TapOnHidingPlace() : TapAnswer<RandomRewardMultiInteractionController>(static () => new Group("HidingPlace"));
