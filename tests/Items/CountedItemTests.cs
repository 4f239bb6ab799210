using Marivel.Game.Items;

namespace Marivel.Tests.Items;

public sealed class CountedItemTests
{
    [Fact]
    public void Amounts_have_no_bounds_and_only_zero_is_not_owned()
    {
        using var play = new Play();
        play.Do(() =>
        {
            var clothes = InventoriesRecord.GetInventoryDictionary(eInventoryType.CharacterCloth)!;
            var shirt = clothes.GetItemByName("Shirt_003")!;
            Assert.Equal((0, false), (clothes.ItemAmmount(shirt.Id), clothes.IsItemUnlocked(shirt.Id)));
            shirt.AddPersistent(3);
            Assert.Equal((3, 1), (clothes.ItemAmmount(shirt.Id), shirt.TopAmmountLimit));
            shirt.AddPersistent(-5);
            Assert.Equal((-2, true), (clothes.ItemAmmount(shirt.Id), clothes.IsItemUnlocked(shirt.Id)));
            Assert.Contains(shirt, clothes.GetUnlockedItems());
            Assert.DoesNotContain(shirt, clothes.GetUniqueUnpurchasedItems());
        });
    }

    [Fact]
    public void A_record_tells_what_there_is_still_to_get()
    {
        using var play = new Play();
        play.Do(() =>
        {
            var record = new InventoryRecordBase { InventoryObjects = [Item(5, 0), Item(9, 1), Item(2, 5)] };
            Assert.Equal((2, 9), (record.ItemsToShowAmmount(), record.GetTopId()));
            Assert.Equal([5, 2], record.GetItemsByIds([2, 5]).Select(item => item.Id));
            Assert.Equal([2], record.GetConsumableItems().Select(item => item.Id));
            Assert.Equal([9], record.GetUniqueUnpurchasedItems().Select(item => item.Id));
        });

        static InventoryItemBase Item(int id, int limit) => new() { Id = id, ObjectName = $"item {id}", TopAmmountLimit = limit };
    }
}
