using System.Runtime.InteropServices;

namespace Marivel.Game.Debug;

/// <summary>How a snapshot came to be. The numbers are stored.</summary>
public enum TypeSH
{
    /// <summary>Every so many seconds.</summary>
    Time = 0,

    /// <summary>Before another one was restored: the way back.</summary>
    Trigger = 1,

    Demand = 2,

    Online = 3,

    Backup = 4,
}

/// <summary>What is known about a copy of the whole save. The copy itself lies in a file of its own.</summary>
public sealed class SnapShot
{
    /// <summary>Where no server knows it.</summary>
    public const int NotOnServer = -1;

    public int IdServer { get; set; } = NotOnServer;

    public int Branch { get; init; }

    /// <summary>The game's time, in ticks.</summary>
    public long Timestamp { get; init; }

    /// <summary>The file's name without its ending.</summary>
    public string File { get; set; } = "";

    public TypeSH Type { get; init; }

    public string Author { get; init; } = "";

    /// <summary>The one that this came from; empty for the first.</summary>
    public string PrevFile { get; set; } = "";

    /// <summary>The next of the same branch; empty for the last.</summary>
    public string NextFile { get; set; } = "";

    public string Name { get; set; } = "";

    public string Description { get; set; } = "";

    /// <summary>Never makes room for others, and takes none.</summary>
    public bool Important { get; set; }

    public string Version { get; init; } = GameVersion.Text;

    public string Os { get; init; } = RuntimeInformation.RuntimeIdentifier;

    public DateTime Time => new(Timestamp);
}
