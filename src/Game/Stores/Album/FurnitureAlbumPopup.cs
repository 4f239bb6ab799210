using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>The furniture that the player has begun to collect. What is missing can be ordered into the next gift box.</summary>
public sealed class FurnitureAlbumPopup : ModalWithClosePopup
{
    public const string Name = "AlbumPopup";

    private const string Question = "FurnitureAlbumConfirmationPopup";

    /// <summary>All covers share it.</summary>
    private readonly TapGuard waitToClick = new();
    private readonly AlbumList list = new();
    private readonly AlbumPage page;
    private readonly Confetti confetti = new();
    private readonly IconButton back = new("back") { Name = "Back", Place = Place.TopLeft(-16, -16), Active = false };
    private readonly Window window;
    private WispSetData? opened;
    private Delay? celebration;

    private FurnitureAlbumPopup()
    {
        page = new AlbumPage(ShowConfirmOrderPopup);
        window = new Window("FurnitureAlbum_Title", Palette.Leaf, width: 1680) { Content = new Stack { Place = Place.Fill, Children = { list, page } } };
        window.Add(back);
        CloseButton = window.CloseButton;
        list.Chosen.Add(ShowSets);
        list.Opened.Add(OpenSet);
        back.Clicked.Add(BackToSets);
    }

    public override Surroundings? Surroundings => new() { House = false, Bars = Bars.None, Backdrop = Backdrop };

    public WispSetType CurrentSetType { get; private set; }

    private string Backdrop => CurrentSetType == WispSetType.Normal ? "BG_Album" : opened?.BackgroundBFD?.ID ?? "BG_AlbumSurprises";

    public override void Open()
    {
        base.Open();
        ShowSets(WispSetType.Normal);
    }

    /// <summary>Whoever comes back from the shop may have bought there what they missed here.</summary>
    public override void ReOpen()
    {
        base.ReOpen();
        if (opened is { } set && page.Show(set, page.Detail.Item))
            Celebrate();
    }

    /// <summary>Escape leads from a set to the list, and from there out.</summary>
    public override void OnBackKey()
    {
        if (opened is null)
            base.OnBackKey();
        else
            BackToSets();
    }

    public void ShowSets(WispSetType type)
    {
        CurrentSetType = type;
        list.Show(type);
        Show(null);
    }

    public void OpenSet(WispSetData set)
    {
        if (!waitToClick.Accepts())
            return;
        Show(set);
        if (page.Show(set))
            Celebrate();
        MVAnalytics.Send("FurnitureAlbum_OpenSet", new Dictionary<string, object> { ["Player_Level"] = LevelProgression.PlayerLevel, ["WispSet"] = set.DataName });
    }

    public void BackToSets() => ShowSets(CurrentSetType);

    public void ShowConfirmOrderPopup()
    {
        if (page.Detail.Item is not { } item || !AlbumOrder.IsPossible(item) || Controller?.GetPopup<MVConfirmationPopup>(Question) is not { } question)
            return;
        question.SetTexts(
            L("ConfirmPurchasePopup_Title"),
            L("ConfirmPurchasePopup_Description", $"{L(item.NameKey)}\n{L("FurnitureAlbum_ConfirmOrder_Description")}"),
            L("FurnitureAlbum_Perfect"),
            L("RateUs_NoThanks"));
        question.SetPrice(AlbumOrder.CostOf(item), item.GetProduct()!.DefaultCurrency);
        question.PriceTag!.MindPurse();
        question.SetonClose(Controller.PopPresentedNavigationItem);
        question.SetOnAccept(() =>
        {
            Controller.PopPresentedNavigationItem();
            PlaceOrder(item);
        });
        Controller.PresentNavigationItem(question);
    }

    protected override void OnFrame()
    {
        if (opened is null || Controller?.Top != this)
            return;
        foreach (var (key, across, down) in (ReadOnlySpan<(Key, int, int)>)[(Key.Left, -1, 0), (Key.Right, 1, 0), (Key.Up, 0, -1), (Key.Down, 0, 1)])
        {
            if (Pointer.WasHit(key))
                page.Step(across, down);
        }
    }

    internal static Control Make()
    {
        var album = new FurnitureAlbumPopup();
        return new Stack { Place = Place.Fill, Children = { album.window, album.confetti } }.With(album, PopupMotion.For(album.window));
    }

    private void PlaceOrder(WispItemData item)
    {
        if (!AlbumOrder.IsPossible(item))
            return;
        if (AlbumOrder.TryPlace(item))
            page.Detail.Post();
        else
            UICurrencyController.OnPurseTooSmall.Raise();
        MVAnalytics.Send("FurnitureAlbum_Purchase", new Dictionary<string, object>
        {
            ["Player_Level"] = LevelProgression.PlayerLevel,
            ["WispItem"] = item.DataName,
            ["WispSet"] = item.ParentSet.DataName,
        });
    }

    /// <summary>Shows one set, or the list of all.</summary>
    private void Show(WispSetData? set)
    {
        opened = set;
        celebration?.Cancel();
        confetti.Active = false;
        list.Active = set is null;
        page.Active = set is not null;
        back.Active = set is not null;
        window.FitAround(set is null ? list.Whole : float.PositiveInfinity);
        window.Title.Key = set?.DataName ?? "FurnitureAlbum_Title";
        Controller?.Surround();
    }

    private void Celebrate() => celebration = After(1.2f, () =>
    {
        confetti.Active = true;
        Zell.AudioManager.PlaySoundOneShotByName("Success");
        confetti.Play();
    });
}

internal sealed class AlbumWindow() : NamedPopup(FurnitureAlbumPopup.Name, FurnitureAlbumPopup.Make);

internal sealed class AlbumQuestion() : NamedPopup("FurnitureAlbumConfirmationPopup", PopupScreen.Confirmation);

internal sealed class AlbumEntry() : MenuEntry("album", "Menu_Album", FurnitureAlbumPopup.Name, inBar: 80, atHome: 60);
