namespace Marivel.Game.Items;

public enum PetType
{
    Dog = 0,
    Cat = 1,
}
