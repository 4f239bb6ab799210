using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Tests.Narrative;

public sealed class CastingTests : IDisposable
{
    private readonly string data = Directory.CreateTempSubdirectory("marivel-").FullName;

    [Fact]
    public void A_thousand_casts_break_no_rule()
    {
        using var game = Furnished(4);
        game.Do(() =>
        {
            for (var i = 0; i < 3; i++)
                PetStoreHelper.AddPet("Cat000", $"Cat {i}", PetType.Cat);
            PetStoreHelper.AddPet("Dog000", "Dog", PetType.Dog);
            var (together, seen) = (0, new HashSet<string>());
            for (var i = 0; i < 1000; i++)
            {
                NTimeManager.OverwrittenTime = TimeSpan.FromHours(i);
                var rooms = Cast();
                seen.Add(string.Join(' ', rooms.SelectMany(Everybody).Select(static each => each.Id)));

                Assert.Single(rooms, static room => Everybody(room).Any(static each => Has(each, "MainPartner")));
                Assert.All(rooms, static room =>
                {
                    var people = Everybody(room).OfType<NCharacterActivityData>().SelectMany(static each => each.Characters).ToList();
                    Assert.Equal(people.Distinct(), people);
                    Assert.Contains(people, static each => each.NameText == "MainCharacter");
                    Assert.All(Everybody(room), static each => Assert.True(each.ExclusionDependencies.IsUnlocked(), $"{each} at {NTimeManager.CurrentTime}"));
                    Assert.All(room.FilteredItemActivities, static each =>
                    {
                        Assert.Contains(each.Activity, each.Pivot.SpawnableActivities);
                        Assert.Contains(each.Pivot, each.Item.Data.ActivityPivots);
                    });
                    Assert.Equal(room.FilteredItemActivities.DistinctBy(static each => each.Pivot).Count(), room.FilteredItemActivities.Count);
                });
                var pets = rooms.SelectMany(static room => room.MatchedPetActivities).ToList();
                Assert.Equal(4, pets.Count);
                Assert.Equal(4, pets.DistinctBy(static each => each.Value.PetId).Count());
                Assert.All(pets, static each => Assert.Equal(each.Key.PetType, each.Value.PetType));
                Assert.All(rooms, static room => Assert.Single(room.MatchedPetActivities));
                together += rooms.Any(static room => room.FilteredItemActivities.Count(static each => each.BelongsToCoupleItem) == 2) ? 1 : 0;
            }

            // By day a bed is nothing to share.
            Assert.InRange(together, 690, 820);
            Assert.True(seen.Count > 970);
        });
    }

    [Fact]
    public void In_a_week_everybody_sleeps_at_night_and_nothing_is_done_twice_on_a_floor()
    {
        using var game = Furnished(4);
        game.Do(() =>
        {
            var (seen, house) = (new HashSet<string>(), MarivelGameManager.RoomSavedData!);
            house.Layouts[0].Placeables.Add(new SavedPlaceableData { PlaceableGUID = WispItemsDatabase.GetItemByName("honey-tv")!.UniqueID });
            MarivelGameManager.RoomSavedData = house;
            for (var hour = 0; hour < 7 * 24; hour++)
            {
                NTimeManager.OverwrittenTime = TimeSpan.FromHours(hour);
                var rooms = Cast();
                var people = rooms.SelectMany(Everybody).Where(static each => Has(each, "MainCharacter") || Has(each, "MainPartner")).ToList();
                seen.UnionWith(people.Select(static each => each.Pose));

                Assert.Equal(5, people.Count);
                if (NTimeManager.CurrentTime.Hour is >= 6 and < 23)
                {
                    var doings = people.Where(static each => !each.ExclusionDependencies.IsRest).Select(static each => each.Pose).ToList();
                    Assert.Equal(doings.Distinct(), doings);
                    continue;
                }
                Assert.All(people, static each => Assert.True(each.Pose is "Sleep" or "Doze", $"{each} at {NTimeManager.CurrentTime}"));
                Assert.All(rooms, static room =>
                {
                    var beds = room.LoadedItems.Sum(static item => item.Data.ActivityPivots.Count(static pivot => pivot.SpawnableTags.Contains(ActivityTag.Bed)));
                    var sleepers = Everybody(room).Count(static each => each.Pose == "Sleep" && each is not PetActivityData);
                    Assert.Equal(Math.Min(beds, room.CanPartnerBe ? 2 : 1), sleepers);
                });
            }
            Assert.Contains("WatchTv", seen);
            Assert.Contains("Water", seen);
        });
    }

    [Fact]
    public void Guests_look_at_every_room_before_two_crowd_one_and_wake_nobody()
    {
        using var game = Furnished(4);
        game.Do(() =>
        {
            TutorialManager.ForceFinishFirstLaunch();
            LevelProgression.PlayerLevel = 3;
            var most = 0;
            for (var hour = 0; hour < 4 * 7 * 24; hour++)
            {
                NTimeManager.OverwrittenTime = TimeSpan.FromHours(hour);
                var rooms = Cast();
                most = Math.Max(most, rooms.Sum(Guests));
                Assert.False(rooms.Any(static room => Guests(room) > 1) && rooms.Any(static room => Guests(room) == 0 && !HasSleepers(room)), $"{NTimeManager.CurrentTime}");
                Assert.DoesNotContain(rooms, static room => Guests(room) > 0 && HasSleepers(room));
            }
            Assert.Equal(3, most);
        });

        static int Guests(LoadedRoom room) => Everybody(room).Count(static each => each.DataName.EndsWith("_Visit", StringComparison.Ordinal));

        static bool HasSleepers(LoadedRoom room) =>
            Everybody(room).Any(static each => each is CharacterActorActivityData { Tags: var tags } and not PetActivityData && tags.Contains(ActivityTag.Bed));
    }

    [Fact]
    public void Nobody_sleeps_through_the_first_visit_at_any_hour()
    {
        using var game = Furnished(1);
        game.Do(() =>
        {
            for (var hour = 0; hour < 7 * 24; hour++)
            {
                NTimeManager.OverwrittenTime = TimeSpan.FromHours(hour);
                TutorialManager.BeginFirstVisit();
                var couple = Cast().SelectMany(Everybody).Where(static each => Has(each, "MainCharacter") || Has(each, "MainPartner")).ToList();
                Assert.Equal(2, couple.Count);
                Assert.All(couple, static each => Assert.False(each.Pose is "Sleep" or "Doze" or "LieIn", $"{each} at {NTimeManager.CurrentTime}"));
            }
        });
    }

    [Fact]
    public void Whoever_leaves_the_game_open_after_moving_in_sleeps_from_the_second_night_on()
    {
        using var game = Furnished(1);
        game.Do(() =>
        {
            NTimeManager.OverwrittenTime = TimeSpan.FromHours(14);
            TutorialManager.BeginFirstVisit();
            Assert.Equal([false, false, true, true], Enumerable.Range(0, 2).SelectMany(night =>
            {
                NTimeManager.OverwrittenTime = TimeSpan.FromHours(24 * night + 16);
                return Cast().SelectMany(Everybody).Where(static each => Has(each, "MainCharacter") || Has(each, "MainPartner")).Select(static each => each.Pose is "Sleep" or "Doze");
            }));
        });
    }

    [Fact]
    public void At_night_the_partner_finds_the_only_bed_of_a_floor()
    {
        using var game = new Play(() => MarivelGameManager.RoomSavedData = new NRoomsData
        {
            Layouts = [new NRoomLayout(), Assets.Load<NShowroomData>("Rooms/Starter")!.Layout, new NRoomLayout()],
        }, at: "2024-03-05 01:00");
        game.Do(() =>
        {
            for (var i = 0; i < 20; i++)
                Assert.Contains(Cast().SelectMany(Everybody), static each => Has(each, "MainPartner") && each.Pose == "Sleep");
            MarivelGameManager.RoomSavedData = new NRoomsData { Layouts = [new NRoomLayout(), new NRoomLayout()] };
            Assert.Contains(Cast().SelectMany(Everybody), static each => Has(each, "MainPartner") && each.Pose == "Doze");
        });
    }

    [Theory]
    [InlineData("", "2026-12-18 10:00:00", 0)]
    [InlineData("""{"lastGenerationDate":"12/18/2026 10:59:59"}""", "2026-12-18 10:59:59", 1)]
    [InlineData("""{"lastGenerationDate":"12/18/2026 10:59:59"}""", "2026-12-18 11:00:00", 0)]
    [InlineData("""{"lastGenerationDate":"12/18/2026 11:00:00"}""", "2026-12-18 11:00:01", 3599)]
    [InlineData("""{"lastGenerationDate":"12/18/2026 11:30:00"}""", "2026-12-17 12:00:00", 0)]
    [InlineData("""{"lastGenerationDate":"12/31/9999 23:59:59"}""", "9999-12-31 23:00:00", 3600)]
    [InlineData("""{"lastGenerationDate":"some day"}""", "2026-12-18 10:00:00", 0)]
    [InlineData("{{", "2026-12-18 10:00:00", 0)]
    public void Everybody_stays_until_the_next_full_hour(string stored, string now, int seconds)
    {
        using var play = new Play(at: now);
        play.Device.Preferences.Set("WispItemActivitiesLoader_StoredData", stored);
        play.Do(() =>
        {
            Assert.Equal(seconds, WispActivitiesLoader.LeftTimeForGeneration.TotalSeconds);
            WispActivitiesLoader.ResetLeftTimeForGeneration();
            Assert.True(WispActivitiesLoader.HasTimePassedForNewSeed());
        });
        Assert.All(play.Errors, static text => Assert.StartsWith("This is no StoredData: {{", text));
    }

    [Fact]
    public void Of_more_pets_than_there_is_to_do_the_newest_is_always_seen_and_the_others_take_turns()
    {
        using var game = Furnished(10);
        game.Do(static () =>
        {
            for (var i = 0; i < 20; i++)
                PetStoreHelper.AddPet("Cat000", $"Cat {i}", PetType.Cat);
            var newest = PetStoreHelper.GetPets()[^1].PetId;
            var seen = new HashSet<string>();
            for (var hour = 0; hour < 72; hour++)
            {
                NTimeManager.OverwrittenTime = TimeSpan.FromHours(hour);
                var here = Cast().SelectMany(static room => room.MatchedPetActivities.Values).Select(static pet => pet.PetId).ToList();
                Assert.Contains(newest, here);
                seen.UnionWith(here);
            }
            Assert.Equal(20, seen.Count);
        });
    }

    [Fact]
    public void A_house_of_32_rooms_is_cast_in_an_instant()
    {
        using var game = Furnished(32);
        game.Do(() =>
        {
            for (var i = 0; i < 60; i++)
                PetStoreHelper.AddPet("Cat000", $"Cat {i}", PetType.Cat);
            SavedActivities.Generate();
            var best = Enumerable.Range(0, 40).Min(static _ =>
            {
                WispActivitiesLoader.ResetLeftTimeForGeneration();
                var clock = System.Diagnostics.Stopwatch.StartNew();
                SavedActivities.Generate();
                return clock.Elapsed.TotalMilliseconds;
            });
            // 7 ms on a quiet machine; a busy one takes ten times as long.
            Assert.True(best < 200, $"{best} ms");
        });
    }

    [Fact]
    public void Those_who_come_by_themselves_stay_and_bring_one_more_of_their_kind_at_most()
    {
        using var play = WithActivities("""
            { "id": 1001, "type": "CharacterActor", "characters": [], "spawnMode": "Floor", "hours": [[0, 23]], "automaticActivityConfig": { "canAppearAutomatically": true, "canBeMultipleInstances": true } },
            { "id": 1002, "type": "CharacterActor", "characters": [], "spawnMode": "Floor", "hours": [[0, 23]], "automaticActivityConfig": { "canAppearAutomatically": true, "timeBetweenAppearances": { "value": 2, "type": "Hours" } } },
            """);
        play.Do(static () =>
        {
            Assert.Equal((1, 1), Appear(0));
            Assert.Equal((2, 1), Appear(3));
            Assert.Equal((2, 0), Appear(4));
            Assert.Equal((2, 0), Appear(9));
            AutomaticActivitiesManager.AddActivity(NActivityDatabase.GetActivityById(1002)!, 1);
            Assert.Equal((2, 1), Appear(12));
        });

        static (int Guests, int Shy) Appear(int hour)
        {
            NTimeManager.OverwrittenTime = TimeSpan.FromHours(hour);
            var here = AutomaticActivitiesManager.Appear([new LoadedFloor([new LoadedRoom(0, []), new LoadedRoom(1, [])])], 0);
            Assert.Equal(here.Count, here.DistinctBy(static each => each.RoomID).Count());
            var saved = SaveManager.GetPersistentVariable("User", "AutomaticActivitiesData", "");
            return (saved.Split("1001").Length - 1, saved.Split("1002").Length - 1);
        }
    }

    [Fact]
    public void Of_all_scenes_with_the_same_people_one_is_shown_and_that_of_the_season_comes_first()
    {
        using var play = WithActivities("""
            { "id": 1001, "type": "Character", "characters": ["Rosa"], "hours": [[0, 23]] },
            { "id": 1002, "type": "Character", "characters": ["Rosa"], "hours": [[0, 23]] },
            { "id": 1003, "type": "Character", "characters": ["Otto", "Mei"], "hours": [[0, 23]] },
            { "id": 1004, "type": "Character", "characters": ["Mei"], "hours": [[0, 23]], "prioritizeWhenDateModifierIsInRange": true },
            """);
        play.Do(static () =>
        {
            var seen = Enumerable.Range(0, 50)
                .Select(static _ => string.Join(' ', HouseCast.Draw(NActivityDatabase.GetAllActivities()).Select(static each => each.Activity.Id).Order()))
                .Distinct()
                .Order();
            Assert.Equal(["1001 1004", "1002 1004"], seen);
        });
    }

    /// <summary>A game with other activities than the authored ones.</summary>
    private Play WithActivities(string rows)
    {
        foreach (var file in new[] { "SaveManager/CollectionsNew.json", "PlotCharacters/CharactersRecord.json", "WispItems/WispItemsDatabase.json" })
        {
            Directory.CreateDirectory(Path.Combine(data, Path.GetDirectoryName(file)!));
            File.Copy(Path.Combine(Play.AuthoredData, file), Path.Combine(data, file));
        }
        Directory.CreateSymbolicLink(Path.Combine(data, "Balance"), Path.Combine(Play.AuthoredData, "Balance"));
        File.WriteAllText(
            Path.Combine(Directory.CreateDirectory(Path.Combine(data, "ActivityDatabase")).FullName, "ActivityDatabase.json"),
            $$"""[{ "id": 1, "dataName": "House", "activities": [{{rows}}] }]""");
        return new Play(data: data);
    }

    private static Play Furnished(int rooms) => new(() =>
    {
        var showrooms = WispItemsDatabase.Sets.SelectMany(static set => set.ShowRoomList).ToArray();
        MarivelGameManager.RoomSavedData = new NRoomsData { Layouts = [.. Enumerable.Range(0, rooms).Select(room => showrooms[room % showrooms.Length].Layout)] };
    });

    private static IReadOnlyList<LoadedRoom> Cast()
    {
        var floors = SavedActivities.FloorsOf(MarivelGameManager.RoomSavedData!);
        WispActivitiesLoader.ResetLeftTimeForGeneration();
        WispActivitiesLoader.LoadActivities(floors);
        return floors[0].LoadedRooms;
    }

    private static IEnumerable<NActivityData> Everybody(LoadedRoom room) => room.FilteredItemActivities.Select(static each => each.Activity).Concat(room.FilteredFloorActivities);

    public void Dispose() => Directory.Delete(data, recursive: true);

    private static bool Has(NActivityData activity, string name) => activity is NCharacterActivityData acted && acted.HasZellCharacter(name);
}
