namespace Marivel.Game.Stores;

/// <summary>What the lorry's lamps throw onto the road in the dark.</summary>
internal sealed class Headlights : Group
{
    private const float Lamp = 0.78f;

    /// <param name="mirrored">Whether the lorry looks to the lower right, and not to the lower left.</param>
    public Headlights(bool mirrored = false)
        : base("Headlights")
    {
        Order = 10;
        Add(new LampLight(new Vector2(1.5f, 0.8f), 0.5f) { Position = At(-1, 1.5f, 0) });
        foreach (var across in new[] { 0.62f, 2.38f })
            Add(new LampLight(new Vector2(0.42f), 0.9f) { Position = At(0.1f, across, Lamp) });

        Vector2 At(float along, float across, float height) =>
            (mirrored ? RoomOrder.Place(across, along) : RoomOrder.Place(along, across)) + new Vector2(0, height * Look.Drawing.Iso.Rise);
    }
}
