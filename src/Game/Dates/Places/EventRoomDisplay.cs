using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.People;

namespace Marivel.Game.Dates;

/// <summary>Shows the place of a date with everybody who is there. It lies in a group that also holds what is painted behind it.</summary>
public sealed class EventRoomDisplay() : NRoomBase(RoomGrid.House)
{
    private readonly LampLight evening = new(new Vector2(8, 5.6f), 0.55f) { Position = new Vector2(0, 3.2f), Order = -1000 };
    private readonly LampLight lantern = OutingNight.MakeLantern();
    private readonly Sprite view = new(name: "View") { Order = -1, Touchable = false };
    private readonly Sprite stars = new(name: "Stars") { Order = -1, Touchable = false };

    /// <summary>The place that is shown or about to be; null at home.</summary>
    public EventRoomData? Place { get; private set; }

    /// <summary>All that stands there, in the place's light.</summary>
    public Group Room => (Group)Owner;

    /// <summary>What the painted picture covers; null indoors.</summary>
    public SKRect? View => view.Picture is null ? null : view.Bounds;

    /// <summary>What was only added for this evening.</summary>
    public Group Extras { get; } = new("Extras") { Order = RoomOrder.AboveAll };

    /// <summary>What covers parts of the painted picture, behind all who are there.</summary>
    internal Group Backdrop { get; } = new("Backdrop") { Order = -1 };

    /// <summary>Everybody who can speak here.</summary>
    internal IEnumerable<Figure> Figures => People.Select(static each => each.Owner).OfType<Figure>();

    private static Outside? Sky => MarivelGameManager.House?.Outside;

    private IEnumerable<NActorActivityController> People => Activities.Controllers.OfType<NActorActivityController>();

    public void LoadLayoutWithActivities(EventRoomData place)
    {
        Clear();
        Place = place;
        ShowShell(place.Outdoors is null);
        LoadLayout(place.RoomLayout);
        view.Picture = place.Outdoors is null ? null : Pictures.Find(place.Outdoors);
        ShowLight();
        evening.Active = place is { Outdoors: null, Hour: not null };
        Activities.AttachSavedActivities();
        foreach (var guest in place.People)
        {
            if (guest.Pose is not null && PoseSet.Find(guest.Pose) is { } pose)
                Find(guest.Who)?.Pose = pose;
        }
        foreach (var (_, change) in place.Begins.Where(static each => new Condition(each.Key).Holds()))
            Change(change);
    }

    public void Clear()
    {
        Place = null;
        Extras.StopTweens();
        ClearAllPlaceables();
        foreach (var extra in Extras.Children.Concat(Backdrop.Children).ToArray())
            extra.Destroy();
    }

    /// <summary>What a talk or the place itself calls by this name happens.</summary>
    public void Change(string name)
    {
        // Whoever reads fast finds everything where it was to be by now.
        Extras.FinishTweens();
        Play(Place?.Stage.GetValueOrDefault(name) ?? []);
        StageEffect.Find(name)?.Play(this);
    }

    internal void Play(IEnumerable<StageChange> changes)
    {
        foreach (var change in changes)
        {
            if (change.Late == 0)
                change.Play(this);
            else
                Extras.Count(0, 1, change.Late, static _ => { }).Then(() => change.Play(this));
        }
    }

    /// <summary>One more piece, to be put somewhere.</summary>
    internal PlaceableItemController Bring(string piece) => CreatePlaceable((PlaceableItemData)WispItemsDatabase.GetAllItems().Find(item => item.DataName == piece)!);

    /// <summary>Lets somebody stand where they were put, before or behind the furniture there.</summary>
    internal void Stand(Figure figure) => ParentOf(default).Add(figure);

    /// <summary>Somebody who is here, by the name that places or characters have for them.</summary>
    public Figure? Find(string who) => People.FirstOrDefault(each => each.Data!.DataName.Contains($"_Date{who}_") || each.Character?.Name == who)?.Owner as Figure;

    protected override void OnCreate()
    {
        base.OnCreate();
        Owner.Parent!.Add(view);
        Owner.Parent.Add(stars);
        Owner.Parent.Add(Backdrop);
        Owner.Add(Extras);
        Owner.Add(evening);
        Owner.Add(lantern);
        Owner.Add(new Follow<SKColor?>(static () => Sky?.Shade, _ => ShowLight()));
    }

    /// <summary>Whoever goes to a meadow in the evening finds it under the stars, in the warm light of a lantern.</summary>
    private void ShowLight()
    {
        if (Place is not { } place)
            return;
        var sky = place.IsUnderTodaysSky ? Sky : null;
        var isDark = sky is { IsDark: true };
        view.Color = Backdrop.Light = sky?.Shade ?? SKColors.White;
        stars.Picture = isDark ? OutingNight.Over(view.Picture!) : null;
        lantern.Active = isDark;
        ShowLight(isDark ? sky!.Lamplight : place.Light, isOn: place.Outdoors is null);
    }

    /// <summary>Who is in the layout comes, whatever hour it is.</summary>
    internal override ICollection<NActivityData> Choose(IEnumerable<NActivityData> saved) => [.. saved];
}
