using Marivel.Game.Items;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Dates;

/// <summary>The panel beside the place: one frame for the prizes, all of them in a row below, and one big button.</summary>
internal sealed class KeepsakePanel : Panel
{
    private const float FrameSize = 272, Edge = 24, SignSize = 88, SignEdge = 12, ComeSeconds = 0.1f, ComeFrom = 150, HomeSize = 44;

    private static readonly Skin chosen = Plates.Plain(Palette.Sunny);

    private readonly ItemRouletteController roulette;
    private readonly SimpleItemDisplay itemDisplay = new(FrameSize - 2 * Edge) { Place = Place.Middle() };
    private readonly Stack frame;
    private readonly Row signs = new() { Spacing = 8, Content = Align.Middle, Height = SignSize };
    private readonly Label note = new(style: Letters.Note(30)) { TextAlign = Align.Middle };
    private readonly PushButton stop = new("Keepsake_Stop", size: 64) { Name = "Stop", Height = 128, Sound = null, IsForPointers = true };
    private readonly PushButton home = new("Keepsake_Home", size: HomeSize) { Name = "HomeWithKeepsake", Height = 112 };
    private readonly BuyExtraRollPanel buyExtraRollPanel;

    /// <param name="goHome">There is nothing more to win.</param>
    public KeepsakePanel(ItemRouletteController roulette, Action goHome)
        : base("Keepsake")
    {
        this.roulette = roulette;
        Skin = Plates.Sheet;
        Width = 560;
        Place = Place.BottomRight(80, 40);
        Active = false;
        frame = new Stack { Width = FrameSize, Height = FrameSize, Children = { new Panel { Skin = Plates.Plain(Palette.Sunny, 52), Place = Place.Fill }, itemDisplay } };
        buyExtraRollPanel = new BuyExtraRollPanel(roulette.Run);
        Add(new Column
        {
            Spacing = 24,
            Children =
            {
                new Label(style: Letters.Heading(52)) { Key = "Keepsake_Title", TextAlign = Align.Middle },
                new Row { Content = Align.Middle, Children = { frame } },
                signs,
                note,
                stop,
                buyExtraRollPanel,
                home,
            },
        });
        home.Clicked.Add(goHome);
        roulette.Shown.Add(Show);
        roulette.Changed.Add(ShowState);
    }

    /// <summary>Whether there is no other way out than its own.</summary>
    public bool IsAtHome
    {
        get;
        init
        {
            field = value;
            if (value)
            {
                home.Label.Key = "Keepsake_Done";
                Place = Place.Middle();
            }
        }
    }

    public void Open()
    {
        Active = true;
        roulette.Run();
        ShowState();
    }

    /// <summary>Whether the button, Space or Enter went down just now.</summary>
    internal bool IsStruck => Pointer.WasHit(Key.Space) || Pointer.WasHit(Key.Enter) || (Pointer.WentDown && Pointer.Hit is { } hit && (hit == stop || hit.IsBelow(stop)));

    private void ShowState()
    {
        stop.Active = roulette.IsCycling || roulette.IsRevealing;
        stop.Interactable = roulette.IsCycling;
        buyExtraRollPanel.Active = !stop.Active && roulette.HasMoreTries;
        home.Active = !stop.Active && (IsAtHome || !roulette.HasMoreTries);
        // Of two buttons that look the same, one would cost something.
        home.Skin = Plates.Cushion(buyExtraRollPanel.Active ? Style.Plain : Style.Main, size: HomeSize);
        // A try that was paid doesn't become the free one while its prize is looked at.
        if (!roulette.IsRevealing)
            note.Key = !roulette.WasFreeSpinClaimed ? "Keepsake_Free" : roulette.HasMoreTries ? "Keepsake_More" : "Keepsake_Last";
        if (buyExtraRollPanel.Active)
            buyExtraRollPanel.Show();
        if (roulette.IsRevealing)
            frame.Punch(0.25f, 1);
        ShowSigns();
    }

    private void Show(EventRoomPrize prize)
    {
        SetUp(itemDisplay, prize);
        var shown = itemDisplay.Children[0];
        shown.StopTweens();
        shown.Position = new Vector2(0, -ComeFrom);
        shown.MoveTo(Vector2.Zero, ComeSeconds).Ease(Ease.OutQuint);
        MarkSign();
    }

    /// <summary>All that can be won now.</summary>
    private void ShowSigns()
    {
        signs.Clear();
        foreach (var prize in roulette.AvailablePrizes)
        {
            var sign = new SimpleItemDisplay(SignSize - SignEdge) { Place = Place.Middle() };
            SetUp(sign, prize);
            signs.Add(new Panel { Width = SignSize, Height = SignSize, Padding = 0, Children = { sign } });
        }
        MarkSign();
    }

    private void MarkSign()
    {
        foreach (var (sign, prize) in signs.Children.Cast<Panel>().Zip(roulette.AvailablePrizes))
            sign.Skin = prize == roulette.CurrentPrize ? chosen : Plates.Clear;
    }

    private static void SetUp(SimpleItemDisplay display, EventRoomPrize prize)
    {
        if (prize is EventRoomItemPrize { ItemData: { } item })
            display.SetupAsWispItem(item);
        else if (prize is EventRoomClothPrize { Product: { } cloth })
            display.SetupAsCharacterItem(cloth);
    }
}
