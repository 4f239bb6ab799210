namespace Marivel.Core;

/// <summary>Plays several bursts together.</summary>
public sealed class ParticleGroup : Component
{
    /// <summary>All on the object and below it unless named.</summary>
    public IReadOnlyList<Burst> ParticleSystems { get; init; } = [];

    private IReadOnlyList<Burst> All => ParticleSystems.Count > 0 ? ParticleSystems : Owner.FindAll<Burst>(inactiveToo: true);

    public int GetGroupCount() => All.Count;

    public void Play()
    {
        foreach (var burst in All)
            burst.Play();
    }
}
