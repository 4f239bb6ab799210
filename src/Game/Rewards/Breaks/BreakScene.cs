namespace Marivel.Game.Rewards;

/// <summary>A little story without words that a pet plays during a short break.</summary>
/// <param name="Thing">What it does it with; a sparkle that is always somewhere else if there is none.</param>
/// <param name="ThingAt">From −1 to 1.</param>
/// <param name="Beats">What it does from which part of the break on, and where it goes meanwhile.</param>
internal sealed record BreakScene(string? Thing, float ThingAt, params IReadOnlyList<BreakScene.Beat> Beats)
{
    private const string Walk = PetFigure.FirstStep;

    public static IReadOnlyList<BreakScene> All { get; } =
    [
        // Begging for a snack until there is one.
        new("honey-pet-bowls", 0.26f, new(0, "Sit", -0.22f), new(0.2f, "Beg", -0.22f), new(0.42f, "Sit", -0.22f), new(0.5f, "Beg", -0.22f), new(0.7f, "Eat", -0.22f)),
        // Hunting sparkles that are always somewhere else.
        new(
            null,
            0,
            new(0, "Sit", -0.18f),
            new(0.12f, Walk, 0.18f),
            new(0.34f, "Beg", 0.18f),
            new(0.48f, Walk, -0.18f),
            new(0.72f, "Beg", -0.18f),
            new(0.84f, Walk, 0),
            new(0.94f, "Sit", 0)),
        // Circling the right place until there is nothing left but to sleep in it.
        new("honey-cat-basket", 0, new(0, Walk, 0.32f), new(0.22f, Walk, -0.32f), new(0.46f, Walk, 0), new(0.6f, "Sit", 0), new(0.74f, "Sleep", 0)),
    ];

    /// <param name="From">0 to 1.</param>
    internal sealed record Beat(float From, string Posture, float GoesTo);

    /// <summary>Where the pet is going, or will go next.</summary>
    public float NextPlace(float part) => (Beats.Skip(Now(part)).FirstOrDefault(static beat => beat.Posture == Walk) ?? Beats[^1]).GoesTo;

    /// <summary>Shows the moment on a pet that stands between −1 and 1.</summary>
    public void Play(PetFigure pet, float part)
    {
        var now = Now(part);
        var (beat, before) = (Beats[now], now > 0 ? Beats[now - 1].GoesTo : -Beats[0].GoesTo);
        var until = now + 1 < Beats.Count ? Beats[now + 1].From : 1;
        var way = beat.Posture == Walk ? Math.Clamp((part - beat.From) / (until - beat.From), 0, 1) : 1;
        pet.Posture = beat.Posture;
        pet.Position = pet.Position with { X = float.Lerp(before, beat.GoesTo, way) };
        if (beat.Posture == Walk)
            pet.Facing = beat.GoesTo > before ? Facing.FrontRight : Facing.FrontLeft;
    }

    private int Now(float part) => Beats.Index().Last(beat => beat.Item.From <= part).Index;
}
