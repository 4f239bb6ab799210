namespace Marivel.Host;

/// <summary>Throws a handful of copies of a picture, which fly, turn and fade. One burst can be played again and again.</summary>
/// <remarks>Where each copy is follows from the time since the burst began: nothing is kept for them and nothing moves them.</remarks>
public sealed class Burst(Picture picture, string? name = null) : Visual(name), ITinted
{
    private double began = double.PositiveInfinity;
    private double stopped = double.PositiveInfinity;
    private uint seed;

    public Picture Picture { get; set; } = picture;

    /// <summary>What the picture's colours are multiplied with.</summary>
    public SKColor Color { get; set; } = SKColors.White;

    public int Count { get; set; } = 12;

    /// <summary>Seconds that each copy is seen for.</summary>
    public float Life { get; set; } = 0.8f;

    /// <summary>Units a second when thrown; some are slower.</summary>
    public float Speed { get; set; } = 3;

    /// <summary>Where they are thrown, in degrees counter-clockwise from the right.</summary>
    public float Direction { get; set; } = 90;

    /// <summary>Degrees between the outermost directions.</summary>
    public float Spread { get; set; } = 360;

    /// <summary>How much faster they fall each second.</summary>
    public float Fall { get; set; } = 3;

    /// <summary>Half the side of the square in which they begin.</summary>
    public float Width { get; set; }

    /// <summary>Degrees that they turn in a second, to either side.</summary>
    public float Turn { get; set; } = 180;

    /// <summary>The scale of the picture when a copy is thrown, and when it goes.</summary>
    public (float From, float To) Size { get; set; } = (1, 0.3f);

    /// <summary>Throws one after the other without end instead of all at once.</summary>
    public bool Loops { get; set; }

    /// <summary>Begins whenever it becomes active.</summary>
    public bool PlaysWhenShown { get; set; }

    public bool IsPlaying => Time.Game >= began && Time.Game < (Loops ? stopped : began) + Life;

    public void Play()
    {
        began = Time.Game;
        stopped = double.PositiveInfinity;
        seed++;
    }

    /// <summary>Throws no more; those in the air fly on.</summary>
    public void Stop() => stopped = Math.Min(stopped, Time.Game);

    protected override void OnActiveChanged()
    {
        if (IsActive && PlaysWhenShown)
            Play();
    }

    protected internal override void Draw(Pen pen)
    {
        if (!IsPlaying)
            return;
        pen.ShowsMotion = true;
        for (var i = 0; i < Count; i++)
        {
            var age = Time.Game - began - (Loops ? i * Life / Count : 0);
            var round = (int)(age / Life);
            age -= Loops ? round * Life : 0;
            if (age >= 0 && age < Life && Time.Game - age <= stopped)
                Draw(pen, (float)age, new Chances(seed + (uint)Id * 7919, (uint)i, (uint)round));
        }
    }

    private void Draw(Pen pen, float age, Chances chances)
    {
        var (sin, cos) = MathF.SinCos((Direction + Spread * chances.Next()) * MathF.PI / 180);
        var speed = Speed * (0.75f + 0.5f * chances.Next());
        var place = new Vector2(chances.Next(), chances.Next()) * 2 * Width + new Vector2(cos, sin) * speed * age;
        place.Y -= Fall * age * age / 2;
        var part = age / Life;
        var scale = (Size.From + (Size.To - Size.From) * part) * (1 + 0.4f * chances.Next()) / Picture.PixelsPerUnit;
        pen.Canvas.Save();
        pen.Canvas.Translate(place.X, place.Y);
        pen.Canvas.RotateDegrees(360 * chances.Next() + 2 * Turn * chances.Next() * age);
        pen.Canvas.Scale(scale, -scale);
        var (width, height) = (Picture.Size.Width, Picture.Size.Height);
        // They fade in the last third of their time.
        var alpha = Math.Min(1, (1 - part) * 3);
        pen.Draw(Picture, SKRect.Create(-width / 2f, -height / 2f, width, height), Color.WithAlpha((byte)(Color.Alpha * alpha)));
        pen.Canvas.Restore();
    }

    /// <summary>Numbers from -0.5 to 0.5 that are the same in each frame for the same copy.</summary>
    private struct Chances(uint burst, uint copy, uint round)
    {
        private uint state = (burst * 374761393) ^ (copy * 668265263) ^ (round * 2246822519);

        public float Next()
        {
            state = state * 747796405 + 2891336453;
            var word = ((state >> (int)((state >> 28) + 4)) ^ state) * 277803737;
            return (((word >> 22) ^ word) >> 8) / (float)(1 << 24) - 0.5f;
        }
    }
}
