using Marivel.Host;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>Something on the lawn that answers each click at once. It can be picked up or shaken.</summary>
public sealed class Bit : Group
{
    private const float IconSize = 0.46f, ShadowRadius = 26, GlintSize = 0.24f, FlightSeconds = 1.6f;

    private readonly Sprite? plant;
    private readonly Burst burst;

    private Bit(string name, Burst burst, Sprite? plant)
        : base(name)
    {
        this.burst = burst;
        this.plant = plant;
        burst.Order = 2;
        Add(burst);
    }

    private SceneObject Moving => plant is { IsAlive: true } ? plant : Body;

    private SceneObject Body { get; } = new("Body");

    /// <summary>Lies flat on the ground; what glints is worth picking up.</summary>
    public static Bit Of(string icon, bool glints)
    {
        var bit = new Bit(icon, Dust(), null);
        bit.Add(new Sprite(LayerPictures.Shadow(ShadowRadius), "Shadow") { Order = -1, Touchable = false });
        bit.Body.Add(new Sprite(Pictures.Icon(icon), icon) { Scale = new(IconSize), Position = new(-IconSize / 2, IconSize * 0.9f) });
        // Whoever aims at a swarm hits the air between its flies.
        bit.Body.Add(HitArea.Circle(IconSize * 0.4f, new(0, IconSize * 0.4f)));
        bit.Add(bit.Body);
        if (glints)
            bit.Glint();
        return bit;
    }

    /// <summary>A piece that the season has put up. Its place is that of its front corner.</summary>
    public static Bit OfPiece(string piece)
    {
        var bit = new Bit(piece, Dust(), null);
        bit.Add(new Sprite(Pictures.Find($"{piece}-0-shadow"), "Shadow") { Order = -1, Touchable = false });
        bit.Body.Add(new Sprite(Pictures.Find($"{piece}-0"), piece));
        bit.Add(bit.Body);
        return bit;
    }

    /// <summary>Stands for a plant of the garden: whoever touches it shakes that, and what the season has hung on it flies.</summary>
    public static Bit OfPlant(Sprite plant, SeasonLook season)
    {
        var name = $"leaf-{season.Name}";
        var leaf = Pictures.Painted(name, _ => new Picture(name, new SKSizeI(30, 30), scale => PaintLeaf(scale, season.Crown), new SKPoint(15, 15), 100))!;
        return Of(plant, new Burst(leaf, "Leaves") { Count = 14, Speed = 2.2f, Fall = 3.4f, Life = 1.1f, Width = 0.3f, Position = new(0, 0.7f) });
    }

    /// <summary>Stands for the mailbox of the garden: a letter or two hop out.</summary>
    public static Bit OfMailbox(Sprite mailbox) =>
        Of(mailbox, new Burst(Pictures.Icon("mail"), "Letters") { Count = 3, Speed = 2, Fall = 3.4f, Life = 1, Size = (0.3f, 0.2f), Position = new(0, 1) });

    private static SKImage PaintLeaf(float scale, SKColor colour)
    {
        var size = (int)MathF.Ceiling(30 * scale);
        return Paper.Draw(size, size, canvas =>
        {
            canvas.Scale(scale);
            canvas.Fill(Shapes.Oval(15, 15, 13, 6), colour);
        });
    }

    private static Bit Of(Sprite thing, Burst burst)
    {
        var bit = new Bit(thing.Name, burst, thing);
        bit.Add(new Sprite(thing.Picture, thing.Name) { Opacity = 0 });
        return bit;
    }

    /// <summary>A click that didn't do it yet.</summary>
    public void Squash()
    {
        Moving.FinishTweens();
        Moving.Punch(new Vector2(0.16f, -0.2f), 0.3f);
    }

    public void Shake()
    {
        burst.Play();
        Moving.StopTweens();
        Moving.Count(0, 1, 0.6f, part => Moving.Angle = 6 * (1 - part) * MathF.Sin(part * 6 * MathF.PI)).Ease(Ease.Linear);
    }

    /// <summary>Gone in a puff.</summary>
    public void Vanish()
    {
        burst.Play();
        Body.StopTweens();
        Body.ScaleTo(0, 0.16f);
        foreach (var shadow in Children.OfType<Sprite>())
            shadow.Active = false;
    }

    /// <summary>A bird flies out and away.</summary>
    public void ReleaseBird()
    {
        var bird = new Sprite(Pictures.Icon("bird"), "Bird") { Order = 3, Scale = new(0.5f), Position = new(-0.25f, 1.1f), Touchable = false };
        Add(bird);
        bird.Count(0, 1, FlightSeconds, part =>
        {
            bird.Position = new Vector2(-0.25f + 3.4f * part, 1.1f + 4.5f * part * part + 0.12f * MathF.Abs(MathF.Sin(part * 30)));
            bird.Opacity = Math.Min(1, 4 * (1 - part));
        }).Ease(Ease.Linear);
        bird.With(new Passing(FlightSeconds));
    }

    private static Burst Dust() => new(Puff.Picture, "Dust") { Count = 7, Speed = 0.9f, Fall = -0.4f, Life = 0.55f, Size = (0.35f, 0.7f), Position = new(0, 0.25f), Touchable = false };

    private void Glint()
    {
        var glint = new Sprite(Pictures.Icon("sparkle", SKColors.White), "Glint") { Order = 1, Scale = default, Touchable = false };
        Body.Add(glint.With(new Stirring(9, 0.9f, part =>
        {
            var size = GlintSize * MathF.Sin(part * MathF.PI);
            glint.Scale = new(size);
            glint.Position = new Vector2(0.12f - size / 2, 0.42f + size / 2);
        })));
    }

    private sealed class Passing(float seconds) : Component
    {
        protected override void OnFirstFrame() => After(seconds, Owner.Destroy);
    }
}
