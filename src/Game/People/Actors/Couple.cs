using Marivel.Game.Narrative;
using Marivel.Look.People;

namespace Marivel.Game.People;

/// <summary>Makes the two people whom the player dresses.</summary>
public static class Couple
{
    private static readonly Person main = new() { Features = new() { Iris = "#3E9C8F" } };
    private static readonly Person partner = new() { Build = Build.Neutral with { Height = 1.02f }, Features = new() { Iris = "#5A7FB5" } };

    /// <summary>Whoever sleeps at home doesn't begin a talk.</summary>
    public static bool IsPartnerAsleep => IsAsleep(GivenNames.Partner);

    /// <summary>Nor do they answer in one.</summary>
    public static bool IsMainCharacterAsleep => IsAsleep(GivenNames.MainCharacter);

    public static NWispActorActivityController MainCharacter(NActivityData? activity = null) =>
        Make("MainCharacter", main, GivenNames.MainCharacter, "MainCharacterVisualConfigs", activity);

    public static NWispActorActivityController Partner(NActivityData? activity = null) =>
        Make("MainPartner", partner, GivenNames.Partner, "PartnerVisualConfigs", activity);

    private static bool IsAsleep(string name) => Scenes.FindAll<NWispActorActivityController>().Exists(each =>
        each.CharacterName == name && each.Owner is Figure { Pose.Expression: Expression.Sleep });

    private static NWispActorActivityController Make(string name, Person person, string givenName, string outfit, NActivityData? activity)
    {
        var actor = new NWispActorActivityController { Data = activity, Character = CharactersAssetRecord.GetCharacter(name), CharacterName = givenName };
        actor.SetupCharacterVisualConfigurationVars("User", outfit);
        new Figure(person, name).Add(actor);
        return actor;
    }
}
