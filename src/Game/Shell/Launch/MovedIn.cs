using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Shell;

/// <summary>What a new player has done when they come home for the first time, for testers who want to be there at once.</summary>
internal static class MovedIn
{
    private static readonly string[] hers = ["HairStyle_003", "HairColor_Red", "SkinColor_Fair", "Shirt_002", "Pants_002"];
    private static readonly string[] his = ["HairStyle_002", "HairColor_Black", "SkinColor_Brown", "Shirt_001", "Pants_001"];

    public static void Write()
    {
        var preferences = Device.Current.Preferences;
        preferences.Set("PlayerAge", 30);
        preferences.Set("HasShowngGDPR", 1);
        TutorialManager.ForceFinish(TutorialKeys.CharacterSelection);
        StarterHome.MoveIn();
        Dress(Couple.MainCharacter(), hers);
        Dress(Couple.Partner(), his);
        PetStoreHelper.AddPet(ActorConfigurationHelper.OfPets(PetType.Cat).ConfigurationsData[0].ConfigurationName, L("Name_Pet"), PetType.Cat);
    }

    private static void Dress(NWispActorActivityController actor, string[] outfit)
    {
        foreach (var cloth in outfit)
            actor.LoadConfigurationByName(cloth);
        actor.SaveVisualData();
        actor.Owner.Destroy();
    }
}
