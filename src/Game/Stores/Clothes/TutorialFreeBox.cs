using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>A wrapped garment that new players get for nothing. It is hidden until their guide shows it.</summary>
public sealed class TutorialFreeBox : Button
{
    /// <summary>The shirt in it, by its number in the trading catalogue.</summary>
    private const int Present = 123;

    public TutorialFreeBox()
        : base(nameof(TutorialFreeBox))
    {
        Skin = Plates.Card;
        Padding = (12, 12, 12, 20);
        Active = false;
        Clicked.Add(Take);
        Add(new Column
        {
            Spacing = 6,
            Children =
            {
                new Well(Palette.Pink, new Icon("gift", 150) { Floats = true, Place = Place.Middle() }) { Grow = 1 },
                new Stack("Mystery_CostContainer")
                {
                    Height = 72,
                    BlocksTouches = false,
                    Children =
                    {
                        new Label(style: Letters.Heading(34)) { Key = "Clothes_Mystery", Place = Place.Fill, TextAlign = Align.Middle, TextUpright = Align.Middle },
                    },
                },
            },
        });
    }

    private void Take()
    {
        Active = false;
        var cloth = TradingManager.TradingObject.GetProduct(Present)!;
        MVAnalytics.SendFunnelEvent("TG_BuyClothes_ItemBought");
        if (!ClothesTrade.Owns(cloth))
            cloth.GetInventoryItem()!.AddPersistent(1);
        ITutorialHand.Current?.Hide();
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        ClothesTrade.Reveal(cloth);
    }
}
