using Marivel.Game.People;
using Marivel.Look.Interface;
using Marivel.Look.Kit;
using Marivel.Look.People;

namespace Marivel.Game.Shell;

/// <summary>Builds the windows of the shell in which the player's family is seen.</summary>
public static class FamilyScreens
{
    /// <summary>Asks whether to leave those who wave there.</summary>
    public static Control Leaving()
    {
        var (leave, stay) = (new PushButton("Exit_Leave", Style.Plain) { Costs = true }, new PushButton("Exit_Stay") { TakesEnter = true });
        if (PetStoreHelper.GetPets() is not [var first, ..])
            return PopupScreen.Question("Exit", leave, stay);
        var (main, partner, pet) = (Couple.MainCharacter(), Couple.Partner(), NWispActorPetActivityController.Make());
        pet.SetTutorialData(first.PetConfigName, first.PetType);
        foreach (var (person, x) in new[] { (main, -0.75f), (partner, 0.1f) })
        {
            person.LoadVisualData();
            person.Owner.Position = new Vector2(x, 0);
            ((Figure)person.Owner).Pose = Poses.Wave;
        }
        pet.Owner.Position = new Vector2(0.85f, 0);
        return PopupScreen.Question("Exit", leave, stay, new Diorama(main.Owner, partner.Owner, pet.Owner) { Height = 340, Zoom = 170, Look = new(0, 0.9f) });
    }
}

internal sealed class FarewellWindow() : NamedPopup("AppExitPopup", FamilyScreens.Leaving);
