using Marivel.Game.House;
using Marivel.Look.Kit;

namespace Marivel.Game.Memories;

/// <summary>Brings the house nearer to the finder or further away.</summary>
internal sealed class FinderZoom : Column
{
    private const float Nearer = 0.25f, GoSeconds = 0.3f;
    private readonly MovePictureCamera finder;
    private readonly Slider slider = new("Zoom") { Upright = true, Height = 296, Width = 24 };

    public FinderZoom(MovePictureCamera finder)
        : base("FinderZoom")
    {
        this.finder = finder;
        Place = Place.Left(104);
        Spacing = 32;
        Items = Align.Middle;
        slider.Changed.Add(Zoom);
        Add(new IconButton("plus") { OnClick = () => Go(Nearer) });
        Add(slider.With(new Follow<float>(static () => Camera.Main.Size, size => slider.SetSilently((Limits.Max - size) / (Limits.Max - Limits.Min)))));
        Add(new IconButton("minus") { OnClick = () => Go(-Nearer) });
    }

    private static (float Min, float Max) Limits => One.Of<WispCameraController>()?.FreeLimits ?? (4, 7);

    /// <summary>Leaves the house as near as it is.</summary>
    public void Stop() => slider.StopTweens();

    private void Go(float by) => slider.Count(slider.Value, Math.Clamp(slider.Value + by, 0, 1), GoSeconds, value => slider.Value = value);

    /// <summary>What the finder shows stays in its middle.</summary>
    private void Zoom(float value)
    {
        var frame = finder.OnScreen;
        Pointer.Pinched.Raise(new Pinch(new Vector2(frame.MidX, frame.MidY), Camera.Main.Size / float.Lerp(Limits.Max, Limits.Min, value)));
    }
}
