using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;

namespace Marivel.Game.Stores;

/// <summary>The lucky wheel. One spin a day is free, and four more cost a short break each.</summary>
public sealed class SpinningWheelController : ModalWithClosePopup
{
    public const string Name = "SpinningWheelPopup";

    /// <summary>As long as its sound, and passing its pins as that tells.</summary>
    private const float SpinDuration = 3.9f, SlowsDown = 1.7f, LastBit = 0.5f;

    private const float AdditionalSpins = 4, MaxAngleOffset = 14, PrizeAfter = 0.6f;
    private const float LampsAtRest = 1.5f, LampsInASpin = 16;

    /// <summary>Strokes that follow each other sooner are one wish.</summary>
    private const float Pause = 0.5f;

    private const string Sound = "KV SFX ROULETTE";

    private readonly WheelScreen screen;
    private float passed, from, distance;
    private ulong sound;
    private double struck = double.NegativeInfinity;

    internal SpinningWheelController()
    {
        screen = new WheelScreen(this);
        CloseButton = screen.Close;
    }

    public override Surroundings? Surroundings { get; init; } = new() { House = false, Bars = Bars.Currencies };

    /// <summary>From the first push until the prize is paid.</summary>
    public bool IsBusy { get; private set; }

    private bool IsTurning => passed < SpinDuration;

    /// <summary>Turns the wheel: at once for the first spin of a day, else after a short break.</summary>
    public void PayForSpin() => PayForSpin(1);

    /// <summary>Reveals money that doesn't fly.</summary>
    public static void CurrencyBFD(int amount, WispCurrencies currency) => ItemBFD.Reveal(reveal => reveal.SetupCurrency(amount, currency));

    public override void ReOpen()
    {
        base.ReOpen();
        if (IsBusy)
            PopupNavigationController.AllowBackButton = false;
    }

    /// <summary>Whatever ends the turning, its prize is paid. When the whole game ends, the next one pays.</summary>
    public override void Close()
    {
        var isSeen = Owner.IsActive;
        base.Close();
        if (isSeen)
            WheelPrizes.Pay();
        else
            // Whoever goes on from the shop above it, such as to furnish a room, sees what it brings when they are back.
            Announcements.WhenFree(Announcements.Breath, static () => WheelPrizes.Pay(Camera.Main.HousePoint(Screen.Size / 2)));
    }

    /// <inheritdoc cref="PayForSpin()"/>
    /// <param name="way">1 for clockwise, −1 for the other way round.</param>
    internal void PayForSpin(int way)
    {
        if (IsBusy || Controller?.Top != this)
            return;
        var paidFor = WheelSpins.Next;
        if (!WheelSpins.IsOpen)
            screen.Refuse();
        else if (WheelSpins.IsFree)
            Spin(way, paidFor);
        else
            Zell.Ads.Watch("SpinTheWheel", "Random", () => Spin(way, paidFor));
    }

    /// <summary>Leaves only the last moment of the turning.</summary>
    internal void Skip()
    {
        if (passed >= SpinDuration - LastBit)
            return;
        passed = SpinDuration - LastBit;
        Zell.AudioManager.StopAdaptiveSound(sound, 0.1f);
    }

    /// <summary>Whoever comes back may be quicker than a prize that waits until nothing is in the way.</summary>
    protected override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        if (!IsBusy)
            WheelPrizes.Pay(screen.Wheel.WorldPosition);
    }

    protected override void OnFrame()
    {
        screen.Wheel.Chase = (int)(Time.Seconds * (IsBusy ? LampsInASpin : LampsAtRest));
        if (Pointer.WasHit(Key.Space))
            Strike();
        if (!IsBusy || !IsTurning)
            return;
        passed += Time.Delta;
        screen.Wheel.Turned = from + distance * (1 - MathF.Pow(Math.Max(0, 1 - passed / SpinDuration), SlowsDown));
        if (!IsTurning)
            OnSpinComplete();
    }

    /// <summary>Whoever goes shopping meanwhile hears it no more, and sees where it stops when they return.</summary>
    protected override void OnDisable()
    {
        base.OnDisable();
        // Closing the game takes the service root away first.
        if (!IsBusy || Zell.Instance is null)
            return;
        PopupNavigationController.AllowBackButton = true;
        Skip();
    }

    internal static Control Make()
    {
        var wheel = new SpinningWheelController();
        return new Stack { Place = Place.Fill, Children = { wheel.screen } }.With(wheel, PopupMotion.Fading(wheel.screen));
    }

    /// <summary>Whoever strikes on and on while it turns asks for no break after it.</summary>
    private void Strike()
    {
        var isWish = Time.Looked - struck >= Pause;
        struck = Time.Looked;
        // A break hides the wheel from the pointer, but not from keys.
        if (isWish && screen.Close.IsInReach)
            PayForSpin();
    }

    /// <summary>The spin is used and its prize drawn and saved before the wheel moves.</summary>
    private void Spin(int way, DateTime paidFor)
    {
        WheelSpins.Begin(paidFor);
        var wheel = screen.Wheel;
        var offset = MaxAngleOffset * (2 * Device.Current.Random.NextSingle() - 1);
        var goal = offset - wheel.Slice * WheelSlice.All.ToList().FindIndex(static slice => slice.SliceId == WheelSpins.Owed);
        var rest = way * (goal - wheel.Turned) % 360;
        from = wheel.Turned;
        distance = way * (360 * AdditionalSpins + (rest + 360) % 360);
        passed = 0;
        IsBusy = true;
        PopupNavigationController.AllowBackButton = false;
        sound = Zell.AudioManager.PlaySoundWithCallback(Sound, static () => { });
    }

    private void OnSpinComplete()
    {
        screen.Cheer();
        After(PrizeAfter, () =>
        {
            IsBusy = false;
            PopupNavigationController.AllowBackButton = true;
            WheelPrizes.Pay(screen.Wheel.PlaceOf(screen.Wheel.Chosen));
        });
    }
}

internal sealed class SpinningWheelWindow() : NamedPopup(SpinningWheelController.Name, SpinningWheelController.Make);

/// <summary>Pays for a wheel that still turned when the game ended.</summary>
internal sealed class WheelKeeper : Component
{
    protected override void OnEnable() => SaveManager.OnSaveRestoreBackUp.Add(Settle);

    protected override void OnFirstFrame() => Settle();

    protected override void OnDisable() => SaveManager.OnSaveRestoreBackUp.Remove(Settle);

    private static void Settle() => WheelPrizes.Pay();
}

internal sealed class WheelPart() : ScenePart(static () => new SceneObject("Wheel").With(new WheelKeeper()));

internal sealed class WheelEntry() : MenuEntry("wheel", "Menu_Wheel", SpinningWheelController.Name, inBar: 20, hasNews: static () => WheelSpins.IsFree);
