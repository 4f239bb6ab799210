using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Memories;

/// <summary>Arranges memories on a stage that no player sees.</summary>
public sealed class MomentsCreator : Component
{
    /// <summary>What lies in the middle of a picture is this far above the floor, in units.</summary>
    private const float HipHeight = 0.62f;

    internal const string Garden = "garden";

    /// <summary>Whoever is photographed in the garden stands in front of all that grows there.</summary>
    private const int BeforePlants = 2000;

    private readonly Group stage = new("MomentStage") { Layer = SortingLayer.Stage };

    private float? hour;

    /// <summary>Who stands where, until the stage is cleared.</summary>
    public Dictionary<CharacterActivityData, Still> Standing { get; } = new(ReferenceEqualityComparer.Instance);

    /// <summary>Sees just what the picture will show.</summary>
    public Camera Camera { get; } = new("MomentCamera") { Layers = new HashSet<SortingLayer> { SortingLayer.Stage }, Background = new SKColor(0xF6, 0xE9, 0xDC) };

    /// <summary>Builds a memory with the couple in today's clothes and a pet of the player's.</summary>
    public void LoadMoment(CustomizedMomentData moment)
    {
        ClearAll();
        var layout = moment.Layout;
        var floor = Build(layout.Background, layout.CarriedOut);
        foreach (var filter in layout.Filters)
            Put(filter, floor);
        var actors = MomentActors.Today(stage, layout);
        // Whoever sits comes last: by then all furniture has its order.
        foreach (var activity in layout.CharacterActivities.OrderBy(static each => each.Seat != ""))
            Put(activity, actors, floor);
        var view = layout.Background;
        Camera.Position = (view.FilterID == Garden ? Outside.OnLawn(view.Position.X, view.Position.Y) : RoomOrder.Place(view.Position.X, view.Position.Y)) + new Vector2(0, HipHeight);
        Camera.Size = view.Width / MomentCapture.Shape / 2;
    }

    /// <summary>Whether everything on the stage is painted.</summary>
    public bool IsReady() => Camera.IsReady(MomentCapture.Size);

    public SKImage Photograph()
    {
        using var then = hour is { } other ? new OtherHour(other) : null;
        return Camera.Photograph(MomentCapture.Size);
    }

    public void ClearAll()
    {
        Standing.Clear();
        foreach (var each in stage.Children)
            each.DestroyNow();
    }

    protected override void OnCreate()
    {
        Owner.Add(stage);
        Owner.Add(Camera);
    }

    /// <summary>Builds the place and answers where people and furniture stand in it.</summary>
    private SceneObject Build(FilterData background, IReadOnlyList<string> carriedOut)
    {
        var (outside, floor) = (MarivelGameManager.House?.Outside, new RoomFloor());
        hour = background.Hour;
        stage.Light = SKColors.White;
        if (background.FilterID == Garden)
        {
            var garden = new Outside();
            if (outside is not null)
                (garden.Season, garden.Hour, garden.Clouds, garden.Falling) = (outside.Season, outside.Hour, outside.Clouds, outside.Falling);
            garden.Background.Find("Plinth")!.Active = false;
            stage.Add(garden);
            stage.Add(new Group("Lawn") { Position = Outside.OnLawn(0, 0), Order = BeforePlants, Light = garden.Lamplight, Children = { floor } });
        }
        else if (Pictures.Has(background.FilterID))
        {
            stage.Add(new Sprite(Pictures.Find(background.FilterID), background.FilterID) { Order = -1000 });
            stage.Add(new Group("Ground") { Light = background.Color ?? SKColors.White, Children = { floor } });
        }
        else if (Assets.Load<NShowroomData>(background.FilterID) is { } furnished)
        {
            stage.Light = background.Color ?? (outside?.Lamplight ?? SKColors.White);
            var room = new ModelRoom();
            stage.Add(new Group("Room").With(room));
            room.LoadLayout((furnished with { Pieces = [.. furnished.Pieces.Where(piece => !carriedOut.Contains(piece.Id))] }).Layout);
            return room.Owner.Find<RoomFloor>()!;
        }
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

    private void Put(CharacterActivityData activity, MomentActors actors, SceneObject floor)
    {
        if (activity.Seat == "")
        {
            if (actors.Make(activity) is not { } standing)
                return;
            standing.Position = RoomOrder.Place(activity.LocalPosition.X, activity.LocalPosition.Y);
            floor.Add(standing);
            Standing[activity] = standing;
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
