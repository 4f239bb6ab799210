namespace Marivel.Game.Items;

/// <summary>An authored piece of clothing, hairstyle or colour. Its name and id are fixed for good: saves hold them.</summary>
internal sealed record ClothRow(string Name, int Id, string Kind, int Coins, int Gems)
{
    public int Price => Gems > 0 ? Gems : Coins;
}
