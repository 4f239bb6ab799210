using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>Tells of the clothes that came with sibling games: a page for each, or one for many, then all clothes at once. The player owns them already.</summary>
public sealed class DetectAppPromoPopup : ModalWithClosePopup
{
    private const int MostPages = 3;

    private static readonly Dictionary<InstalledAppEnum, (string Icon, SKColor Colour)> signs = new()
    {
        [InstalledAppEnum.PocketBakery] = ("cookie", Palette.Butter),
        [InstalledAppEnum.PaperHarbour] = ("envelope", Palette.Sky),
        [InstalledAppEnum.MoonCats] = ("cat", Palette.Lilac),
    };

    private readonly Stack sign = new() { Width = 440, Height = 300 };
    private readonly Label comingText = new(style: Letters.Heading(44)) { TextAlign = Align.Middle };
    private readonly Label thanksText = new(style: Letters.Note(32)) { TextAlign = Align.Middle };
    private IReadOnlyList<CrossPromoRedeemData> datas = [];
    private int currentIndex;

    internal DetectAppPromoPopup()
    {
        AcceptButton = new PushButton("DetectAppPopup_Next", icon: "gift", size: 44) { Name = "Claim", Height = 112, MinWidth = 440 };
        var window = new Window("DetectAppPopup_Title", Palette.Violet, 960, 840);
        window.Add(new Column
        {
            Place = Place.Fill,
            Margin = (48, 144, 48, 48),
            Spacing = 24,
            Items = Align.Middle,
            Children = { sign, comingText, thanksText, new Spacer(), AcceptButton },
        });
        CloseButton = window.CloseButton;
        Title = window.Title;
        PopupScreen.Of(window, this);
    }

    private bool IsLastPage => datas.Count > MostPages || currentIndex >= datas.Count - 1;

    public override void Open()
    {
        if (datas.Count == 0)
            Configure(MarivelGameManager.ValidCrossPromoDatas);
        base.Open();
    }

    /// <summary>Begins with the first page of what there is to tell.</summary>
    public void Configure(IReadOnlyList<CrossPromoRedeemData> redeemData)
    {
        datas = redeemData;
        currentIndex = 0;
        LoadData();
    }

    public override void OnAcceptButton() => Claim();

    /// <summary>Goes on to the next game, and after the last one to the clothes.</summary>
    public void Claim()
    {
        if (!IsLastPage)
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
        ((PushButton)AcceptButton!).Key = IsLastPage ? "Present_Take" : "DetectAppPopup_Next";
        if (datas.Count > MostPages)
        {
            LoadAllData();
            return;
        }
        sign.Add(Sign(app, 216));
        comingText.Source = () => L("DetectAppPopup_TextA", L($"Character_{app}"));
        thanksText.Source = () => L("DetectAppPopup_TextB", L($"App_{app}"));
    }

    private void LoadAllData()
    {
        sign.Width = 720;
        var row = new Row { Spacing = 20, Place = Place.Fill };
        foreach (var app in datas.Select(static data => data.App).Distinct())
            row.Add(new Stack { Grow = 1, Children = { Sign(app, 160) } });
        sign.Add(row);
        comingText.Active = false;
        thanksText.Source = static () => L("DetectAppPopup_TextALL");
    }

    private static Well Sign(InstalledAppEnum app, float size) =>
        new(signs[app].Colour, new Icon(signs[app].Icon, size) { Floats = true, Place = Place.Middle() }, 32) { Place = Place.Fill };
}

internal sealed class FamilyPostWindow() : NamedPopup("DetectAppPromoPopup", static () => new DetectAppPromoPopup().Owner);
