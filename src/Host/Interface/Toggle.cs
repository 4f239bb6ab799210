namespace Marivel.Host;

/// <summary>A switch, or one choice of a <see cref="RadioGroup"/>.</summary>
public class Toggle(string? name = null) : Button(name)
{
    /// <summary>Raised whenever the value changes, by code too.</summary>
    public Signal<bool> Changed { get; } = new();

    /// <summary>The first listener, for initialisers.</summary>
    public Action<bool> OnChange { init => Changed.Add(value); }

    public bool IsOn
    {
        get => Selected;
        set
        {
            if (value == IsOn)
                return;
            Selected = value;
            Group?.OnSwitched(this);
            Changed.Raise(value);
        }
    }

    /// <summary>What it shows while it can be seen, and changes.</summary>
    public IValue<bool> Value
    {
        init
        {
            Changed.Add(isOn =>
            {
                Log.Info($"Toggle value : {isOn}");
                value.Value = isOn;
            });
            Add(new Follow<bool>(() => value.Value, SetSilently));
        }
    }

    /// <summary>Those of a group switch each other off.</summary>
    public RadioGroup? Group
    {
        get;
        set
        {
            field?.Remove(this);
            field = value;
            value?.Add(this);
        }
    }

    protected override Skin DefaultSkin => Skins.Current.Toggle;

    /// <summary>Sets the value without telling anybody.</summary>
    public void SetSilently(bool on) => Selected = on;

    protected internal override void Tap()
    {
        if (Group is { AllowsNone: false })
        {
            IsOn = true;
        }
        else
        {
            IsOn = !IsOn;
            // The next click would take it back.
            Pointer.EndDoubleClick();
        }
        base.Tap();
    }
}
