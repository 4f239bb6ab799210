using Marivel.Game.Items;

namespace Marivel.Game.House;

/// <summary>Finds pictures that are listed but not there, and furniture that has none.</summary>
internal sealed class PictureCheck() : DataCheck(static () => [.. FileFaults(), .. FurnitureFaults()])
{
    private const string Index = "pictures/index";

    private static IReadOnlyList<BakedThing> Things => PictureIndex.Read(Assets.File(Index + ".json"));

    private static IEnumerable<string> FileFaults() =>
        from thing in Things
        from picture in thing.Pictures
        let file = $"pictures/{thing.Folder}/{picture.Name}.webp"
        where !File.Exists(Assets.File(file))
        select $"{Place(Index, thing.Name)}: {file} is missing.";

    private static IEnumerable<string> FurnitureFaults()
    {
        var things = Things.Select(static thing => thing.Name).ToHashSet();
        foreach (var item in WispItemsDatabase.GetAllItems().Where(static item => item.ID != PlaceableItemData.AnywhereOnTheFloor))
        {
            var name = item is MaterialItemData { Type: var type } ? $"{(type == MaterialType.Wallpaper ? "wall" : "floor")}-{item.DataName}" : item.DataName;
            if (!things.Contains(name))
                yield return FurnitureCheck.Fault(item.ParentSet, item.DataName, "has no pictures.");
        }
    }
}
