using Marivel.Game.People;
using Marivel.Look;

namespace Marivel.Tests.People;

public sealed class OutfitTests : IDisposable
{
    private readonly Play play = new();

    [Fact]
    public void Everything_in_the_wardrobe_has_a_recipe_and_numbers_of_its_own()
    {
        var wardrobe = play.Ask(() => ActorConfigurationHelper.GetConfigurationForActor(ActorConfigurationHelper.People)!);
        Assert.All(Marivel.Look.People.Wardrobe.All, garment => Assert.NotNull(wardrobe.GetDataByName(garment.Name)));
        Assert.DoesNotContain(play.Log, line => line.Level == LogLevel.Error);
        Assert.All(OutfitSlot.All, slot => Assert.True(slot.Holds(wardrobe.GetDataById(slot.DefaultConfiguration)!.ConfigurationName)));
        Assert.All(wardrobe.ConfigurationsData, each => Assert.NotNull(OutfitSlot.Of(each.ConfigurationName)));
    }

    [Theory]
    [InlineData("""{"configIds":[11,0,8,20,21]}""", """{"configIds":[11,0,8,20,21,136,226,638,1363]}""")]
    [InlineData("""{"configIds":[11,0,8,2240,21,2310,987654]}""", """{"configIds":[11,0,8,2240,21,2310,226,638,1363]}""")]
    [InlineData("""{"configIds":[11,0,8,20,21,136,226,638,1376]}""", """{"configIds":[11,0,8,20,21,136,226,638,1376]}""")]
    [InlineData("nonsense", """{"configIds":[11,0,8,20,21,136,226,638,1363]}""")]
    public void An_outfit_is_completed_and_saved_in_the_order_of_dressing(string saved, string savedAgain)
    {
        play.Do(() =>
        {
            SaveManager.SetPersistentVariable("User", "PartnerVisualConfigs", saved);
            var actor = OnStage(Couple.Partner());
            actor.LoadVisualData();
            actor.SaveVisualData();
            Assert.Equal(savedAgain, SaveManager.GetPersistentVariable("User", "PartnerVisualConfigs", ""));
        });
        Assert.Equal(saved == "nonsense" ? 1 : 0, play.Errors.Count);
    }

    [Fact]
    public void What_is_tried_on_is_seen_at_once_and_elsewhere_once_it_is_saved() => play.Do(() =>
    {
        var actor = OnStage(Couple.MainCharacter());
        actor.LoadConfigurationByName("Shirt_000", ClothSelectionType.Shirt);
        Assert.False(actor.HasChanges);
        actor.LoadConfigurationByName("hat_310", ClothSelectionType.Hat);
        actor.LoadConfigurationByName("faceDecoColor_Red", ClothSelectionType.FaceDecoColor);
        Assert.True(actor.HasChanges);
        Assert.Equal("hat_310", Person(actor).Hat?.Name);
        Assert.Equal("HairColor_Red", Person(actor).DecoColor?.Name);
        actor.LoadConfigurationByName("No FaceDecoColor", ClothSelectionType.FaceDecoColor);
        Assert.Null(Person(actor).DecoColor);
        actor.LoadConfigurationByName("faceDecoColor_Brown", ClothSelectionType.FaceDecoColor);
        Assert.Equal("HairColor_Brown", Person(actor).DecoColor?.Name);

        var other = OnStage(Couple.MainCharacter());
        other.LoadVisualData();
        Assert.NotEqual("hat_310", Person(other).Hat?.Name);
        actor.SaveVisualData();
        other.LoadVisualData();
        Assert.Equal(Person(actor), Person(other));

        var dressedBefore = Couple.MainCharacter();
        dressedBefore.LoadVisualData();
        Assert.Equal(Person(actor), Person(OnStage(dressedBefore)));
    });

    [Theory]
    [InlineData(BodyConfigMask.Cloth, "Cloth_c_torso", true)]
    [InlineData(BodyConfigMask.Cloth | BodyConfigMask.ClothHat, "Cloth_c_torso", false)]
    [InlineData(BodyConfigMask.Cloth | BodyConfigMask.Naked, "Cloth_c_torso", true)]
    [InlineData(BodyConfigMask.ClothLayeredSpriteOnly, "Cloth_c_torso", false)]
    [InlineData(BodyConfigMask.Skin, "Cloth_c_torso", false)]
    [InlineData(BodyConfigMask.Cloth, "Nowhere", false)]
    public void A_look_without_a_picture_bares_only_the_layers_that_it_is_for(BodyConfigMask influence, string layer, bool isBared)
    {
        var actor = play.Ask(() => OnStage(Couple.MainCharacter()));
        play.WaitUntilQuiet();
        play.Do(() => actor.LoadVisualConfig(new CharacterVisualConfigurationData(1, "Bare", influence, [new(layer, SKColors.White, null)])));
        play.WaitUntilQuiet();
        Assert.Equal(isBared, play.Ask(() => actor.Owner.FindAll<Sprite>(inactiveToo: true).First(static sprite => sprite.Name == "Cloth_c_torso").Picture is null));
    }

    public void Dispose() => play.Dispose();

    private static NWispActorActivityController OnStage(NWispActorActivityController actor)
    {
        Scenes.Add(actor.Owner);
        return actor;
    }

    private static Marivel.Look.People.Person Person(NWispActorActivityController actor) => ((Figure)actor.Owner).Person;
}
