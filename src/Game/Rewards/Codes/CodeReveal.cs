using Marivel.Game.Items;

namespace Marivel.Game.Rewards;

/// <summary>Takes what a code brings into the save, and shows all of it afterwards, one thing after the other.</summary>
public sealed class CodeReveal
{
    private readonly List<WispItemData> pieces = [];
    private readonly List<ProductObject> clothes = [];
    private readonly List<Action> last = [];

    public void Add(WispItemData piece)
    {
        piece.GetInventoryItem().AddPersistent(1);
        ItemBFD.Count(piece);
        pieces.Add(piece);
    }

    public void Add(ProductObject cloth)
    {
        cloth.GetInventoryItem()!.AddPersistent(1);
        clothes.Add(cloth);
    }

    public void Add(WispCurrencies currency, int amount)
    {
        UICurrencyController.Receive(currency, amount);
        last.Add(() => UICurrencyController.Fly(currency, amount, Camera.Main.HousePoint(Screen.Size / 2)));
    }

    /// <summary>Something with a reveal of its own, which comes last.</summary>
    public void Then(Action show) => last.Add(show);

    public void Show()
    {
        if (pieces.Count + clothes.Count > 0)
        {
            ItemBFD.Reveal(
                reveal =>
                {
                    reveal.IsCounted = true;
                    reveal.SetupSpecialDeal(pieces, clothes);
                },
                ShowLast);
        }
        else
            ShowLast();
    }

    private void ShowLast() => last.ForEach(static show => show());
}
