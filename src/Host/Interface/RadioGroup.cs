namespace Marivel.Host;

/// <summary>Toggles of which one at most is on.</summary>
public sealed class RadioGroup
{
    private readonly List<Toggle> members = [];

    /// <summary>Whether a tap on the chosen one switches it off.</summary>
    public bool AllowsNone { get; set; }

    public IReadOnlyList<Toggle> Members => members;

    public Toggle? Chosen => members.Find(static each => each.IsOn);

    /// <summary>Raised with the toggle that was switched on.</summary>
    public Signal<Toggle> Changed { get; } = new();

    internal void Add(Toggle toggle) => members.Add(toggle);

    internal void Remove(Toggle toggle) => members.Remove(toggle);

    internal void OnSwitched(Toggle toggle)
    {
        if (!toggle.IsOn)
            return;
        foreach (var other in members.ToArray())
        {
            if (other != toggle)
                other.IsOn = false;
        }
        Changed.Raise(toggle);
    }
}
