using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Look.Art;

namespace Marivel.Game.Memories;

/// <summary>Builds the places in which memories are arranged.</summary>
internal static class MomentPlaces
{
    public const string Garden = "garden";

    /// <summary>The player's first room as it is furnished now, or the one where what the memory brings has its place, such as a pet's basket.</summary>
    public const string Home = "home";

    private const string Roadside = "roadside";

    /// <summary>Whoever is photographed in the garden stands in front of all that grows there.</summary>
    private const int BeforePlants = 2000;

    /// <summary>Answers where people and furniture stand; null if there is no such place.</summary>
    public static SceneObject? Build(NMomentLayout layout, Group stage)
    {
        var place = layout.Background;
        stage.Light = SKColors.White;
        if (place.FilterID == Garden)
            return Lawn(place, stage);
        if (ViewOf(place.FilterID) is { } view)
            return View(view, place, stage);
        var furnished = place.FilterID == Home ? OwnRoom(layout) : Showroom(layout);
        return furnished is null ? null : Room(furnished, layout, stage);
    }

    /// <summary>The picture of a place that is only one; null for all others.</summary>
    public static Picture? ViewOf(string place) => place == Roadside ? TodaysRoadside.Picture : Pictures.Has(place) ? Pictures.Find(place) : null;

    public static bool IsInTheOpen(string place) => place == Garden || ViewOf(place) is not null;

    /// <summary>Whether it was painted once, as it looks while no snow lies.</summary>
    public static bool IsAlwaysGreen(string place) => place != Roadside && ViewOf(place) is not null;

    /// <summary>From cells to the place on the stage.</summary>
    public static Vector2 At(this FilterData place, Vector2 cell) => place.FilterID == Garden ? Outside.OnLawn(cell.X, cell.Y) : RoomOrder.Place(cell.X, cell.Y);

    /// <summary>The garden as it is today, without the house. A lantern shines there in the dark.</summary>
    private static RoomFloor Lawn(FilterData place, Group stage)
    {
        var (garden, floor) = (new Outside(), new RoomFloor());
        if (MarivelGameManager.House?.Outside is { } now)
        {
            garden.Season = now.Season;
            garden.Hour = now.Hour;
            garden.Sun = now.Sun;
            garden.Clouds = now.Clouds;
            garden.Falling = now.Falling;
        }
        garden.Background.Find("Plinth")!.Active = false;
        garden.Add(new LampLight(new Vector2(3.4f, 2.4f), 0.9f), place.Position.X, place.Position.Y);
        stage.Add(garden);
        stage.Add(new Group("Lawn") { Position = Outside.OnLawn(0, 0), Order = BeforePlants, Light = garden.Lamplight, Children = { floor } });
        return floor;
    }

    private static RoomFloor View(Picture view, FilterData place, Group stage)
    {
        var floor = new RoomFloor();
        var sky = place.IsUnderTodaysSky ? MarivelGameManager.House?.Outside : null;
        var ground = new Group("Ground") { Order = 1, Light = place.Color, Children = { floor } };
        stage.Add(new Sprite(view, place.FilterID) { Color = sky?.Shade ?? SKColors.White });
        stage.Add(ground);
        if (sky is { IsDark: true })
        {
            var hasLamp = place.FilterID == Roadside;
            stage.Add(new Sprite(hasLamp ? RoadsideNight.Picture : OutingNight.Over(view), "Stars"));
            ground.Light = sky.Lamplight;
            if (!hasLamp)
                ground.Add(OutingNight.MakeLantern());
        }
        return floor;
    }

    private static NRoomLayout? Showroom(NMomentLayout layout) => Assets.Load<NShowroomData>(layout.Background.FilterID) is { } room
        ? (room with { Pieces = [.. room.Pieces.Where(piece => !layout.CarriedOut.Contains(piece.Id))] }).Layout
        : null;

    private static NRoomLayout? OwnRoom(NMomentLayout layout)
    {
        if (MarivelGameManager.RoomSavedData is not { Layouts: [var first, ..] rooms })
            return null;
        var own = rooms.FindLast(room => room.Placeables.Exists(piece => Brings(layout, piece.Item()))) ?? first;
        return new() { Placeables = [.. own.Placeables.Where(piece => !IsInTheWay(piece, layout))], WallpaperGUID = own.WallpaperGUID, FloorGUID = own.FloorGUID };
    }

    private static bool Brings(NMomentLayout layout, PlaceableItemData? piece) => layout.Filters.Any(filter => filter.FilterID == piece?.DataName);

    /// <summary>Nobody knows how a player furnishes: what stands in front of anybody is carried out, and so is what the memory brings itself.</summary>
    private static bool IsInTheWay(SavedPlaceableData saved, NMomentLayout layout)
    {
        if (saved.Item() is not { } piece || Brings(layout, piece))
            return true;
        return piece.Type == PlaceableType.Floor && Footprint.Of(piece, saved.GridPosition, saved.View).Cells.Any(cell =>
            layout.CharacterActivities.Select(static each => each.LocalPosition)
                .Concat(layout.Filters.Select(static each => each.Position))
                .Any(place => cell.X <= place.X && cell.Y <= place.Y));
    }

    private static RoomFloor? Room(NRoomLayout furnished, NMomentLayout layout, Group stage)
    {
        stage.Light = layout.Background.Color;
        var room = new ModelRoom();
        stage.Add(new Group("Room").With(room));
        room.LoadLayout(furnished);
        return room.Owner.Find<RoomFloor>();
    }
}
