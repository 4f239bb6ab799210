using Marivel.Host;
using Marivel.Look.Drawing;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>
/// A piece of furniture in a room, its place being the front corner of its cells. It consists of its picture, its shadow, and seats.
/// </summary>
public sealed class Furnishing : SceneObject, IStanding
{
    /// <summary>How far the light of a lamp falls when it is dark, beside the halo that is seen by day.</summary>
    private const float Reach = 2.4f;

    /// <summary>How high a circle on the ground looks.</summary>
    private const float Flat = 0.5f;

    /// <summary>What shines itself, beside that halo.</summary>
    private const float Bulb = 0.7f;

    private readonly BakedThing thing;
    private readonly Sprite shadow = new(name: "Shadow") { Touchable = false };
    private readonly SunPatch? sun;
    private readonly WindowPanes? panes;
    private readonly Curtain[] curtains = [];
    private readonly LampLight[] lamps, bulbs;
    private SKRect ground;
    private int view;

    public Furnishing(string piece, int view = 0)
        : base(piece)
    {
        thing = Pictures.Thing(piece) ?? throw new ArgumentException($"There is no piece '{piece}'.");
        Add(shadow);
        Add(Body);
        Seats = [.. Enumerable.Range(0, Pictures.Details($"{piece}-{Walls(view)}").Seats?.Length ?? 0).Select(seat => new Seat($"Seat{seat}"))];
        foreach (var seat in Seats)
            Add(seat);
        if (Pictures.Has($"{piece}-0-night"))
            Add(panes = new WindowPanes());
        if (Sunlight.ComesThrough(piece))
        {
            Add(sun = new SunPatch());
            curtains = [.. Enumerable.Range(0, thing.Pictures.Count(static picture => picture.Name.Contains("-0-curtain", StringComparison.Ordinal))).Select(static _ => new Curtain())];
            foreach (var curtain in curtains)
                Add(curtain);
        }
        var count = thing.Pictures.Max(static picture => picture.Lamps?.Length ?? 0);
        // Light falls on floor and walls, not over those who stand in it.
        lamps = [.. Enumerable.Range(0, count).Select(static _ => new LampLight(Vector2.One, 0.8f) { Order = RoomOrder.OnSurfaces }.Flickering())];
        bulbs = [.. Enumerable.Range(0, count).Select(static _ => new LampLight(Vector2.One, 0.5f))];
        foreach (var lamp in lamps.Concat(bulbs))
            Add(lamp);
        View = view;
    }

    /// <summary>The piece itself.</summary>
    public Sprite Body { get; } = new(name: "Body");

    /// <summary>Where people sit and lie.</summary>
    public IReadOnlyList<Seat> Seats { get; }

    /// <summary>Which of its four views it shows; it first faces lower left.</summary>
    public int View
    {
        get => view;
        set
        {
            view = Walls(value);
            Show();
        }
    }

    /// <summary>In the air it throws neither shadow nor light on the floor.</summary>
    public bool IsLifted
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Where there are no walls, its light falls on the ground alone and not over what is painted behind it.</summary>
    public bool IsInTheOpen
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>How high it hangs on its wall, in cells.</summary>
    public float Height
    {
        get;
        set
        {
            field = value;
            Body.Position = shadow.Position = new Vector2(0, value * Iso.Rise);
            panes?.Position = shadow.Position;
            Show();
        }
    }

    /// <summary>How many cells it takes to the upper right and to the upper left.</summary>
    public (int X, int Y) Cells => view is 0 or 2 ? (thing.Cells![0], thing.Cells[1]) : (thing.Cells![1], thing.Cells[0]);

    /// <summary>What is seen of it, from its own place, y up.</summary>
    public SKRect Bounds
    {
        get
        {
            var seen = Body.Bounds;
            seen.Offset(0, Height * Iso.Rise);
            return seen;
        }
    }

    SKRect IStanding.Ground => ground;

    /// <summary>How far in front it is drawn, until it is put somewhere.</summary>
    public int Order
    {
        set
        {
            Body.Order = value;
            panes?.Order = value + 1;
            foreach (var curtain in curtains)
                curtain.Order = value + 2;
            foreach (var bulb in bulbs)
                bulb.Order = value + 1;
            // Who sits nearer is seen in front, and nobody's face in the glare of a lamp.
            foreach (var (place, seat) in Seats.OrderByDescending(static seat => seat.Position.Y).Index())
                seat.Order = value + 2 + place;
        }
    }

    /// <summary>Moves it to a cell of a room.</summary>
    public void Put(int x, int y)
    {
        Position = RoomOrder.Place(x, y);
        ground = thing.Stand == Stand.Floor ? SKRect.Create(x, y, Cells.X, Cells.Y) : default;
        sun?.Reach = RoomOrder.Side - x;
        shadow.Order = thing.Stand switch { Stand.Rug => RoomOrder.Rugs - 1, Stand.Wall => RoomOrder.WallShadows, _ => RoomOrder.Shadows };
        Order = thing.Stand switch { Stand.Rug => RoomOrder.Rugs, Stand.Wall => RoomOrder.OnWall(x, y), _ => 0 };
    }

    private void ShowLamps(float[][] places)
    {
        for (var i = 0; i < lamps.Length; i++)
        {
            lamps[i].Active = bulbs[i].Active = i < places.Length;
            if (!lamps[i].Active)
                continue;
            lamps[i].Position = bulbs[i].Position = Body.Position + new Vector2(places[i][0], places[i][1]);
            lamps[i].Scale = new Vector2(places[i][2] * Reach);
            if (IsInTheOpen)
            {
                lamps[i].Position = RoomOrder.Place(Cells.X / 2f, Cells.Y / 2f);
                lamps[i].Scale *= new Vector2(1, Flat);
            }
            bulbs[i].Scale = new Vector2(places[i][2] * Bulb);
        }
    }

    /// <summary>Things on walls are only seen from two sides.</summary>
    private int Walls(int view) => thing.Stand == Stand.Wall && view is 1 or 2 ? 3 : view;

    private void Show()
    {
        var name = $"{thing.Name}-{view}";
        Body.Picture = Pictures.Find(name);
        shadow.Picture = Pictures.Find($"{name}-shadow");
        panes?.Picture = Pictures.Find($"{name}-night");
        shadow.Active = !IsLifted;
        sun?.Active = view == 3 && !IsLifted;
        sun?.Position = RoomOrder.Place(0, 1);
        for (var half = 0; half < curtains.Length; half++)
            curtains[half].Hang(Pictures.Find($"{name}-curtain-{half}"), Body);
        ShowLamps(Pictures.Details(name).Lamps ?? []);
        if (Seats.Count == 0)
            return;
        var places = Pictures.Details(name).Seats!;
        var cover = Pictures.Find($"{name}-over");
        for (var i = 0; i < Seats.Count; i++)
        {
            Seats[i].Position = new Vector2(places[i][0], places[i][1]);
            Seats[i].Facing = Facings.Of(view);
            Seats[i].Cover = Pictures.Has($"{name}-over-{i}") ? Pictures.Find($"{name}-over-{i}") : cover;
        }
    }
}

/// <summary>A place on a piece of furniture: people added to it sit there once told to.</summary>
public sealed class Seat(string name) : SceneObject(name)
{
    /// <summary>For those who sit here, above the piece.</summary>
    public int Order
    {
        get;
        internal set
        {
            field = value;
            foreach (var sitting in Children.OfType<Puppet>())
                sitting.Order = value;
        }
    }

    public Facing Facing { get; internal set; }

    /// <summary>What of the piece lies over people, such as a quilt.</summary>
    public Picture? Cover { get; internal set; }
}
