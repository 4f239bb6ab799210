namespace Marivel.Game.People;

/// <summary>All that can be worn has a name and a recipe, and each place of an outfit a title.</summary>
internal sealed class WardrobeCheck() : DataCheck(static () =>
[
    .. from row in Wardrobe.Rows
       where !Localization.KeyExist(row.Name) || ActorConfigurationHelper.GetConfigurationForActor(ActorConfigurationHelper.People)?.GetDataByName(row.Name) is null
       select $"{Place("wardrobe", row.Name)}: {row.Name} has no text or no recipe.",
    .. from slot in OutfitSlot.All
       where !Localization.KeyExist($"Customization_{slot.Type}")
       select $"texts/People.json:1: there is no text 'Customization_{slot.Type}'.",
]);
