using Marivel.Game.Dates;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.Kit;
using Marivel.Look.People;

namespace Marivel.Game.Debug;

/// <summary>Picks somebody and what they do, by name and looks.</summary>
internal sealed class WispActivitiesPopup : Sheet
{
    private readonly IReadOnlyList<NActivityData> activities;
    private readonly Action<NActivityData> picked;
    private readonly ScrollList rows = new("People");

    public WispActivitiesPopup(IEnumerable<NActivityData> activities, Action<NActivityData> picked, Action close)
        : base("Picker")
    {
        this.activities = [.. activities];
        this.picked = picked;
        Padding = 24;
        Width = 560;
        Height = 800;
        var searchBar = Tool.Field("Name...");
        searchBar.Grow = 1;
        searchBar.Changed.Add(Show);
        var closeButton = Tool.Key("Close", close);
        Add(new Column { Place = Place.Fill, Spacing = 16, Children = { new Row { Spacing = 16, Children = { searchBar, closeButton } }, Tool.Table(null, rows) } });
        Show("");
    }

    private void Show(string name) =>
        rows.Show(
            [.. activities.Where(each => Guest.WhoDoes(each).Contains(name, StringComparison.OrdinalIgnoreCase))],
            activity => new WispActivitiesPopupMember(activity, picked));
}

/// <summary>Somebody to pick.</summary>
internal sealed class WispActivitiesPopupMember : Button
{
    public WispActivitiesPopupMember(NActivityData activity, Action<NActivityData> picked)
        : base(Guest.WhoDoes(activity))
    {
        Skin = Workshop.Line;
        Height = 144;
        Add(new Row { Spacing = 24, Items = Align.Middle, Children = { ActivityPreviewer.SpawnPreview(activity), Tool.Say(Name, 32) } });
        Clicked.Add(() => picked(activity));
    }
}

/// <summary>Shows somebody as they will be seen.</summary>
internal static class ActivityPreviewer
{
    private const float WholePerson = 60, Standing = 0.9f, Sitting = 0.45f;

    public static Diorama SpawnPreview(NActivityData activity)
    {
        var actor = ActivityTemplates.Make(activity);
        (actor as NWispActorActivityController)?.LoadVisualData();
        (actor.Owner as Puppet)?.Facing = Facing.FrontLeft;
        var middle = actor.Owner is Figure { Pose.On: Rest.Floor } ? Standing : Sitting;
        return new Diorama(actor.Owner) { Width = 80, Height = 124, Zoom = WholePerson, Look = new Vector2(0, middle), BlocksTouches = false };
    }
}
