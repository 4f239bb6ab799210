using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Game.Rewards;
using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;
using Marivel.Look.People;

namespace Marivel.Game.Stores;

/// <summary>All that is seen of a visitor's stall: who sells, what, and how it suits the player.</summary>
internal sealed class Stall : Stack
{
    /// <summary>Once the window has come into view.</summary>
    private const float UnfurlsAfter = 0.25f;

    private const float UnfurlSeconds = 0.6f, Furled = 0.12f;
    private const float PeopleZoom = 424, PeopleLook = 0.88f, PetZoom = 330;
    private const float ModelHeight = 560, ModelEnlarged = 1.7f, BesidePosts = 73;
    private const int EmptyHangers = 3;

    private static readonly SKColor[] colours = [Palette.Pink, Palette.Violet, Palette.Coral, Palette.Teal, Palette.Leaf, Palette.Azure, Palette.Orange];

    private readonly Gaze<EventCharacterPurchaseButton> gaze = new();
    private readonly Row counter = new()
    {
        Place = Place.TopLeft(BesidePosts, StallPlates.AwningHeight),
        Width = StallPlates.Width - 2 * BesidePosts,
        Height = StallPlates.Height - StallPlates.AwningHeight,
    };
    private readonly Stack awning = new() { Width = StallPlates.Width, Height = StallPlates.AwningHeight, Pivot = new Vector2(0.5f, 0), Place = Place.Top() };
    private readonly Stack seller = new() { Place = Place.TopLeft(-20, 118), Width = 440, Height = 940, BlocksTouches = false };
    private readonly Stack beside = new() { Place = Place.TopLeft(1310, 92), Width = 560, Height = 940 };
    private EventCharacterStoreType kind;
    private FittingMirror? mirror;
    private Thing? model;

    public Stall()
    {
        Place = Place.Middle();
        Width = Board.Width;
        Height = Board.Height;
        Add(seller);
        var (pet, _) = PlayersPet.OfToday();
        pet.Posture = "Sleep";
        var roof = new Diorama(pet) { Place = Place.TopLeft(660, -172), Width = 240, Height = 200, Zoom = PetZoom, Look = new Vector2(0, 0.24f), BlocksTouches = false };
        Add(new Stack
        {
            Place = Place.TopLeft(358, 170),
            Width = StallPlates.Width,
            Height = StallPlates.Height,
            Children = { new Image(StallPlates.Body), counter, awning, roof },
        });
        Add(beside);
    }

    /// <summary>Whether the player has meanwhile got elsewhere what lies on the counter.</summary>
    public bool HasOwned => Wares.Any(static each => ClothesTrade.Owns(each.Ware));

    private IEnumerable<EventCharacterPurchaseButton> Wares => counter.Children.OfType<EventCharacterPurchaseButton>();

    public void PutUp(EventCharacterStoreType kind, ZellCharacter who)
    {
        this.kind = kind;
        var figure = new Figure(who.Resident!.Person)
        {
            Pose = Poses.HandOnHip,
            Expression = who.Resident.Expression,
            Facing = Facings.Onwards,
        };
        seller.Add(new Diorama(figure) { Place = Place.Fill, Zoom = PeopleZoom, Look = new Vector2(0, PeopleLook) });
        awning.Add(new Image(StallPlates.Awning(colours[(int)kind])));
        awning.Add(new Label(style: Letters.Title(70, colours[(int)kind].Rich(0.85f)))
        {
            Source = () => L($"Stall_{kind}", L(who.Speaker)),
            Place = Place.AlongTop(34),
            Margin = (90, 0, 90, 0),
            Height = 90,
            OneLine = true,
            TextAlign = Align.Middle,
        });
        beside.Add(kind == EventCharacterStoreType.Furniture
            ? new Image(HousePlates.ServingPlate) { Place = Place.Bottom(60), Width = 560, Height = 308 }
            : mirror = new FittingMirror { Place = Place.Fill });
        if (kind == EventCharacterStoreType.Furniture)
            beside.Add(model = new Thing { Place = Place.Bottom(130), Width = 500, MostEnlarged = ModelEnlarged, BlocksTouches = false });
    }

    public void Unfurl()
    {
        awning.Scale = new Vector2(1, Furled);
        awning.ScaleTo(1, UnfurlSeconds).Ease(Ease.OutBounce).After(UnfurlsAfter);
    }

    /// <param name="wares">Without any, the hangers are empty where clothes hung on them; all else stood there or sat on heads.</param>
    public void Fill(IReadOnlyList<ProductObject> wares, Action<EventCharacterPurchaseButton> chosen)
    {
        counter.Clear();
        foreach (var ware in wares)
        {
            var button = new EventCharacterPurchaseButton(ware) { Grow = 1 };
            button.Clicked.Add(() => chosen(button));
            counter.Add(button);
        }
        if (wares.Count > 0)
        {
            counter.Add(new Label(style: Letters.Body(30)) { Key = "Stall_One", Place = Place.Bottom(28), OneLine = true, BlocksTouches = false });
            // An empty plate would look forgotten.
            if (model is not null)
                TryOn(Wares.First());
            return;
        }
        for (var hanger = 0; hanger < EmptyHangers && kind == EventCharacterStoreType.Clothing; hanger++)
            counter.Add(new Stack { Grow = 1, BlocksTouches = false, Children = { StallPlates.MakeHanger(40) } });
        counter.Add(new Label(style: Letters.Heading(40)) { Key = "Stall_None", Place = Place.Bottom(96), MaxWidth = 760, TextAlign = Align.Middle });
    }

    /// <summary>What is under the pointer or has the keys is tried on at once.</summary>
    public void TryOn()
    {
        if (gaze.Next() is { IsTried: false } wanted)
            TryOn(wanted);
    }

    private void TryOn(EventCharacterPurchaseButton wanted)
    {
        foreach (var each in Wares)
            each.IsTried = each == wanted;
        mirror?.TryOn(wanted.Ware);
        if (model is not null && WispItemsDatabase.GetItemByID(wanted.Ware.InventoryId) is { Icon: { } icon } piece)
        {
            (model.Picture, model.Height) = (icon, Math.Min(ModelHeight, ModelEnlarged * (icon.Size.Height - 2 * piece.IconBorder)));
            beside.FinishTweens();
            beside.Punch(0.04f, 0.3f);
        }
    }
}
