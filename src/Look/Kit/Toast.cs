using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>A strip that slides in, tells of something and leaves by itself, or with a click that may lead on.</summary>
public sealed class Toast : Button
{
    private const float SlideSeconds = 0.35f;

    /// <summary>So much stays between the buttons of any screen. Long texts take two lines.</summary>
    private const float Widest = 840;

    private readonly Icon icon = new("accept", 56);
    private readonly Label text = new(style: Letters.Heading(32, Palette.Cream)) { MaxWidth = Widest };
    private Action? more;

    public Toast()
        : base("Toast")
    {
        Skin = Plates.Toast;
        Height = 88;
        Active = false;
        Add(new Row
        {
            Spacing = 20,
            Items = Align.Middle,
            Children = { new Panel { Skin = Plates.Plain(Palette.Ivory, 34), Width = 68, Height = 68, Padding = 6, Children = { icon } }, text },
        });
        Clicked.Add(OnRead);
    }

    /// <summary>How far below its place it begins; negative for above.</summary>
    public float SlidesFrom { get; init; } = 160;

    /// <param name="key">Of its text.</param>
    /// <param name="more">What a click does.</param>
    public void Show(string key, float seconds, string sign = "accept", Action? more = null)
    {
        text.Key = key;
        Slide(seconds, sign, more);
    }

    /// <summary>Tells something that is no key's.</summary>
    public void Say(string words, float seconds, string sign = "accept")
    {
        text.Text = words;
        Slide(seconds, sign, null);
    }

    private void Slide(float seconds, string sign, Action? more)
    {
        icon.Shown = sign;
        this.more = more;
        Active = true;
        this.StopTweens();
        Position = new Vector2(0, SlidesFrom);
        Opacity = 1;
        this.MoveTo(Vector2.Zero, SlideSeconds);
        Leave(seconds);
    }

    private void OnRead()
    {
        this.StopTweens();
        Leave(after: 0);
        var next = more;
        more = null;
        next?.Invoke();
    }

    private void Leave(float after) => this.FadeTo(0, SlideSeconds).After(after).Then(() => Active = false);
}
