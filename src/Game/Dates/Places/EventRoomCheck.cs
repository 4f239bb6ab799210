using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Look.People;

namespace Marivel.Game.Dates;

/// <summary>Finds places for dates that are not as they should be, or lack something that goes by their name.</summary>
internal sealed class EventRoomCheck() : DataCheck(static () =>
    from room in EventRoomDataDatabase.Rooms
    let path = $"{EventRoomData.SavePathInResources}/{room.RoomName}"
    from fault in FurnitureCheck.RoomFaults(path, new NShowroomData(room.Wallpaper, room.Floor, room.Pieces)).Concat(Faults(room).Select(fault => $"{path}.json:1: {fault}"))
    select fault)
{
    /// <summary>Light that is weaker never falls by day.</summary>
    private const byte Dusk = 0xE8;

    private static IEnumerable<string> Faults(EventRoomData room)
    {
        if (!Guid.TryParseExact(room.UniqueID, "N", out _) || EventRoomDataDatabase.FindRoomByUniqueID(room.UniqueID) != room)
            yield return "needs a uniqueID of its own with 32 digits.";
        if (room.Outdoors is { } place && !Pictures.Has(place))
            yield return $"there is no picture '{place}'.";
        if (room is { Outdoors: not null, AwaitsDark: false, Light.Green: < Dusk })
            yield return "is dark, so it must await that.";
        foreach (var key in new[] { room.NameKey, room.CaptionKey })
        {
            if (!Localization.KeyExist(key))
                yield return $"has no text '{key}'.";
        }
        if (!File.Exists(Assets.File($"{CustomizedMomentData.Folder}{room.Moment}.json"))
            || InventoriesRecord.GetInventoryDictionary(eInventoryType.CustomMoments)?.GetItemByName(room.Moment) is null)
            yield return $"has no photo '{room.Moment}'.";
        else if (Assets.Load<CustomizedMomentData>(CustomizedMomentData.Folder + room.Moment)?.Layout.Background.IsUnderTodaysSky == !room.IsUnderTodaysSky)
            yield return $"and '{room.Moment}' lie under different skies.";
        foreach (var guest in room.People.Where(static guest => guest.Activity(sits: false) is null && guest.Activity(sits: true) is null))
            yield return $"{guest.Who} never goes out.";
        if (room.People.Count(static guest => guest.Who is "Main" or "Partner") != 2)
            yield return "the couple must be there.";
        foreach (var pose in room.People.Select(static guest => guest.Pose)
            .Concat(room.Stage.Values.SelectMany(static changes => changes).Select(static change => change.Pose))
            .OfType<string>())
        {
            if (PoseSet.Find(pose) is null)
                yield return $"there is no pose '{pose}'.";
        }
        foreach (var (name, changes) in room.Stage)
        {
            foreach (var poses in changes.Where(static change => change.Pose is not null).OrderBy(static change => change.Late).GroupBy(static change => change.Who))
            {
                if (PoseSet.Find(poses.Last().Pose!) is { Swings: PoseSet.Always } or { Prop: not null })
                    yield return $"after '{name}' {poses.Key} never comes to rest.";
            }
        }
        foreach (var row in room.Prizes.Where(static row => row.Prize is EventRoomItemPrize { ItemData: null } or EventRoomClothPrize { Product: null }))
            yield return $"{row.Piece}{row.Cloth} can't be won.";
        foreach (var name in room.ClosetClothesForAds.Where(static name => InventoriesRecord.GetInventoryDictionary(eInventoryType.CharacterCloth)?.GetItemByName(name) is null))
            yield return $"there is no garment '{name}'.";
        foreach (var fault in room.Begins.Keys.SelectMany(Condition.Faults))
            yield return fault;
        if (FlowchartAssetRecord.GetAssetByKey(room.Flowchart) is not { } talk)
        {
            yield return $"has no talk '{room.Flowchart}'.";
            yield break;
        }
        foreach (var change in new TalkWays(talk).All()
            .OfType<GameCommand>()
            .Where(static command => command.Name == "Stage")
            .Select(static command => command.Settings[0])
            .Concat(room.Begins.Values))
        {
            if (!room.Stage.ContainsKey(change) && StageEffect.Find(change) is null)
                yield return $"nothing happens at '{change}'.";
        }
        foreach (var speaker in new TalkWays(talk).All().OfType<ZellSay>().Select(static line => line.Speaker).Distinct())
        {
            if (speaker is not ("You" or "Partner" or ZellSay.Narrator) && room.People.All(guest => guest.Who != speaker))
                yield return $"{speaker} speaks, but isn't there.";
        }
    }
}
