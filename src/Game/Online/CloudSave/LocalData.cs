using Marivel.Game.Items;

namespace Marivel.Game.Online;

/// <summary>One of the values by which homes are told apart.</summary>
/// <param name="ItemGUID">Of its save variable.</param>
/// <param name="Value">As the save writes it.</param>
/// <param name="GlossaID">The key of its name.</param>
public sealed record CloudItemsData(string ItemGUID, string Value, string Icon, string GlossaID);

/// <summary>The player's level, coins and gems, in this order.</summary>
public static class LocalData
{
    public const int Level = 0;
    public const int Coins = 1;
    public const int Gems = 2;

    /// <summary>As they are in the save now.</summary>
    public static IReadOnlyList<CloudItemsData> Now() =>
    [
        Read(SaveManager.GetPersistentVariableBase("User", "PlayerLevel")!, "star", "local_title"),
        Read(UICurrencyController.MainCurrency, "coin", "coins_currency"),
        Read(UICurrencyController.TicketsCurrency, "gem", "Currency_Durozed"),
    ];

    private static CloudItemsData Read(VariableBase variable, string icon, string name) => new(variable.StringIdVariable, variable.Value, icon, name);
}

/// <summary>One of the values by which somebody is drawn.</summary>
/// <param name="ItemGUID">Of its save variable.</param>
public sealed record CloudAvatarItemData(string ItemGUID, string Value);

/// <summary>How the main character looks, which the service keeps beside the home.</summary>
public sealed record CloudAvatarData(IReadOnlyList<CloudAvatarItemData> AvatarDatas)
{
    public static string Write()
    {
        var outfit = SaveManager.GetPersistentVariableBase("User", "MainCharacterVisualConfigs")!;
        return Json.Write(new CloudAvatarData([new CloudAvatarItemData(outfit.StringIdVariable, outfit.Value)]));
    }
}
