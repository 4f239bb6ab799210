using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.Memories;

/// <summary>Shows one memory, large, with what can be done with it.</summary>
public sealed class MemoryStage : Stack
{
    private const float PictureHeight = 672, GrowSeconds = 0.4f, BlankSeconds = 0.35f;
    private readonly Label date = new(style: Letters.Heading(32)) { OneLine = true };
    private readonly Row below;
    private readonly MemoriesCaptionPopup caption = new() { Place = Place.Bottom(40) };

    /// <param name="source">Where one is, for the statistics.</param>
    public MemoryStage(Func<string> source)
        : base("MemoryStage")
    {
        Place = Place.Fill;
        Edit = new IconButton("pencil") { Name = "Edit", Active = Localization.Selected.HasTypedNames, OnClick = Write };
        below = new Row
        {
            Place = Place.Bottom(40),
            Spacing = 24,
            Items = Align.Middle,
            Children =
            {
                new Panel
                {
                    Skin = Plates.Pill,
                    Height = 72,
                    Padding = (12, 0, 32, 4),
                    Children = { new Row { Spacing = 12, Items = Align.Middle, Children = { new Icon("calendar", 56), date } } },
                },
                Edit,
            },
        };
        Actions = new Row
        {
            Place = Place.BottomRight(40, 40),
            Spacing = 24,
            Children =
            {
                new PushButton("Memories_Share", size: 44)
                {
                    Name = "Share",
                    Active = TutorialManager.Finished(TutorialKeys.TutorialEnded),
                    OnClick = () => SecondCameraShare.Share(Memory!, source()),
                },
            },
        };
        Add(Frame);
        Add(below);
        Add(caption);
        Add(Actions);
        caption.Closed.Add(() => below.Active = Actions.Active = true);
    }

    public Button Edit { get; }

    /// <summary>What stands in the lower corner.</summary>
    public Row Actions { get; }

    public Memory? Memory { get; private set; }

    /// <summary>Holds the photo, and moves it.</summary>
    public Stack Frame { get; } = new("Frame") { Place = Place.Middle(0, -68) };

    public Photo? Photo { get; private set; }

    public bool IsWriting => caption.Active;

    /// <param name="isNew">Whether its picture develops.</param>
    public void Show(Memory memory, bool isNew = false)
    {
        caption.Leave();
        Photo?.Destroy();
        Photo = new Photo(memory.Shape, PictureHeight) { Place = Place.Middle(), Hint = memory.Suggestion }.Taped(Of(memory));
        Photo.With(new PictureOnPrint(memory, Photo.Print) { DevelopsAfter = isNew ? BlankSeconds : null });
        Photo.Write(memory.Caption);
        Frame.Add(Photo);
        date.Text = DayText.Of(memory.Date);
        Memory = memory;
    }

    /// <summary>Lets the photo grow out of a smaller one.</summary>
    public void GrowFrom(Photo smaller)
    {
        var small = smaller.OnScreen;
        Frame.Position = WayTo(new Vector2(small.MidX, small.MidY));
        Frame.Scale = new Vector2(small.Height / Photo!.OnScreen.Height);
        Frame.MoveTo(Vector2.Zero, GrowSeconds);
        Frame.ScaleTo(1, GrowSeconds);
    }

    /// <summary>From where the photo lies to a point of the screen.</summary>
    internal Vector2 WayTo(Vector2 screen)
    {
        var way = screen - new Vector2(Frame.OnScreen.MidX, Frame.OnScreen.MidY);
        return Screen.RightToLeft ? way with { X = -way.X } : way;
    }

    /// <summary>Leaves the caption as it was.</summary>
    public void StopWriting() => caption.OnCancel();

    /// <summary>A number that belongs to a memory and never changes.</summary>
    internal static uint Of(Memory memory) => memory.File.Aggregate(7u, static (sum, letter) => sum * 31 + letter) * 2654435761u >> 8;

    /// <summary>Lets the player write on the photo.</summary>
    public void Write()
    {
        if (Memory is null || Photo is null)
            return;
        // What is not accepted yet can't be shared.
        below.Active = Actions.Active = false;
        caption.OnCaptionEdit(Memory, Photo);
    }
}
