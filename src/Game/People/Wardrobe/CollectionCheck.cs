namespace Marivel.Game.People;

/// <summary>Each collection has a name, a window that exists, and clothes that can be worn.</summary>
internal sealed class CollectionCheck() : DataCheck(static () =>
[
    .. from collection in EventClothesData.All
       from key in new[] { collection.EventNameKey, collection.EventDescriptionKey }
       where !Localization.KeyExist(key)
       select $"Data/IAPEventClothes: there is no text '{key}'.",
    .. from collection in EventClothesData.All
       from cloth in collection.Clothes
       where Wardrobe.Rows.All(row => row.Name != cloth)
       select $"Data/IAPEventClothes: {collection.EventNameKey} holds '{cloth}', which does not exist.",
    .. from collection in EventClothesData.All
       let window = collection.DateModifier.ModifierPreset
       where !File.Exists(Assets.File($"{NDateModifierPreset.DataFolderName}/{window}.json"))
       select $"Data/IAPEventClothes: {collection.EventNameKey} is to be had in '{window}', which does not exist.",
]);
