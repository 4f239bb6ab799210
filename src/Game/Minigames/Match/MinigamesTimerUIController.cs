using System.Globalization;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>The clock of a minigame: a ring that fills, from green to red, and the seconds that are left. It slides in from above.</summary>
public sealed class MinigamesTimerUIController : Panel
{
    private const float Radius = 34, Away = -240, SlideSeconds = 0.25f, LastSeconds = 3;
    private static readonly SKColor start = Palette.Leaf, middle = Palette.Sunny, end = Palette.Coral;

    private readonly Label text = new(style: Letters.Number(48)) { OneLine = true, MinWidth = 140, TextAlign = Align.Middle };

    public MinigamesTimerUIController()
    {
        Skin = Plates.Sheet;
        Place = Place.Top(40);
        Padding = (112, 14, 28, 22);
        BlocksTouches = false;
        RightToLeft = false;
        Position = new Vector2(0, Away);
        Add(text);
        this.With(new Clock(this));
    }

    public float Seconds
    {
        get;
        set
        {
            field = Left = value;
            Tell();
        }
    }

    public float Left { get; private set; }

    /// <summary>How many times as fast as a clock it runs.</summary>
    public float Pace { get; init; } = 1;

    /// <summary>The last seconds are counted, and its end rings.</summary>
    public bool IsHeard { get; init; } = true;

    public bool IsRunning { get; private set; }

    /// <summary>The time is up.</summary>
    public Signal Done { get; } = new();

    private float Progress => Seconds > 0 ? Math.Clamp(1 - Left / Seconds, 0, 1) : 0;

    public void StartTimer()
    {
        Left = Seconds;
        IsRunning = true;
    }

    public void Stop() => IsRunning = false;

    public void Show() => this.MoveTo(default, SlideSeconds).Ease(Ease.OutCubic);

    public void Hide() => this.MoveTo(new Vector2(0, Away), SlideSeconds).Ease(Ease.InCubic);

    protected override void Draw(Pen pen)
    {
        base.Draw(pen);
        var (at, part) = (new SKPoint(64, Size.Y / 2 - 4), Progress);
        var colour = part < 0.5f ? start.Mix(middle, part * 2) : middle.Mix(end, part * 2 - 1);
        pen.Canvas.DrawCircle(at, Radius, pen.Brush(Palette.Silver.Pale(0.5f), 16));
        pen.Canvas.DrawArc(SKRect.Create(at.X - Radius, at.Y - Radius, 2 * Radius, 2 * Radius), -90, 360 * part, useCenter: false, pen.Brush(colour, 16));
        var (sin, cos) = MathF.SinCos(part * MathF.Tau);
        pen.Canvas.DrawLine(at.X, at.Y, at.X + sin * 22, at.Y - cos * 22, pen.Brush(Palette.Plum, 6));
    }

    private void Tell() => text.Text = string.Create(CultureInfo.InvariantCulture, $"00:{(int)MathF.Ceiling(Math.Max(0, Left)):00}");

    private void Pass()
    {
        if (!IsRunning)
            return;
        var before = MathF.Ceiling(Left);
        Left -= Time.FixedStep * Pace;
        Tell();
        if (IsHeard && Left <= LastSeconds && MathF.Ceiling(Left) < before)
            Zell.AudioManager.PlaySoundOneShotByName(Left > 0 ? "Count_Beep" : "Count_Go");
        if (Left > 0)
            return;
        IsRunning = false;
        Done.Raise();
    }

    /// <summary>Counts only steps that were played: in those that a stuttering machine drops, nobody has walked either.</summary>
    private sealed class Clock(MinigamesTimerUIController timer) : Component
    {
        protected override void OnFixedStep() => timer.Pass();
    }
}
