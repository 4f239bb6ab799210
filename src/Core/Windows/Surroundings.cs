namespace Marivel.Core;

/// <summary>What stands around a window while it is the uppermost that says so. Every part of the scene shows its own share of it.</summary>
public sealed record Surroundings
{
    /// <summary>For a question that names a price: whoever is told one sees what they have, wherever they are. Null where they see it anyway.</summary>
    public static Surroundings? WithPurse => Zell.PopUp.Around is { Bars: not Bars.Awning } around ? around with { Bars = Bars.Currencies } : null;

    /// <summary>Whether the rooms are seen, with everybody in them.</summary>
    public bool House { get; init; } = true;

    public Bars Bars { get; init; } = Bars.All;

    /// <summary>The backdrop's name; null for none.</summary>
    public string? Backdrop { get; init; }

    /// <summary>From where the backdrop pushes the one before it out of the view: 1 from where lines end, −1 from where they begin, 0 to take its place.</summary>
    public int BackdropPushes { get; init; }

    /// <summary>Null leaves on what plays; empty is silence.</summary>
    public string? Music { get; init; }

    /// <summary>How far from the window's middle words stand, so as to cover neither a panel at its side nor what they are about.</summary>
    public float Middle { get; init; }

    /// <summary>Whether a word in passing stands at the foot, because what one looks at lies at the top.</summary>
    public bool SpeaksAtFoot { get; init; }

    /// <summary>Whether the player can't move the view.</summary>
    public bool LocksView { get; init; }

    /// <summary>Where in the house the view goes near to, and from where it comes back; null leaves it to the player.</summary>
    public Vector2? Near { get; init; }
}

public enum Bars
{
    None,

    /// <summary>Only what the player owns of each currency.</summary>
    Currencies,

    /// <summary>The same, on the awning of a store's window.</summary>
    Awning,

    /// <summary>What lies at the foot makes room for the window.</summary>
    Top,

    All,
}
