using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.People;
using static Marivel.Core.ParticleController;

namespace Marivel.Game.Rewards;

/// <summary>Reveals what the player was given, one thing after the other. Everything is owned and paid before it opens.</summary>
public sealed class ItemBFD : ModalWithClosePopup
{
    public const string Name = "ItemGachaBFD", UsualBackdrop = "BG_BFD";

    private const string ExtraPiece = "PartnerLootbox_DoubleReward";

    private readonly TapGuard guard = new();
    private readonly List<Prize> steps = [];
    private (int Coins, int Zirivova) money;
    private Action? accepted;
    private string backdrop = UsualBackdrop;
    private int current;
    private bool offersMore;

    internal ItemBFD()
    {
        AcceptButton = Stage.PutUp;
        OpenSFX = "";
        CloseSFX = "";
        Stage.Tap.Clicked.Add(BackgroundTap);
        Stage.Next.Clicked.Add(NextReward);
        Stage.Later.Clicked.Add(OnStoreButton);
        Stage.Wear.Clicked.Add(OnClosetButton);
        Stage.More.Clicked.Add(DoubleRewardButton);
        new Stack { Place = Place.Fill, Active = false, Children = { Stage } }.With(this, PopupMotion.Fading(Stage));
    }

    public override Surroundings? Surroundings => new() { House = false, Bars = Bars.None, Backdrop = backdrop };

    /// <summary>Leads to the store when the reveal is left.</summary>
    public bool OpenIAP { get; set; }

    /// <summary>Whether everything in it has counted already, since it was given some time before.</summary>
    public bool IsCounted { get; set; }

    public RevealStage Stage { get; } = new();

    /// <summary>Whoever is still being led, or is away from home, has one way on.</summary>
    private static bool IsFree => Narrative.TutorialManager.Finished(Narrative.TutorialKeys.TutorialEnded) && EventRoomManager.Instance is not { IsEventRoomLoaded: true };

    private bool IsLast => current >= steps.Count - 1;

    /// <summary>Reveals what was given. Where there is no reveal, it counts as accepted at once.</summary>
    /// <param name="setUp">Calls one of the set-ups, and what else belongs to this reveal.</param>
    /// <param name="accepted">Runs exactly once, whichever way the reveal is left. It grants nothing and closes nothing.</param>
    public static void Reveal(Action<ItemBFD> setUp, Action? accepted = null)
    {
        if (Zell.PopUp.GetPopup<ItemBFD>(Name) is not { } reveal)
        {
            accepted?.Invoke();
            return;
        }
        reveal.Clear();
        setUp(reveal);
        reveal.accepted = accepted;
        Zell.PopUp.PushNavigationItem(reveal);
    }

    /// <summary>Furniture, wallpapers and floors from a box.</summary>
    /// <param name="coins">Only shown, before the pieces; see <see cref="WithMoney"/>.</param>
    /// <param name="dollars">Zirivova, only shown.</param>
    /// <param name="offerAd">Whether a short break may bring one more piece.</param>
    /// <param name="itemSet">Whose box and backdrop are seen.</param>
    public void SetupItems(
        IReadOnlyList<WispItemData> items, int coins = 0, int dollars = 0, bool offerAd = false, WispSetData? itemSet = null, UIBackgroundData? overrideBackground = null)
    {
        Show(coins, dollars, items, [], (overrideBackground ?? itemSet?.BackgroundBFD)?.ID);
        offersMore = offerAd;
        Stage.Wrapping = itemSet?.OwnBox is { } box ? new Wrapping(box) : Wrapping.Box with { Colour = itemSet?.SectionAColor };
    }

    /// <summary>Clothes from a shopping bag, which a running collection dyes.</summary>
    /// <inheritdoc cref="SetupItems"/>
    public void SetupCharacterItems(
        IReadOnlyList<ProductObject> products, int coins = 0, int dollars = 0, bool offerAd = false, WispSetData? itemSet = null, UIBackgroundData? overrideBackground = null)
    {
        Show(coins, dollars, [], products, (overrideBackground ?? itemSet?.BackgroundBFD)?.ID);
        offersMore = offerAd;
        Stage.Wrapping = Wrapping.Bag with { Colour = EventClothesData.Running(products)?.ShoppingBagColor };
    }

    /// <summary>A pack of furniture and clothes.</summary>
    public void SetupSpecialDeal(
        IReadOnlyList<WispItemData>? items, IReadOnlyList<ProductObject>? clothes, int coins = 0, int dollars = 0, string backgroundName = "BG_IAPs_SpecialBox")
    {
        Show(coins, dollars, items ?? [], clothes ?? [], backgroundName);
        Stage.Wrapping = Wrapping.Box;
    }

    /// <summary>Coins or Zirivova alone.</summary>
    public void SetupCurrency(int amount, WispCurrencies currency) => steps.Add(new MoneyPrize(currency, amount));

    /// <summary>Gives this money, too: it is in the purse before the reveal opens, and its icons fly when the reveal is left.</summary>
    public void WithMoney(int coins, int zirivova)
    {
        money = (coins, zirivova);
        UICurrencyController.Receive(WispCurrencies.RaraCoins, coins);
        UICurrencyController.Receive(WispCurrencies.Vudevad, zirivova);
    }

    /// <summary>Another look for the box, in this reveal only.</summary>
    /// <param name="picture">What its pictures' names begin with.</param>
    public void OverrideBoxTexture(string picture) => Stage.Wrapping = Stage.Wrapping with { Picture = picture };

    /// <inheritdoc cref="OverrideBoxTexture"/>
    public void OverrideShoppingBagTexture(string picture) => OverrideBoxTexture(picture);

    /// <summary>Lets the box hop over from where it stood instead of falling down.</summary>
    /// <param name="place">In the house's space.</param>
    public void BringBoxFrom(Vector2 place) => Stage.Wrapping = Stage.Wrapping with { From = place };

    /// <summary>Everything that is revealed counts at once, so that nobody loses it by leaving early.</summary>
    public override void Open()
    {
        foreach (var step in IsCounted ? [] : steps.OfType<PiecePrize>())
            step.Item.CountAsNew();
        current = 0;
        Stage.Unwrap(steps[0]);
        ShowButtons();
        base.Open();
    }

    public override void Close()
    {
        base.Close();
        OnLeft();
    }

    /// <summary>Nobody leaves before everything was seen.</summary>
    public override void OnBackKey() => BackgroundTap();

    /// <summary>The next thing; at the last one, the way out. Whoever clicks twice wants to see it sooner, not to miss it.</summary>
    public void BackgroundTap()
    {
        if (Stage.IsUnwrapping)
        {
            Stage.Finish();
            Pointer.EndDoubleClick();
        }
        else if (IsLast && Stage.Later.Active)
            OnStoreButton();
        else if (IsLast)
            OnAcceptButton();
        else
            NextReward();
    }

    public void NextReward()
    {
        if (IsLast || !guard.Accepts())
            return;
        Follow();
        Pointer.EndDoubleClick();
    }

    /// <summary>Keeps everything for later.</summary>
    public void OnStoreButton()
    {
        if (!guard.Accepts())
            return;
        var (piece, place) = ((steps[current] as PiecePrize)?.Item, Stage.PieceOnPlate);
        if (piece is not null)
            Report(piece, placed: false);
        Leave();
        // Only now is it known what is seen next: in a store there is no shelf. New players see it stand in their room at once.
        if (piece is not null && IsFree && Zell.PopUp.Around.Bars == Bars.All && Zell.ParticleController.PlaceOf(EParticleTarget.Shelf) is { } shelf)
            FloatingItemToUI.Animate(place, () => shelf.WorldPosition, 1, 0, piece.Icon);
        if (OpenIAP)
            Zell.PopUp.Open("IAP_Container_Popup", prepare: static store => (store as IHasTabs)?.ShowMenu(-1));
    }

    /// <summary>Puts the last piece into a room.</summary>
    public override void OnAcceptButton()
    {
        if (!guard.Accepts() || steps[current] is not PiecePrize piece)
            return;
        Report(piece.Item, placed: true);
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        EditModePopup.OpenWith(piece.Item);
    }

    public void OnClosetButton()
    {
        if (!guard.Accepts() || steps[current] is not ClothPrize step)
            return;
        if (!Zell.PopUp.IsOpen(CharacterCustomizationPopup.Name))
            Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        CharacterCustomizationPopup.OpenAt(OutfitSlot.Of(step.Cloth.Name)?.Type ?? ClothSelectionType.HairStyle, step.Cloth);
    }

    /// <summary>One more piece for a short break.</summary>
    public void DoubleRewardButton() => Zell.Ads.Watch(ExtraPiece, "Extra_Decoration", () =>
    {
        Narrative.Deeds.Done.Raise(Narrative.Quest.OpenLootbox);
        var extra = MarivelGameManager.IdleLoopManager.GetLootboxItem();
        extra.GetInventoryItem().AddPersistent(1);
        extra.CountAsNew();
        Report(extra, placed: false, forBreak: true);
        offersMore = false;
        steps.Add(new PiecePrize(extra));
        Follow();
    });

    private static void Report(WispItemData item, bool placed, bool forBreak = false) => MVAnalytics.Send("Partner_Box_Open", new Dictionary<string, object>
    {
        ["Player_Level"] = LevelProgression.PlayerLevel,
        ["Decoration_Owned"] = UserInventoryController.GetInventoryCount(),
        ["Decoration_Name"] = item.DataName,
        ["Decoration_Set"] = item.ParentSet.DataName,
        ["Amount_of_Boxes"] = MarivelGameManager.IdleLoopManager.TotalLootboxes,
        ["Decoration_Placed"] = placed,
        ["Double_Ad_Clicked"] = forBreak,
    });

    /// <summary>Every set-up starts from nothing.</summary>
    private void Clear()
    {
        steps.Clear();
        money = default;
        offersMore = false;
        OpenIAP = false;
        IsCounted = false;
        backdrop = UsualBackdrop;
        Stage.Wrapping = Wrapping.Box;
    }

    private void Show(int coins, int zirivova, IReadOnlyList<WispItemData> items, IReadOnlyList<ProductObject> clothes, string? background)
    {
        backdrop = background ?? UsualBackdrop;
        if (coins > 0)
            steps.Add(new MoneyPrize(WispCurrencies.RaraCoins, coins));
        if (zirivova > 0)
            steps.Add(new MoneyPrize(WispCurrencies.Vudevad, zirivova));
        steps.AddRange(items.Select(static item => new PiecePrize(item)));
        steps.AddRange(clothes.Select(static cloth => new ClothPrize(cloth)));
    }

    private void Follow()
    {
        current++;
        Stage.Follow(steps[current]);
        ShowButtons();
    }

    /// <summary>The last thing always shows a way on.</summary>
    private void ShowButtons()
    {
        Stage.ShowButtons(
            next: !IsLast,
            place: IsLast && steps[current] is PiecePrize && (IsFree || Narrative.TutorialManager.Triggered(Narrative.TutorialKeys.FirstPartnerLootBox)),
            wear: IsLast && steps[current] is ClothPrize && IsFree,
            more: IsLast && offersMore && Zell.Ads.IsAdAvaible());
        // What is needed right now isn't put away.
        if (Stage.PutUp.Active && !IsFree)
            Stage.Later.Active = false;
    }

    /// <summary>What lay below returns.</summary>
    private void Leave()
    {
        if (Controller?.GetPopupIfIsOnTop(Owner.Name) == this)
            Controller.PopNavigationItem();
    }

    private void OnLeft()
    {
        var (call, (coins, zirivova)) = (accepted, money);
        accepted = null;
        money = default;
        UICurrencyController.Fly(WispCurrencies.RaraCoins, coins, Stage.PieceOnPlate);
        UICurrencyController.Fly(WispCurrencies.Vudevad, zirivova, Stage.PieceOnPlate);
        call?.Invoke();
    }
}

internal sealed class RevealWindow() : KeptPopup(ItemBFD.Name, static () => new ItemBFD().Owner);
