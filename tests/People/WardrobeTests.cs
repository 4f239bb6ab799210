using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Game.Rewards;
using Marivel.Tests.House;

namespace Marivel.Tests.People;

public sealed class WardrobeTests
{
    [Theory]
    [InlineData("Shirt_264", "2024-03-24", false)]
    [InlineData("Shirt_264", "2024-04-20", false)]
    [InlineData("Shirt_264", "2024-04-21", true)]
    [InlineData("Shirt_264", "2024-12-31", true)]
    [InlineData("Shirt_250", "2024-04-21", false)]
    [InlineData("Shirt_250", "2024-12-10", false)]
    [InlineData("Shirt_250", "2024-12-30", true)]
    [InlineData("Shirt_249", "2024-12-10", true)]
    public void What_belongs_to_a_collection_is_drawn_only_once_its_feast_is_over(string cloth, string day, bool isDrawn)
    {
        using var play = new Play(at: day + " 23:30");
        Assert.Equal(isDrawn, play.Ask(() => Wardrobe.ForDraws().Any(each => each.Name == cloth)));
    }

    [Fact]
    public void What_only_visitors_have_is_never_drawn()
    {
        var data = Directory.CreateTempSubdirectory("marivel-wardrobe-");
        foreach (var entry in Directory.EnumerateFileSystemEntries(Play.AuthoredData))
            File.CreateSymbolicLink(Path.Combine(data.FullName, Path.GetFileName(entry)), entry);
        var wardrobe = Path.Combine(data.FullName, "wardrobe.json");
        var rows = File.ReadAllText(wardrobe);
        File.Delete(wardrobe);
        File.WriteAllText(wardrobe, rows.Replace("\"name\": \"Shirt_249\",", "\"name\": \"Shirt_249\", \"break\": true,"));
        using (var play = new Play(data: data.FullName))
            Assert.False(play.Ask(() => Wardrobe.ForDraws().Any(static cloth => cloth.Name == "Shirt_249")));
        data.Delete(recursive: true);
    }

    [Fact]
    public void A_box_of_clothes_holds_what_may_be_drawn_until_nothing_is_left()
    {
        using var game = Home.Of(1, at: "2024-12-12 09:00");
        game.WaitFor(() => Announcements.AreOver, 5);
        var (drawn, kept) = game.Ask(static () => (Wardrobe.ForDraws(), EventClothesData.All.Single(static each => each.IsAvailable()).Clothes));
        game.Do(() => MarivelGameManager.LootboxManager.OpenRandomClothing(drawn.Count));
        Assert.Equal(0, game.Ask(() => MarivelGameManager.LootboxManager.SpecialClothingLeft));
        Assert.All(drawn, cloth => Assert.True(game.Ask(() => cloth.GetInventoryItem()!.IsUnlocked())));
        Assert.All(kept, cloth => Assert.False(game.Ask(() => TradingManager.TradingObject.GetProductByName(cloth, out _)!.GetInventoryItem()!.IsUnlocked())));
    }
}
