namespace Marivel.Game.Items;

/// <summary>A stray that can be fed.</summary>
public interface IStreetPet
{
    void OnUserResponse(bool feeds);
}
