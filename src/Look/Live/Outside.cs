using Marivel.Host;
using Marivel.Look.Scenery;

namespace Marivel.Look;

/// <summary>What falls from the sky.</summary>
public enum Falling
{
    Nothing,
    Rain,
    Snow,
    Leaves,
    Petals,
}

/// <summary>The garden and street around the house, in any season, weather and hour. Its place is the front corner of the lowest floor.</summary>
public sealed class Outside : SceneObject
{
    private const int Behind = -2000, Before = 1000;

    /// <summary>The moon comes out when this much of the night is there.</summary>
    private const float NotYetDark = 0.3f;

    /// <summary>Behind as many clouds as this it is not seen.</summary>
    private const float Covered = 0.5f;

    private const string ParkedCar = "street-car";

    private const float Bed = -1.5f, AcrossStreet = -11.9f;

    private readonly SkyView sky = new() { Order = Behind };
    private readonly NightSky nightSky = new() { Order = Behind + 1 };
    private readonly Clouds clouds = new(order: Behind + 2);
    private readonly TownLights town = new() { Order = Behind + 11 };
    private readonly WaysView ways = new() { Order = Behind + 20 };
    private readonly FallingView far = FallingView.Behind(), near = FallingView.Before();
    private readonly Sprite plinth = new(name: "Plinth") { Order = Behind + 500, Touchable = false };
    private readonly LampLight doorLight = new(new(6, 3), 0.85f) { Position = OnLawn(0, 0), Order = Behind + 501 };
    private readonly SceneObject backgroundPlants = new("Plants"), foregroundPlants = new("Plants");
    private readonly Sprite[] land = [.. Enumerable.Range(0, 3).Select(_ => new Sprite(name: "Land") { Order = Behind + 10, Touchable = false })];

    public Outside()
        : base("Outside")
    {
        foreach (var part in new SceneObject[] { sky, nightSky, clouds, nightSky.Moon, land[0], land[1], land[2], town, ways, backgroundPlants, plinth, BehindRooms })
            Background.Add(part);
        Foreground.Add(foregroundPlants);
        Foreground.Add(near);
        Background.Add(doorLight);
        nightSky.Moon.Order = Behind + 3;
        BehindRooms.Add(far);
        near.Order = Before + 500;
        Add(Background);
        Add(Foreground);
        Season = SeasonLook.Spring;
    }

    /// <summary>Sky, land and what stands farther away than the house. Backdrops of screens, which lie behind the house, cover it.</summary>
    public Group Background { get; } = new("Background") { Layer = SortingLayer.UIBackground };

    /// <summary>The rain that the rooms cover, but not the gardens beside them. It lies in the background until somebody puts it between the two.</summary>
    public Group BehindRooms { get; } = new("BehindRooms") { Order = Behind + 600 };

    /// <summary>What stands nearer than the house, and the rain.</summary>
    public Group Foreground { get; } = new("Foreground") { Order = Before };

    public SeasonLook Season
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Plant();
            Light();
        }
    }

    /// <summary>From 0 to 24.</summary>
    public float Hour
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Light();
        }
    } = 12;

    /// <summary>When day and night begin.</summary>
    public SunTimes Sun
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Light();
        }
    } = SunTimes.Usual;

    /// <summary>How covered the sky is, 0 to 1.</summary>
    public float Clouds
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Light();
        }
    }

    public Falling Falling
    {
        get => near.Kind;
        set => near.Kind = far.Kind = value;
    }

    /// <summary>What the light makes of white.</summary>
    public SKColor Shade => Daylight.Light;

    /// <summary>Whether street lamps are on.</summary>
    public bool IsDark => Daylight.Stars >= NotYetDark;

    /// <summary>What falls on those who are around the house.</summary>
    public SKColor Lamplight => Daylight.Lamplight;

    /// <summary>What falls into a room, in which a lamp may be on.</summary>
    public SKColor Indoors(bool isLit) => Daylight.Indoors(isLit);

    /// <summary>Raised when the light or the season has changed.</summary>
    public Signal Lit { get; } = new();

    internal Daylight Daylight { get; private set; }

    /// <summary>Whether light falls out of the house's front at night.</summary>
    public bool IsDoorLit
    {
        private get;
        set
        {
            field = value;
            doorLight.Active = value && Daylight.Stars > 0;
        }
    }

    public float MoonHeight { set => nightSky.MoonHeight = value; }

    /// <summary>Whether something else stands where a car is parked before the house.</summary>
    public bool IsKerbTaken
    {
        get;
        set
        {
            field = value;
            ShowParkedCar();
        }
    }

    /// <summary>Its light lies on the ground, and not on what grows there.</summary>
    public void Add(LampLight lantern, float x, float y)
    {
        (lantern.Position, lantern.Order) = (OnLawn(x, y), Behind + 21);
        Background.Add(lantern);
    }

    private void Plant()
    {
        var picture = Pictures.Find($"garden-{Season.Name}");
        for (var i = 0; i < land.Length; i++)
        {
            // The land goes on with its mirror image to both sides.
            land[i].Picture = picture;
            land[i].Flipped = i > 0;
            land[i].Position = new Vector2(i switch { 1 => -1, 2 => 1, _ => 0 } * (picture?.Size.Width - 1 ?? 0) / House.Floor.Scale, 0);
        }
        plinth.Picture = Pictures.Find("house-plinth");
        plinth.Position = OnLawn(0, 0);
        Plant(backgroundPlants, $"garden-{Season.Name}-behind", Behind + 100);
        Plant(foregroundPlants, $"garden-{Season.Name}-before", Before);
        ShowParkedCar();
    }

    private void ShowParkedCar()
    {
        foreach (var part in foregroundPlants.Children.OfType<Sprite>().Where(static part => part.Picture is { } shown && shown.Name.Contains(ParkedCar, StringComparison.Ordinal)))
            part.Active = !IsKerbTaken;
    }

    private static void Plant(SceneObject into, string plants, int order)
    {
        into.Clear();
        foreach (var plant in Pictures.Things(plants))
            Stand(into, plant, OnLawn(plant.At![0], plant.At[1]), order);
        // The flower bed along the pavement has its like across the street.
        foreach (var plant in Pictures.Things(plants).Where(static plant => plant.At![1] == Bed))
        {
            foreach (var along in new[] { 11, -3, -17 })
                Stand(into, plant, OnLawn(plant.At![0] + along, AcrossStreet), order);
        }
    }

    /// <summary>Puts something from the garden up, before what stands there already. All shadows lie on the ground.</summary>
    internal static void Stand(SceneObject into, BakedThing thing, Vector2 place, int order)
    {
        into.Add(new Sprite(Pictures.Find($"{thing.Name}-shadow"), "Shadow") { Position = place, Order = order, Touchable = false });
        GardenLife.Begin(into, new Sprite(Pictures.Find(thing.Name), thing.Name) { Position = place, Order = order + into.Children.Count }, onGround: order);
    }

    /// <summary>A place in cells from the front corner of the house.</summary>
    public static Vector2 OnLawn(float x, float y) => RoomOrder.Place(x, y) - new Vector2(0, House.Raised * Drawing.Iso.Rise);

    /// <summary>What stands before the house at this place in the present season.</summary>
    /// <param name="kind">Such as "bush".</param>
    public Sprite? Find(string kind, Vector2 place) =>
        foregroundPlants.Children.OfType<Sprite>().FirstOrDefault(plant => plant.Position == place && plant.Name.EndsWith(kind, StringComparison.Ordinal));

    private void Light()
    {
        var light = Daylight.At(Hour, Clouds, Sun);
        Daylight = light;
        sky.Show(light, Clouds);
        clouds.Show(Clouds, light.Stars);
        nightSky.Clearness = Clouds < Covered ? Math.Max(0, light.Stars - NotYetDark) / (1 - NotYetDark) : 0;
        town.Night = light.Stars;
        ways.Show(light, Season.Grass);
        Brightness.Now = new Brightness((1 - light.Stars) * (1 - Clouds), light.Stars, Season.Haze(Clouds));
        Background.Light = Foreground.Light = light.Light;
        doorLight.Active = IsDoorLit && light.Stars > 0;
        Lit.Raise();
    }
}
