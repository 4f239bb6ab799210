using static Marivel.Core.PersistentTypeData;

namespace Marivel.Game.Items;

/// <summary>One amount for each counted item. Currencies are listed by hand, with what a new purse holds.</summary>
internal sealed class CountedItemVariables() : SaveFamily(() =>
    from record in InventoriesRecord.GetInventoryList()
    where record.InventoryType != eInventoryType.Currency
    from item in record.InventoryObjects
    select new VariableBase(record.InventoryType.ToString(), item.VariableCompositeName, TypeData.Int, idVariable: item.SaveManagerId));
