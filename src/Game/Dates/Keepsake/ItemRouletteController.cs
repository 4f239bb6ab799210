using Marivel.Game.Items;
using Marivel.Game.Rewards;

namespace Marivel.Game.Dates;

/// <summary>Keepsakes of an evening run through one frame until the player says stop. What is seen then is theirs in that very moment.</summary>
/// <param name="taken">How many were won before.</param>
public sealed class ItemRouletteController(EventRoomData room, int taken = 0) : Component
{
    private const int PrizesOnRoulette = 5, AllowedPulls = 2;
    private const float WaitTime = 0.2f, FanfareSeconds = 1;

    private readonly List<EventRoomPrize> dateSelectedPrizes = Draw(room);
    private int indexToCycle, itemsClaimed = taken;
    private float timer;
    private bool hasJustBegun, isOwed = true;

    /// <summary>Raised when another prize is in the frame.</summary>
    public Signal<EventRoomPrize> Shown { get; } = new();

    /// <summary>Raised when it begins to run, stops, or was given back by the reveal.</summary>
    public Signal Changed { get; } = new();

    /// <summary>What can still be won. A garment that was won is gone.</summary>
    public IReadOnlyList<EventRoomPrize> AvailablePrizes => dateSelectedPrizes.FindAll(IsEligible);

    public EventRoomPrize? CurrentPrize { get; private set; }

    /// <summary>Whether prizes run through the frame.</summary>
    public bool IsCycling { get; private set; }

    /// <summary>The key that let them run doesn't stop them at once.</summary>
    public bool CanStop => IsCycling && !hasJustBegun;

    /// <summary>From a stop until the prize was looked at.</summary>
    public bool IsRevealing { get; private set; }

    public bool WasFreeSpinClaimed => itemsClaimed > 0;

    public bool HasMoreTries => itemsClaimed < AllowedPulls && AvailablePrizes.Count > 0;

    public static bool HasPrizes(EventRoomData room) => room.AvailablePrizes.Any(IsEligible);

    public void Run()
    {
        if (IsCycling || IsRevealing || !HasMoreTries)
            return;
        // The first try has been owed since the evening's end. Another one was paid a moment ago, and must not be lost either.
        if (!isOwed)
        {
            DateChoice.Data.Owe(room, itemsClaimed);
            DateChoice.Write();
            isOwed = true;
        }
        IsCycling = hasJustBegun = true;
        timer = 0;
        ShowNext();
        Changed.Raise();
    }

    public void Stop()
    {
        if (!IsCycling)
            return;
        var prize = CurrentPrize!;
        Grant(prize);
        IsRevealing = true;
        Zell.AudioManager.PlaySoundOneShotByName("Win");
        Changed.Raise();
        After(FanfareSeconds, () => Reveal(prize));
    }

    protected override void OnFrame()
    {
        hasJustBegun = false;
        if (!IsCycling)
            return;
        timer += Time.Delta;
        if (timer <= WaitTime)
            return;
        timer = 0;
        ShowNext();
        Zell.AudioManager.PlaySoundOneShotByName("Roulette_Tick");
    }

    /// <summary>Whoever leaves the game meant to stop.</summary>
    protected override void OnQuit()
    {
        if (IsCycling)
            Grant(CurrentPrize!);
    }

    private static List<EventRoomPrize> Draw(EventRoomData room)
    {
        var prizes = room.AvailablePrizes.Where(IsEligible).ToArray();
        Device.Current.Random.Shuffle(prizes);
        return [.. prizes.Take(PrizesOnRoulette)];
    }

    private static bool IsEligible(EventRoomPrize prize) => prize is EventRoomItemPrize { ItemData: not null } || prize.IsAvailableForUnlock();

    private static ProductObject? ProductOf(EventRoomPrize prize) => prize switch
    {
        EventRoomItemPrize { ItemData: { } item } => item.GetProduct(),
        EventRoomClothPrize cloth => cloth.Product,
        _ => null,
    };

    private void ShowNext()
    {
        var prizes = AvailablePrizes;
        CurrentPrize = prizes[indexToCycle %= prizes.Count];
        indexToCycle++;
        Shown.Raise(CurrentPrize);
    }

    private void Grant(EventRoomPrize prize)
    {
        IsCycling = isOwed = false;
        itemsClaimed++;
        DateChoice.Data.SettleKeepsake();
        DateChoice.Write();
        ((prize as EventRoomItemPrize)?.ItemData?.GetInventoryItem() ?? ((EventRoomClothPrize)prize).GetInventoryItem())!.AddPersistent(1);
        if (prize is EventRoomItemPrize { ItemData: { } piece })
            piece.CountAsNew();
        var product = ProductOf(prize);
        MVAnalytics.Send("Event_Roulette_Pressed", new()
        {
            ["Event_Name"] = $"EventRoom_{room.RoomName}",
            ["Item_Name"] = (prize as EventRoomItemPrize)?.ItemData?.DataName ?? product?.Name ?? "",
            ["Cost"] = product?.CostAmmount ?? 0,
            ["Pull_Number"] = itemsClaimed,
        });
    }

    private void Reveal(EventRoomPrize prize) => ItemBFD.Reveal(
        reveal =>
        {
            reveal.IsCounted = true;
            reveal.SetupSpecialDeal(
                prize is EventRoomItemPrize { ItemData: { } item } ? [item] : [],
                prize is EventRoomClothPrize { Product: { } cloth } ? [cloth] : [],
                backgroundName: "BG_EventRooms");
        },
        () =>
        {
            IsRevealing = false;
            Changed.Raise();
        });
}
