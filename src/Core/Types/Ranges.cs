namespace Marivel.Core;

/// <summary>From a number to another, both included.</summary>
public readonly record struct IntRange(int Start, int End)
{
    public int Lenght => End - Start;

    public bool InRange(int value) => value >= Start && value <= End;

    /// <summary>Never draws the end, unless the range is a single number.</summary>
    public int GetRandomValue() => Device.Current.Random.Next(Start, End);
}

/// <inheritdoc cref="IntRange"/>
[EditorBrowsable(EditorBrowsableState.Never)]
public readonly record struct FloatRange(float Start, float End)
{
    public float Lenght => End - Start;

    public bool InRange(float value) => value >= Start && value <= End;

    public float GetRandomValue() => float.Lerp(Start, End, Device.Current.Random.NextSingle());
}
