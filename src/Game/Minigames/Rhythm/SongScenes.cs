using Marivel.Look.People;

namespace Marivel.Game.Minigames;

/// <summary>How the concert ends, played before the result is told.</summary>
internal static class SongScenes
{
    public const float Seconds = 3.6f;

    private const float Breath = 0.4f, Zoom = 315, Below = 0.98f;
    private const float Down = 0.5f, Stay = 0.7f;
    private const int Thrown = 18;

    /// <summary>All together, as they have practised it.</summary>
    public static Control Bow() => Play(Poses.Bow, static (band, audience) =>
    {
        audience.Applaud();
        Zell.AudioManager.PlaySoundOneShotByName("Applause");
        band.Count(0, 1, Down, Move).Ease(Ease.Linear).Then(() => band.Count(1, 2, Down, Move).Ease(Ease.Linear).After(Stay));

        void Move(float beats) => band.Dance(beats, apart: 0);
    });

    public static Control Flowers() => Play(Poses.Cheer, static (band, audience) =>
    {
        audience.Applaud();
        band.Stage.ThrowFlowers(Thrown);
    });

    /// <summary>Nobody is cross: it was far too funny for that.</summary>
    public static Control Laugh() => Play(Poses.Laugh, static (band, _) => band.Count(0, 20, Seconds, shakes => band.Dance(shakes, apart: 0.7f)).Ease(Ease.Linear));

    private static Diorama Play(PoseSet pose, Action<Band, Audience> happens)
    {
        var (width, height) = (Screen.Size.X / Zoom, Screen.Size.Y / Zoom);
        var (band, audience) = (new Band(), new Audience(width) { Position = new Vector2(0, -Below) });
        band.Stage.Fit(width, height - Below);
        band.Stage.Lit = TheatreStage.Lamps;
        return new Diorama(band, audience) { Place = Place.Fill, Zoom = Zoom, Look = new Vector2(0, height / 2 - Below), BlocksTouches = false }.With(new Ending(() =>
        {
            band.Take(pose);
            happens(band, audience);
        }));
    }

    private sealed class Ending(Action happens) : Component
    {
        protected override void OnFirstFrame() => After(Breath, happens);
    }
}
