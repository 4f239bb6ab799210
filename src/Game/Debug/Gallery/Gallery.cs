/*
 * Builds a canvas with a row of tabs, one for each entry of pages, above a single scrolling list
 * that all of them share. Open joins the tabs in a radio group and switches on the first, which
 * leads through Turn to that page's Show delegate. Show calls Fill, which sets the number of lanes
 * and gives the list its items with a function that makes a card from one item. A page is
 * therefore filled only when its tab is switched on, and replaces what the list held before.
 */
using Marivel.Game.Items;
using Marivel.Look.Interface;
using Marivel.Look.Kit;
using Marivel.Look.People;
using Marivel.Look.Pets;
using Garments = Marivel.Look.People.Wardrobe;

namespace Marivel.Game.Debug;

/// <summary>Shows testers all that there is to see and hear: people, clothes, furniture from all sides, pets, icons and sounds.</summary>
public static class Gallery
{
    /// <summary>
    /// Serves the cards of three pages: poses, faces and clothes. Clothes gives the figure the
    /// result of Wear, so nothing here should change the model in place.
    /// </summary>
    private static readonly Person model = new Person { Build = Build.Woman, Features = new() { Lashes = true } }
        .Wear("SkinColor_Fair", "HairColor_Red", "HairStyle_002", "Shirt_000", "Pants_001");

    /// <summary>
    /// The order here is the order of the tabs, and the first is the page shown on opening. Poses
    /// come from two sides, so 10 poses make 20 cards, or 4 rows in 5 lanes. Pets get a card for
    /// each pairing of coat and front posture: 3 coats and 4 postures make 12.
    /// </summary>
    private static readonly (string Icon, string Name, Action<ScrollList> Show)[] pages =
    [
        ("settings", "Controls", static list => Fill(list, 1, ControlRows.All, static row => row())),
        ("lock", "Core", static list => Fill(list, 1, CoreRows.All, static row => row())),
        ("heart", "Poses", static list => Fill(
            list,
            5,
            Poses.Standing.Concat(RestPoses.All).SelectMany(static _ => new[] { Facing.FrontRight, Facing.BackLeft }, static (pose, facing) => (pose, facing)),
            static each =>
            Card(each.pose.Name, Figure(new Figure(model) { Pose = each.pose, Facing = each.facing }, each.pose.On != Rest.Floor)))),
        ("star", "Faces", static list => Fill(list, 5, Enum.GetValues<Expression>(), static mood =>
            Card(mood.ToString(), Figure(new Figure(model) { Expression = mood }, isSeated: false)))),
        ("shirt", "Clothes", static list => Fill(list, 5, Garments.All, static garment =>
            Card($"{garment.Name} – {L(garment.Name)}", Figure(new Figure(model.Wear(garment)), isSeated: false)))),
        ("paw", "Pets", static list => Fill(
            list,
            5,
            PetKinds().SelectMany(static kind => kind.Coats.SelectMany(_ => kind.Front, (coat, posture) => (kind, coat, posture.Name))),
            static each =>
            Card($"{each.coat.Name} – {each.Name}", new Diorama(new PetFigure(each.kind, each.coat) { Posture = each.Name }) { Zoom = 220, Look = new Vector2(0, 0.3f) }))),
        ("sofa", "Furniture", static list => Fill(list, 1, WispItemsDatabase.GetAllItems().OfType<PlaceableItemData>().Where(static item => Pictures.Has(item.DataName)), Views)),
        ("memories", "Moments", static list => Fill(list, 2, MomentDesk.Names(), MomentDesk.Make)),
        ("gift", "Icons", static list => Fill(list, 8, Icons.All.Keys, static name => Card(name, new Icon(name, 120)))),
        ("pencil", "Shapes", static list => Fill(list, 5, ShapeCard.All, static each => Card(each.Name, new Stack().With(new ShapeCard(each.Draw))))),
        ("music", "Sounds", static list => Fill(
            list, 5, Sounds(), static name => new PushButton(name) { Height = 88, OnClick = () => Zell.AudioManager.PlaySoundOneShotByName(name) })),
    ];

    /// <summary>Opens it over everything else.</summary>
    public static Canvas Open()
    {
        var list = new ScrollList("Shown") { Spacing = 16, Grow = 1 };
        var tabs = new Row { Spacing = 8 };
        var group = new RadioGroup();
        // Each turn of the loop has its own show, so each tab keeps its own page. An icon that
        // Icons.All doesn't know is replaced by the star.
        foreach (var (icon, name, show) in pages)
            tabs.Add(new Tab(Icons.All.ContainsKey(icon) ? icon : "star", null) { Name = name, Group = group, Grow = 1, OnChange = isOn => Turn(isOn, list, show) });
        // Order 2000 lies above the testers' overlay, which has 100 in the same layer.
        var gallery = new Canvas("Gallery")
        {
            Layer = SortingLayer.OverUI,
            Order = 2000,
            Children = { new Panel { Place = Place.Fill, Padding = 24, Children = { new Column { Spacing = 16, Children = { tabs, list } } } } },
        };
        Scenes.Add(gallery);
        // Switching the first tab on is what fills the list, so it comes after the tabs have
        // joined the group.
        group.Members[0].IsOn = true;
        return gallery;
    }

    private static void Turn(bool isOn, ScrollList list, Action<ScrollList> show)
    {
        // The tab that is switched off reports here too, and must not fill the list with its own
        // page again.
        if (!isOn)
            return;
        show(list);
        // The list is shared, and would otherwise stay scrolled to where the page before was left.
        list.Offset = 0;
    }

    private static void Fill<T>(ScrollList list, int lanes, IEnumerable<T> items, Func<T, Control> card)
    {
        // Lanes are set first, so that the new items are laid out in the right number of columns.
        // The items are then gathered in full, which runs a lazy query once.
        list.Lanes = lanes;
        list.Show([.. items], card);
    }

    private static Panel Card(string name, Control shown)
    {
        // Overwrites the place and margin of what it is given. The 40 left free at the bottom hold
        // the name, which is 36 high.
        shown.Place = Place.Fill;
        shown.Margin = (0, 0, 0, 40);
        return new Panel
        {
            Height = shown is Icon ? 220 : 380,
            Children = { shown, new Label(name, Letters.Note(24)) { IsLiteral = true, OneLine = true, TextAlign = Align.Middle, Place = Place.AlongBottom(), Height = 36 } },
        };
    }

    /// <summary>
    /// Those who sit are looked at lower down, at 0.45 instead of 0.85. Poses counts as seated
    /// whatever doesn't rest on the floor.
    /// </summary>
    private static Diorama Figure(Figure figure, bool isSeated) => new(figure) { Zoom = 150, Look = new Vector2(0, isSeated ? 0.45f : 0.85f) };

    /// <summary>A piece as it stands in its four views.</summary>
    private static Panel Views(PlaceableItemData item)
    {
        // Pieces for the wall keep only views 0 and 3, so they get two pictures where others get
        // four. View 0 is kept for both kinds, so Min below has something to work on.
        var pieces = Enumerable.Range(0, 4).Where(view => item.Type != PlaceableType.Wall || view is 0 or 3).Select(view => new Furnishing(item.DataName, view)).ToList();
        // One zoom for all views keeps them to the same scale, and the tallest decides. Heights of
        // 1 and 2 give 216 (capped from 320) and 160, so 160 is used, and the taller fills 320 of
        // the 330.
        var zoom = pieces.Min(static piece => Math.Min(216, 320 / piece.Bounds.Height));
        var row = new Row { Spacing = 8 };
        foreach (var piece in pieces)
            row.Add(new Diorama(piece) { Grow = 1, Height = 330, Zoom = zoom, Look = new Vector2(piece.Bounds.MidX, piece.Bounds.MidY) });
        return Card(item.DataName, row);
    }

    private static IEnumerable<Species> PetKinds() => [Cat.Kind, Dog.Kind];

    /// <summary>
    /// The names without their ending are also what the button plays by. Ordinal order keeps the
    /// list the same whatever the language of the system.
    /// </summary>
    private static IEnumerable<string> Sounds() =>
        Directory.EnumerateFiles(Assets.File("sounds"), "*.ogg").Select(static file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal);
}
