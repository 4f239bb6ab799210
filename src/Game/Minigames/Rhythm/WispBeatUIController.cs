using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>What lies over the stage: the notes, a pad for each hand, and how it goes.</summary>
internal sealed class WispBeatUIController : BaseMinigameUIController
{
    private const float JudgementSeconds = 0.16f, HintSeconds = 0.25f, BesideRing = 330;

    public WispBeatUIController()
    {
        new Stack("Rhythm")
        {
            Place = Place.Fill,
            Children =
            {
                // Left stays left, whichever way one reads.
                new Stack("Field") { Place = Place.Fill, RightToLeft = false, Children = { Track, LeftPad, RightPad } },
                Hint,
                new Column { Place = Place.Bottom(72), Width = 800, Spacing = 12, BlocksTouches = false, Children = { Title, Progress } },
                Judgement,
                new Panel
                {
                    Skin = Plates.Sheet,
                    Place = Place.TopLeft(40, 40),
                    Width = 288,
                    Padding = (24, 10, 24, 18),
                    BlocksTouches = false,
                    Children = { new Column { Children = { new Label(style: Letters.Note(28)) { Key = "Rhythm_Points", TextAlign = Align.Middle }, Points } } },
                },
            },
        }.Add(this);
    }

    public BeatScroller Track { get; } = new() { Place = Place.AlongBottom(256) };

    public BeatPad LeftPad { get; } = new("heart", Style.Main) { Place = Place.BottomLeft(40, 40) };

    public BeatPad RightPad { get; } = new("rating", Style.Royal) { Place = Place.BottomRight(40, 40) };

    public Label Points { get; } = new(style: Letters.Number(56, Palette.Coral)) { Text = "0", TextAlign = Align.Middle, OneLine = true };

    public Label Judgement { get; } = new(style: Letters.Title(80)) { Place = Place.Top(72), TextAlign = Align.Middle, OneLine = true };

    public Label Hint { get; } = new(style: Letters.Heading(42))
    {
        Key = "Rhythm_Hint",
        Place = Place.AlongBottom(256),
        Margin = (BesideRing, 0, BesideRing, 0),
        Height = 144,
        TextAlign = Align.Middle,
    };

    public Label Title { get; } = new(style: Letters.Title(44)) { TextAlign = Align.Middle, OneLine = true };

    public Bar Progress { get; } = new(Palette.Sunny);

    public void Begin()
    {
        Hint.FadeTo(0, HintSeconds);
        Track.Play();
    }

    public void Tell(BeatScore score, Judgement? judgement)
    {
        Points.Text = Wording.Amount(score.Points);
        Judgement.Text = judgement is null ? L("Rhythm_Missed") : score.Streak > 1 ? $"{L(judgement.Key)} × {score.Streak}" : L(judgement.Key);
        Judgement.StopTweens();
        Judgement.Opacity = judgement is null ? 0.7f : 1;
        Judgement.Scale = new Vector2(judgement is null ? 0.9f : 1.25f);
        Judgement.ScaleTo(1, JudgementSeconds).Ease(Ease.OutCubic);
    }
}

/// <summary>Answers when it is pressed, not when it is let go.</summary>
internal sealed class BeatPad : Button
{
    public BeatPad(string icon, Style look)
        : base(icon)
    {
        Skin = Plates.Cushion(look, 56);
        Width = 400;
        Height = 160;
        Sound = null;
        IsForPointers = true;
        Add(new Icon(icon, 104, look) { Place = Place.Middle(0, -6) });
        this.With(new Press(this));
    }

    /// <summary>Whether a finger came down on it since it was last asked.</summary>
    public bool TakePress()
    {
        var was = WasPressed;
        WasPressed = false;
        return was;
    }

    private bool WasPressed { get; set; }

    private sealed class Press(BeatPad pad) : Component, IPressHandler
    {
        public void OnPress(PointerEvent touch) => pad.WasPressed = true;

        public void OnRelease(PointerEvent touch)
        {
        }
    }
}
