using Marivel.Game.Rewards;

namespace Marivel.Game.Stores;

/// <summary>A whole pack for a code. Codes know packs by the number of their product.</summary>
internal sealed class PackGift() : CodeGift("IAPBUNDLE")
{
    public override bool Exists(int quantity) => Of(quantity) is not null;

    public override void Give(int quantity, PrizeReveal reveal) => reveal.Add(Of(quantity)!.Prizes);

    private static StarterPackData? Of(int number) => StarterPackData.All.OrderBy(static pack => pack.Product).ElementAtOrDefault(number - 1);
}
