using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>A window of the game: a sheet under an awning that carries its title.</summary>
public sealed class Window : Panel
{
    private readonly Stack body = new("Body") { Margin = (32, 128, 32, 42) };

    /// <summary>Farther in, even at its round corners, nothing can be seen through it.</summary>
    private const float Corner = 18;

    private readonly float highest;

    public Window(string titleKey, SKColor accent, float width = 1520, float height = 984)
        : base(titleKey)
    {
        Skin = Plates.Window(accent);
        Width = width;
        Height = highest = height;
        Place = Place.Middle();
        Title = new Label(style: Letters.Title(56, accent.Rich(0.85f)))
        {
            Key = titleKey,
            OneLine = true,
            TextAlign = Align.Middle,
            Place = Place.AlongTop(),
            Margin = (112, 12, 112, 0),
            Height = 88,
        };
        CloseButton = new IconButton("close") { Name = "Close", Place = Place.TopRight(-16, -16) };
        Add(body);
        Add(Title);
        Add(CloseButton);
    }

    public Label Title { get; }

    public IconButton CloseButton { get; }

    /// <summary>How high that may be.</summary>
    public float Inside => Height!.Value - body.Margin.Height;

    /// <summary>Makes the window as high as what it holds, but never higher than it was made.</summary>
    public void FitAround(float content) => Height = Math.Min(highest, content + body.Margin.Height);

    protected override void Draw(Pen pen)
    {
        base.Draw(pen);
        pen.Hide(SKRect.Inflate(SKRect.Create(Size.X, Size.Y), -Corner, -Corner));
    }

    /// <summary>What the window holds below its title.</summary>
    public Control Content { init => body.Add(value); }
}
