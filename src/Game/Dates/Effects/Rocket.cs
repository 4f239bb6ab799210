namespace Marivel.Game.Dates;

/// <summary>One of the fireworks: it opens, sinks a little and is gone.</summary>
internal static class Rocket
{
    private const int Colours = 4;
    private const float Opens = 0.5f, Stays = 1.3f, Fades = 0.9f, Sinks = 0.2f;

    /// <param name="number">Each has another colour and size than the one before.</param>
    public static void Light(SceneObject into, int number, Vector2 place, int order = 0, float late = 0)
    {
        var size = 0.62f + 0.34f * (number * 0.618034f % 1);
        var rocket = new Shining($"firework-{number % Colours}") { Touchable = false, Order = order, Position = place, Scale = Vector2.Zero };
        into.Add(rocket);
        rocket.ScaleTo(size, Opens).Ease(Ease.OutCubic).After(late).Then(Burst);
        rocket.MoveTo(place - new Vector2(0, Sinks), Stays + Fades).Ease(Ease.InQuad).After(late + Opens);
        rocket.FadeTo(0, Fades).After(late + Opens + Stays).Then(rocket.Destroy);

        // Light is faster than sound, and large ones are deeper.
        void Burst() => Zell.AudioManager.PlaySoundOneShotByName("Firework", 0.8f / size);
    }
}
