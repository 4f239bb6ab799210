using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Memories;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.People;

namespace Marivel.Game.Dates;

/// <summary>Leads the couple to a date and home again.</summary>
public sealed class DateManager : EventRoomManager, IInTheWay
{
    private const string PopupName = "EventRoomPopup";
    private const float QuietAtHome = 0.75f;

    /// <summary>How the partner invites.</summary>
    private static readonly Bearing withFlowers = new("MainPartner", Poses.Carry with { Prop = Look.People.Items.Bouquet });

    /// <summary>What is seen during a date, unless a window takes its place.</summary>
    private static readonly Surroundings there = new() { House = false, Bars = Bars.None, Backdrop = "BG_EventRooms", Music = "Date", LocksView = true };

    private readonly DateChoice choice = new();
    private float timeSpentInDate;
    private ZellFlowchart? invitation;

    public required DateStage Stage { get; init; }

    /// <summary>From its last word until the photo of the evening is in the album.</summary>
    internal bool IsPhotoAwaited { get; private set; }

    internal InvitationPhoto Photo => field ??= new InvitationPhoto(this);

    /// <summary>Raised whenever the date has come further.</summary>
    public Signal OnEventRoomStateChanged { get; } = new();

    /// <summary>Where the partner would like to go.</summary>
    public EventRoomData? PreLoadedRoom { get; private set; }

    /// <summary>Where the couple is; null at home.</summary>
    public EventRoomData? CurrentLoadedRoom { get; private set; }

    public override string? LoadedRoomName => CurrentLoadedRoom?.RoomName;

    public override IReadOnlyList<string> ClosetClothesForAds => (CurrentLoadedRoom ?? PreLoadedRoom)?.ClosetClothesForAds ?? [];

    /// <summary>Lets the next question draw another place, for testers.</summary>
    public bool IsForcedToShowNextDate { get => choice.IsForcedToShowNextDate; set => choice.IsForcedToShowNextDate = value; }

    /// <summary>Whether the purse is seen, because something is for sale.</summary>
    public bool ShowsPurse
    {
        set
        {
            if (IsEventRoomLoaded)
                Zell.PopUp.Away = there with { Bars = value ? Bars.Currencies : Bars.None };
        }
    }

    /// <summary>At home the last joke comes before anything else.</summary>
    bool IInTheWay.IsInTheWay => EventState == EventStates.Finished && !IsEventRoomLoaded;

    public override Figure? Find(string who) => IsEventRoomLoaded ? Stage.Display.Find(who) : null;

    /// <summary>Nothing is drawn while the couple is out or talks about going there.</summary>
    public override bool HavePreLoadedEventRoom()
    {
        if (EventState == EventStates.Idle && invitation is not { IsTalking: true })
            PreLoadedRoom = choice.GetRandomEventRoomToPreLoad();
        return PreLoadedRoom is not null;
    }

    public override bool WantsToInvite() => HavePreLoadedEventRoom() && !DateChoice.Data.IsPutOff;

    public override void CallPreLoadedRoom()
    {
        if (PreLoadedRoom is null)
        {
            Log.Error("No Room Available.");
            return;
        }
        Report("Event_Status", PreLoadedRoom.RoomName, "Start of Interaction");
        Stage.Prepare(PreLoadedRoom);
        invitation = Run(PreLoadedRoom, "Init", withFlowers);
        if (invitation is null)
            return;
        Photo.Lay(PreLoadedRoom, invitation);
        // An invitation is a chat, too, whoever asked for it and whatever the player answers.
        Deeds.Done.Raise(Quest.TalkToPartner);
    }

    /// <summary>The partner invites to this place, whatever was drawn.</summary>
    public void PreLoadAndCallSpecificRoom(EventRoomData? room)
    {
        if (room is null)
            return;
        PreLoadedRoom = room;
        CallPreLoadedRoom();
    }

    /// <summary>Goes to a place without being asked, for testers.</summary>
    public void Visit(EventRoomData room)
    {
        PreLoadedRoom = room;
        LoadPreloadedRoom();
    }

    public override void LoadPreloadedRoom()
    {
        if (PreLoadedRoom is not { } room)
            return;
        var isOut = IsEventRoomLoaded;
        CurrentLoadedRoom = room;
        if (isOut || Stage.Display.Place != room)
            Stage.Display.LoadLayoutWithActivities(room);
        if (isOut)
            return;
        MarivelGameManager.CancelReload();
        EventState = EventStates.Triggered;
        timeSpentInDate = 0;
        DateChoice.SetOut(room);
        OnEventRoomStateChanged.Raise();
        Report("Event_Status", room.RoomName, "Loaded Event");
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        Zell.PopUp.Away = there;
        Zell.PopUp.Open(PopupName, GoHome);
        Stage.DropIn(CallDateFlowchart);
    }

    public override void BeginEvent()
    {
        EventState = EventStates.Began;
        OnEventRoomStateChanged.Raise();
    }

    public override void FinishEvent()
    {
        EventState = EventStates.Finished;
        if (CurrentLoadedRoom is { } room && !IsPhotoAwaited)
            Keep(room);
        Stage.Speech.Rest();
        OnEventRoomStateChanged.Raise();
    }

    public override void UnlockRoomMoment()
    {
        if ((CurrentLoadedRoom ?? PreLoadedRoom) is not { } room || Assets.Load<CustomizedMomentData>(CustomizedMomentData.Folder + room.Moment) is not { } moment)
            return;
        IsPhotoAwaited = true;
        MarivelGameManager.Moments.ReleaseSpecificCustomMoment(moment, true, room.NameKey, () =>
        {
            IsPhotoAwaited = false;
            if (EventState == EventStates.Finished)
                Keep(room);
        });
    }

    public override void GoHome() => Zell.PopUp.CloseAll();

    public override void ToggleRoom(bool on) => Stage.Show(on);

    /// <summary>Not now, said the player. The invitation holds, the next one leads elsewhere, and whoever invited has time for a talk.</summary>
    internal void PutOff(EventRoomData room)
    {
        Stage.Leave();
        DateChoice.Data.IsPutOff = true;
        choice.AddVisitedEventRoom(room);
        MarivelGameManager.UpdateThoughBalloons(EThoughtBalloon.Date, EThoughtBalloon.Dialog, null, hide: true, activateInteraction: false);
    }

    /// <summary>The evening's window has closed: the house is there again, as it is by now.</summary>
    internal void ExitRoom()
    {
        if (CurrentLoadedRoom is not { } room)
            return;
        MarivelGameManager.CancelReload();
        NarrativeAssets.StopAllBlocksInLastFlowcharts();
        NarrativeAssets.ResetAllActiveSayDialogs();
        var reported = $"EventRoom_{room.RoomName}";
        Report("Event_Status", reported, "Finished Event");
        CurrentLoadedRoom = null;
        if (EventState == EventStates.Finished)
        {
            // That invitation is over, or its button would lead there once more until the last joke.
            PreLoadedRoom = null;
            DateChoice.Data.AdViewCount = 0;
            DateChoice.Write();
            Start(SayLastJoke(room));
            MVAnalytics.Send("Event_Finished", new() { ["Event_Name"] = reported, ["Event_Duration"] = timeSpentInDate });
        }
        else
        {
            EventState = EventStates.Idle;
            DateChoice.Prolong();
        }
        OnEventRoomStateChanged.Raise();
        Stage.Leave();
        Zell.PopUp.Away = null;
        // Outdoors the backdrop lay behind the view all the while. Fading now it would flash between two gardens.
        if (room.Outdoors is not null && Zell.PopUp.Around.Backdrop is null)
            One.Of<BackgroundLayoutController>()?.ChangeBackgroundWithoutAnimation(show: false, there.Backdrop!, showOnUI: false);
        MarivelGameManager.House?.ShowAnew();
    }

    protected override void OnFrame()
    {
        if (EventState == EventStates.Triggered)
            timeSpentInDate += Time.Delta;
    }

    protected override void OnFirstFrame() => MarivelGameManager.House?.Outside.Lit.Add(Stage.ShowHour);

    protected override void OnEnable() => Zell.PopUp.OnSurroundingsChanged.Add(Fit);

    protected override void OnDisable() => Zell.PopUp.OnSurroundingsChanged.Remove(Fit);

    /// <summary>The evening counts together with its photo, and the keepsake is the player's to win from then on. Who is gone before comes here again.</summary>
    private void Keep(EventRoomData room)
    {
        choice.AddVisitedEventRoom(room);
        DateChoice.Data.Owe(room, taken: 0);
        DateChoice.Data.AdViewCount = 0;
        DateChoice.SetRoomAsFinished(room);
    }

    private static ZellFlowchart? Run(EventRoomData room, string block, Bearing? bearing = null)
    {
        var flowchart = NarrativeAssets.GetActiveFlowchart(room.Flowchart);
        if (flowchart is null)
        {
            Log.Error($"{room.RoomName} Event Room -> Flowchart NULL");
            return null;
        }
        flowchart.Bearing = bearing;
        NarrativeAssets.StartDialogue(flowchart, block);
        return flowchart;
    }

    private static void Report(string name, string room, string status) => MVAnalytics.Send(name, new() { ["Event_Name"] = room, ["Interaction"] = status });

    /// <summary>Whatever covers the place gives it back when it goes.</summary>
    private void Fit(Surroundings around)
    {
        if (IsEventRoomLoaded)
            ToggleRoom(around == Zell.PopUp.Away);
    }

    private void CallDateFlowchart()
    {
        if (CurrentLoadedRoom is { } room)
            Run(room, room.TriggerCharacterActivityName[0]);
    }

    private IEnumerator<Wait> SayLastJoke(EventRoomData room)
    {
        yield return Wait.Seconds(QuietAtHome);
        EventState = EventStates.Idle;
        // Whoever furnishes already, or talks to somebody, has no ear for it. After a late evening the partner falls into bed.
        if (!Zell.PopUp.IsAnyPopupOpen() && !ZellSayDialog.IsTalkOpen && !Couple.IsPartnerAsleep)
            Run(room, "PostMain");
    }
}

internal sealed class DatePart() : ScenePart(static () =>
{
    var stage = new DateStage();
    var dates = new DateManager { Stage = stage };
    return new SceneObject("Dates") { Children = { stage } }.With(dates, dates.Photo, new KeepsakeReminder());
});
