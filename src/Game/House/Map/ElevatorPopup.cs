using Marivel.Game.People;
using Marivel.Look.Pets;

namespace Marivel.Game.House;

/// <summary>Takes the player to another floor.</summary>
public sealed class ElevatorPopup : ModalWithClosePopup
{
    public const string Name = "ElevatorPopup";

    private readonly PetFigure pet = new(Cat.Kind, Cat.Kind.Coats[0], "Pet") { Position = new Vector2(1.37f, -0.28f), Active = false };
    private NWispActorActivityController? rider;

    /// <summary>Takes the buttons, the lowest floor at its bottom.</summary>
    public required Control ButtonsParent { get; init; }

    /// <summary>Takes the numbers around the hand over the door.</summary>
    public required LiftDial Dial { get; init; }

    /// <summary>Where the player's character waits, a pet beside the door.</summary>
    public required Diorama Cabin { get; init; }

    /// <summary>All that is seen behind the buttons.</summary>
    public required Control Hall { get; init; }

    public override void Open()
    {
        foreach (var old in ButtonsParent.Children.ToArray())
            old.Destroy();
        for (var row = HousePlan.Floors / 2 - 1; row >= 0; row--)
        {
            ButtonsParent.Add(new ElevatorButton(2 * row));
            ButtonsParent.Add(new ElevatorButton(2 * row + 1));
        }
        var house = MarivelGameManager.House!;
        Dial.PointAt(house.CurrentFloor, house.HouseFloorsUnlocked);
        ShowFamily();
        base.Open();
    }

    private void ShowFamily()
    {
        if (rider is null)
        {
            rider = Couple.MainCharacter();
            Cabin.Ground.Add(rider.Owner);
            Cabin.Ground.Add(pet);
        }
        rider.LoadVisualData();
        var first = PetStoreHelper.GetPets().FirstOrDefault();
        pet.Active = first is not null;
        if (first is not null && ActorConfigurationHelper.OfPets(first.PetType).GetDataByName(first.PetConfigName)?.Pet is var (kind, coat))
            pet.Become(kind, coat);
    }

    /// <summary>The hall fills windows of any shape.</summary>
    protected override void OnLateFrame()
    {
        var room = Screen.Size / Hall.Size;
        Hall.Scale = new Vector2(Math.Max(room.X, room.Y));
    }
}
