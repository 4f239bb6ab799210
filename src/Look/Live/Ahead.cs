using Marivel.Host;

namespace Marivel.Look;

/// <summary>Loads pictures that will soon be seen, so that all of them are there at once. It shows nothing itself.</summary>
public sealed class Ahead() : Control("Ahead")
{
    public IReadOnlyList<Picture> Pictures { get; set; } = [];

    protected override void Draw(Pen pen)
    {
        foreach (var picture in Pictures)
            pen.IsReady(picture);
    }
}
