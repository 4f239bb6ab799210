using Marivel.Host;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>The first row before a stage, seen from behind. It stands on its lower edge.</summary>
public sealed class Audience : SceneObject
{
    private const float Seat = 0.86f, HandsDown = -1.2f, HandsUp = 0.5f, Clap = 0.13f;
    private const int Claps = 25, Kinds = 4;

    private readonly Sprite[] hands;

    /// <param name="width">How much of it is seen.</param>
    public Audience(float width)
        : base("Audience")
    {
        hands = new Sprite[(int)MathF.Ceiling(width / Seat) + 1];
        for (var i = 0; i < hands.Length; i++)
        {
            var who = i * 3 % Kinds;
            var spectator = TheatreStage.Painted(
                $"spectator-{who}", Theatre.SpectatorSize, Theatre.SpectatorSize, canvas => Theatre.DrawSpectator(canvas, who), new(Theatre.SpectatorSize / 2f, 180));
            spectator.Position = new Vector2((i - (hands.Length - 1) / 2f) * Seat, who % 2 * 0.06f);
            spectator.Order = 2000;
            hands[i] = TheatreStage.Painted("spectator-arms", Theatre.SpectatorSize, Theatre.SpectatorSize, Theatre.DrawArms, new(Theatre.SpectatorSize / 2f, Theatre.SpectatorSize / 2f));
            hands[i].Position = new Vector2(0, HandsDown);
            hands[i].Order = 1999;
            hands[i].Position += spectator.Position;
            Add(hands[i]);
            Add(spectator);
        }
    }

    /// <summary>Everybody claps, each in their own time.</summary>
    public void Applaud()
    {
        foreach (var (i, pair) in hands.Index())
        {
            var late = i * 0.618034f % 1 * 0.35f;
            pair.MoveTo(pair.Position + new Vector2(0, HandsUp - HandsDown), 0.25f).After(late);
            pair.ScaleTo(new Vector2(0.62f, 1), Clap + late * 0.1f).Ease(Ease.InOutSine).After(late).Swing(Claps);
        }
    }
}
