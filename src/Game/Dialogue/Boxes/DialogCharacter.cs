using Marivel.Game.People;
using Marivel.Look.Kit;

namespace Marivel.Game.Dialogue;

/// <summary>A portrait of one of the couple as they are dressed now, for places where always the same one is shown.</summary>
public sealed class DialogCharacter : Component
{
    public required Bust Portrait { get; init; }

    public required NWispActorActivityController Actor { get; init; }

    protected override void OnEnable()
    {
        Actor.LoadVisualData();
        Portrait.Shown = (Puppet)Actor.Owner;
    }
}
