using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Debug;

/// <summary>What the player owns.</summary>
public sealed partial class WispCheatUISection
{
    private const int Plenty = 99;

    private static IReadOnlyList<InventoryItemBase> Clothes => InventoriesRecord.GetInventoryDictionary(eInventoryType.CharacterCloth)?.InventoryObjects ?? [];

    private void SetCoins()
    {
        if (!TryRead(coins, out var amount))
            return;
        UICurrencyController.RaraCoins = amount;
        NotifyResult($"{UICurrencyController.RaraCoins} coins");
    }

    private void SetZirivova()
    {
        if (!TryRead(zirivova, out var amount))
            return;
        UICurrencyController.Dollars = amount;
        NotifyResult($"{UICurrencyController.Dollars} Zirivova");
    }

    private void UnlockClothes()
    {
        foreach (var item in Clothes)
            item.AddPersistent(1);
        NotifyResult("UnlockClothes Succesfully");
    }

    private void UnlockAllItems()
    {
        Stock(WispItemsDatabase.GetAllItems(), Plenty);
        NotifyResult("UnlockAllItems Succesfully");
    }

    private void ForceSetUnlock()
    {
        if (!TryRead(setId, out var id))
            return;
        if (WispItemsDatabase.GetSetByID(id) is not { } set)
        {
            NotifyResult($"There's no set with the ID {id}, please check it.");
            return;
        }
        Stock(set.Items, Plenty);
        NotifyResult("Set Forced Succesfully");
    }

    /// <summary>Furniture goes by its number, clothes by their name, one at a time.</summary>
    private void AddItemToInventory()
    {
        var text = itemID.Text;
        if (string.IsNullOrWhiteSpace(text))
            return;
        var quantity = TryRead(quantityText, out var wanted) ? Math.Clamp(wanted, 1, Plenty) : 1;
        if (int.TryParse(text, out var id) && WispItemsDatabase.GetItemByID(id) is { } furniture)
            Stock([furniture], quantity);
        else if (Clothes.FirstOrDefault(item => item.ObjectName.Equals(text, StringComparison.OrdinalIgnoreCase)) is { } cloth)
            cloth.AddPersistent(1);
        else
        {
            NotifyResult($"Item {text} does not exist in inventory");
            return;
        }
        NotifyResult($"Succesfully added item {text} to inventory");
    }

    private void BuildRooms()
    {
        if (!TryRead(roomsID, out var number))
            return;
        var count = MarivelGameManager.RoomSavedData?.Layouts.Count ?? 0;
        if (number < 1 && number != count)
        {
            NotifyResult("Check rooms number is valid");
            return;
        }
        var target = Math.Clamp(number, 1, HousePlan.MaxHouseRooms);
        MarivelGameManager.RemoveRoomsAbove(target);
        for (; count < target; count++)
            MarivelGameManager.CreateNewRoom(resetActivities: false);
        PetStoreHelper.UpdatePetLimit();
        WispActivitiesLoader.ResetLeftTimeForGeneration();
        NewRoom.Celebrate();
        NotifyResult($"Succesfully overriden rooms to {MarivelGameManager.TotalRooms}");
    }

    /// <summary>Lets somebody do something in the selected room, whatever the others do.</summary>
    private void PlaceActivity() => WithActivity(static activity =>
    {
        var house = MarivelGameManager.House!;
        house.OverrideActivities([activity], house.SelectedRoom.RoomId);
        return $"Placed {activity}";
    });

    /// <summary>Also before the date that was decided for it.</summary>
    private void LetActivityAppear() => WithActivity(static activity =>
    {
        var rules = activity.ExclusionDependencies;
        rules.AppearDateRange = rules.AppearDateRange with { StartDate = NTimeManager.CurrentTime };
        return $"Setting time {activity.DataName}";
    });

    private void UnlockActivity() => WithActivity(static activity =>
    {
        NActivityExclusionsManager.AddForcedActivity(activity);
        return "Activity Forced Succesfully";
    });

    private void LockActivity() => WithActivity(static activity =>
    {
        NActivityExclusionsManager.RemoveForcedActivity(activity);
        return "Forced Activity Removed Succesfully";
    });

    private void LockActivities()
    {
        NActivityExclusionsManager.ClearForcedActivities();
        NotifyResult("All Forced To Unlock Activities Were Cleared");
    }

    private void WithActivity(Func<NActivityData, string> act)
    {
        if (TryRead(activityID, out var id))
            NotifyResult(NActivityDatabase.GetActivityById(id) is { } activity ? act(activity) : $"There's no activity with the ID {id}, please check it.");
    }

    /// <summary>All litter lies there as if nobody had ever tidied up.</summary>
    private void SpawnTrashOnStreet()
    {
        foreach (var variable in SaveManager.SaveScritableFile.Collections.GetCollection("System")!.GetListVariables()
            .Where(static each => each.NameVariable.Contains("_Tappable_", StringComparison.Ordinal)))
            SaveManager.SetPersistentVariable(variable.IdVariable, "");
        MarivelGameManager.House?.LoadStreetTrash();
    }

    private static void Stock(IEnumerable<WispItemData> items, int quantity)
    {
        foreach (var item in items.Where(static item => item.ID != PlaceableItemData.AnywhereOnTheFloor))
            item.GetInventoryItem().AddPersistent(quantity);
    }
}
