using Marivel.Game.Debug;
using Marivel.Game.Memories;
using Marivel.Look;

namespace Marivel.Tests.Debug;

public sealed class MomentDeskTests
{
    [Fact]
    public void Pieces_and_people_are_dragged_about_and_written_back()
    {
        const string name = "HarbourDeck";
        var data = WithOwnMoments();
        using var game = new Play(() => Scenes.Keep(new Canvas { Children = { new Stack { Place = Place.Fill, Children = { MomentDesk.Make(name) } } } }), data: data);
        game.WaitUntilQuiet();
        var (chair, fanning) = (Written().Filters[0].Position, Written().CharacterActivities[1].LocalPosition);
        Drag(static () => Scenes.FindAll<Furnishing>().Find(static piece => piece.Name == "harbour-deckchair")!);
        Drag(static () => Scenes.FindAll<Still>().Find(static still => still.Name == "Fan in the heat")!);
        game.Click("Save");
        Assert.Equal((Vector2.One, true), (chair - Written().Filters[0].Position, Vector2.Distance(fanning - Vector2.One, Written().CharacterActivities[1].LocalPosition) < 0.05f));
        Directory.Delete(data, recursive: true);

        // One cell towards the front corner.
        void Drag(Func<SceneObject> what)
        {
            var (from, to) = game.Ask(() =>
            {
                var thing = what();
                return (On(new Vector2(0, 0.6f)), On(new Vector2(0, 0.1f)));

                Vector2 On(Vector2 point) => Camera.Main.ScreenPoint(Vector2.Transform(point, thing.World));
            });
            game.Drag(from, to);
        }

        NMomentLayout Written() => game.Ask(static () => Assets.Reload<CustomizedMomentData>(CustomizedMomentData.Folder + name)!.Layout);
    }

    /// <summary>The game's data with memories that may be changed.</summary>
    private static string WithOwnMoments()
    {
        var folder = Directory.CreateTempSubdirectory("marivel-").FullName;
        foreach (var entry in Directory.EnumerateFileSystemEntries(Play.AuthoredData))
        {
            var here = Path.Combine(folder, Path.GetFileName(entry));
            if (Path.GetFileName(entry) != "Moments")
                File.CreateSymbolicLink(here, entry);
        }
        Directory.CreateDirectory(Path.Combine(folder, "Moments"));
        foreach (var file in Directory.EnumerateFiles(Path.Combine(Play.AuthoredData, "Moments")))
            File.Copy(file, Path.Combine(folder, "Moments", Path.GetFileName(file)));
        return folder;
    }
}
