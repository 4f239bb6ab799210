namespace Marivel.Game.Narrative;

/// <summary>All activities of the game by their scenes.</summary>
public static class NActivityDatabase
{
    internal const string Asset = "ActivityDatabase/ActivityDatabase";
    internal const int ActivitiesOfScene = 1000;

    private static readonly PerRun<Catalogue> catalogue = new(static () => new Catalogue());

    public static IReadOnlyList<NSceneData> Scenes => catalogue.Value.Scenes;

    public static int SceneCount => Scenes.Count;

    public static NSceneData? GetSceneById(int id) => Scenes.FirstOrDefault(scene => scene.Id == id);

    public static NSceneData? GetSceneByName(string name) => Scenes.FirstOrDefault(scene => scene.DataName == name);

    public static NActivityData? GetActivityById(int id) => catalogue.Value.ById.GetValueOrDefault(id);

    public static NActivityData? GetActivityByName(string name) => Scenes.SelectMany(static scene => scene.Activities).FirstOrDefault(each => each.DataName == name);

    /// <summary>What can take place in the house and around it.</summary>
    public static IReadOnlyList<NActivityData> OfHouse => GetSceneById(NSceneData.House)?.Activities ?? [];

    /// <summary>A new list, scene by scene.</summary>
    public static List<NActivityData> GetAllActivities() => [.. Scenes.SelectMany(static scene => scene.Activities)];

    private sealed class Catalogue
    {
        public Catalogue()
        {
            Scenes = [.. (Assets.Load<List<SceneRow>>(Asset) ?? []).Select(static row => new NSceneData(row))];
            // An activity that is listed in another scene than its number says is not found.
            foreach (var scene in Scenes)
            {
                foreach (var activity in scene.Activities.Where(each => each.Id / ActivitiesOfScene == scene.Id))
                    ById.TryAdd(activity.Id, activity);
            }
        }

        public IReadOnlyList<NSceneData> Scenes { get; }

        public Dictionary<int, NActivityData> ById { get; } = [];
    }
}
