using Marivel.Look.Kit;

namespace Marivel.Game.Items;

/// <summary>A thing that flies over the screen to where it now belongs, shrinking on its way.</summary>
public sealed class FloatingItemToUI : Component
{
    private const float Size = 200;
    private const float AppearSeconds = 0.3f, FlightSeconds = 0.5f, ShrinkSeconds = 1;

    /// <param name="startPos">In the house's space, like every <see cref="SceneObject.WorldPosition"/>.</param>
    /// <param name="finishPos">Asked as it sets off: what it flies to may only be coming into view.</param>
    public static void Animate(Vector2 startPos, Func<Vector2> finishPos, float initialScale, float finalScale, Picture? icon)
    {
        var flying = new Thing(icon) { Name = "FloatingItem", Place = Place.TopLeft(), Width = Size, Height = Size, BlocksTouches = false };
        var holder = new Stack { Place = Place.TopLeft(), BlocksTouches = false, Children = { flying } };
        Zell.ParticleController.CanvasRect!.Add(holder);
        holder.WorldPosition = startPos;
        holder.With(new FloatingItemToUI()).Get<FloatingItemToUI>()!.Start(Fly(holder, finishPos, initialScale, finalScale));
    }

    private static IEnumerator<Wait> Fly(Control item, Func<Vector2> finishPos, float initialScale, float finalScale)
    {
        item.Scale = Vector2.Zero;
        item.ScaleTo(initialScale, AppearSeconds).Ease(Ease.OutBounce);
        yield return Wait.Seconds(AppearSeconds);
        item.FlyTo(finishPos(), FlightSeconds).Ease(Ease.OutSine);
        item.ScaleTo(finalScale, ShrinkSeconds).Ease(Ease.InOutQuad);
        yield return Wait.Seconds(ShrinkSeconds);
        item.Destroy();
    }
}
