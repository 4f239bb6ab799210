namespace Marivel.Core;

/// <summary>What becomes of a popup that has closed.</summary>
public enum MemoryPopupType
{
    /// <summary>It is kept and used again.</summary>
    Cached = 0,

    /// <summary>It is destroyed.</summary>
    Disposable = 1,
}
