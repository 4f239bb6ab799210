namespace Marivel.Game.People;

public enum PetType
{
    Dog = 0,
    Cat = 1,
}
