using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>Tells of the clothes that came with sibling games: one page for each game, then all clothes at once. The player owns them already.</summary>
public sealed class DetectAppPromoPopup : ModalWithClosePopup
{
    private static readonly Dictionary<InstalledAppEnum, (string Icon, SKColor Colour)> signs = new()
    {
        [InstalledAppEnum.PocketBakery] = ("cookie", Palette.Butter),
        [InstalledAppEnum.PaperHarbour] = ("envelope", Palette.Sky),
        [InstalledAppEnum.MoonCats] = ("cat", Palette.Lilac),
    };

    private readonly IReadOnlyList<CrossPromoRedeemData> datas = MarivelGameManager.ValidCrossPromoDatas;
    private readonly Stack sign = new() { Width = 440, Height = 300 };
    private readonly Label comingText = new(style: Letters.Heading(44)) { TextAlign = Align.Middle }, thanksText = new(style: Letters.Note(32)) { TextAlign = Align.Middle };
    private int currentIndex;

    public override void Open()
    {
        LoadData();
        base.Open();
    }

    public override void OnAcceptButton() => Claim();

    /// <summary>Goes on to the next game, and after the last one to the clothes.</summary>
    public void Claim()
    {
        if (currentIndex < datas.Count - 1)
        {
            currentIndex++;
            LoadData();
            return;
        }
        Zell.PopUp.PopNavigationItem();
        var store = TradingManager.GetStore(TradingManager.AllClothesStore)!;
        var products = datas.SelectMany(static data => data.RewardIds).Select(store.GetProductByName).OfType<ProductObject>().ToArray();
        if (products.Length > 0)
            ItemBFD.Reveal(reveal => reveal.SetupCharacterItems(products));
    }

    private void LoadData()
    {
        if (datas.ElementAtOrDefault(currentIndex) is not { App: var app })
            return;
        sign.Clear();
        var (icon, colour) = signs[app];
        sign.Add(new Well(colour, new Icon(icon, 216) { Floats = true, Place = Place.Middle() }, 32) { Place = Place.Fill });
        comingText.Source = () => L("DetectAppPopup_TextA", L($"Character_{app}"));
        thanksText.Source = () => L("DetectAppPopup_TextB", L($"App_{app}"));
        ((PushButton)AcceptButton!).Key = currentIndex < datas.Count - 1 ? "DetectAppPopup_Next" : "Present_Take";
    }

    internal static Control Make()
    {
        var window = new Window("DetectAppPopup_Title", Palette.Violet, 960, 840);
        var popup = new DetectAppPromoPopup { AcceptButton = new PushButton("DetectAppPopup_Next", icon: "gift", size: 44) { Name = "Claim", Height = 112, MinWidth = 440 }, CloseButton = window.CloseButton, Title = window.Title };
        window.Add(new Column
        {
            Place = Place.Fill,
            Margin = (48, 144, 48, 48),
            Spacing = 24,
            Items = Align.Middle,
            Children = { popup.sign, popup.comingText, popup.thanksText, new Spacer(), popup.AcceptButton },
        });
        return PopupScreen.Of(window, popup);
    }
}

internal sealed class FamilyPostWindow() : NamedPopup("DetectAppPromoPopup", DetectAppPromoPopup.Make);
