using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Online;

/// <summary>A button that turns into a small busy cloud until there is an answer.</summary>
public sealed class CloudButton : Stack
{
    private const float BobSeconds = 0.9f, Bob = 9, Drift = 26;
    private readonly PushButton button;
    private readonly Icon cloud;

    public CloudButton(string key, Style? look = null, string? icon = null, float height = 112, float size = 48)
        : base(key)
    {
        button = new PushButton(key, look, icon, size) { Place = Place.Fill };
        cloud = new Icon("cloud save", height * 0.9f) { Place = Place.Middle(), Floats = true, Active = false };
        Height = height;
        Add(button);
        Add(cloud);
        cloud.Add(new Sway(cloud));
        Add(new Follow<bool>(() => Interactable && !IsWorking, isFree => button.Interactable = isFree));
    }

    /// <inheritdoc cref="Button.TakesEnter"/>
    public bool TakesEnter { get => button.TakesEnter; init => button.TakesEnter = value; }

    public Signal Clicked => button.Clicked;

    public bool IsWorking
    {
        get => cloud.IsActive;
        set
        {
            cloud.Active = value;
            button.Opacity = value ? 0 : 1;
        }
    }

    private sealed class Sway(Control cloud) : Component
    {
        private double since;

        protected override void OnEnable() => since = Time.Seconds;

        protected override void OnFrame()
        {
            var turn = (float)(Time.Seconds - since) / BobSeconds * MathF.PI;
            cloud.Position = new Vector2(Drift * MathF.Sin(turn / 2), -Bob * MathF.Abs(MathF.Sin(turn)));
        }
    }
}
