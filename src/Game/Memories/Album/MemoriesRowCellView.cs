using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.Memories;

/// <summary>A photo in the album. Under the pointer, or when the keys reach it, it straightens, lifts, and shows what can be done with it.</summary>
internal sealed class MemoriesRowCellView : Button
{
    private const float PictureHeight = 284, Lifted = 1.05f, LiftSeconds = 0.2f;
    private readonly float tilt;
    private readonly Row actions;

    /// <param name="open">Shows its memory from near.</param>
    /// <param name="deleted">Its memory is no longer in the album.</param>
    public MemoriesRowCellView(Memory memory, Func<MemoriesRowCellView, MemoriesCloseUpPopup?> open, Action deleted)
        : base("Memory")
    {
        Memory = memory;
        Skin = Plates.Clear;
        Place = Place.Middle();
        var hint = memory.Suggestion != "" ? memory.Suggestion : DayText.Of(memory.Date);
        Photo = new Photo(memory.Shape, PictureHeight) { Hint = hint }.Taped(MemoryStage.Of(memory));
        Photo.With(new Follow<string>(() => memory.Caption, text => Photo!.Write(text)));
        Photo.With(new PictureOnPrint(memory, Photo.Print));
        tilt = Photo.Angle;
        actions = new Row { Place = Place.TopRight(28, 28), Spacing = 8, Opacity = 0, BlocksTouches = false };
        if (Localization.Selected.HasTypedNames)
            actions.Add(new IconButton("pencil", size: 72) { Name = "Edit", OnClick = () => open(this)?.Stage.Write() });
        if (TutorialManager.Finished(TutorialKeys.TutorialEnded))
            actions.Add(new IconButton("share", size: 72) { Name = "Share", OnClick = () => SecondCameraShare.Share(memory, "Memories popup") });
        if (memory is PhotoMemory photo)
            actions.Add(new IconButton("delete", size: 72) { Name = "Delete", OnClick = () => MemoriesDeletePopup.Ask(photo, deleted) });
        Photo.Add(actions);
        Add(Photo);
        Clicked.Add(() => open(this));
        this.With(new Follow<bool>(() => IsReached, Lift));
        // Fingers don't come before they press: whoever taps a photo means none of the buttons that show up under their finger.
        this.With(new Follow<bool>(() => IsReached && State.Pressed == 0, canBePressed => actions.BlocksTouches = canBePressed));
    }

    public Memory Memory { get; }

    public Photo Photo { get; }

    private bool IsReached => State.Hover > 0 || Screen.Focus is { } focus && (focus == this || focus.IsBelow(this));

    /// <summary>How much room its photo takes in a row.</summary>
    public static float WidthOf(Memory memory) => Photo.PaperWidth(memory.Shape, PictureHeight);

    private void Lift(bool lift)
    {
        Photo.TurnTo(lift ? 0 : tilt, LiftSeconds);
        Photo.ScaleTo(lift ? Lifted : 1, LiftSeconds).Ease(Ease.OutBack);
        actions.FadeTo(lift ? 1 : 0, LiftSeconds);
    }
}
