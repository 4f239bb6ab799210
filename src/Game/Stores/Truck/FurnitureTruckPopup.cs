using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Kai's lorry buys what nobody needs any more. Nothing is sold before the player says so, and then all is paid at once.</summary>
public sealed class FurnitureTruckPopup : ModalWithClosePopup
{
    public const string Name = "FurnitureTruckPopup";

    private const float ExitSeconds = 1.5f, CountSeconds = 1 / 3f, PurseSeconds = 0.2f;

    /// <summary>Reference units of the screen for one of the house.</summary>
    private const float Zoom = 150;

    /// <summary>From the lorry's bumper to the middle of the screen, so that the shelf covers nothing.</summary>
    private static readonly Vector2 aim = new(-1.4f, 2.3f);

    private static readonly Vector2 middleOfBed = new(0, 1.6f);

    private readonly Lorry lorry = new();
    private readonly TruckShelf shelf;

    /// <summary>The click that sold everything doesn't skip what follows.</summary>
    private readonly TapGuard waitToSkip = new();
    private readonly Price total = new("coin", 0, 56);
    private readonly Label change = new(style: Letters.Heading(36)) { OneLine = true, Opacity = 0 };
    private readonly CountUp counter;
    private int targetCoins;
    private Vector2 fittedScreen;
    private bool isSold;
    private bool isLeaving;
    private string? farewell;

    private readonly Panel panel;

    private FurnitureTruckPopup()
    {
        shelf = new TruckShelf(lorry);
        AcceptButton = new PushButton("FurnitureTruck_Sell", Style.Main, "truck", 48) { Name = "Sell", Grow = 1, TakesEnter = true, Interactable = false };
        CloseButton = new PushButton("FurnitureTruck_Cancel", Style.Plain) { Name = "Cancel", Width = 208 };
        counter = new CountUp(total.Label, CountSeconds);
        total.Label.Add(counter);
        panel = MakePanel();
    }

    /// <summary>The purse comes to take in what was earned.</summary>
    public override Surroundings? Surroundings => new() { House = false, Bars = isSold ? Bars.Currencies : Bars.None, Backdrop = TodaysRoadside.Backdrop, LocksView = true };

    public override void Open()
    {
        base.Open();
        UserInventoryController.BeginEditInventory();
        lorry.Light = TodaysRoadside.Light;
        Scenes.Add(lorry);
        lorry.Bed.EnableEditMode(true);
        lorry.Appear();
        shelf.Fill();
    }

    public override void Close()
    {
        base.Close();
        lorry.Destroy();
        MarivelGameManager.House?.FocusOnCurrentRoom();
        // At once: if the hour has struck meanwhile, its curtain waits for the end of a talk.
        if (farewell is not null)
            JunkCarInteractionController.Instance?.DriveOff(farewell);
    }

    public override void OnAcceptButton() => ConfirmSale();

    /// <summary>Whoever has put nothing on the lorry isn't asked, and Kai goes on waiting.</summary>
    public override void OnCloseButton()
    {
        if (lorry.Bed.Pieces.Count == 0)
            Controller?.PopNavigationItem();
        else
            ConfirmCancel();
    }

    public override void OnBackKey() => OnCloseButton();

    public void ConfirmSale()
    {
        if (isLeaving || lorry.Bed.GetTotalPayout() == 0)
            return;
        var (coins, from) = (lorry.Bed.Sell(), lorry.Bed.Owner.WorldPosition + middleOfBed);
        isSold = true;
        Controller?.Surround();
        // Also if the window has gone by then.
        MarivelGameManager.CurrencyController.After(PurseSeconds, () => UICurrencyController.Fly(WispCurrencies.RaraCoins, coins, from));
        JunkCarInteractionController.Instance?.StayAway();
        Leave("Goodbye");
    }

    public void ConfirmCancel()
    {
        if (isLeaving || Controller?.GetPopup<MVConfirmationPopup>("MVConfirmationPopup") is not { } question)
            return;
        question.SetTexts(L("FurnitureTruck_Cancel_Title"), L("FurnitureTruck_Cancel_Description"), MVConfirmationPopup.UsualText, MVConfirmationPopup.UsualText);
        question.SetonClose(Controller.PopPresentedNavigationItem);
        question.SetOnAccept(() =>
        {
            Controller.PopPresentedNavigationItem();
            Cancel();
        });
        Controller.PresentNavigationItem(question);
    }

    public void Cancel()
    {
        if (!isLeaving)
            Leave("Cancel");
    }

    protected override void OnFrame()
    {
        if (fittedScreen != Screen.Size)
            MoveCameraToEdit();
        if (Controller?.Top != this)
            return;
        if (isLeaving)
        {
            if ((Pointer.WentDown || Pointer.KeyWentDown) && waitToSkip.Accepts())
                Controller.PopNavigationItem();
            return;
        }
        // Who goes from button to button sells only at the right one, also when the piece they were at has gone.
        if (Screen.Focus is not null)
            AcceptButton!.TakesEnter = false;
        foreach (var (key, act) in (ReadOnlySpan<(Key, Action)>)[
            (Key.Up, () => shelf.Step(0, -1)), (Key.Down, () => shelf.Step(0, 1)), (Key.Left, () => shelf.Step(-1, 0)), (Key.Right, () => shelf.Step(1, 0)),
            (Key.Plus, shelf.Load), (Key.Minus, shelf.Unload)])
        {
            if (Pointer.WasHit(key))
                act();
        }
    }

    internal static Control Make()
    {
        var popup = new FurnitureTruckPopup();
        var screen = new Stack { Place = Place.Fill, Children = { popup.panel } };
        return new Stack { Place = Place.Fill, Children = { screen } }.With(popup, PopupMotion.Fading(screen));
    }

    private Panel MakePanel()
    {
        var sum = new Row
        {
            Height = 72,
            Spacing = 16,
            Items = Align.Middle,
            Padding = (16, 0, 16, 0),
            Children = { new Label(style: Letters.Heading(36)) { Key = "FurnitureTruck_Together", Grow = 1 }, change, total },
        };
        return new Panel("Shelf")
        {
            Skin = Plates.Sheet,
            Place = new(new(0, 0.5f), new(0, 0.5f), new(0, 0.5f), new(40, 0)),
            Width = 784,
            Height = 1000,
            Padding = (24, 24, 24, 32),
            Children = { new Column { Spacing = 12, Children = { shelf, sum, new Row { Spacing = 24, Children = { CloseButton!, AcceptButton! } } } } },
        }.With(new Follow<int>(lorry.Bed.GetTotalPayout, UpdateCoins));
    }

    private void UpdateCoins(int payout)
    {
        var difference = payout - targetCoins;
        targetCoins = payout;
        counter.RunTo(payout);
        AcceptButton!.Interactable = payout > 0;
        if (difference == 0)
            return;
        change.Text = (difference > 0 ? "+" : "") + Wording.Amount(difference);
        change.Style = Letters.Heading(36, difference > 0 ? Palette.Leaf.Rich(0.6f) : Palette.Coral.Rich(0.3f));
        change.FinishTweens();
        change.Opacity = 1;
        change.FadeTo(0, 0.4f).After(1);
        AcceptButton.FinishTweens();
        AcceptButton.Punch(difference > 0 ? 0.08f : 0.03f, difference > 0 ? 0.75f : 0.25f);
    }

    private void MoveCameraToEdit()
    {
        fittedScreen = Screen.Size;
        MarivelGameManager.Camera?.FocusTarget(
            Screen.RightToLeft ? aim with { X = -aim.X } : aim, zoomOut: true, locksCamera: true, useFocusedLimits: true, overrideZoom: true, size: fittedScreen.Y / (2 * Zoom));
    }

    /// <param name="lastWord">What Kai says when the house is seen again.</param>
    private void Leave(string lastWord)
    {
        isLeaving = true;
        farewell = lastWord;
        waitToSkip.Accepts();
        Pointer.EndDoubleClick();
        Group!.Interactable = false;
        panel.FadeTo(0, PurseSeconds);
        lorry.DriveOff(ExitSeconds);
        LeaveAfter(ExitSeconds);
    }
}

internal sealed class FurnitureTruckWindow() : NamedPopup(FurnitureTruckPopup.Name, FurnitureTruckPopup.Make);
