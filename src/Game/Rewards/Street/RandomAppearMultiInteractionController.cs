using Marivel.Game.Narrative;

namespace Marivel.Game.Rewards;

/// <summary>Of its bits only some lie about at a time. Each of them pays and is gone.</summary>
public sealed class RandomAppearMultiInteractionController : MultiInteractionSceneObject
{
    private int MostShown => Row.MaxIndividualsToShow < 0 ? Row.Places.Count : Math.Min(Row.MaxIndividualsToShow, Row.Places.Count);

    private protected override bool Pays => true;

    private protected override bool IsSeen(InteractionIndividual individual) => individual.State == 1;

    internal override void OnPress(BitInteraction individual)
    {
        Answer();
        if (individual.GiveWay())
            Use(individual);
    }

    private protected override InteractionIndividual[] Begin() => Show(0);

    private protected override InteractionIndividual[]? Renew()
    {
        var visible = States.Count(static each => each.State == 1);
        return visible >= MostShown ? null : Show(visible);
    }

    /// <summary>Adds some to those that are left, and spreads all of them anew.</summary>
    private InteractionIndividual[] Show(int left)
    {
        var shown = Math.Min(MostShown, left + Device.Current.Random.Next(Row.MinIndividualToAdd, Row.MaxIndividualToAdd + 1));
        InteractionIndividual[] states = [.. Row.Places.Select((_, i) => new InteractionIndividual(i < shown ? 1 : 0))];
        Device.Current.Random.Shuffle(states);
        return states;
    }
}

internal sealed class TapOnLitter() : TapAnswer<RandomAppearMultiInteractionController>(static () => new Group("Litter"));
