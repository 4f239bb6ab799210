using System.Collections.Concurrent;
using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look.Kit;

/// <summary>One of the game's icons.</summary>
public sealed class Icon : Control
{
    private static readonly ConcurrentDictionary<(string Name, Style Look, bool Shadow), Skin> skins = new();
    private string name;

    /// <param name="look">The colours of what it stands on.</param>
    public Icon(string name, float size = 64, Style? look = null)
        : base(name)
    {
        this.name = name;
        Look = look ?? Style.Plain;
        Width = Height = size;
        BlocksTouches = false;
    }

    /// <summary>Which icon is shown; a name of <see cref="Icons.All"/>.</summary>
    public string Shown
    {
        get => name;
        set => name = value;
    }

    public Style Look { get; set; }

    /// <summary>Casts a shadow, for icons that lie on pictures.</summary>
    public bool Floats { get; set; }

    /// <summary>The icon as a picture of its own, such as for those that fly through a screen.</summary>
    public static Picture Picture(string name, int pixels = 128) => new(name, new(pixels, pixels), () => Icons.Paint(name, pixels));

    /// <summary>Onwards points the way one reads.</summary>
    private string Turned => (IsMirrored, name) switch
    {
        (true, "next") => "back",
        (true, "back") => "next",
        _ => name,
    };

    protected override void Draw(Pen pen) => skins.GetOrAdd((Turned, Look, Floats), static key => new BoardSkin((board, rect, _) =>
    {
        if (key.Shadow)
            board.Canvas.Paint(Icons.Get(key.Name), rect, key.Look.Text, shadow: true, sticker: key.Look.Outline is not null && !Icons.IsSign(key.Name));
        else
            board.Sign(key.Name, rect, key.Look);
    })).Paint(pen, Size, default);
}
