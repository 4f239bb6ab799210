using System.Globalization;
using System.Text.RegularExpressions;
using Marivel.Game.Memories;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>A memory on its stage, as its photograph will show it. Those who stand there can be dragged; all else is changed in its file.</summary>
internal sealed partial class MomentDesk(string name, Diorama view) : Component
{
    private const float Wide = 840;

    private readonly MomentsCreator creator = new();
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
                new Well(Palette.Cream, view) { Width = Wide, Height = Wide / MomentCapture.Shape },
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
        view.Ground.Add(new Host.Group("Stage").With(creator));
        Read();
    }

    private static PushButton Button(string text, Action act) => new("GenericYes", Style.Plain, size: 26) { Name = text, Text = text, Height = 64, OnClick = act };

    private void Read()
    {
        moment = Assets.Reload<CustomizedMomentData>(CustomizedMomentData.Folder + name);
        if (moment is null)
            return;
        creator.LoadMoment(moment);
        (view.Zoom, view.Look) = (Wide / moment.Layout.Background.Width, creator.Camera.Position);
        foreach (var still in creator.Standing.Values)
            still.Add(new Movable());
    }

    /// <summary>Where those who stand are now, in the order of the file.</summary>
    private IEnumerable<Vector2> UpdateMemoryObjects() =>
        from activity in moment!.Layout.CharacterActivities
        where activity.Seat == ""
        select creator.Standing.TryGetValue(activity, out var still) ? RoomOrder.CellAt(still.Position) : activity.LocalPosition;

    private void SaveAsMoment(string name)
    {
        var places = new Queue<Vector2>(UpdateMemoryObjects());
        var text = WrittenPlace().Replace(File.ReadAllText(FileOf(name)), written =>
            places.TryDequeue(out var place) ? string.Create(CultureInfo.InvariantCulture, $"\"localPosition\": [{place.X:0.##}, {place.Y:0.##}]") : written.Value);
        File.WriteAllText(FileOf(name), text);
    }

    [GeneratedRegex("\"localPosition\": \\[[^]]*\\]")]
    private static partial Regex WrittenPlace();

    private sealed class Movable : Component, IDragHandler
    {
        private Vector2 held;

        public void OnBeginDrag(PointerEvent touch) => held = Owner.WorldPosition - touch.World;

        public void OnDrag(PointerEvent touch) => Owner.WorldPosition = touch.World + held;

        /// <summary>Is sorted anew among the furniture.</summary>
        public void OnEndDrag(PointerEvent touch) => Owner.Parent!.Add(Owner);
    }
}
