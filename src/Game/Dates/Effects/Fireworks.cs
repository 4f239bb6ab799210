namespace Marivel.Game.Dates;

/// <summary>Midnight, and the whole town has saved up for it.</summary>
internal sealed class Fireworks() : StageEffect("Fireworks")
{
    private const int Count = 110, Colours = 4;
    private const float Every = 0.55f, Opens = 0.5f, Stays = 1.3f, Fades = 0.9f;

    /// <summary>Where they open, from left to right and back, above the roof.</summary>
    private static readonly Vector2[] sky = [new(-4.2f, 5.6f), new(3.6f, 5.7f), new(-2.2f, 6f), new(1.4f, 6f), new(5.4f, 4.9f), new(-5.6f, 4.8f), new(0, 6.2f)];

    public override void Play(EventRoomDisplay stage)
    {
        stage.Extras.Find(Midnight.Silence)?.Destroy();
        for (var i = 0; i < Count; i++)
        {
            var (late, size) = (i * Every, 0.62f + 0.34f * (i * 0.618034f % 1));
            var rocket = new Shining($"firework-{i % Colours}") { Touchable = false, Position = sky[i % sky.Length], Scale = Vector2.Zero };
            stage.Extras.Add(rocket);
            rocket.ScaleTo(size, Opens).Ease(Ease.OutCubic).After(late);
            rocket.MoveTo(rocket.Position - new Vector2(0, 0.2f), Stays + Fades).Ease(Ease.InQuad).After(late + Opens);
            rocket.FadeTo(0, Fades).After(late + Opens + Stays).Then(rocket.Destroy);
        }
    }
}
