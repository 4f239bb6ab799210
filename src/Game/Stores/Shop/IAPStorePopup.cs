using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>The one shop, with a tab for everything that can be bought.</summary>
public sealed class IAPStorePopup : ModalWithClosePopup, IHasTabs, ILeadsBackToDate
{
    public const string Name = "IAP_Container_Popup";

    private const string LastTab = "IAP_Tab";
    private const int Previous = -1;

    /// <summary>Where the purse begins on the awning.</summary>
    private const float PurseFrom = 56;

    private readonly TapGuard guard = new();
    private EIAPCategory? shown;
    private bool comesFromEventRoom;

    internal IAPStorePopup()
    {
        var group = new RadioGroup();
        var tabs = new Dictionary<EIAPCategory, (Tab Tab, Control Zone)>();
        var buttons = new Row { Spacing = 24, Height = 88 };
        var zones = new Stack { Grow = 1 };
        foreach (var tab in Found.Each<ShopTab>().OrderBy(static tab => tab.Category))
        {
            var button = new Tab(tab.Icon, tab.Key) { Name = $"{tab.Category}Tab", Grow = 1, Group = group, OnClick = () => ShowMenu((int)tab.Category) };
            var alert = new Badge();
            button.Add(alert);
            button.Add(new Follow<bool>(() => tab.HasNews, isNew => alert.Active = isNew));
            var zone = tab.Make();
            zone.Place = Place.Fill;
            zone.Active = false;
            tabs.Add(tab.Category, (button, zone));
            buttons.Add(button);
            zones.Add(zone);
        }
        Tabs = tabs;
        buttons.Add(SurpriseDoor());
        buttons.Add(new Follow<bool>(() => IsUncovered, free => buttons.Interactable = free));
        var window = new Window("Store_Title", Palette.Coral, width: 1680) { Content = new Column { Place = Place.Fill, Spacing = 24, Children = { buttons, zones } } };
        window.Title.Add(new BesidePurse(window.Title, PurseFrom));
        CloseButton = window.CloseButton;
        new Stack { Place = Place.Fill, Children = { window } }.With(this, PopupMotion.For(window));
    }

    public override Surroundings? Surroundings { get; init; } = new() { House = false, Bars = Bars.Awning, Backdrop = "StoreBackground", Music = "Shop", SpeaksAtFoot = true };

    public override bool IsOnlyOne => true;

    /// <summary>The tabs and what they show.</summary>
    public IReadOnlyDictionary<EIAPCategory, (Tab Tab, Control Zone)> Tabs { get; }

    /// <summary>Whether the van has come during this visit; from then on it hurries.</summary>
    internal bool KnowsVan { get; set; }

    /// <summary>While the player is asked something or watches, the tabs are locked.</summary>
    private bool IsUncovered => Zell.PopUp.Top == this && Zell.Ads.AdsManager is not { AdPlaying: true };

    /// <summary>Opens a tab; −1 opens the one that was seen last. Right after another one nothing happens.</summary>
    public void ShowMenu(int tab)
    {
        if (guard.Accepts())
            Show(Allowed((EIAPCategory)(tab == Previous ? Device.Current.Preferences.GetInt(LastTab) : tab)));
        MarkShown();
    }

    public void SetFromEventRoom() => comesFromEventRoom = true;

    /// <summary>Escape does what the close button does, and nothing where there is none.</summary>
    public override void OnBackKey()
    {
        if (CloseButton!.Active)
            OnCloseButton();
    }

    public override void Close()
    {
        base.Close();
        if (comesFromEventRoom)
            EventRoomManager.Instance?.ToggleRoom(true);
        comesFromEventRoom = false;
    }

    /// <summary>What a new player may see: only what the running step is about.</summary>
    private EIAPCategory Allowed(EIAPCategory asked)
    {
        if (FirstBeds.AreOrdered)
            return EIAPCategory.Furniture;
        if (asked == EIAPCategory.Clothes || !TutorialManager.Triggered(TutorialKeys.BuyCloths))
            return asked;
        if (asked == EIAPCategory.Currency && Tabs.TryGetValue(EIAPCategory.Clothes, out var clothes))
            IShopGuide.Tell(guide => guide.MoveHandToClothesStore(clothes.Tab));
        return shown ?? EIAPCategory.Currency;
    }

    private void Show(EIAPCategory chosen)
    {
        shown = Tabs.ContainsKey(chosen) ? chosen : Tabs.Keys.First();
        foreach (var (category, (_, zone)) in Tabs)
            zone.Active = category == shown;
        Device.Current.Preferences.Set(LastTab, (int)shown);
        var isLedToClothes = shown == EIAPCategory.Clothes && TutorialManager.Triggered(TutorialKeys.BuyCloths);
        if (isLedToClothes)
            IShopGuide.Tell(static guide => guide.OnClothingStoreTabOpened());
        CloseButton!.Active = !isLedToClothes && !FirstBeds.AreOrdered;
    }

    /// <summary>A click marks its tab before anybody asks whether it may open.</summary>
    private void MarkShown()
    {
        foreach (var (category, (button, _)) in Tabs)
            button.SetSilently(category == shown);
    }

    /// <summary>Leads to the surprise store and back, for those who know their way and don't come from there.</summary>
    private static IconButton SurpriseDoor()
    {
        var alert = new Badge();
        var door = new IconButton("gacha", size: 88)
        {
            Name = "SurpriseStore",
            Active = TutorialManager.Finished(TutorialKeys.TutorialEnded) && Scenes.Find<GachaStorePopup>(inactiveToo: true) is null,
            Children = { alert },
            OnClick = static () => GachaStorePopup.OpenAt(null),
        };
        door.Add(new Follow<bool>(static () => GachaBoxes.IsAnyFree, isFree => alert.Active = isFree));
        return door;
    }
}

internal sealed class ShopWindow() : NamedPopup(IAPStorePopup.Name, static () => new IAPStorePopup().Owner);
