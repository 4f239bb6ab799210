using Marivel.Game.Items;
using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>A piece with its story, and how to get it.</summary>
internal sealed class AlbumDetail : Panel
{
    private const float OrderLetter = 44;

    private readonly SimpleItemDisplay detailedItemDisplay = new(336) { Width = 520 };
    private readonly Label detailedItemName = new(style: Letters.Heading(44)) { TextAlign = Align.Middle };
    private readonly Label detailedItemDescription = new(style: Letters.Note(30)) { TextAlign = Align.Middle, Margin = (16, 0, 16, 0) };
    private readonly Label news = new(style: Letters.Heading(28)) { MaxWidth = 404 };
    private readonly Panel mark;
    private readonly PriceButton orderItemButton = new("FurnitureAlbum_Order", "coin", 0, Style.Main, OrderLetter) { Height = 112 };

    public AlbumDetail(Action order)
    {
        Skin = Plates.Card;
        Padding = (16, 16, 16, 26);
        mark = new Panel
        {
            Skin = Plates.Plain(Palette.Sunny.Pale(0.45f)),
            Padding = (16, 8, 28, 8),
            Aligned = Align.Middle,
            Children = { new Row { Spacing = 12, Items = Align.Middle, Children = { new Icon("gift", 60), news } } },
        };
        orderItemButton.Clicked.Add(order);
        Add(new Column
        {
            Spacing = 16,
            Children = { detailedItemDisplay, detailedItemName, detailedItemDescription, new Spacer { Grow = 1 }, mark, orderItemButton },
        });
    }

    public WispItemData? Item { get; private set; }

    public void ShowItemDetail(WispItemData item)
    {
        Item = item;
        var isLocked = item.GetUserInventoryTotal() <= 0;
        detailedItemDisplay.SetupAsWispItem(item);
        if (isLocked)
            detailedItemDisplay.SetAsLocked();
        detailedItemName.Source = () => L(item.NameKey);
        detailedItemDescription.Source = () => Describe(item, isLocked);
        ShowWays(item);
    }

    /// <summary>The page folds, and a letter takes the order to the corner where the way home begins.</summary>
    public void Post()
    {
        var corner = new Vector2(Screen.RightToLeft ? 0 : Screen.Size.X, 0);
        this.ScaleTo(new Vector2(1, 0.1f), 0.16f).Ease(Ease.InQuad).Then(() =>
        {
            FloatingItemToUI.Animate(WorldPosition, () => Camera.Main.HousePoint(corner), 1, 0.3f, Icon.Picture("mail", 256));
            ShowWays(Item!);
            this.ScaleTo(1, 0.35f).Ease(Ease.OutBack).After(0.25f);
        });
    }

    /// <summary>Only special pieces have a story.</summary>
    private static string Describe(WispItemData item, bool isLocked) =>
        isLocked ? "?????????" : Localization.KeyExist(item.StoryKey) ? L(item.StoryKey) : "";

    private void ShowWays(WispItemData item)
    {
        var (isSurprise, waiting) = (item.ParentSet.SetType == WispSetType.Gacha, AlbumOrder.Waiting);
        news.Source = isSurprise ? () => Dates(item.ParentSet.DateModifier)
            : waiting is null ? static () => L("FurnitureAlbum_NextBox")
            : () => L("FurnitureAlbum_OnItsWay", L(waiting.NameKey));
        orderItemButton.Active = !isSurprise && AlbumOrder.IsPossible(item);
        mark.Active = isSurprise || waiting is not null || orderItemButton.Active;
        if (!orderItemButton.Active)
            return;
        orderItemButton.Price.Icon.Shown = item.GetProduct()!.PaidWith.Icon;
        orderItemButton.Price.Amount = AlbumOrder.CostOf(item);
    }

    private static string Dates(NDateModifier dates)
    {
        return dates.HasGroups ? L("FurnitureAlbum_GachaSetDate", Day(dates.GetStartDate()), Day(dates.FindLatestEndDate())) : L("FurnitureAlbum_AllYear");

        static string Day(DateTime date) => $"{date.Day}/{date.Month}";
    }
}
