namespace Marivel.Tests.Core;

public sealed class DataTests : IDisposable
{
    private readonly string data = Directory.CreateTempSubdirectory("marivel-data-").FullName;

    /// <summary>Each part of the game brings checks of its own.</summary>
    [Fact]
    public void Nothing_is_wrong_with_the_authored_data()
    {
        using var play = new Play();
        var faults = play.Ask(DataCheck.All);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory]
    [InlineData("pictures/surfaces/floor-cabin-floor.webp", "", "", @"pictures/index\.json:\d+: pictures/surfaces/floor-cabin-floor\.webp is missing\.")]
    [InlineData("sounds/Tap.ogg", "", "", @"AudioManager/AudioDatabase\.json:\d\d: there is no file 'sounds/Tap'\.")]
    [InlineData("texts/Quests.json", "\"Quest_BuyFurniture\"", "\"Gone\"", @"Data/Quests\.json:4: there is no text 'Quest_BuyFurniture'\.")]
    [InlineData("texts/House.json", "\"es\"", "\"fr\"", @"texts/House\.json:\d: \w+ has no text in es\.")]
    [InlineData("texts/Wardrobe.json", "\"Shirt_001\"", "\"Gone\"", @"wardrobe\.json:55: Shirt_001 has no text or no recipe\.")]
    [InlineData("texts/Dialogues.json", "\"Rosa_description\"", "\"Gone\"", @"PlotCharacters/CharactersRecord\.json:6: there is no text 'Rosa_description'\.")]
    [InlineData("sets/honey.json", "\"Stage\"", "\"Photo\"", @"ActivityDatabase/ActivityDatabase\.json:\d+: 1115_MainCharacter_Piano takes place on furniture that does not exist\.")]
    [InlineData("ActivityDatabase/ActivityDatabase.json", "\"honey-tv\"", "\"honey-radio\"", @"ActivityDatabase/ActivityDatabase\.json:\d+: 1111_MainCharacter_WatchTv needs 'honey-radio', which does not exist\.")]
    [InlineData("ActivityDatabase/ActivityDatabase.json", "[-2.2, -0.7]", "[-3.2, 0.9]", @"ActivityDatabase/ActivityDatabase\.json:\d+: 1738_Emil_Street stands before the gift box\.")]
    [InlineData("ActivityDatabase/ActivityDatabase.json", "\"music\": \"Sock\"", "\"music\": \"Minigame_Sock\"", @"ActivityDatabase/ActivityDatabase\.json:\d+: 'Minigame_Sock' is no music that goes round\.")]
    [InlineData("sets/reef.json", "\"Fish\", ", "", @"sets: Reef needs five colours and three signs\.")]
    [InlineData("Data/IAPEventClothes/Easter.json", "\"hat_314\"", "\"hat_999\"", @"Data/IAPEventClothes: Collection_Easter holds 'hat_999', which does not exist\.")]
    [InlineData("PlotFlowcharts/Cat.talk", "== Eating 1061_Cat_Eat", "== Eating", @"Cat\.talk:\d+: nothing leads to Eating\.")]
    public void What_is_removed_is_missed_by_file_and_line(string file, string before, string after, string fault)
    {
        LinkAllBut(file);
        if (before != "")
            File.WriteAllText(Path.Combine(data, file), File.ReadAllText(Path.Combine(Play.AuthoredData, file)).Replace(before, after));
        using var play = new Play(data: data);
        Assert.Contains(play.Ask(DataCheck.All), found => System.Text.RegularExpressions.Regex.IsMatch(found, $"^{fault}$"));
    }

    public void Dispose() => Directory.Delete(data, recursive: true);

    private void LinkAllBut(string file)
    {
        for (var (folder, left) = ("", file); left != ""; left = left.Contains('/') ? left[(left.IndexOf('/') + 1)..] : "")
        {
            var own = left.Split('/')[0];
            Directory.CreateDirectory(Path.Combine(data, folder));
            foreach (var other in Directory.EnumerateFileSystemEntries(Path.Combine(Play.AuthoredData, folder)).Where(other => Path.GetFileName(other) != own))
                File.CreateSymbolicLink(Path.Combine(data, folder, Path.GetFileName(other)), other);
            folder = Path.Combine(folder, own);
        }
    }
}
