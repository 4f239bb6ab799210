namespace Marivel.Game.Rewards;

/// <summary>A step of the tutorial that decides what the first gift box holds.</summary>
public interface IGiftGuide
{
    void UnlockFirstPetBed();
}
