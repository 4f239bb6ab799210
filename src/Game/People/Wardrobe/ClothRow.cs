namespace Marivel.Game.People;

/// <summary>An authored piece of clothing, hairstyle or colour. Its name and numbers are fixed for good: saves hold them.</summary>
/// <param name="Id">Counts how many the player owns.</param>
/// <param name="Configuration">Stands for it in saved outfits.</param>
/// <param name="DecoConfiguration">Stands there for the same colour on a beard or on glasses; only hair colours have one.</param>
/// <param name="Break">Whether only visitors have it, for a short break.</param>
internal sealed record ClothRow(string Name, int Id, int Configuration, int DecoConfiguration, string Kind, int Coins, int Gems, bool Break)
{
    public int Price => Gems > 0 ? Gems : Coins;

    public bool IsFree => Price == 0 && !Break;
}
