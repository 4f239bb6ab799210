using Marivel.Game.People;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>A visitor's stall. Whatever is taken closes it for the day.</summary>
public sealed class EventCharacterPopup : ModalWithClosePopup
{
    public const string Name = "EventCharacterStore";

    private readonly Stall stall = new();
    private EventCharacterInteractionController? visitor;
    private EventCharacterStoreType? kind;
    private VisitorOffer offer = null!;
    private DateTime shownUntil;
    private bool hasSold;

    public override Surroundings? Surroundings { get; init; } = new() { House = false, Bars = Bars.Currencies, Backdrop = "BG_Stall", Music = "Shop" };

    /// <param name="owner">Null where nobody has to leave afterwards.</param>
    public void Setup(EventCharacterStoreType storeType, EventCharacterInteractionController? owner)
    {
        kind = storeType;
        visitor = owner;
        offer = new VisitorOffer(storeType);
        stall.PutUp(storeType, owner?.Seller ?? CharactersAssetRecord.GetCharacter("Rosa")!);
        Fill();
    }

    public override void Open()
    {
        if (kind is null)
            Setup(EventCharacterStoreType.Clothing, null);
        base.Open();
        stall.Unfurl();
    }

    /// <summary>What was bought has been seen: the visitor waits in the house to say goodbye.</summary>
    public override void ReOpen()
    {
        if (hasSold)
            Controller?.PopNavigationItemWithOutWaitingForAnimation();
        else
            base.ReOpen();
    }

    protected override void OnFrame()
    {
        if (Controller?.Top != this || hasSold)
            return;
        stall.TryOn();
        if (offer.IsOver || (Device.Current.Debug && Pointer.WasHit(Key.D8)))
            offer.Renew();
        else if (!stall.HasOwned)
            return;
        Fill();
    }

    private void Fill()
    {
        var wares = offer.Current();
        shownUntil = offer.Next;
        stall.Fill(wares, Buy);
        if (wares.Count == 0)
            visitor?.OnSoldOut();
    }

    private void Buy(EventCharacterPurchaseButton chosen)
    {
        var sold = shownUntil;
        if (ShopPress.Accepts() && !new VisitorTrade(kind!.Value, () => OnPurchaseSuccess(sold)).Ask(chosen.Ware))
            chosen.Refuse();
    }

    /// <param name="sold">When the offer ends of which something was taken. A short break may run into the next one.</param>
    private void OnPurchaseSuccess(DateTime sold)
    {
        hasSold = true;
        if (offer.Next == sold)
            offer.Close();
        visitor?.PurchasedComplete();
    }

    internal static Control Make()
    {
        var close = new IconButton("close") { Name = "Close", Place = Place.TopRight(40, 40) };
        var popup = new EventCharacterPopup { CloseButton = close };
        var screen = new Stack { Place = Place.Fill, Children = { popup.stall, close } };
        return new Stack { Place = Place.Fill, Children = { screen } }.With(popup, PopupMotion.Fading(screen));
    }
}

internal sealed class StallWindow() : NamedPopup(EventCharacterPopup.Name, EventCharacterPopup.Make);
