namespace Marivel.Host;

/// <summary>A named state of an <see cref="Animator"/>: what it shows over its length.</summary>
/// <param name="Pose">Called each frame with the progress from 0 to 1.</param>
public sealed record Clip(string Name, float Seconds, Action<float> Pose)
{
    /// <summary>Starts over instead of holding its last pose.</summary>
    public bool Loops { get; init; }

    /// <summary>The state that follows when this one is over.</summary>
    public string? Next { get; init; }

    /// <summary>Layers run side by side, later ones on top.</summary>
    public int Layer { get; init; }

    /// <summary>What happens at moments of the state, in seconds from its start.</summary>
    public IReadOnlyList<(double At, Action Call)> Moments { get; init; } = [];
}

/// <summary>Goes to a state when a parameter takes a value (bools are 1 and 0) or when a trigger of that name is set.</summary>
/// <param name="From">Only from this state, or from any.</param>
public sealed record Passage(string Parameter, string To, float Value = 1, string? From = null);

/// <summary>Plays named states, by name or led by parameters. It rests while its object is inactive and then goes on.</summary>
/// <remarks>A state that has no clip ends at once.</remarks>
public sealed class Animator : Component
{
    private readonly Dictionary<string, float> parameters = [];
    private readonly List<Layer> layers = [new()];

    /// <summary>The states; the first of each layer is where it begins.</summary>
    public List<Clip> Clips { get; init; } = [];

    public List<Passage> Passages { get; init; } = [];

    /// <summary>Goes on while <see cref="Time.Scale"/> holds the game.</summary>
    public bool Unscaled { get; init; }

    /// <summary>Goes on by <see cref="Time.Looked"/>, also while the game is held: no state is over before the player has seen it.</summary>
    public bool AsSeen { get; init; }

    /// <summary>Names a state that has come to its end or was left for another. One that is played anew while it plays has not ended.</summary>
    public Signal<string> Ended { get; } = new();

    /// <summary>The state that plays or holds its last pose.</summary>
    public string State => StateOf(0);

    /// <summary>The length in seconds of the current state, 0 if there is none.</summary>
    public float Length => layers[0].Clip?.Seconds ?? 0;

    /// <summary>Whether a state is on its way to its end.</summary>
    public bool IsUnderWay => layers.Exists(static layer => layer is { IsHeld: false, Clip: { Loops: false, Seconds: > 0 } });

    public string StateOf(int layer) => layer < layers.Count ? layers[layer].Clip?.Name ?? "" : "";

    public bool Has(string state) => Clips.Exists(clip => clip.Name == state);

    /// <summary>Plays a state from its start.</summary>
    public void Play(string state)
    {
        if (Clips.Find(clip => clip.Name == state) is { } clip)
            Enter(LayerAt(clip.Layer), clip);
        else
            Ended.Raise(state);
    }

    /// <summary>Takes the passage of that name now, or never.</summary>
    public void SetTrigger(string name)
    {
        if (Passages.Find(passage => passage.Parameter == name && IsOpen(passage)) is { } passage)
            Play(passage.To);
    }

    public void Set(string name, bool value) => Set(name, value ? 1 : 0);

    public void Set(string name, float value)
    {
        parameters[name] = value;
        if (Passages.Find(passage => passage.Parameter == name && passage.Value == value && IsOpen(passage)) is { } passage && StateBeside(passage) != passage.To)
            Play(passage.To);
    }

    public float Get(string name) => parameters.GetValueOrDefault(name);

    protected override void OnEnable()
    {
        foreach (var clip in Clips)
        {
            var layer = LayerAt(clip.Layer);
            if (layer.Clip is null)
                Enter(layer, clip);
        }
    }

    protected override void OnFrame()
    {
        var passed = AsSeen ? Run.Current.Stage.Time.Look : Unscaled ? Time.UnscaledDelta : Time.Delta;
        for (var i = 0; i < layers.Count; i++)
            Advance(layers[i], passed);
    }

    private static void Show(Layer layer)
    {
        if (layer.Clip is { } clip)
            clip.Pose(clip.Seconds > 0 ? Math.Clamp((float)(layer.Elapsed / clip.Seconds), 0, 1) : 1);
    }

    private void Advance(Layer layer, double passed)
    {
        if (layer.Clip is not { } clip || layer.IsHeld)
            return;
        var before = layer.Elapsed;
        layer.Elapsed += passed;
        Show(layer);
        var isOver = layer.Elapsed >= clip.Seconds;
        Call(clip, before, isOver ? double.PositiveInfinity : layer.Elapsed);
        // A moment may have led elsewhere.
        if (layer.Clip != clip || !isOver)
            return;
        if (clip.Loops)
        {
            layer.Elapsed = clip.Seconds > 0 ? layer.Elapsed % clip.Seconds : 0;
            Call(clip, 0, layer.Elapsed);
            return;
        }
        layer.IsHeld = true;
        Ended.Raise(clip.Name);
        if (layer.Clip == clip && layer.IsHeld && clip.Next is { } next)
            Play(next);
    }

    private static void Call(Clip clip, double from, double to)
    {
        foreach (var (at, call) in clip.Moments)
        {
            if (at >= from && at < to)
                Guard.Call(call);
        }
    }

    private void Enter(Layer layer, Clip clip)
    {
        var left = layer.IsHeld || layer.Clip == clip ? null : layer.Clip;
        layer.Clip = clip;
        layer.Elapsed = 0;
        layer.IsHeld = false;
        Show(layer);
        if (left is not null)
            Ended.Raise(left.Name);
    }

    private bool IsOpen(Passage passage) => passage.From is null || passage.From == StateBeside(passage);

    /// <summary>The current state of the layer that a passage leads to.</summary>
    private string StateBeside(Passage passage) => StateOf(Clips.Find(clip => clip.Name == passage.To)?.Layer ?? 0);

    private Layer LayerAt(int index)
    {
        while (layers.Count <= index)
            layers.Add(new Layer());
        return layers[index];
    }

    private sealed class Layer
    {
        public Clip? Clip { get; set; }

        public double Elapsed { get; set; }

        /// <summary>It came to its end and holds the last pose.</summary>
        public bool IsHeld { get; set; }
    }
}
