namespace Marivel.Host;

/// <summary>A button that opens a list to choose from.</summary>
public class DropDown(string? name = null) : Button(name)
{
    private int index;

    public IReadOnlyList<string> Options { get; set; } = [];

    /// <summary>Raised whenever the choice changes, by code too.</summary>
    public Signal<int> Changed { get; } = new();

    public Action<int> OnChange { init => Changed.Add(value); }

    /// <summary>The option chosen.</summary>
    public int Index
    {
        get => index;
        set
        {
            var before = index;
            SetSilently(value);
            if (index != before)
                Changed.Raise(index);
        }
    }

    protected override Skin DefaultSkin => Skins.Current.DropDown;

    /// <summary>Sets the choice without telling anybody.</summary>
    public void SetSilently(int value) => index = Math.Clamp(value, 0, Math.Max(0, Options.Count - 1));
}
