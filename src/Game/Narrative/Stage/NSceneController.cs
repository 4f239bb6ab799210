namespace Marivel.Game.Narrative;

/// <summary>Leads a stage while it stands: chooses who plays, and knows everybody there. In the house there is none.</summary>
public sealed partial class NSceneController(NSceneData scene) : Component
{
    private readonly List<NActivityController> generated = [];

    /// <summary>The stage that stands; null at home.</summary>
    public static NSceneController? Current => NSceneManager.CurrentScene;

    public NSceneData SceneData => scene;

    /// <summary>Everybody and everything that was chosen, in that order.</summary>
    public IReadOnlyList<NActivityController> GeneratedActivityControllers => generated;

    /// <summary>Whoever the scene begins with; null if that is nobody in particular.</summary>
    public NActivityController? FocusedActivity { get; private set; }

    /// <summary>Raised with those who come while the scene stands.</summary>
    public Signal<NActivityController> Joined { get; } = new();

    /// <summary>Null where the activity does not take place.</summary>
    public NActivityController? GetGeneratedActivityControllerById(int id) => generated.Find(each => each.Id == id);

    /// <summary>Null if they are not there.</summary>
    public NActivityController? GetGeneratedActivityControllerByCharacterName(string characterName) =>
        generated.Find(each => each.Data is NCharacterActivityData activity && activity.HasZellCharacter(characterName));

    /// <summary>Changes nothing if they are not there.</summary>
    public void SetFocusedActivityById(int id) => FocusedActivity = GetGeneratedActivityControllerById(id) ?? FocusedActivity;

    /// <summary>Of several the first one who is there.</summary>
    public void SetFocusedActivityByName(IEnumerable<string> characterNames) =>
        FocusedActivity = characterNames.Select(GetGeneratedActivityControllerByCharacterName).FirstOrDefault(static each => each is not null) ?? FocusedActivity;

    /// <summary>Calls somebody in without a new draw. Whoever doesn't get along with them leaves.</summary>
    public void LoadActivitiesWithoutReload(IReadOnlyList<int> activityIdsToLoad)
    {
        scene.RuntimeData.OverwrittenActivitiesWithoutRandom = activityIdsToLoad;
        if (Scenes.Find<TransitionController>() is not { } transition)
            return;
        transition.FadeIn(1, () =>
        {
            // The player may have left meanwhile.
            if (IsAlive)
                Show(new NActivitiesFilter(scene, activityIdsToLoad).Filter([.. generated.Select(static each => each.Data!)]));
            transition.FadeOut(0.5f, null);
        });
    }

    /// <summary>Chooses who plays. A reload draws anew; whoever comes back within the hour meets those they left.</summary>
    internal void Load(IReadOnlyList<int> overwrittenActivities, bool onlyLoadOverwrittenActivities, bool isReload)
    {
        if (OverwrittenWaitActivity.ActivityData is { } awaited)
        {
            Show([awaited, .. awaited.ExclusionDependencies.OverwrittenActivities]);
            SetFocusedActivityById(awaited.Id);
            return;
        }
        var memory = scene.RuntimeData;
        var chance = RuntimeData.Chance;
        memory.CallIn(overwrittenActivities);
        if (isReload)
            memory.SeedStepSinceLastLoad = chance.LastStep;
        chance.SetSeedStep(memory.SeedStepSinceLastLoad);
        Show(new NActivitiesFilter(scene, overwrittenActivities).AutomaticFilter(chance, onlyLoadOverwrittenActivities));
        SetFocusedActivityByName(scene.Exclusions.VipCharacters.Select(static character => character.NameText));
        if (isReload || !memory.IsCast)
            UseUpPriority();
        memory.IsCast = true;
    }

    /// <summary>Those who came first in this draw have no claim to the next one.</summary>
    private void UseUpPriority()
    {
        foreach (var rules in generated.Select(static each => each.Data!.ExclusionDependencies))
        {
            if (!rules.PrioritizeWhenAppearDateChange || rules.PriorityRemoveTriggerType == ActivityPriorityRemoveTrigger.Appearing)
                rules.AppearDateRecentlyChanged = false;
        }
    }

    /// <summary>Exactly these are there from now on.</summary>
    private void Show(List<NActivityData> activities)
    {
        foreach (var gone in generated.Where(each => !activities.Contains(each.Data!)).ToList())
        {
            generated.Remove(gone);
            gone.Owner.Destroy();
        }
        foreach (var activity in activities.Where(each => GetGeneratedActivityControllerById(each.Id) is null))
        {
            var controller = ActivityTemplates.Make(activity);
            generated.Add(controller);
            Owner.Add(controller.Owner);
            Joined.Raise(controller);
        }
    }
}
