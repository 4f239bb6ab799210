using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Tests.Items;

public sealed class CatalogueTests
{
    [Fact]
    public void Broken_links_are_named_by_file_and_line()
    {
        var data = Directory.CreateTempSubdirectory("marivel-data-").FullName;
        foreach (var file in Directory.EnumerateFiles(Play.AuthoredData, "*.json", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(data, Path.GetRelativePath(Play.AuthoredData, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.WriteAllText(copy, File.ReadAllText(file)
                .Replace("\"1002_honey-house-bed_name\"", "\"gone\"")
                .Replace("\"number\": 1003,", "\"number\": 1001,")
                .Replace("{ \"id\": \"honey-first-chair\", \"at\": [4, 3]", "{ \"id\": \"honey-first-chair\", \"at\": [5, 5]"));
        }
        using var play = new Play(data: data);
        var faults = play.Ask(FurnitureCheck.Faults);
        Directory.Delete(data, recursive: true);
        Assert.Equal(
            [
                "sets/honey.json:11: honey-house-bed has no text '1002_honey-house-bed_name'.",
                "sets/honey.json:12: honey-brass-bed another piece has this number, name or GUID.",
                "sets/honey.json:12: honey-brass-bed has no text '1001_honey-brass-bed_name'.",
                "Rooms/Starter.json:10: honey-first-chair does not fit there.",
            ],
            faults);
    }

    [Fact]
    public void A_piece_is_found_by_each_of_its_names_and_has_all_that_follows_from_its_row()
    {
        using var play = new Play();
        play.Do(() =>
        {
            var bed = WispItemsDatabase.GetItemByID(1001)!;
            Assert.Same(bed, WispItemsDatabase.GetItemByUniqueID("268a3fca2e5ca4743ab57ae8f6cb24cf"));
            Assert.Null(WispItemsDatabase.GetItemByUniqueID("268a3fca-2e5c-a474-3ab5-7ae8f6cb24cf"));
            Assert.Same(bed, WispItemsDatabase.GetItemByName("bed"));
            Assert.Equal(("1001_honey-bed_name", 1001, 180, 72), (bed.NameKey, bed.GetInventoryItem().Id, bed.GetProduct()!.CostAmmount, bed.GetProduct()!.SellAmmount));
            Assert.Equal(180, MarivelGameManager.BalanceManager.FurnitureData[1001].Cost);
            bed.IsNew = true;
            Assert.Equal((true, 1), (bed.IsNew, Device.Current.Preferences.GetInt("NewItem_1001")));
        });
    }

    [Theory]
    [InlineData("2024-09-04", "Castle")]
    [InlineData("2024-11-30 23:59", "Castle Pumpkin")]
    [InlineData("2024-12-01", "Castle")]
    [InlineData("2024-08-31 23:59", "Castle Reef")]
    public void Some_sets_come_only_in_their_season(string date, string sets)
    {
        using var play = new Play(at: date);
        Assert.Equal(sets, string.Join(' ', play.Ask(WispItemsDatabase.GetDateReadyGachaSets)));
    }

    [Fact]
    public void Draws_end_however_little_there_is_to_draw_from()
    {
        using var play = new Play();
        play.Do(() =>
        {
            var all = WispItemsDatabase.GetAllItems();
            Assert.Empty(WispItemsDatabase.GetRandomUnlockedItemList(3, all));
            Assert.Empty(WispItemsDatabase.GetRandomUnlockedItemList(0));
            var floors = WispItemsDatabase.GetRandomUnlockedItemList(1000, null, WispItemType.Material, MaterialType.Floor);
            Assert.Equal(22, floors.Distinct().Count());
            Assert.NotNull(WispItemsDatabase.GetRandomUnlockedItem(all));
            Assert.All(
                Enumerable.Range(0, 50),
                _ => Assert.NotEqual(WispItemRarity.Common, WispItemsDatabase.GetRandomItemFromGachaSet(WispItemsDatabase.GetSetByName("Castle")!, [])!.Rarity));
            LevelProgression.PlayerLevel = 50;
            Assert.All(Enumerable.Range(0, 50), _ => Assert.NotEmpty(WispItemsDatabase.GetAmazingShowroomSets()));
        });
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(3, 3)]
    [InlineData(99, 9)]
    public void Probabilities_reach_up_to_the_players_level(int level, int count)
    {
        using var play = new Play();
        var probabilities = play.Ask(() => MarivelGameManager.BalanceManager.ShowroomSetProbability.ProbabilitiesByLevel(level));
        Assert.Equal((count, 1f), (probabilities.Length, MathF.Round(probabilities.Sum(), 4)));
    }

    [Theory]
    [InlineData(0.5f, 0)]
    [InlineData(0.51f, 1)]
    [InlineData(0.9f, -1)]
    public void The_first_place_whose_sum_reaches_the_draw_wins(float drawn, int place) => Assert.Equal(place, Odds.Find([0.5f, 0.3f], drawn));
}
