using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Look.People;
using Marivel.Look.Pets;

namespace Marivel.Game.Memories;

/// <summary>Finds memories that cannot be arranged as they are written.</summary>
internal sealed class MomentCheck() : DataCheck(static () =>
    from name in Directory.EnumerateFiles(Assets.File(CustomizedMomentData.Folder), "*.json").Select(Path.GetFileNameWithoutExtension).Concat(Items()).Distinct()
    from fault in Faults(name)
    select $"{CustomizedMomentData.Folder}{name}.json:1: {fault}")
{
    private static IEnumerable<string> Items() =>
        from type in MomentMemory.Types.Append(eInventoryType.CustomMoments)
        from item in InventoriesRecord.GetInventoryDictionary(type)?.InventoryObjects ?? []
        select item.ObjectName;

    private static IEnumerable<string> Faults(string name)
    {
        if (Assets.Load<CustomizedMomentData>(CustomizedMomentData.Folder + name) is not { Layout: var layout } moment)
            return ["is missing or cannot be read."];
        var room = MomentPlaces.ViewOf(layout.Background.FilterID) is not null || layout.Background.FilterID is MomentPlaces.Garden or MomentPlaces.Home
            ? []
            : Assets.Load<NShowroomData>(layout.Background.FilterID)?.Pieces;
        if (room is null)
            return [$"there is no place '{layout.Background.FilterID}'."];
        var pieces = room.Select(static piece => piece.Id).ToList();
        var seats = pieces.Except(layout.CarriedOut).Concat(layout.Filters.Select(static filter => filter.FilterID));
        return
        [
            .. moment.UniqueId == name ? Array.Empty<string>() : ["its id is not its name."],
            .. moment.RequiredDateModifier.HasGroups || !IsOfSeason(layout.Background.FilterID, name)
                ? Array.Empty<string>()
                : ["shows a place that belongs to a season, so it must, too."],
            .. layout.CarriedOut.Except(pieces).Select(static piece => $"there is no '{piece}' to carry out."),
            .. layout.Filters.Where(static filter => filter.If != "").SelectMany(static filter => Condition.Faults(filter.If)),
            .. layout.CharacterActivities.Where(static each => !Exists(each)).Select(static each => $"nobody can do '{each.ActivityName}'."),
            .. layout.CharacterActivities.Where(each => each.Seat != "" && !seats.Contains(each.Seat.Split('/')[0])).Select(static each => $"there is no '{each.Seat}' to sit on."),
        ];
    }

    /// <summary>Whoever remembers a date was there in its season; what comes by itself has to keep to one.</summary>
    private static bool IsOfSeason(string place, string moment) =>
        WispItemsDatabase.Sets.Any(set => set.IsOfSeason && place == $"Showrooms/{set.DataName}")
        || (MomentPlaces.IsAlwaysGreen(place) && MomentMemory.Types.Any(type => InventoriesRecord.GetInventoryDictionary(type)?.GetItemByName(moment) is not null));

    private static bool Exists(CharacterActivityData activity) => activity.Who switch
    {
        "Pet" => new[] { Cat.Kind, Dog.Kind }.All(kind => kind.Front.Any(posture => posture.Name == activity.How)),
        "Couple" => Pairs.All.Any(pair => pair.Name == activity.How),
        "Main" or "Partner" => PoseSet.Find(activity.How) is not null,
        _ => false,
    };
}
