namespace Marivel.Host;

/// <summary>Something whose opacity can be faded.</summary>
public interface IFades
{
    /// <summary>0 to 1.</summary>
    float Opacity { get; set; }
}

/// <summary>Something with a colour of its own.</summary>
public interface ITinted
{
    SKColor Color { get; set; }
}

/// <summary>Sets scene objects in motion. On controls the motion lies on top of their layout.</summary>
public static class Tweens
{
    public static Tween MoveTo(this SceneObject target, Vector2 place, float seconds)
    {
        var from = Vector2.Zero;
        return new(target, new("place"), seconds, () => from = target.Position, t => target.Position = from + (place - from) * t);
    }

    /// <summary>Moves to a place in the house's space.</summary>
    public static Tween FlyTo(this SceneObject target, Vector2 place, float seconds)
    {
        var from = Vector2.Zero;
        return new(target, new("place"), seconds, () => from = target.WorldPosition, t => target.WorldPosition = from + (place - from) * t);
    }

    public static Tween ScaleTo(this SceneObject target, float scale, float seconds) => target.ScaleTo(new Vector2(scale), seconds);

    public static Tween ScaleTo(this SceneObject target, Vector2 scale, float seconds)
    {
        var from = Vector2.One;
        return new(target, new("scale"), seconds, () => from = target.Scale, t => target.Scale = from + (scale - from) * t);
    }

    /// <summary>Turns all the way to an angle, however many turns that takes.</summary>
    public static Tween TurnTo(this SceneObject target, float angle, float seconds)
    {
        var from = 0f;
        return new(target, new("angle"), seconds, () => from = target.Angle, t => target.Angle = from + (angle - from) * t);
    }

    public static Tween FadeTo<T>(this T target, float opacity, float seconds)
        where T : SceneObject, IFades
    {
        var from = 1f;
        return new(target, new("opacity"), seconds, () => from = target.Opacity, t => target.Opacity = from + (opacity - from) * t);
    }

    public static Tween TintTo<T>(this T target, SKColor color, float seconds)
        where T : SceneObject, ITinted
    {
        var from = SKColors.White;
        return new(target, new("color"), seconds, () => from = target.Color, t => target.Color = Mix(from, color, t));
    }

    /// <summary>Makes it spring by that much of its size and come to rest as it was.</summary>
    public static Tween Punch(this SceneObject target, float amount = 0.2f, float seconds = 0.4f) => target.Punch(new Vector2(amount), seconds);

    public static Tween Punch(this SceneObject target, Vector2 amount, float seconds)
    {
        var rest = Vector2.One;
        return new Tween(target, new("scale", Shakes: true), seconds, () => rest = target.Scale, t => target.Scale = rest + amount * Spring(t)).Ease(Ease.Linear);
    }

    /// <summary>Hands over numbers on their way from one to another.</summary>
    public static Tween Count(this SceneObject owner, float from, float to, float seconds, Action<float> apply) =>
        new(owner, default, seconds, static () => { }, t => apply(from + (to - from) * t));

    /// <summary>Leaves the object as it is right now; what was to follow doesn't.</summary>
    public static void StopTweens(this SceneObject target)
    {
        foreach (var tween in Run.Current.Stage.Systems.Motion.On(target))
            tween.Stop();
    }

    public static void FinishTweens(this SceneObject target)
    {
        foreach (var tween in Run.Current.Stage.Systems.Motion.On(target))
            tween.Finish();
    }

    private static float Spring(float t) => t >= 1 ? 0 : MathF.Pow(2, -10 * t) * MathF.Sin(t * MathF.Tau / 0.3f);

    private static SKColor Mix(SKColor from, SKColor to, float t)
    {
        return new SKColor(Part(from.Red, to.Red), Part(from.Green, to.Green), Part(from.Blue, to.Blue), Part(from.Alpha, to.Alpha));

        byte Part(byte a, byte b) => (byte)Math.Clamp(a + (b - a) * t + 0.5f, 0, 255);
    }
}
