using Marivel.Game.House;

namespace Marivel.Game.Dates;

/// <summary>Whoever spends the turn of the year at home sees the town's fireworks from there.</summary>
internal sealed class FireworksAtHome : Component
{
    /// <summary>Above the garden.</summary>
    private const int BehindHouse = -10;

    private const float Pause = 0.8f;

    private static readonly TimeSpan all = TimeSpan.FromMinutes(15);

    /// <summary>Above the land on both sides, where neither the largest house hides them nor the trees that stand in the place of rooms.</summary>
    private static readonly Vector2[] sky = [new(-5.6f, 7.4f), new(7.4f, 6.5f), new(-7, 6.7f), new(5.8f, 7.4f), new(-6.3f, 7.5f), new(7.9f, 7.3f)];

    private int lit;
    private float waited;

    private static TimeSpan SinceNewYear => NTimeManager.CurrentTime - new DateTime(NTimeManager.CurrentTime.Year, 1, 1);

    protected override void OnFrame()
    {
        waited += Time.Delta;
        // In a store or on a date nobody would see where the noise comes from.
        if (waited < Pause || SinceNewYear > all || !Zell.PopUp.Around.House || MarivelGameManager.House is not { } house)
            return;
        waited = 0;
        Rocket.Light(house.Outside.Background, lit, sky[lit % sky.Length], BehindHouse);
        lit++;
    }
}

internal sealed class FireworksAtHomePart() : ScenePart(static () => new SceneObject("FireworksAtHome").With(new FireworksAtHome()));
