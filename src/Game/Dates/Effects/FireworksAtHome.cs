using Marivel.Game.House;

namespace Marivel.Game.Dates;

/// <summary>Whoever spends the turn of the year at home sees the town's fireworks from there.</summary>
internal sealed class FireworksAtHome : Component
{
    /// <summary>Above the garden.</summary>
    private const int BehindHouse = -10;

    private const float Pause = 0.8f;

    private static readonly TimeSpan all = TimeSpan.FromMinutes(15);

    /// <summary>Between the bars and the roof.</summary>
    private static readonly Vector2[] sky = [new(-4.4f, 6.2f), new(4.2f, 6.3f), new(-1.4f, 7), new(6.8f, 5.6f), new(1.6f, 6.9f), new(-7, 5.6f)];

    private int lit;
    private float waited;

    private static TimeSpan SinceNewYear => NTimeManager.CurrentTime - new DateTime(NTimeManager.CurrentTime.Year, 1, 1);

    protected override void OnFrame()
    {
        waited += Time.Delta;
        if (waited < Pause || SinceNewYear > all || MarivelGameManager.House is not { } house)
            return;
        waited = 0;
        Rocket.Light(house.Outside.Background, lit, sky[lit % sky.Length], BehindHouse);
        lit++;
    }
}

internal sealed class FireworksAtHomePart() : ScenePart(static () => new SceneObject("FireworksAtHome").With(new FireworksAtHome()));
