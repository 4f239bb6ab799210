namespace Marivel.Game.Memories;

/// <summary>A picture in the album: a moment that the game arranged, or a photo that the player took. Whoever shows it need not know which.</summary>
public abstract class Memory
{
    /// <summary>The picture's name in the folder of pictures. The file may be missing, or not written yet.</summary>
    public abstract string File { get; }

    public abstract DateTime Date { get; }

    /// <summary>As the player typed it. A change is in the save at once.</summary>
    public abstract string Caption { get; set; }

    /// <summary>The picture's width, measured by its height.</summary>
    public abstract float Shape { get; }

    /// <summary>What the player may call it, ready to be kept or typed over.</summary>
    public virtual string Suggestion => "";

    /// <summary>Takes the picture anew if its file is missing. It is written a moment later.</summary>
    /// <returns>False if nobody can take it again.</returns>
    public virtual bool Restore() => false;
}
