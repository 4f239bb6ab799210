namespace Marivel.Game.Dates;

/// <summary>The whole cinema laughs, and nobody holds on to their popcorn.</summary>
internal sealed class Popcorn() : StageEffect("Popcorn")
{
    private const string Icon = "popcorn";

    private static readonly Vector2 top = new(0, 1.3f);

    public override void Play(EventRoomDisplay stage)
    {
        if (stage.Pieces.FirstOrDefault(static piece => piece.ItemData.DataName == "date-popcorn")?.Owner is not { } cart)
            return;
        var burst = new Burst(Pictures.Icon(Icon), Icon) { Count = 40, Life = 1.7f, Speed = 3.8f, Direction = 80, Spread = 100, Fall = 4.6f, Width = 0.2f, Size = (0.17f, 0.15f) };
        stage.Extras.Add(burst);
        burst.WorldPosition = cart.WorldPosition + top;
        burst.Play();
    }
}
