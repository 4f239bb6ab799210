using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>What a store sells for some hours. It outlasts restarts.</summary>
/// <param name="name">Begins the names under which the save keeps it.</param>
/// <param name="reportedAs">Its name in statistics.</param>
internal abstract class StoreOffer(string name, string reportedAs)
{
    private readonly PersistentVariable<string> record = PersistentVariable.Of("User", $"{name}Offer", "");
    private readonly PersistentVariable<DateTime> reload = PersistentVariable.Of("Dates", $"{name}Reload", default(DateTime));

    /// <summary>When the next offer may take its place.</summary>
    public DateTime Next => reload.Value;

    public bool IsOver => NTimeManager.IsDue(Next, Period);

    /// <summary>What is on sale, or was until now.</summary>
    protected List<WispItemData> Last =>
        [.. (SavedRecord.Read<WispShowroomStoreData>(record.Collection, record.Name)?.ItemsGuids ?? []).Select(WispItemsDatabase.GetItemByUniqueID).OfType<WispItemData>()];

    private static TimeSpan Period => TimeSpan.FromHours(MarivelGameManager.BalanceManager.GeneralTimers["AmazingStore_ReloadShowroom"].WaitHours);

    /// <summary>What is on sale; a new offer where there is none or its time is over. Of one that a newer game has made, this one may know only the free piece.</summary>
    public List<WispItemData> Current() => Last is { Count: > 1 } items && !IsOver ? items : Renew();

    /// <summary>Replaces the offer for a whole period.</summary>
    /// <param name="pieces">Drawn unless given.</param>
    public List<WispItemData> Renew(IEnumerable<WispItemData>? pieces = null)
    {
        List<WispItemData> drawn = [.. pieces ?? Draw()];
        record.Value = Json.Write(new WispShowroomStoreData(drawn[0].ParentSet.ID, -1, [], [.. drawn.Select(static item => item.UniqueID)]));
        reload.Value = NTimeManager.CurrentTime + Period;
        return drawn;
    }

    /// <summary>Brings the next offer if it is time; whoever won't wait is asked to pay for it.</summary>
    /// <param name="nextBreak">Keeps in the save when the next break may pay.</param>
    /// <param name="show">Shows the next offer.</param>
    public void AskForNext(string nextBreak, Action show)
    {
        if (!IsOver)
        {
            ReloadPanel.Open(new(ReloadPanel.StoreCost, ReloadPanel.StoreBreak, nextBreak, Reload) { BehindCurtain = show, Next = () => Next });
            return;
        }
        Reload();
        show();

        void Reload()
        {
            ReportSkip();
            Renew();
        }
    }

    /// <summary>Other things than the last as far as there are any: somebody may have paid for them.</summary>
    protected abstract IEnumerable<WispItemData> Draw();

    private void ReportSkip() => MVAnalytics.Send("Skip_Timer", new Dictionary<string, object>
    {
        ["Screen_Source"] = PopupNavigationController.LastScreen.Value,
        ["Store_Type"] = reportedAs,
        ["Items_Owned"] = Last.Count(static item => item.GetUserInventoryTotal() > 0),
        ["Time_Left"] = Next - NTimeManager.CurrentTime,
    });
}

/// <summary>What the save keeps of an offer.</summary>
/// <param name="SrIndex">The showroom in which it is seen, or −1.</param>
/// <param name="ItemsList">Numbers, in saves from before the pieces had unique ids.</param>
public sealed record WispShowroomStoreData(int SetId, int SrIndex, List<int> ItemsList, List<string> ItemsGuids);
