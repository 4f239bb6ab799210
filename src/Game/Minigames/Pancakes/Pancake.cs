using Marivel.Look.Scenery;

namespace Marivel.Game.Minigames;

/// <summary>A pancake in the pan, in the air and on the plate.</summary>
public sealed class Pancake : SceneObject
{
    private const float Height = 3.4f, Thin = 0.16f;

    /// <summary>The larger, the longer it hangs at the top.</summary>
    private const float Hang = 2.6f;

    /// <summary>The part of the flight in which it turns.</summary>
    private const float TurnFrom = 0.22f, TurnTo = 0.78f;

    private readonly Sprite body = new();
    private readonly Sprite bubbles = new(Breakfast.Bubbles), brown = new(Breakfast.BrownRim), black = new(Breakfast.BlackRim);

    public Pancake(Crust crust = Crust.Batter)
    {
        Crust = crust;
        foreach (var part in new[] { body, bubbles, brown, black })
            Add(part);
    }

    /// <summary>The side that is seen.</summary>
    public Crust Crust
    {
        get;
        set
        {
            field = value;
            body.Picture = Breakfast.Pancake(value);
            bubbles.Opacity = brown.Opacity = black.Opacity = 0;
        }
    }

    public static Crust CrustOf(PancakeStatus status) => status switch
    {
        PancakeStatus.Undercooked => Crust.Pale,
        PancakeStatus.Cooked => Crust.Golden,
        _ => Crust.Black,
    };

    /// <summary>Shows from above how hot it is below: it bubbles, browns from the edge when it is done, and blackens.</summary>
    public void ShowHeat(float heat, FlipPancakesData data)
    {
        bubbles.Opacity = Crust == Crust.Batter ? Part(0.1f, data.MinCookedValue) : 0;
        brown.Opacity = Part(data.MinCookedValue * 0.4f, data.MinCookedValue);
        black.Opacity = Part(data.MaxCookedValue, 1);

        float Part(float from, float to) => Math.Clamp((heat - from) / (to - from), 0, 1);
    }

    /// <summary>Flies up, hangs for a blink while it turns, and comes down on its other side.</summary>
    public IEnumerator<Wait> Toss(float seconds, Crust other)
    {
        this.StopTweens();
        var ground = Position;
        for (var time = 0f; time < seconds; time += Time.Delta)
        {
            var part = time / seconds;
            var turned = Ease.InOutSine(Math.Clamp((part - TurnFrom) / (TurnTo - TurnFrom), 0, 1));
            if (turned > 0.5f)
                Crust = other;
            Position = ground + new Vector2(0, Height * (1 - MathF.Pow(MathF.Abs(2 * part - 1), Hang)));
            Scale = new Vector2(1, Math.Max(Thin, MathF.Abs(MathF.Cos(turned * MathF.PI))));
            yield return Wait.NextFrame;
        }
        Crust = other;
        Position = ground;
        Squash();
    }

    /// <summary>Flies in a bow to its place on a plate.</summary>
    public IEnumerator<Wait> FlyTo(Vector2 place, float size, float seconds)
    {
        this.StopTweens();
        var (from, scale) = (Position, Scale.X);
        for (var time = 0f; time < seconds; time += Time.Delta)
        {
            var part = time / seconds;
            Position = Vector2.Lerp(from, place, part) + new Vector2(0, Height * 4 * part * (1 - part));
            Scale = new Vector2(float.Lerp(scale, size, part));
            Angle = -360 * Ease.InOutSine(part);
            yield return Wait.NextFrame;
        }
        Position = place;
        Scale = new Vector2(size);
        Angle = 0;
        Squash();
    }

    public void Squash()
    {
        var rest = Scale = new Vector2(Math.Abs(Scale.X));
        Scale = rest * new Vector2(1.14f, 0.72f);
        this.ScaleTo(rest, 0.45f).Ease(Ease.OutBack);
    }
}
