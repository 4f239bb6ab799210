using Marivel.Game.House;
using Marivel.Look.Kit;

namespace Marivel.Game.Memories;

/// <summary>Brings the house nearer to the finder or further away.</summary>
internal sealed class FinderZoom : Column
{
    private const float Nearer = 0.25f, End = 0.005f, GoSeconds = 0.3f;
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
        Add(Step("plus", Nearer, () => slider.Value < 1 - End));
        Add(slider.With(new Follow<float>(static () => Camera.Main.Size, size => slider.SetSilently((Limits.Max - size) / (Limits.Max - Limits.Min)))));
        Add(Step("minus", -Nearer, () => slider.Value > End));
    }

    private static (float Min, float Max) Limits => One.Of<WispCameraController>()?.FreeLimits ?? (4, 7);

    /// <summary>Leaves the house as near as it is.</summary>
    public void Stop() => slider.StopTweens();

    private IconButton Step(string icon, float by, Func<bool> isPossible)
    {
        var step = new IconButton(icon) { OnClick = () => Go(by) };
        return step.With(new Follow<bool>(isPossible, can => step.Interactable = can));
    }

    private void Go(float by) => slider.Count(slider.Value, Math.Clamp(slider.Value + by, 0, 1), GoSeconds, value => slider.Value = value);

    /// <summary>What the finder shows stays in its middle.</summary>
    private void Zoom(float value)
    {
        var frame = finder.OnScreen;
        Pointer.Pinched.Raise(new Pinch(new Vector2(frame.MidX, frame.MidY), Camera.Main.Size / float.Lerp(Limits.Max, Limits.Min, value)));
    }
}
