/*
 * Puts a memory on a stage, lets testers drag what stands there and writes the new places back
 * into its JSON file. Make builds the view and its buttons around a desk; OnCreate sets up the
 * creator and calls Read, which the "Read again" button calls too. Saving replaces only the
 * bracketed positions in the file's text and leaves the rest as written. The places must therefore
 * be gathered in the order in which the two patterns meet them in the file.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Marivel.Game.Memories;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>
/// A memory on its stage, as its photograph will show it.
/// Those who stand there can be dragged, and so can pieces that were put there for it; all else is changed in its file.
/// </summary>
internal sealed partial class MomentDesk(string name, Diorama view) : Component
{
    /// <summary>
    /// Both the width of the well and the base of the zoom, so that the background fills the well
    /// from side to side.
    /// </summary>
    private const float Wide = 840;

    private readonly MomentsCreator creator = new();
    /// <summary>
    /// Set by Read; saving counts on a moment having been loaded.
    /// </summary>
    private CustomizedMomentData? moment;

    private static string FileOf(string name) => Assets.File($"{CustomizedMomentData.Folder}{name}.json");

    public static IEnumerable<string> Names() =>
        Directory.EnumerateFiles(Assets.File(CustomizedMomentData.Folder), "*.json").Select(static file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal);

    public static Control Make(string name)
    {
        var view = new Diorama { Place = Place.Fill };
        var desk = new MomentDesk(name, view);
        return new Column
        {
            Spacing = 12,
            Children =
            {
                new Well(Palette.Cream, view) { Width = Wide, Height = Wide / MomentCapture.Shape, BlocksTouches = true },
                new Row
                {
                    Spacing = 12,
                    Children =
                    {
                        new Label(name, Letters.Note()) { IsLiteral = true, Grow = 1 },
                        Button("Read again", desk.Read),
                        Button("Save", () => desk.SaveAsMoment(name)),
                    },
                },
            },
        }.With(desk);
    }

    protected override void OnCreate()
    {
        // The creator has to be on the stage before Read loads a moment through it.
        view.Ground.Add(new Host.Group("Stage").With(creator));
        Read();
    }

    private static PushButton Button(string text, Action act) => new("GenericYes", Style.Plain, size: 26) { Name = text, Text = text, Height = 64, OnClick = act };

    private void Read()
    {
        moment = Assets.Reload<CustomizedMomentData>(CustomizedMomentData.Folder + name);
        if (moment is null)
            return;
        // The creator must load the very object kept in moment, because PlaceOf later looks up its
        // parts as keys in Placed.
        creator.LoadMoment(moment);
        // A background 12 wide gives 840 / 12 = 70.
        view.Zoom = Wide / moment.Layout.Background.Width;
        view.Look = creator.Camera.Position;
        foreach (var placed in creator.Placed.Values)
            placed.Add(new Movable());
    }

    /// <summary>Where pieces and those who stand are now, in the order of the file.</summary>
    private (IEnumerable<Vector2> Pieces, IEnumerable<Vector2> People) UpdateMemoryObjects() => (
        moment!.Layout.Filters.Select(filter => PlaceOf(filter, filter.Position)),
        moment.Layout.CharacterActivities.Where(static activity => activity.Seat == "").Select(activity => PlaceOf(activity, activity.LocalPosition)));

    /// <summary>
    /// A part the creator hasn't placed gives back its written value. That keeps its turn in the
    /// queue; leaving it out would move all later places up by one.
    /// </summary>
    private Vector2 PlaceOf(object part, Vector2 written) => creator.Placed.TryGetValue(part, out var placed) ? RoomOrder.CellAt(placed.Position) : written;

    private void SaveAsMoment(string name)
    {
        var (pieces, people) = UpdateMemoryObjects();
        // The background goes first because the pattern finds its position too, so it has to stand
        // before the filters in the file. The second pass works on the text of the first, and the
        // file is written once.
        var text = Write(File.ReadAllText(FileOf(name)), PieceOrView(), [moment!.Layout.Background.Position, .. pieces]);
        File.WriteAllText(FileOf(name), Write(text, Person(), people));
    }

    private static string Write(string text, Regex written, IEnumerable<Vector2> places)
    {
        // Matches take their places from the front of the queue, and those left when it is empty
        // keep their old text. (1.256, -2) becomes [1.26, -2]; the invariant culture keeps a
        // decimal comma out of the JSON.
        var next = new Queue<Vector2>(places);
        return written.Replace(text, old => next.TryDequeue(out var place) ? string.Create(CultureInfo.InvariantCulture, $"[{place.X:0.##}, {place.Y:0.##}]") : old.Value);
    }

    /// <summary>
    /// The quote before the word keeps localPosition from matching. Just the brackets are replaced,
    /// as the key is only looked back at; it needs one space after the colon.
    /// </summary>
    [GeneratedRegex("(?<=\"position\": )\\[[^]]*\\]")]
    private static partial Regex PieceOrView();

    [GeneratedRegex("(?<=\"localPosition\": )\\[[^]]*\\]")]
    private static partial Regex Person();

    private sealed class Movable : Component, IDragHandler
    {
        /// <summary>
        /// From the finger to the owner's place, so that the piece doesn't jump on being grabbed.
        /// Grabbed at (4, 3) while standing at (5, 3), it holds (1, 0), and a finger at (6, 3) puts
        /// it at (7, 3).
        /// </summary>
        private Vector2 held;

        public void OnGrab(PointerEvent touch) => held = Owner.WorldPosition - touch.World;

        public void OnBeginDrag(PointerEvent touch)
        {
        }

        public void OnDrag(PointerEvent touch) => Owner.WorldPosition = touch.World + held;

        /// <summary>Is sorted anew among the furniture, which stands on whole cells.</summary>
        public void OnEndDrag(PointerEvent touch)
        {
            // Only furnishings snap: a cell of (2.6, 3.2) becomes (3, 3). Others stay where they
            // were let go.
            var cell = RoomOrder.CellAt(Owner.Position);
            (Owner as Furnishing)?.Put((int)MathF.Round(cell.X), (int)MathF.Round(cell.Y));
            Owner.Parent!.Add(Owner);
        }
    }
}
