using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;

namespace Marivel.Game.Stores;

/// <summary>Sells boxes of the sets whose time it is, and shows in a furnished room what may be in them.</summary>
public sealed class GachaStorePopup : WispShowroomStorePopup
{
    public const string Name = "GachaStorePopup";

    private const int LevelOfReports = 2;

    private static readonly PersistentVariable<bool> gachaVisited = PersistentVariable.Of("User", "GachaStoreVisited", false);

    private readonly GachaStoreScreen screen;
    private List<WispSetData> sets = GachaBoxes.SetsNow();
    private int setIndex;
    private int pushes;

    internal GachaStorePopup()
    {
        screen = new GachaStoreScreen(this);
        CloseButton = screen.Close;
        // The explanation may end just as the store opens.
        screen.Add(new Follow<bool>(
            static () => TutorialManager.Triggered(TutorialKeys.ExtendedTutorial_BuyPremiumLootbox), isExplained => TutorialBlocker.Active = isExplained));
    }

    /// <summary>Whether the player has been here.</summary>
    public static bool GachaVisited
    {
        get => gachaVisited.Value;
        set => gachaVisited.Value = value;
    }

    public override Surroundings? Surroundings => base.Surroundings! with { BackdropPushes = pushes, Music = "GachaStore" };

    /// <summary>Gives the first box, or sells one.</summary>
    public GachaStoreRollButton OneGachaButton => screen.Boxes[0];

    /// <summary>Keeps a new player from everything until they know what to do.</summary>
    public Control TutorialBlocker => screen.Blocker;

    protected override WispSetData Set => sets[setIndex];

    /// <summary>Opens the store at a set. If it isn't its time, at any; sooner at one whose free box waits, since the way here tells of it.</summary>
    public static void OpenAt(WispSetData? set) => Zell.PopUp.Open<GachaStorePopup>(Name, prepare: store =>
    {
        var sets = store.sets;
        var wanted = sets.FindAll(each => each == set) is { Count: > 0 } asked ? asked
            : sets.FindAll(static each => !GachaBoxes.FirstClaim(each).Value) is { Count: > 0 } free ? free : sets;
        store.setIndex = sets.IndexOf(wanted[Device.Current.Random.Next(wanted.Count)]);
        if (store.Controller?.Top == store)
            store.Leaf(0);
    });

    public void GoRight() => Leaf(1);

    public void GoLeft() => Leaf(-1);

    /// <summary>Opens one, three or five boxes. Nobody is asked before the first one.</summary>
    /// <param name="tier">0 to 2.</param>
    public void MakeRoll(int tier)
    {
        if (!ShopPress.Accepts())
            return;
        var (set, claim) = (Set, GachaBoxes.FirstClaim(Set));
        if (tier == 0 && !claim.Value)
        {
            claim.Value = true;
            Open(set, tier);
            Report("GachaBoxPurchased_1_FirstClaim", set);
            return;
        }
        var product = GachaBoxes.ProductOf(set, tier);
        if (product.CurrencyValue < GachaBoxes.Store.GetPrice(product))
        {
            UICurrencyController.OnPurseTooSmall.Raise();
            return;
        }
        Purchase.Ask(
            question => question.SetProduct(set.DealOf(tier), SKColors.White, GachaBoxes.Store.GetPrice(product), product.PaidWith, L(product.NameKey), onlyDescription: true),
            () => GachaBoxes.Store.BuyProduct(product, 1),
            () =>
            {
                Open(set, tier);
                Report($"GachaBoxPurchased_{GachaBoxes.Tiers[tier]}", set);
            });
    }

    /// <summary>Tells how likely each rarity is.</summary>
    public void OpenInfo() => Zell.PopUp.Open("InfoPopup");

    public override void Open()
    {
        GachaVisited = true;
        Leaf(0);
        base.Open();
    }

    public override void ReOpen()
    {
        base.ReOpen();
        Leaf(0);
    }

    /// <summary>Shows what belongs to a piece: its name and price, and where it stands.</summary>
    internal void Choose(WispItemData? item)
    {
        screen.Choose(item);
        if (item is not null)
            Room.HighlightPlaceable(item);
    }

    internal void Buy(WispItemData item) => HomeSale.Buy(item, () =>
    {
        ShowOffer();
        ReportPiece(item);
        HomeSale.Deliver(item);
    });

    protected override void OnItemSelected(WispItemData? item) => Choose(item);

    protected override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        IShopGuide.Tell(static guide => guide.OnGachaStoreOpened());
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        pushes = 0;
    }

    protected override void OnFrame()
    {
        Point();
        if (Controller?.Top != this || Screen.Focus is { IsActive: true })
            return;
        if (Pointer.WasHit(Key.Right))
            Leaf(Screen.RightToLeft ? -1 : 1);
        else if (Pointer.WasHit(Key.Left))
            Leaf(Screen.RightToLeft ? 1 : -1);
    }

    internal static Control Make()
    {
        var store = new GachaStorePopup();
        return Make(store, store.screen);
    }

    /// <summary>Sets whose time has come are there from now on, and others have gone.</summary>
    /// <param name="by">1 for the next set, −1 for the one before, 0 to stay if it is still there.</param>
    private void Leaf(int by)
    {
        var before = Set;
        sets = GachaBoxes.SetsNow();
        var place = sets.IndexOf(before);
        setIndex = ((place < 0 ? setIndex : place + by) + sets.Count) % sets.Count;
        pushes = Set == before ? 0 : by;
        Stage.Show(Set, Screen.RightToLeft ? -pushes : pushes);
        ShowOffer();
        Zell.PopUp.Surround();
    }

    private void ShowOffer() => screen.Show(Set, hasOthers: sets.Count > 1);

    /// <summary>What is pointed at on one side is found on the other, too.</summary>
    private void Point()
    {
        var hit = Pointer.Hit;
        var way = screen.WayOf(hit);
        Stage.Prepare(way == 0 ? null : sets[(setIndex + way + sets.Count) % sets.Count]);
        Room.LiftPlaceable((hit?.FindAbove<GachaStoreItemOnSell>() ?? Screen.Focus as GachaStoreItemOnSell)?.Item);
        screen.Light(hit?.FindAbove<PlaceableItemController>()?.ItemData);
    }

    /// <summary>All pieces are owned before the first one is seen.</summary>
    private void Open(WispSetData set, int tier) => MarivelGameManager.LootboxManager.OpenLootbox(
        set,
        GachaBoxes.Tiers[tier],
        0,
        offerAd: false,
        from: screen.Boxes[tier].DealIcon.WorldPosition,
        seen: static () => IShopGuide.Tell(static guide => guide.OnGachaBFDOver()));

    private static void ReportPiece(WispItemData item)
    {
        if (LevelProgression.PlayerLevel <= LevelOfReports)
            return;
        var (currency, price) = HomeSale.PriceOf(item);
        Report(
            "Decoration_Purchased_Gacha",
            item.ParentSet,
            ("Decoration_Name", item.DataName),
            ("Decoration_Cost", price),
            ("Decoration_Set", item.ParentSet.DataName),
            ("Currency_Type", $"{currency}"),
            ("Purchase_Point", "GachaStore"));
    }

    private static void Report(string deed, WispSetData set, params ReadOnlySpan<(string Name, object Value)> more)
    {
        var values = new Dictionary<string, object>
        {
            ["Set_ID"] = set.ID,
            ["Player_Level"] = LevelProgression.PlayerLevel,
            ["Decoration_Owned"] = UserInventoryController.GetInventoryCount(),
        };
        foreach (var (name, value) in more)
            values.Add(name, value);
        MVAnalytics.Send(deed, values);
    }
}

internal sealed class GachaStoreWindow() : NamedPopup(GachaStorePopup.Name, GachaStorePopup.Make);

internal sealed class GachaInfoWindow() : NamedPopup("InfoPopup", static () =>
{
    var window = PopupScreen.Message("GachaInfo", "Soon_Button");
    window.Get<ModalWithClosePopup>()!.Message!.Source = static () => L(
        "GachaInfo_Text",
        [.. WispItemsDatabase.GachaProbabilities.Skip(1).Select(static chance => (chance * 100).ToString("0.#", Wording.Numbers))]);
    return window;
});
