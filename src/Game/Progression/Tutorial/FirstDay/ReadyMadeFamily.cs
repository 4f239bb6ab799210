using Marivel.Game.People;

namespace Marivel.Game.Progression;

/// <summary>A couple and their cat for testers who don't want to create them.</summary>
public static class ReadyMadeFamily
{
    private static readonly string[] hers = ["HairStyle_003", "HairColor_Red", "SkinColor_Fair", "Shirt_002", "Pants_002"];
    private static readonly string[] his = ["HairStyle_002", "HairColor_Black", "SkinColor_Brown", "Shirt_001", "Pants_001"];

    /// <summary>Lets them live in the furnished home; the first questions are answered.</summary>
    public static void MoveIn()
    {
        CCPA.Age.Value = 30;
        CCPA.HasShownGDPR.Value = true;
        Dress(Couple.MainCharacter(), hers);
        Dress(Couple.Partner(), his);
        AddCat();
        FirstDay.WriteEnd();
    }

    internal static void AddCat() =>
        PetStoreHelper.AddPet(ActorConfigurationHelper.OfPets(PetType.Cat).ConfigurationsData[0].ConfigurationName, GivenNames.Pet, PetType.Cat);

    private static void Dress(NWispActorActivityController actor, string[] outfit)
    {
        foreach (var cloth in outfit)
            actor.LoadConfigurationByName(cloth);
        actor.SaveVisualData();
        actor.Owner.Destroy();
    }
}
