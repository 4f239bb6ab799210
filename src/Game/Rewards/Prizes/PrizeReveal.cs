using Marivel.Game.Items;

namespace Marivel.Game.Rewards;

/// <summary>Takes several prizes into the save, and shows all of them afterwards, one after the other.</summary>
public sealed class PrizeReveal
{
    private readonly List<Prize> things = [];
    private readonly List<Action> last = [];

    /// <summary>Money, furniture and clothes.</summary>
    public void Add(params IEnumerable<Prize> prizes)
    {
        foreach (var prize in prizes)
        {
            if (prize is MoneyPrize { Currency: var currency, Amount: var amount })
            {
                UICurrencyController.Receive(currency, amount);
                Then(() => UICurrencyController.Fly(currency, amount, Camera.Main.HousePoint(Screen.Size / 2)));
                continue;
            }
            prize.Give(from: null);
            things.Add(prize);
        }
    }

    /// <summary>Something with a reveal of its own, which comes last.</summary>
    public void Then(Action show) => last.Add(show);

    public void Show()
    {
        if (things.Count == 0)
        {
            ShowLast();
            return;
        }
        ItemBFD.Reveal(
            reveal =>
            {
                reveal.IsCounted = true;
                reveal.SetupSpecialDeal([.. things.OfType<PiecePrize>().Select(static each => each.Item)], [.. things.OfType<ClothPrize>().Select(static each => each.Cloth)]);
            },
            ShowLast);
    }

    private void ShowLast() => last.ForEach(static show => show());
}
