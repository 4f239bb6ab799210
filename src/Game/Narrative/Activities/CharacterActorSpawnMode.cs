namespace Marivel.Game.Narrative;

/// <summary>Where an activity takes place.</summary>
public enum CharacterActorSpawnMode
{
    /// <summary>On or beside a piece of furniture.</summary>
    Placeable = 0,
    Floor = 1,
}
