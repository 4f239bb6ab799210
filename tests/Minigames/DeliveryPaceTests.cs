using Marivel.Game.Minigames;

namespace Marivel.Tests.Minigames;

public sealed class DeliveryPaceTests
{
    private const float Step = 0.02f;

    [Theory]
    [InlineData(0.9f, 0.6f)]
    [InlineData(1.8f, 1.2f)]
    public void Whoever_lets_go_keeps_a_slow_gain(float heldSeconds, float mostGain)
    {
        var (pace, tilt) = (new DeliveryPace(Rules()), new VirtualTilt());
        Lean(pace, tilt, VirtualTilt.Most, heldSeconds);
        Lean(pace, tilt, 0, 0.2f);
        Assert.Equal(0, tilt.Value, 0.001f);
        var before = pace.Speed;
        Lean(pace, tilt, 0, 0.5f);
        Assert.InRange(pace.Speed - before, 0.01f, mostGain / 2 + 0.001f);
    }

    [Fact]
    public void Only_danger_that_lasts_is_too_much()
    {
        var (pace, tilt) = (new DeliveryPace(Rules()), new VirtualTilt());
        while (!pace.ShowDanger)
            Lean(pace, tilt, VirtualTilt.Most, Step);
        Lean(pace, tilt, VirtualTilt.Most, 0.3f);
        while (pace.ShowDanger)
            Lean(pace, tilt, -VirtualTilt.Most, Step);
        Assert.False(pace.IsTooMuch);
        Assert.Equal(0, pace.Grace);
        while (!pace.ShowDanger)
            Lean(pace, tilt, VirtualTilt.Most, Step);
        Lean(pace, tilt, VirtualTilt.Most, 0.9f);
        Assert.False(pace.IsTooMuch);
        Lean(pace, tilt, VirtualTilt.Most, 0.2f);
        Assert.True(pace.IsTooMuch);
    }

    [Fact]
    public void Clumsy_and_good_hands_together_win_about_three_of_four_rounds()
    {
        var (rules, won) = (Rules(), 0);
        for (var round = 0; round < 60; round++)
            won += Hands.All[round % Hands.All.Length].Wins(rules, new Random(round)) ? 1 : 0;
        Assert.InRange(won / 60f, 0.65f, 0.9f);
    }

    private static void Lean(DeliveryPace pace, VirtualTilt tilt, float hand, float seconds)
    {
        for (var left = seconds; left > Step / 2; left -= Step)
        {
            tilt.Follow(hand, Step);
            pace.Step(tilt.Value, Step);
        }
    }

    /// <summary>As players get them.</summary>
    private static AmazingBoxData Rules()
    {
        using var game = new Play();
        return game.Ask(static () => (AmazingBoxData)MinigamesManager.Find("BoxDelivery")!);
    }

    /// <summary>A player who sees the man a little late, guesses how he goes on, and wants to be just in time.</summary>
    private sealed record Hands(float Delay, float Foresight, float Blur)
    {
        private const float Ample = 0.15f, Tolerance = 0.3f, Slowest = 3.6f, Fastest = 4.8f;

        public static readonly Hands[] All = [new(0.2f, 1, 0.15f), new(0.25f, 0.8f, 0.25f), new(0.3f, 0.6f, 0.35f)];

        public bool Wins(AmazingBoxData rules, Random random)
        {
            var (pace, tilt, seen) = (new DeliveryPace(rules), new VirtualTilt(), new List<float> { 0 });
            var (x, hand, error, decides) = (0f, 0f, 0f, 0f);
            for (var time = 0f; time < rules.GameTime && !pace.IsTooMuch; time += Step)
            {
                if (time >= decides)
                {
                    decides = time + 0.1f + 0.1f * random.NextSingle();
                    error = 0.7f * error + Blur * (2 * random.NextSingle() + 2 * random.NextSingle() - 2);
                    var late = Math.Max(0, seen.Count - 1 - (int)(Delay / Step));
                    var trend = (seen[late] - seen[Math.Max(0, late - 4)]) / (4 * Step);
                    var guess = seen[late] + trend * (Delay + 0.1f) * Foresight + error;
                    var wish = Math.Clamp((rules.Way - x) / Math.Max(0.5f, rules.GameTime - time) + Ample, Slowest, Fastest);
                    hand = guess < wish - Tolerance ? VirtualTilt.Most : guess > wish + Tolerance ? -VirtualTilt.Most : 0;
                }
                Lean(pace, tilt, hand, Step);
                seen.Add(pace.Speed);
                x += pace.Speed * Step;
                if (x >= rules.Way)
                    return true;
            }
            return false;
        }
    }
}
