using Marivel.Look.Kit;

namespace Marivel.Game.Items;

/// <summary>A thing that flies over the screen to where it now belongs, shrinking on its way.</summary>
public sealed class FloatingItemToUI : Component
{
    private const float Size = 200;

    /// <param name="startPos">In the house's space, like every <see cref="SceneObject.WorldPosition"/>.</param>
    public static void Animate(Vector2 startPos, Vector2 finishPos, float initialScale, float finalScale, Picture? icon)
    {
        var flying = new Thing(icon) { Name = "FloatingItem", Place = Place.TopLeft(), Width = Size, Height = Size, BlocksTouches = false };
        var holder = new Stack { Place = Place.TopLeft(), BlocksTouches = false, Children = { flying } };
        Zell.ParticleController.CanvasRect!.Add(holder);
        holder.WorldPosition = startPos;
        holder.With(new FloatingItemToUI()).Get<FloatingItemToUI>()!.Start(Fly(holder, finishPos, initialScale, finalScale));
    }

    private static IEnumerator<Wait> Fly(Control item, Vector2 finishPos, float initialScale, float finalScale)
    {
        item.Scale = Vector2.Zero;
        item.ScaleTo(initialScale, 0.3f).Ease(Ease.OutBounce);
        yield return Wait.Seconds(0.3f);
        item.FlyTo(finishPos, 0.5f).Ease(Ease.OutSine);
        item.ScaleTo(finalScale, 1).Ease(Ease.InOutQuad);
        yield return Wait.Seconds(1);
        item.Destroy();
    }
}
