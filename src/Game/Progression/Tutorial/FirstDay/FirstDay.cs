using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Stores;

namespace Marivel.Game.Progression;

/// <summary>Writes into the save how each step of the first day begins, and how the day ends. It needs no scene.</summary>
public static class FirstDay
{
    /// <summary>What Grandma gives, which pays any of the first beds.</summary>
    public const int Gift = 350;

    private const int CoinsAtEnd = 245, ZirivovaAtEnd = 5, SecondsToMemory = 3600;
    private const string Asset = "Rooms/FirstDay";
    private const string Shirt = "CharacterCloth_25_Shirt_003";

    private static readonly Cell bedSize = new(3, 2);
    private static readonly PersistentVariable<DateTime> nextMemory = PersistentVariable.Of("User", "NextMomentReloadTime", default(DateTime));
    private static readonly PerRun<Plan> plan = new(static () => Assets.Load<Plan>(Asset)!);

    /// <summary>Whether the player has begun it. In early versions one moved into a finished home.</summary>
    internal static bool WasPlayed =>
        TutorialManager.FirstLaunch.Skip(1)
            .Any(static key => SaveManager.GetPersistentVariableBase("Tutorial", $"{TutorialBlockStateType.Triggered}_{(int)key}") is { Saved: true });

    internal static IReadOnlyList<MovingBox> Boxes => plan.Value.Boxes;

    /// <summary>Puts the first room, the stock, the purse and the experience into the state in which a step begins, whatever was there before.</summary>
    public static void Prepare(TutorialKeys step)
    {
        if (PetStoreHelper.GetPets().Count == 0)
            ReadyMadeFamily.AddCat();
        if (step == TutorialKeys.BoxOpening)
            Forget(RoomOf(TutorialKeys.ItemsPlacement).Placeables.Select(static piece => piece.Item()!).Where(static piece => piece.Type == PlaceableType.Floor));
        if (step == TutorialKeys.UnlockPetMoment && FirstPet.PictureOf(PetStoreHelper.GetPets()[0]) is { } picture && picture.IsUnlocked())
        {
            new MomentMemory(picture).Forget();
            LevelProgression.TakeBack(MomentsManager.Experience);
        }
        if (!plan.Value.Rooms.ContainsKey(step))
            return;
        Furnish(RoomOf(step));
        if (step is TutorialKeys.BoxOpening or TutorialKeys.ItemsPlacement)
            UICurrencyController.RaraCoins = 0;
        if (step is TutorialKeys.BoxOpening or TutorialKeys.ItemsPlacement or TutorialKeys.BedOrder)
            Forget(FirstBeds.Choice);
        if (step == TutorialKeys.FirstPartnerLootBox)
            Forget(FirstPet.Beds);
    }

    internal static WispItemData Piece(string name) => WispItemsDatabase.GetAllItems().Find(item => item.DataName == name)!;

    /// <summary>Pieces that a step asks for elsewhere, and where.</summary>
    internal static IEnumerable<SavedPlaceableData> MovesIn(TutorialKeys step)
    {
        var before = RoomOf(step).Placeables;
        return RoomOf(After(step)).Placeables.Where(piece => before.Exists(other => other.PlaceableGUID == piece.PlaceableGUID && other.GridPosition != piece.GridPosition));
    }

    internal static TutorialKeys After(TutorialKeys step) => TutorialManager.FirstLaunch.SkipWhile(each => each != step).Skip(1).FirstOrDefault();

    /// <summary>Whoever skips it has come to its end, too.</summary>
    public static void Skip()
    {
        WriteEnd();
        // Whoever lived here before was given something to do for this hour.
        WispActivitiesLoader.ResetLeftTimeForGeneration();
        CountEnd();
    }

    internal static void CountEnd()
    {
        TutorialManager.BeginFirstVisit();
        MVAnalytics.SendFunnelEvent("TG_Tutorial_End");
    }

    /// <summary>The furnished home as it is when the first day is over, for those who don't play it.</summary>
    public static void WriteEnd()
    {
        TutorialManager.ForceFinish(TutorialKeys.CharacterSelection);
        TutorialManager.ForceFinishFirstLaunch();
        var home = Assets.Load<NShowroomData>("Rooms/Starter")!.Layout;
        var pet = PetStoreHelper.GetPets().FirstOrDefault();
        if (pet is not null)
            home.Placeables.Find(static piece => FirstPet.Beds.Contains(piece.Item()))!.PlaceableGUID = FirstPet.BedOf(pet).UniqueID;
        Furnish(home);
        if (pet is not null && FirstPet.PictureOf(pet) is { } picture && !picture.IsUnlocked())
            new MomentMemory(picture).Renew();
        SaveManager.SetPersistentVariable(nameof(eInventoryType.CharacterCloth), Shirt, 1);
        UICurrencyController.RaraCoins = CoinsAtEnd;
        UICurrencyController.Dollars = ZirivovaAtEnd;
        nextMemory.Value = NTimeManager.CurrentTime.AddSeconds(SecondsToMemory);
    }

    /// <summary>Furnishes the first room. What stood there goes back to the stock, and what is not owned is given.</summary>
    private static void Furnish(NRoomLayout room)
    {
        var rooms = MarivelGameManager.RoomSavedData ?? new NRoomsData { Layouts = [new NRoomLayout()] };
        foreach (var item in rooms.Layouts[0].Items())
            UserInventoryController.ReturnItemToInventory(item.Guid);
        foreach (var item in room.Items())
        {
            if (UserInventoryController.GetItem(item.Guid) is not { Left: > 0 })
                item.GetInventoryItem().AddPersistent(1);
            UserInventoryController.SetItemOnRoom(item.Guid);
        }
        rooms.Layouts[0] = room;
        MarivelGameManager.RoomSavedData = rooms;
    }

    private static void Forget(IEnumerable<WispItemData> pieces)
    {
        foreach (var piece in pieces.Where(static piece => piece.GetUserInventoryTotal() > 0))
        {
            UserInventoryController.EraseItem(piece.Guid);
            LevelProgression.TakeBack(piece.Row.Experience);
        }
    }

    /// <summary>The first bed is the one that the player has chosen.</summary>
    private static NRoomLayout RoomOf(TutorialKeys step)
    {
        var room = plan.Value.Rooms[step].Layout;
        if (FirstBeds.Choice.FirstOrDefault(static bed => UserInventoryController.GetItem(bed.Guid) is { Total: > 0 }) is { } chosen)
            room.Placeables.Find(static piece => FirstBeds.Include(piece.Item()!))?.PlaceableGUID = chosen.UniqueID;
        return room;
    }

    private static IEnumerable<string> Faults() =>
    [
        .. plan.Value.Rooms.Values.SelectMany(static room => FurnitureCheck.RoomFaults(Asset, room)),
        .. from bed in FirstBeds.Choice.OfType<PlaceableItemData>()
           where bed.Row.Gems > 0 || bed.Row.Coins > Gift || bed.Size != bedSize
           select $"sets/honey.json: {bed.DataName} must be {bedSize.X} × {bedSize.Y} cells large and cost at most {Gift} coins, or a new player can't buy or place it.",
    ];

    private sealed record Plan(IReadOnlyList<MovingBox> Boxes, IReadOnlyDictionary<TutorialKeys, NShowroomData> Rooms);

    private sealed class Check() : DataCheck(Faults);
}

/// <param name="Holds">The piece that is in it; null for those that only stand there.</param>
internal sealed record MovingBox(string Id, int[] At, int View, string? Holds = null);
