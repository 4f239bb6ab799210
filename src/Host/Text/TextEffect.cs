namespace Marivel.Host;

/// <summary>What lively letters do.</summary>
internal enum TextEffect
{
    None,
    Wave,

    /// <summary>Grows and shrinks, letter by letter.</summary>
    Swell,

    /// <summary>Trembles.</summary>
    Shake,
    Rainbow,
    SoftRainbow,
}
