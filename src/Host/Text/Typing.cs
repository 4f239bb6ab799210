namespace Marivel.Host;

/// <summary>How far a text is typed out.</summary>
/// <param name="Start">The characters before this one stood there already.</param>
/// <param name="Typed">So many are to be seen, the rest keeping their room.</param>
/// <param name="Springing">How many of them are still on their way into place.</param>
internal readonly record struct Typing(int Start, float Typed, float Springing)
{
    public static Typing Done { get; } = new(0, float.PositiveInfinity, 0);

    public bool Springs => Springing > 0;

    /// <summary>From 0, not to be seen, to 1, in its place.</summary>
    public float Growth(int character)
    {
        if (character < Start)
            return 1;
        return Springs ? Math.Clamp((Typed - character) / Springing, 0, 1) : Typed - character >= 1 ? 1 : 0;
    }
}
