namespace Marivel.Host;

/// <summary>A button that opens a list to choose from.</summary>
public class DropDown(string? name = null) : Button(name)
{
    private int index;
    private OptionList? open;

    public IReadOnlyList<string> Options
    {
        get;
        set
        {
            field = value;
            SetSilently(index);
        }
    } = [];

    /// <summary>Raised whenever the choice changes, by code too.</summary>
    public Signal<int> Changed { get; } = new();

    /// <summary>The first listener, for initialisers.</summary>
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

    public bool IsOpen => open is { IsAlive: true };

    protected override Skin DefaultSkin => Skins.Current.DropDown;

    /// <summary>Sets the choice without telling anybody.</summary>
    public void SetSilently(int value)
    {
        index = Math.Clamp(value, 0, Math.Max(0, Options.Count - 1));
        Text = Options.Count > 0 ? Options[index] : "";
        Label.TextAlign = Align.Start;
    }

    public void Close() => open?.Destroy();

    protected internal override void Tap()
    {
        base.Tap();
        if (Options.Count == 0 || Canvas is not { } canvas)
            return;
        canvas.Add(open = new OptionList(this));
        Screen.Focus = open;
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (!IsActive)
            Close();
    }
}
