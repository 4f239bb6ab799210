namespace Marivel.Game.Dates;

/// <summary>Midnight, and the whole town has saved up for it.</summary>
internal sealed class Fireworks() : StageEffect("Fireworks")
{
    private const int Count = 110;
    private const float Every = 0.55f;

    /// <summary>Where they open, from left to right and back, above the roof.</summary>
    private static readonly Vector2[] sky = [new(-4.2f, 5.6f), new(3.6f, 5.7f), new(-2.2f, 6f), new(1.4f, 6f), new(5.4f, 4.9f), new(-5.6f, 4.8f), new(0, 6.2f)];

    public override void Play(EventRoomDisplay stage)
    {
        stage.Extras.Find(Midnight.Silence)?.Destroy();
        for (var i = 0; i < Count; i++)
            Rocket.Light(stage.Extras, i, sky[i % sky.Length], late: i * Every);
    }
}
