/*
 * Puts the first of the given pictures into an image one second after the first frame, or hides
 * the image if there is none.
 */
namespace Marivel.Core;

/// <summary>Shows a title that is painted, not written.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class LocalizedTittle : Component
{
    public required Image Picture { get; init; }

    public required IReadOnlyList<Picture?> Tittles { get; init; }

    public void DrawTittle()
    {
        // An empty list and an empty first place both give null.
        Picture.Picture = Tittles.FirstOrDefault();
        Picture.Active = Picture.Picture is not null;
    }

    protected override void OnFirstFrame() => Start(Draw());

    private IEnumerator<Wait> Draw()
    {
        yield return Wait.Seconds(1);
        DrawTittle();
    }
}
