using Marivel.Game.House;

namespace Marivel.Game.Narrative;

/// <summary>Leads from the house to a stage, from stage to stage, and home again, always behind the hub's curtain.</summary>
public static class NSceneManager
{
    private const string LastLoadedScene = "LastLoadedScene", SceneShuffle = "SceneShuffle";

    private static readonly PersistentVariable<DateTime> lastLoadedSceneDate = new("f26554ba-e297-4a67-8884-7d340fc6b222", "Activities", "LastLoadedSceneDate (Date.Now)");
    private static readonly PerRun<Shared> shared = new(static () => new Shared());

    /// <summary>Raised when the curtain opens on a scene, and everybody in it can be seen.</summary>
    public static Signal OnSceneIsReady => shared.Value.Ready;

    /// <summary>Raised when everybody is there, still behind the curtain.</summary>
    public static Signal<NSceneController> OnSceneLoadEnd => shared.Value.Loaded;

    /// <summary>Whether the curtain has opened on the scene.</summary>
    public static bool IsReady => shared.Value.IsReady;

    /// <summary>The stage that stands; null at home.</summary>
    public static NSceneController? CurrentScene => shared.Value.Current is { IsAlive: true } current ? current : null;

    /// <summary>The scene that was entered last.</summary>
    public static int LastLoadedSceneId
    {
        get => Device.Current.Preferences.GetInt(LastLoadedScene, NSceneData.House);
        private set
        {
            DatesManager.UpdateDate(SceneShuffle, NTimeManager.CurrentTime);
            Device.Current.Preferences.Set(LastLoadedScene, value);
        }
    }

    /// <summary>How long those who were drawn last stay: until the next full hour.</summary>
    public static TimeSpan LeftTimeForSceneShuffle
    {
        get
        {
            var last = DatesManager.GetDate(SceneShuffle);
            var next = last.Date.AddHours(last.Hour + 1);
            return NTimeManager.IsDue(next, TimeSpan.FromHours(1)) ? TimeSpan.Zero : next - NTimeManager.CurrentTime;
        }
    }

    /// <summary>Whether something on the stage keeps memories from opening by themselves.</summary>
    public static bool SceneObjectLockingAutomaticDiaries => CurrentScene?.Owner.FindAll<NSceneObject>().Exists(static each => each.StopAutomaticDiaries()) ?? false;

    /// <summary>Goes to a stage, or home. Of several wishes behind one curtain the last one counts.</summary>
    /// <param name="overwrittenActivities">Who must be there, whatever is drawn.</param>
    public static void ChangeToScene(int id, IReadOnlyList<int>? overwrittenActivities = null)
    {
        if (NActivityDatabase.GetSceneById(id) is not { } scene)
        {
            Log.Error($"Scene with id {id} not found.");
            return;
        }
        if (MarivelGameManager.Curtain is not { } curtain)
            return;
        var isUnderWay = shared.Value.Next is not null;
        shared.Value.Next = () => Change(scene, overwrittenActivities ?? []);
        if (isUnderWay)
            return;
        curtain.Owner.Active = true;
        curtain.TransitionCurtain(
            static () =>
            {
                var next = shared.Value.Next;
                shared.Value.Next = null;
                next?.Invoke();
            },
            static () =>
            {
                shared.Value.IsReady = true;
                OnSceneIsReady.Raise();
            });
    }

    /// <summary>All scenes that lie there, by their numbers.</summary>
    public static IReadOnlyList<NSceneData> GetSameRegionScenes(RegionType region) =>
        [.. NActivityDatabase.Scenes.Where(scene => scene.OwnerRegion == region).OrderBy(static scene => scene.Id)];

    /// <summary>Begins the same scene anew, with another cast.</summary>
    public static void ReloadCurrentScene(IReadOnlyList<int>? overwrittenActivities = null)
    {
        if (CurrentScene is { } current)
            ChangeToScene(current.SceneData.Id, overwrittenActivities);
        else
            Log.Error("No scene to reload.");
    }

    /// <summary>The same at once, for what happens behind a cover of its own.</summary>
    internal static void Change(NSceneData scene, IReadOnlyList<int> overwrittenActivities)
    {
        if (NGameManager.Instance is not { } stage)
            return;
        FirebaseManager.SendEvents("SceneLoad", ("IDScene", $"{scene.Id}"), ("Region", $"{(int)scene.OwnerRegion}"), ("Automatic", $"{CurrentScene is null}"));
        lastLoadedSceneDate.Value = NTimeManager.CurrentTime;
        var before = CurrentScene?.SceneData;
        shared.Value.Current = null;
        shared.Value.IsReady = false;
        stage.Clear();
        NSceneController.RuntimeData.CheckForSeedRegeneration();
        if (OverwrittenWaitActivity.ActivityData is { } awaited && scene.Id != NSceneData.House)
            scene = NActivitiesAppearDates.SceneOf(awaited.Id) ?? scene;
        if (scene.Exclusions.IsUnlocked())
            LastLoadedSceneId = scene.Id;
        if (scene.Id == NSceneData.House)
        {
            stage.GoHome();
            return;
        }
        shared.Value.Current = stage.Put(scene, overwrittenActivities, isReload: scene == before);
        OnSceneLoadEnd.Raise(shared.Value.Current);
    }

    private sealed class Shared
    {
        public Signal Ready { get; } = new();

        public Signal<NSceneController> Loaded { get; } = new();

        public bool IsReady { get; set; }

        public NSceneController? Current { get; set; }

        /// <summary>What happens as soon as the curtain is closed.</summary>
        public Action? Next { get; set; }
    }
}
