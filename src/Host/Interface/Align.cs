namespace Marivel.Host;

/// <summary>Where something lies in room that is larger than it needs.</summary>
public enum Align
{
    /// <summary>Takes all the room; lies in the middle if its size is fixed.</summary>
    Stretch,
    Start,
    Middle,
    End,
}
