using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Game.Rewards;

namespace Marivel.Game.Stores;

/// <summary>A present for everybody who plays during a feast.</summary>
/// <param name="Name">Part of the save and of the texts' keys.</param>
/// <param name="Rewards">Furniture and clothes by name, in the order in which they are shown.</param>
public sealed record EventReward(string Name, SKColor HeaderColor, SKColor BlockColor, IReadOnlyList<string> Rewards, NDateModifierReference DatesForRewards)
{
    internal const string Collection = "EventRewards";

    /// <summary>Those that come first are given first.</summary>
    public static IReadOnlyList<EventReward> All => Assets.Load<List<EventReward>>("Data/EventRewards") ?? [];

    public string TitleKey => $"EventReward_{Name}";

    /// <summary>Whoever left a window open for days finds the parcel after its feast.</summary>
    internal string TodaysTitleKey => DateIsActive() ? TitleKey : "EventReward_Late";

    public string BodyKey => $"EventReward_{Name}_Text";

    public bool HasGivenReward => SaveManager.GetPersistentVariable(Collection, Name, false);

    public bool DateIsActive() => DatesForRewards.TimeInRange(NTimeManager.CurrentTime);

    internal List<ProductObject> Products => [.. Rewards.Select(static name => TradingManager.TradingObject.GetProductByName(name, out _)).OfType<ProductObject>()];

    /// <summary>Hands over what the player doesn't have yet, and of furniture one more. Everything is theirs when this returns.</summary>
    internal List<ProductObject> Give()
    {
        if (HasGivenReward)
            return [];
        var given = Products.FindAll(static piece => piece.Inventory != eInventoryType.CharacterCloth || !ClothesTrade.Owns(piece));
        foreach (var piece in given)
        {
            piece.GetInventoryItem()!.AddPersistent(1);
            if (WispItemsDatabase.GetItemByID(piece.InventoryId) is { } item && piece.Inventory != eInventoryType.CharacterCloth)
                item.CountAsNew();
        }
        SaveManager.SetPersistentVariable(Collection, Name, true);
        return given;
    }

    /// <summary>A present may wait for a quiet moment, and nobody pays meanwhile for what is in it.</summary>
    private sealed class InPresents : ClothesKept
    {
        public override bool Hold(ProductObject cloth) =>
            EventReward.All.Any(present => !present.HasGivenReward && present.Rewards.Contains(cloth.Name) && present.DateIsActive());
    }
}

internal sealed class EventRewardVariables() : SaveFamily(static () =>
    EventReward.All.Select(static present => new VariableBase(EventReward.Collection, present.Name, PersistentTypeData.TypeData.Bool)));

/// <summary>Presents hold what exists, come at a feast that exists, and say what they are for.</summary>
internal sealed class EventRewardCheck() : DataCheck(static () =>
[
    .. from present in EventReward.All
       from fault in (string[])
       [
           .. present.Rewards.Where(static name => TradingManager.TradingObject.GetProductByName(name, out _) is null).Select(static name => $"there is no '{name}'"),
           .. new[] { present.TitleKey, present.BodyKey }.Where(static key => !Localization.KeyExist(key)).Select(static key => $"there is no text '{key}'"),
           .. File.Exists(Assets.File($"{NDateModifierPreset.DataFolderName}/{present.DatesForRewards.ModifierPreset}.json")) ? [] : (string[])["its feast does not exist"],
       ]
       select $"{Place("Data/EventRewards", present.Name)}: {fault}.",
]);
