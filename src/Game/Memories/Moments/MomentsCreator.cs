using Marivel.Game.Narrative;

namespace Marivel.Game.Memories;

/// <summary>Arranges memories on a stage that no player sees.</summary>
public sealed class MomentsCreator : Component
{
    /// <summary>What lies in the middle of a picture is this far above the floor, in units.</summary>
    private const float HipHeight = 0.62f;

    /// <summary>Far from all else that is photographed out of the player's sight, such as where the partner would like to go.</summary>
    private static readonly Vector2 aside = new(0, 1000);

    private readonly Group stage = new("MomentStage") { Layer = SortingLayer.Stage, Position = aside };

    private float hour;

    /// <summary>What was put on the floor for a part of the layout, until the stage is cleared.</summary>
    public Dictionary<object, SceneObject> Placed { get; } = new(ReferenceEqualityComparer.Instance);

    /// <summary>Sees just what the picture will show.</summary>
    public Camera Camera { get; } = new("MomentCamera") { Layers = new HashSet<SortingLayer> { SortingLayer.Stage }, Background = new SKColor(0xF6, 0xE9, 0xDC) };

    /// <summary>Builds a memory with the couple in today's clothes and a pet of the player's.</summary>
    public void LoadMoment(CustomizedMomentData moment)
    {
        ClearAll();
        var (layout, view) = (moment.Layout, moment.Layout.Background);
        if (MomentPlaces.Build(layout, stage) is not { } floor)
            return;
        foreach (var filter in layout.Filters.Where(static each => each.If == "" || new Condition(each.If).Holds()))
            floor.Add(Placed[filter] = Make(filter, view));
        var actors = MomentActors.Today(stage, layout);
        // Whoever sits comes last: by then all furniture has its order.
        foreach (var activity in layout.CharacterActivities.OrderBy(static each => each.Seat != ""))
            Put(activity, actors, floor);
        hour = view.Hour;
        Camera.Position = aside + view.At(view.Position) + new Vector2(0, HipHeight);
        Camera.Size = view.Width / MomentCapture.Shape / 2;
    }

    /// <summary>Whether everything on the stage is painted.</summary>
    public bool IsReady() => Camera.IsReady(MomentCapture.Size);

    public SKImage Photograph()
    {
        using var then = new OtherHour(hour);
        return Camera.Photograph(MomentCapture.Size);
    }

    public void ClearAll()
    {
        Placed.Clear();
        foreach (var each in stage.Children)
            each.DestroyNow();
    }

    protected override void OnCreate()
    {
        Owner.Add(stage);
        Owner.Add(Camera);
    }

    private static SceneObject Make(FilterData filter, FilterData place)
    {
        if (filter.FilterType != FilterType.PlaceableItemData)
        {
            // Films, shadows and fireworks have a light of their own, but a kite is as dark as its sky.
            var picture = !Pictures.Has(filter.FilterID) ? new Sprite(Pictures.Icon(filter.FilterID))
                : place.IsUnderTodaysSky ? new Sprite(Pictures.Find(filter.FilterID))
                : new Shining(filter.FilterID);
            (picture.Position, picture.Order) = (RoomOrder.Place(filter.Position.X, filter.Position.Y), RoomOrder.WallShadows + 1);
            return picture;
        }
        var piece = new Furnishing(filter.FilterID, filter.View) { IsInTheOpen = MomentPlaces.IsInTheOpen(place.FilterID) };
        piece.Put((int)filter.Position.X, (int)filter.Position.Y);
        return piece;
    }

    private void Put(CharacterActivityData activity, MomentActors actors, SceneObject floor)
    {
        if (activity.Seat == "")
        {
            if (actors.Make(activity) is not { } standing)
                return;
            standing.Position = RoomOrder.Place(activity.LocalPosition.X, activity.LocalPosition.Y);
            floor.Add(standing);
            Placed[activity] = standing;
        }
        else if (SeatOf(activity, floor) is { } seat)
            actors.Make(activity with { CharacterOrientation = seat.Facing })?.Sit(seat);
    }

    private static Seat? SeatOf(CharacterActivityData activity, SceneObject floor)
    {
        var (name, number) = activity.Seat.Split('/') is [var piece, var seat] ? (piece, int.Parse(seat)) : (activity.Seat, 0);
        return floor.Children.OfType<Furnishing>().Where(each => each.Name == name).SelectMany(static each => each.Seats).ElementAtOrDefault(number);
    }
}
