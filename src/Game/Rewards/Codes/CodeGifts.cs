using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.People;

namespace Marivel.Game.Rewards;

/// <summary>Coins. Three sums mean something else as well, for players who need help.</summary>
internal sealed class CoinsGift() : CodeGift("COINS")
{
    public const int RestoresHouse = 0, MakesPremium = 1, EmptiesPurses = 5;

    public override void Give(int quantity, PrizeReveal reveal)
    {
        switch (quantity)
        {
            case RestoresHouse:
                MarivelGameManager.ClearRooms();
                reveal.Then(MarivelGameManager.ReloadScene);
                return;
            case MakesPremium:
                Purchase.IsPremiumUser.Value = true;
                break;
            case EmptiesPurses:
                UICurrencyController.Dollars = UICurrencyController.RaraCoins = 0;
                break;
        }
        reveal.Add(new MoneyPrize(WispCurrencies.RaraCoins, quantity));
    }
}

internal sealed class ZirivovaGift() : CodeGift("GEMS")
{
    public override void Give(int quantity, PrizeReveal reveal) => reveal.Add(new MoneyPrize(WispCurrencies.Vudevad, quantity));
}

internal sealed class FurnitureGift() : CodeGift("MVCOMMUNITYFURNITURE")
{
    public override bool Exists(int quantity) => WispItemsDatabase.GetItemByID(quantity) is not null;

    public override void Give(int quantity, PrizeReveal reveal) => reveal.Add(new PiecePrize(WispItemsDatabase.GetItemByID(quantity)!));
}

internal sealed class ClothGift() : CodeGift("MVCOMMUNITYCLOTH")
{
    public override bool Exists(int quantity) => Of(quantity) is not null;

    public override bool IsOwned(int quantity) => Of(quantity)!.GetInventoryItem()!.IsUnlocked();

    public override void Give(int quantity, PrizeReveal reveal) => reveal.Add(new ClothPrize(Of(quantity)!));

    private static ProductObject? Of(int id) => TradingManager.GetStore(TradingManager.AllClothesStore)!.GetAllProducts().FirstOrDefault(product => product.InventoryId == id);
}

/// <summary>A pet, which has moved in before it is heard at the door.</summary>
internal sealed class PetGift() : CodeGift("WISPPET")
{
    private const int FirstDog = 100, LastDog = 198;
    private const float ScratchingSeconds = 1.7f;

    public override string? Obstacle(int quantity)
    {
        PetStoreHelper.UpdatePetLimit();
        return PetStoreHelper.PetLimitReached ? L("PetLimit_Text") : null;
    }

    public override bool Exists(int quantity) => Of(quantity) is var pet && ActorConfigurationHelper.OfPets(pet.PetType).GetDataByName(pet.VisualConfig) is not null;

    public override void Give(int quantity, PrizeReveal reveal)
    {
        var pet = Of(quantity);
        if (PetStoreHelper.AddPet(pet.VisualConfig, pet.PetName, pet.PetType) is not { } id)
            return;
        reveal.Then(() =>
        {
            Zell.AudioManager.PlaySoundOneShotByName("Scratching");
            Zell.PopUp.OpenOver(Zell.PopUp.Top, ScratchingSeconds, () => PetPopups.ShowNew(pet, id));
        });
    }

    private static PetSelectionData Of(int quantity) => quantity is >= FirstDog and <= LastDog
        ? new PetSelectionData(PetType.Dog, $"Dog{quantity - FirstDog:000}", GivenNames.Pet)
        : new PetSelectionData(PetType.Cat, $"Cat{quantity:000}", GivenNames.Pet);
}

/// <summary>For those who lost their save. It takes no level away.</summary>
internal sealed class LevelGift() : CodeGift("LVLUP")
{
    public override bool Exists(int quantity) => quantity > 0 && quantity <= MarivelGameManager.PlayerLevelCap;

    public override string? Obstacle(int quantity) => quantity > LevelProgression.PlayerLevel ? null : L("Code_Further");

    public override void Give(int quantity, PrizeReveal reveal) => LevelProgression.Reach(quantity);
}

/// <summary>Makes testers old enough for the cloud.</summary>
internal sealed class AgeGift() : CodeGift("WISPCLOUD")
{
    private const int OldEnough = 18;

    public override bool Exists(int quantity) => Device.Current.Debug;

    public override void Give(int quantity, PrizeReveal reveal) => CCPA.Age.Value = OldEnough;
}
