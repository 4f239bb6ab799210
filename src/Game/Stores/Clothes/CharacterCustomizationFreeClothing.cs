using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Beside each tab of the closet lies something new that a short break pays. At midnight others come, which are seen with the next page.</summary>
internal sealed class CharacterCustomizationFreeClothing : ClosetOffer
{
    public override Control Make(Signal<ClothSelectionType> opened)
    {
        var place = new Stack { Width = 176 };
        opened.Add(tab => Show(place, tab));
        return place;
    }

    /// <summary>What is offered with a tab. Hair shares one with its colours, of which one comes after the style was taken.</summary>
    internal static ProductObject? For(ClothSelectionType tab)
    {
        var offered = FreeClothes.Current().OfType<ProductObject>().Where(cloth => OutfitSlot.Of(tab).Holds(cloth.Name)
            || (tab == ClothSelectionType.HairStyle && OutfitSlot.Of(ClothSelectionType.HairColor).Holds(cloth.Name))).ToArray();
        return offered.FirstOrDefault(static cloth => !ClothesTrade.Owns(cloth)) ?? offered.LastOrDefault();
    }

    private static void Show(Control place, ClothSelectionType tab)
    {
        place.Clear();
        var isForDate = EventRoomManager.State == EventStates.Closet;
        if ((isForDate ? ForDate(tab) : For(tab)) is { } cloth)
            place.Add(new FreePiece(cloth) { OnClick = () => ClothesTrade.TakeForBreak(cloth, $"FreeClothing_{(isForDate ? "Date_" : "")}{OutfitSlot.Of(cloth.Name)!.Type}") });
    }

    /// <summary>Who dresses for a date finds what goes with it.</summary>
    private static ProductObject? ForDate(ClothSelectionType tab)
    {
        var fitting = TradingManager.GetStore(TradingManager.AllClothesStore)!.GetAllProducts()
            .Where(cloth => OutfitSlot.Of(tab).Holds(cloth.Name) && EventRoomManager.Instance!.ClosetClothesForAds.Contains(cloth.Name)).ToArray();
        return fitting.FirstOrDefault(static cloth => !ClothesTrade.Owns(cloth)) ?? fitting.FirstOrDefault();
    }
}

/// <summary>A small card with something free.</summary>
internal sealed class FreePiece : Button
{
    public FreePiece(ProductObject cloth)
        : base("FreePiece")
    {
        Costs = true;
        Skin = Plates.Card;
        Padding = (8, 8, 8, 14);
        Height = 196;
        Interactable = !ClothesTrade.Owns(cloth);
        Add(new Column
        {
            Spacing = 4,
            Children =
            {
                new Well(Palette.Sunny, new Image(SimpleItemDisplay.PictureOf(cloth)) { Fit = Fit.Inside, Place = Place.Fill }) { Grow = 1 },
                Interactable ? new FreeSign() : new OwnedSign(),
            },
        });
    }
}
