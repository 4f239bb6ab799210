using Marivel.Game.Dialogue;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.People;

namespace Marivel.Game.House;

/// <summary>Puts people and pets where their saved activities take place: on cells of the floor, on furniture and beside it.</summary>
public sealed class RoomActivities(NRoomBase room)
{
    /// <summary>Brought along by those who sit down where there is no seat.</summary>
    private const string Chair = "honey-chair";

    /// <summary>Brought along by pets that eat.</summary>
    private const string Bowl = "honey-food-bowl-0";

    /// <summary>The spot beside pieces without a front, such as plants.</summary>
    private const string Around = "around";

    /// <summary>Cells to the wall at which somebody may look.</summary>
    private const int OpenView = 5;

    /// <summary>The sides of a piece, those first from which somebody looks at it and shows their face.</summary>
    private static readonly int[] facesFirst = [2, 1, 0, 3];

    private readonly List<SceneObject> present = [];
    private StandingRoom? cells;

    /// <summary>The main character, if they are here, with the chair that they brought.</summary>
    public SceneObject? MainCharacterActivity { get; private set; }

    public IEnumerable<NActivityController> Controllers =>
        present.Where(static each => each.IsAlive).Select(static each => each.Get<NActivityController>()).OfType<NActivityController>();

    public Figure? MainCharacter => MainCharacterActivity is { IsAlive: true } present ? present as Figure ?? present.Find<Figure>(inactiveToo: true) : null;

    /// <summary>Where those are who have their places already.</summary>
    internal IReadOnlyList<Cell> People => cells?.People ?? [];

    /// <summary>Pets sleep or see in the dark, and the main character is only seen where the player is.</summary>
    public bool IsSomebodyUp => present.Exists(each => each is { IsAlive: true, Active: true }
        && PersonIn(each) is { Pose.Expression: not Expression.Sleep } person
        && (person != MainCharacter || MainCharacterActivity is { Active: true }));

    /// <summary>Sends everybody away. What they did stays saved.</summary>
    public void Clear()
    {
        foreach (var each in present.Where(static each => each.IsAlive))
            each.Destroy();
        present.Clear();
        cells = null;
        MainCharacterActivity = null;
    }

    /// <summary>Fills the room. Those on the floor who have no cell yet are given one, which is theirs from now on.</summary>
    /// <param name="preferred">Cells that were asked for, by the numbers of the activities.</param>
    public void AttachSavedActivities(IReadOnlyDictionary<int, Cell>? preferred = null)
    {
        Clear();
        var standing = Standing;
        var company = room.Choose(SavedActivities.Of(room.ToLayout()));
        foreach (var piece in room.FloorPlaceables)
        {
            foreach (var saved in piece.AttachedActivities)
            {
                if (Make(saved.ActivityId, saved.PetConfig.PetId, company) is not { } controller)
                    continue;
                AttachToPiece(controller, piece, saved, standing);
                CharacterThoughtBalloon.GiveTo(controller, seated: saved);
            }
        }
        foreach (var saved in room.FloorActivities)
        {
            if (!HasPlace(saved))
                saved.Coordinates = Choose(standing, preferred?.TryGetValue(saved.ActivityId, out var wish) == true ? wish : null) ?? saved.Coordinates;
            if (Make(saved.ActivityId, saved.PetID, company) is not { } controller)
                continue;
            if (HasPlace(saved))
                AttachToGrid(controller, saved.Coordinates, ViewOf(controller, saved));
            else
                OfferSeat(controller);
            CharacterThoughtBalloon.GiveTo(controller, floor: saved);
        }
    }

    /// <summary>Puts somebody on any free cell; it is not remembered.</summary>
    public void AttachAutomaticActivityToGrid(NActivityController controller)
    {
        if (Standing.TakeAny() is { } cell)
            AttachToGrid(controller, cell, LookAbout(cell));
        else
            controller.Owner.Destroy();
    }

    /// <summary>Some sit on the chair that they brought.</summary>
    private static Figure? PersonIn(SceneObject present) => present as Figure ?? present.Find<Figure>();

    private static bool HasSettledIn => TutorialManager.Finished(TutorialKeys.TutorialEnded);

    /// <summary>Where there is place beside all who are here.</summary>
    private StandingRoom Standing => cells ??= MeasureUp();

    private StandingRoom MeasureUp()
    {
        var standing = new StandingRoom(room);
        foreach (var saved in room.FloorActivities.Where(HasPlace))
            standing.Take(saved.Coordinates);
        return standing;
    }

    /// <summary>A room may have been furnished to the brim since.</summary>
    private bool HasPlace(SavedFloorActivity saved) => room.Grid.IsFree(PlaceableType.Floor, saved.Coordinates);

    private static Cell? Choose(StandingRoom standing, Cell? wished)
    {
        if (wished is not { } wish)
            return standing.TakeAny();
        if (!standing.IsFree(wish))
            return standing.TakeNeighbour(wish) ?? standing.TakeAny();
        standing.Take(wish);
        return wish;
    }

    private static NActivityController? Make(int id, string petId, ICollection<NActivityData> company)
    {
        if (NActivityDatabase.GetActivityById(id) is not { } activity)
        {
            Log.Warning($"<color=red>activity {id} not in dictionary</color>");
            return null;
        }
        if (!company.Remove(activity))
            return null;
        var controller = ActivityTemplates.Make(activity);
        if (controller is NWispActorPetActivityController animal && PetStoreHelper.FindPetByID(petId) is { } pet)
            animal.SetPetData(pet);
        return controller;
    }

    /// <summary>The newly created couple is seen from the front until it has settled in.</summary>
    private int ViewOf(NActivityController controller, SavedFloorActivity saved) => controller switch
    {
        NWispActorActivityController { CharacterName: GivenNames.MainCharacter } when !HasSettledIn => 0,
        NWispActorActivityController { CharacterName: GivenNames.Partner } when !HasSettledIn => 3,
        _ when saved.View >= 0 => saved.View,
        { Owner: PetFigure { Posture: "Eat" } } => LookAtFloor(saved.Coordinates),
        _ => LookAbout(saved.Coordinates),
    };

    /// <summary>A view with place for a bowl, at best one in which the face is seen.</summary>
    private int LookAtFloor(Cell cell)
    {
        int[] views = Device.Current.Random.Next(2) == 0 ? [0, 3, 1, 2] : [3, 0, 2, 1];
        return Array.Find(views, view => Standing.IsFree(new Footprint(PlaceableType.Floor, cell, new Cell(1, 1), view).Along(view).Single()));
    }

    /// <summary>Any view but that of a wall close by.</summary>
    private int LookAbout(Cell cell)
    {
        var view = Device.Current.Random.Next(4);
        var wall = view switch { 1 => room.Grid.Max.Y - cell.Y, 2 => room.Grid.Max.X - cell.X, _ => int.MaxValue };
        return wall < OpenView ? (view + 2) % 4 : view;
    }

    /// <param name="view">As that of furniture.</param>
    private void AttachToGrid(NActivityController controller, Cell cell, int view)
    {
        var puppet = (Puppet)controller.Owner;
        puppet.Position = RoomOrder.Place(cell.X + 0.5f, cell.Y + 0.5f);
        puppet.Facing = Facings.Of(view);
        Enter(controller, room.ParentOf(default));
        if (puppet is Figure { Pose.On: Rest.Seat } sitting)
            BringChair(sitting, cell, view);
        if (puppet is PetFigure { Posture: "Eat" })
            BringBowl(puppet, view);
    }

    private void AttachToPiece(NActivityController controller, PlaceableItemController piece, PlaceableActivity saved, StandingRoom standing)
    {
        if (saved.PivotType == PlaceableItemPivotType.Placeable && piece.SeatOf(saved.PivotId) is { } seat)
        {
            foreach (var taken in piece.Footprint.Cells)
                standing.Take(taken);
            Enter(controller, seat);
            if (controller.Data is PetActivityData { Tags: var tags } && (tags.Contains(ActivityTag.Bed) || tags.Contains(ActivityTag.Bathroom)))
                ((Puppet)controller.Owner).LieOn(seat);
            else
                ((Puppet)controller.Owner).Sit(seat);
            return;
        }
        if (controller.Owner is Figure { Pose.On: Rest.Seat } working && SeatBefore(piece) is { } chair)
        {
            Enter(controller, chair);
            working.Sit(chair);
            return;
        }
        if ((Beside(piece, saved.PivotId == Around ? facesFirst : [piece.View], standing) ?? standing.TakeAny()) is { } cell)
            AttachToGrid(controller, cell, Towards(piece.Footprint, cell));
        else
            OfferSeat(controller);
    }

    /// <summary>In a crammed room those sit down who find no floor to stand on. If all seats are taken, they stay away.</summary>
    private void OfferSeat(NActivityController controller)
    {
        if (room.FloorPlaceables.SelectMany(FreeSeats).FirstOrDefault() is not { } seat)
        {
            Log.Error($"<color=lime>No available space for activity {controller.Id}</color>");
            controller.Owner.Destroy();
            return;
        }
        if (controller.Owner is Figure figure)
            figure.Pose = RestPoses.Sit;
        else if (controller.Owner is PetFigure pet)
            pet.Posture = "Sit";
        Enter(controller, seat);
        ((Puppet)controller.Owner).Sit(seat);
    }

    private void BringChair(Figure sitting, Cell cell, int view)
    {
        var chair = new Furnishing(Chair, view);
        chair.Body.Touchable = false;
        chair.Put(cell.X, cell.Y);
        room.ParentOf(default).Add(chair);
        present.Add(chair);
        chair.Seats[0].Add(sitting);
        sitting.Sit(chair.Seats[0]);
        if (MainCharacterActivity == sitting)
            MainCharacterActivity = chair;
    }

    private static void BringBowl(Puppet eating, int view)
    {
        var beforeMuzzle = new Vector2(view is 2 or 3 ? 0.3f : -0.3f, view is 0 or 3 ? -0.24f : 0.06f);
        eating.Add(new Sprite(Pictures.Find(Bowl), "Bowl") { Order = -1, Position = beforeMuzzle, Scale = new Vector2(0.5f), Touchable = false });
    }

    private void Enter(NActivityController controller, SceneObject place)
    {
        place.Add(controller.Owner);
        present.Add(controller.Owner);
        if (controller is not NWispActorActivityController actor)
            return;
        actor.LoadVisualData();
        if (actor.CharacterName == GivenNames.MainCharacter)
            MainCharacterActivity = actor.Owner;
    }

    /// <summary>Takes a free cell, at best on the first of the sides.</summary>
    private static Cell? Beside(PlaceableItemController piece, int[] sides, StandingRoom standing)
    {
        foreach (var cell in sides.SelectMany(piece.Footprint.Along))
        {
            if (!standing.IsFree(cell))
                continue;
            standing.Take(cell);
            return cell;
        }
        return standing.TakeNeighbour(piece.Footprint.At);
    }

    /// <summary>The seat that the player has put before a desk or piano, if nobody is on it. A sofa that stands half before it may have its seat elsewhere.</summary>
    private Seat? SeatBefore(PlaceableItemController piece)
    {
        var front = piece.Footprint.Along(piece.View).ToArray();
        return room.FloorPlaceables
            .Where(chair => chair.View == (piece.View + 2) % 4 && chair.AttachedActivities.Count == 0 && chair.Footprint.Cells.All(front.Contains))
            .SelectMany(FreeSeats)
            .FirstOrDefault();
    }

    private static IEnumerable<Seat> FreeSeats(PlaceableItemController piece) => piece.ItemData.ActivityPivots
        .Where(spot => spot.SpawnableTags.Contains(ActivityTag.Seat) && piece.AttachedActivities.TrueForAll(saved => saved.PivotId != spot.ControllerName))
        .Select(spot => piece.SeatOf(spot.ControllerName)).OfType<Seat>()
        .Where(static seat => seat.Find<Puppet>() is null);

    /// <summary>The view in which somebody on a cell looks at a piece.</summary>
    private static int Towards(Footprint piece, Cell cell) =>
        cell.X < piece.At.X ? 2 : cell.Y < piece.At.Y ? 1 : cell.X >= piece.At.X + piece.Size.X ? 0 : 3;
}
