using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Memories;

/// <summary>Gives the player a memory from time to time: a picture of their own couple and pet.</summary>
public sealed class MomentsManager : Component, IAnnouncement
{
    /// <summary>Once a day, also for those who come a little earlier than the day before.</summary>
    private const int SecondsToMoment = 20 * 3600;

    private static readonly PersistentVariable<DateTime> momentTime = PersistentVariable.Of("User", "NextMomentReloadTime", default(DateTime));

    /// <summary>The memory of the day until its window opens, which the next start does if this one ends before.</summary>
    private static readonly PersistentVariable<string> unseen = PersistentVariable.Of("User", "UnseenMoment", "");
    private static readonly PerRun<bool> showingMoment = new(static () => false);

    private DateTime lastDay = NTimeManager.Today;

    public required MomentCapture Capture { get; init; }

    /// <summary>From the release of a memory until its window has closed, whichever way it did.</summary>
    public static bool ShowingMoment
    {
        get => showingMoment.Value;
        private set => showingMoment.Value = value;
    }

    /// <summary>The memory that was chosen last.</summary>
    public MomentMemory? StartItemMoment { get; private set; }

    /// <summary>What a new memory brings.</summary>
    internal static int Experience => MarivelGameManager.BalanceManager.XPData["NewMemory"].Experience;

    string IAnnouncement.Window => DiaryBFDModalWithClosePopup.Moment;

    StartState IAnnouncement.Step => StartState.Moment;

    /// <summary>One a day is enough, though the next could come earlier.</summary>
    bool IAnnouncement.ComesAtMidnight => lastDay != NTimeManager.Today;

    private static InventoryItemBase? Unseen => Standard?.GetItemByName(unseen.Value);

    private static InventoryRecordBase? Standard => InventoriesRecord.GetInventoryDictionary(eInventoryType.StandardMomentsDay);

    /// <summary>A wait that can't be true begins anew: a clock that goes back brings no memory.</summary>
    public bool CanReleseMoment()
    {
        if (!NTimeManager.CanBeTrue(momentTime.Value, TimeSpan.FromDays(1)))
            SetTimeBeforeTutorial(SecondsToMoment);
        return !ShowingMoment && TimeUtils.TimeHasPassed(momentTime.Value);
    }

    /// <summary>Chooses the next memory, which is the player's when this returns.</summary>
    public void SetVarsForNormalMoment()
    {
        if (OfTheSeason(Standard) is not { Count: > 0 } all)
            return;
        SetTimeBeforeTutorial(SecondsToMoment);
        // Once all were seen, none comes again before half of the others did.
        if (all.TrueForAll(static item => item.IsUnlocked()))
            all = [.. all.OrderBy(static item => new MomentMemory(item).Date).Take((all.Count + 1) / 2)];
        StartItemMoment = Release(Choose(all));
        unseen.Value = StartItemMoment.Item.ObjectName;
    }

    /// <summary>Shows this memory now, whenever the next one would be due. It is over when <see cref="ShowingMoment"/> is false.</summary>
    public void ReleaseSpecificMoment(InventoryItemBase itemMoment) => Show(Release(itemMoment));

    /// <summary>Arranges something that is no ready-made memory, photographs it for the album and shows it, such as a date.</summary>
    /// <param name="customizedMomentData">From data/Moments.</param>
    /// <param name="checkInventory">Whether to count it among the player's moments; nothing happens if there is none of its name.</param>
    /// <param name="caption">What stands on the photo until the player writes something else, or the key of the place.</param>
    /// <param name="kept">Runs in the moment in which the photo is in the album, or once it is known that there will be none.</param>
    public void ReleaseSpecificCustomMoment(CustomizedMomentData customizedMomentData, bool checkInventory, string caption = "", Action? kept = null)
    {
        var (name, now) = (customizedMomentData.UniqueId, NTimeManager.CurrentTime);
        var counted = checkInventory ? InventoriesRecord.GetInventoryDictionary(eInventoryType.CustomMoments)?.GetItemByName(name) : null;
        if (checkInventory && counted is null)
        {
            kept?.Invoke();
            return;
        }
        ShowingMoment = true;
        var key = MomentMemory.KeyOf(name, now);
        Capture.CaptureMoment(customizedMomentData, key, isWritten =>
        {
            kept?.Invoke();
            if (!isWritten)
            {
                End();
                Zell.PopUp.Open("DiskFullPopup");
                return;
            }
            counted?.AddPersistent(1);
            Show(PhotoMemory.Add(key, now, MomentCapture.Size, caption));
        });
    }

    /// <summary>Arranges one that the player has not seen yet, if the next memory is due.</summary>
    public void ReleaseCustomMoment()
    {
        if (!CanReleseMoment() || OfTheSeason(InventoriesRecord.GetInventoryDictionary(eInventoryType.CustomMoments)) is not { Count: > 0 } all)
            return;
        SetTimeBeforeTutorial(SecondsToMoment);
        if (Assets.Load<CustomizedMomentData>(CustomizedMomentData.Folder + Choose(all).ObjectName) is { } moment)
            ReleaseSpecificCustomMoment(moment, true);
    }

    /// <summary>No memory comes by itself for so long.</summary>
    public void SetTimeBeforeTutorial(int seconds) => momentTime.Value = NTimeManager.CurrentTime.AddSeconds(seconds);

    public int GetUnlockedCount() => Standard?.GetUnlockedItems().Count ?? 0;

    bool IAnnouncement.IsDue() => CanReleseMoment() || (!ShowingMoment && Unseen is not null);

    void IAnnouncement.Prepare()
    {
        if (Unseen is not { } left)
        {
            SetVarsForNormalMoment();
            return;
        }
        ShowingMoment = true;
        StartItemMoment = new MomentMemory(left);
    }

    void IAnnouncement.Fill(ModalWithClosePopup popup)
    {
        lastDay = NTimeManager.Today;
        ((DiaryBFDModalWithClosePopup)popup).Assign(StartItemMoment!, End);
        Count(StartItemMoment!);
    }

    private static List<InventoryItemBase> OfTheSeason(InventoryRecordBase? moments) =>
    [
        .. from item in moments?.InventoryObjects ?? []
           let moment = Assets.Load<CustomizedMomentData>(CustomizedMomentData.Folder + item.ObjectName)
           where moment is null || moment.RequiredDateModifier.TimeInRange(NTimeManager.CurrentTime)
           select item,
    ];

    /// <summary>Those that were never seen come first.</summary>
    private static InventoryItemBase Choose(IReadOnlyList<InventoryItemBase> all)
    {
        var unseen = all.Where(static item => !item.IsUnlocked()).ToList();
        var candidates = unseen.Count > 0 ? unseen : all;
        return candidates[Device.Current.Random.Next(candidates.Count)];
    }

    private static MomentMemory Release(InventoryItemBase item)
    {
        ShowingMoment = true;
        var memory = new MomentMemory(item);
        memory.Renew();
        return memory;
    }

    private void Show(Memory memory)
    {
        DiaryBFDModalWithClosePopup.Show(memory, End);
        // Only now is it known whether the player's level can be seen.
        Count(memory);
    }

    private void Count(Memory memory)
    {
        if (memory == StartItemMoment)
            unseen.Value = "";
        LevelProgression.AddExperience(Experience);
    }

    private static void End() => ShowingMoment = false;
}
