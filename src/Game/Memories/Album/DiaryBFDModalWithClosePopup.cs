using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.Memories;

/// <summary>Presents a new memory. It slides in as a white frame and develops as soon as its picture is there.</summary>
public sealed class DiaryBFDModalWithClosePopup : ModalWithClosePopup
{
    /// <summary>The window of moments that the game arranged.</summary>
    public const string Moment = "PictureBFDPopup_Open";

    /// <summary>The window of pictures that were just taken.</summary>
    public const string Picture = "DiaryBFDPopup";

    private Action? closed;

    internal DiaryBFDModalWithClosePopup()
    {
        CloseButton = new IconButton("close") { Name = "Close", Place = Place.TopRight(40, 40) };
        Stage.Add(CloseButton);
        new Stack { Place = Place.Fill, Children = { Stage } }.With(this, MemoryMotion.Of(Stage));
    }

    public MemoryStage Stage { get; } = new(static () => EventRoomManager.State == EventStates.Triggered ? "Dates" : "Diary BFD");

    public override Surroundings? Surroundings { get; init; } = new() { House = false, Bars = Bars.None, Backdrop = "BG_Memory" };

    /// <summary>Opens the window of a new memory.</summary>
    /// <param name="closed">Runs once, whichever way the window closes, or at once if there is none.</param>
    public static void Show(Memory memory, Action? closed = null)
    {
        if (Zell.PopUp.Open<DiaryBFDModalWithClosePopup>(memory is MomentMemory ? Moment : Picture, prepare: popup => popup.Assign(memory, closed)) is null)
            closed?.Invoke();
    }

    /// <summary>Chooses what the window will show; for those who open it themselves.</summary>
    /// <inheritdoc cref="Show"/>
    public void Assign(Memory memory, Action? closed = null)
    {
        this.closed = closed;
        Stage.Show(memory, isNew: true);
    }

    /// <summary>Escape first leaves the caption alone.</summary>
    public override void OnBackKey()
    {
        if (Stage.IsWriting)
            Stage.StopWriting();
        else
            base.OnBackKey();
    }

    public override int CountTimeEnds()
    {
        var spent = base.CountTimeEnds();
        if (Stage.Memory is MomentMemory moment)
            Report(moment);
        return spent;
    }

    /// <summary>A window above it, such as to share the memory, only covers it.</summary>
    public override void Close()
    {
        base.Close();
        var call = closed;
        closed = null;
        call?.Invoke();
    }

    private void Report(MomentMemory moment)
    {
        var (total, owned) = (MarivelGameManager.Moments.GetUnlockedCount(), UserInventoryController.GetInventoryCount());
        if (TutorialManager.Finished(TutorialKeys.TutorialEnded))
        {
            MVAnalytics.Send("Moment Unlocked", new Dictionary<string, object>
            {
                ["Player_Level"] = LevelProgression.PlayerLevel,
                ["Decoration_Owned"] = owned,
                ["Moment_ID"] = moment.Item.Id,
                ["Total_Moments"] = total,
                ["Total_Time_Spent_Looking"] = GetTotalTimeOpened(),
            });
        }
        Attribution.Track(AttributionKeys.TotalMoments_Android, ("Total_Moments", $"{total}"), ("Decoration_Owned", $"{owned}"));
    }
}

internal sealed class MomentWindow() : NamedPopup(DiaryBFDModalWithClosePopup.Moment, static () => new DiaryBFDModalWithClosePopup().Owner);

internal sealed class PictureWindow() : NamedPopup(DiaryBFDModalWithClosePopup.Picture, static () => new DiaryBFDModalWithClosePopup().Owner);

/// <summary>The same for a picture that was lost; testers open it.</summary>
internal sealed class MemorySaveAgainPopup() : NamedPopup(nameof(MemorySaveAgainPopup), static () => new DiaryBFDModalWithClosePopup().Owner);
