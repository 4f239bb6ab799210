using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Look;
using Marivel.Look.People;

namespace Marivel.Tests.Narrative;

public sealed class CatalogueTests
{
    [Fact]
    public void Activities_are_found_by_number_name_and_what_they_need()
    {
        using var play = new Play();
        play.Do(() =>
        {
            Assert.Equal("(1050) 1050_MainCharacter_Stand", NActivityDatabase.GetActivityById(1050)!.FullDataName);
            Assert.All(new[] { 999, 1999, -5, 2050 }, static id => Assert.Null(NActivityDatabase.GetActivityById(id)));
            Assert.Equal(1229, NActivityDatabase.GetActivityByName("1229_Cat_Bed")!.Id);
            Assert.Equal([1229, 1232], ActivityTagsUtility.FindActivitiesWithTags([ActivityTag.PetBed]).Select(static activity => activity.Id));
            Assert.Empty(ActivityTagsUtility.FindActivitiesWithTags([]));
            Assert.All(NActivityDatabase.GetAllActivities().OfType<NCharacterActivityData>(), static activity => Assert.NotNull(ActivityTemplates.Make(activity).Owner));
        });
    }

    [Fact]
    public void Whoever_closes_a_hand_holds_something()
    {
        using var play = new Play();
        play.Do(static () => Assert.All(
            NActivityDatabase.GetAllActivities().Select(static activity => ActivityTemplates.Make(activity).Owner).OfType<Figure>()
                .Where(static person => Grip.Holding == person.Pose.LeftHand || Grip.Holding == person.Pose.RightHand),
            static person => Assert.NotNull(person.Pose.Prop ?? person.Person.Item)));
    }

    [Theory]
    [InlineData("012_Park", 12)]
    [InlineData("Park_012", -1)]
    [InlineData("99999999999_Park", 0)]
    public void Scenes_are_numbered_by_their_names(string name, int id)
    {
        using var play = new Play();
        Assert.Equal(id, play.Ask(() => NSceneData.GetIdFromSceneName(name)));
        Assert.Equal(id == 0 ? 1 : 0, play.Errors.Count);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("\"locked\": true", false)]
    [InlineData("\"variables\": [\"Tutorial:TutorialEnd = true\"]", false)]
    [InlineData("\"optionalVariables\": [\"Tutorial:TutorialEnd = true\", \"Tutorial:TutorialEnd = false\"]", true)]
    public void A_scene_opens_when_all_conditions_and_one_of_the_others_hold(string rules, bool isUnlocked)
    {
        using var play = new Play();
        var row = System.Text.Json.JsonSerializer.Deserialize<SceneRow>($$"""{ "id": 1, "dataName": "Park", "activities": [], {{rules}} }""", Assets.Options)!;
        Assert.Equal(isUnlocked, play.Ask(() => new NSceneData(row).Exclusions.IsUnlocked()));
    }
}
