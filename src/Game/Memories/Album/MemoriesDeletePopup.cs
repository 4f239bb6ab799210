using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Memories;

/// <summary>Asks before a photo leaves the album.</summary>
internal sealed class MemoriesDeletePopup() : NamedPopup(Popup, Make)
{
    private const string Popup = "MemoriesDeletePopup";
    private const float PictureHeight = 320;

    /// <param name="deleted">Runs when the photo is no longer in the album.</param>
    public static void Ask(PhotoMemory memory, Action deleted)
    {
        if (Zell.PopUp.GetPopup<ConfirmationPopup>(Popup) is not { } question)
            return;
        var photo = new Photo(memory.Shape, PictureHeight) { Place = Place.Middle() }.Taped(MemoryStage.Of(memory));
        photo.Write(memory.Caption);
        question.Owner.Find("Deleted")!.Add(photo.With(new PictureOnPrint(memory, photo.Print)));
        question.SetOnCancel(Zell.PopUp.PopPresentedNavigationItem);
        question.SetOnAccept(() =>
        {
            memory.Delete();
            Zell.PopUp.PopPresentedNavigationItem();
            deleted();
        });
        Zell.PopUp.PresentNavigationItem(question);
    }

    private static new Control Make() => PopupScreen.Question(
        "Memories_Delete",
        new PushButton("Memories_Delete_Yes") { Name = "Yes", Costs = true },
        new PushButton("Memories_Delete_No", Style.Plain) { Name = "No" },
        new Stack("Deleted") { Height = Photo.PaperHeight(PictureHeight) + 24 });
}
