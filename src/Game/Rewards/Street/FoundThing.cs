using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>A treasure that pops up where it lay and tells how many the player has now.</summary>
internal sealed class FoundThing : Component
{
    private const float Size = 104, Rise = 0.9f, Seconds = 1.5f;

    public static void Show(string icon, int owned, Vector2 from)
    {
        if (Zell.ParticleController.CanvasRect is not { IsActive: true } canvas)
            return;
        // Without a size it is all in one point, in whichever direction one reads.
        var holder = new Stack { Place = Place.TopLeft(), Width = 0, Height = 0, BlocksTouches = false };
        holder.Add(new Row
        {
            Place = Place.TopLeft(),
            Margin = (-Size / 2, -Size, 0, 0),
            Width = 3 * Size,
            Height = Size,
            Spacing = 4,
            Items = Align.Middle,
            BlocksTouches = false,
            Children = { new Icon(icon, Size), new Label($"{owned}") { Style = Letters.Title(44) } },
        });
        canvas.Add(holder);
        holder.WorldPosition = from;
        holder.With(new FoundThing());
    }

    protected override void OnFirstFrame()
    {
        Owner.Scale = default;
        Owner.ScaleTo(1, 0.35f).Ease(Ease.OutBack);
        Owner.FlyTo(Owner.WorldPosition + new Vector2(0, Rise), Seconds).Ease(Ease.OutSine);
        After(Seconds, Owner.Destroy);
    }
}
