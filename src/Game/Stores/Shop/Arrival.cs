namespace Marivel.Game.Stores;

internal static class Arrival
{
    /// <summary>A new offer comes in a quick wave.</summary>
    /// <param name="after">Seconds, more for each card.</param>
    public static void Arrive(this Control card, float after)
    {
        card.Scale = Vector2.Zero;
        card.ScaleTo(1, 0.3f).Ease(Ease.OutBack).After(after);
    }
}
