using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Memories;

/// <summary>Arranges memories on a stage that no player sees.</summary>
public sealed class MomentsCreator : Component
{
    /// <summary>What lies in the middle of a picture is this far above the floor, in units.</summary>
    private const float HipHeight = 0.62f;

    private readonly Group stage = new("MomentStage") { Layer = SortingLayer.Stage };

    /// <summary>Sees just what the picture will show.</summary>
    public Camera Camera { get; } = new("MomentCamera") { Layers = new HashSet<SortingLayer> { SortingLayer.Stage }, Background = new SKColor(0xF6, 0xE9, 0xDC) };

    /// <summary>Builds a memory with the couple in today's clothes and a pet of the player's.</summary>
    public void LoadMoment(CustomizedMomentData moment)
    {
        ClearAll();
        var layout = moment.Layout;
        var floor = Build(layout.Background);
        foreach (var filter in layout.Filters)
            Put(filter, floor);
        var actors = MomentActors.Today(stage, layout);
        // Whoever sits comes last: by then all furniture has its order.
        foreach (var activity in layout.CharacterActivities.OrderBy(static each => each.Seat != ""))
        {
            if (actors.Make(activity) is { } still)
                Put(still, activity, floor);
        }
        var view = layout.Background;
        Camera.Position = RoomOrder.Place(view.Position.X, view.Position.Y) + new Vector2(0, HipHeight);
        Camera.Size = view.Width / MomentCapture.Shape / 2;
    }

    public void ClearAll()
    {
        foreach (var each in stage.Children)
            each.DestroyNow();
    }

    protected override void OnCreate()
    {
        Owner.Add(stage);
        Owner.Add(Camera);
    }

    private SceneObject Build(FilterData background)
    {
        stage.Light = MarivelGameManager.House?.Outside.Lamplight ?? SKColors.White;
        if (Assets.Load<NShowroomData>(background.FilterID) is { } furnished)
        {
            var room = new ModelRoom();
            stage.Add(new Group("Room").With(room));
            room.LoadLayout(furnished.Layout);
            return room.Owner.Find<RoomFloor>()!;
        }
        var floor = new RoomFloor();
        stage.Add(new Sprite(Pictures.Find(background.FilterID), background.FilterID) { Order = -1000 });
        stage.Add(floor);
        return floor;
    }

    private static void Put(FilterData filter, SceneObject floor)
    {
        if (filter.FilterType == FilterType.PlaceableItemData)
        {
            var piece = new Furnishing(filter.FilterID, filter.View);
            piece.Put((int)filter.Position.X, (int)filter.Position.Y);
            floor.Add(piece);
            return;
        }
        floor.Add(new Sprite(Pictures.Has(filter.FilterID) ? Pictures.Find(filter.FilterID) : Pictures.Icon(filter.FilterID)) { Position = RoomOrder.Place(filter.Position.X, filter.Position.Y), Order = RoomOrder.AboveAll });
    }

    private static void Put(Still still, CharacterActivityData activity, SceneObject floor)
    {
        if (activity.Seat == "")
        {
            still.Position = RoomOrder.Place(activity.LocalPosition.X, activity.LocalPosition.Y);
            floor.Add(still);
            return;
        }
        var (name, number) = activity.Seat.Split('/') is [var piece, var seat] ? (piece, int.Parse(seat)) : (activity.Seat, 0);
        if (floor.Children.OfType<Furnishing>().FirstOrDefault(each => each.Name == name)?.Seats.ElementAtOrDefault(number) is { } free)
            still.Sit(free);
    }
}
