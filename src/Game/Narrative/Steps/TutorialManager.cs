namespace Marivel.Game.Narrative;

/// <summary>Starts and ends the steps of the tutorial, one at a time, and tells everyone how far the player is.</summary>
public static class TutorialManager
{
    public const string AssetPath = "Others/TutorialManager";

    private static readonly TimeSpan firstVisit = TimeSpan.FromHours(12);
    private static readonly PersistentVariable<bool> tutorialEnd = new("91e28a3b-9a88-47c6-8d8c-975327751534", "Tutorial", "TutorialEnd");
    private static readonly PerRun<Memory> memory = new(() => new Memory());
    private static readonly PerRun<Dictionary<TutorialKeys, TutorialBlock>> steps = new(Load);
    private static readonly PerSave<IReadOnlyDictionary<TutorialKeys, TutorialBlock>> blocks = new(Open);

    /// <summary>The steps of the first launch in their order.</summary>
    public static IReadOnlyList<TutorialKeys> FirstLaunch { get; } =
    [
        TutorialKeys.CharacterSelection, TutorialKeys.BoxOpening, TutorialKeys.ItemsPlacement, TutorialKeys.BedOrder, TutorialKeys.BedPlacement,
        TutorialKeys.FirstPartnerLootBox, TutorialKeys.UnlockPetMoment, TutorialKeys.BuyCloths, TutorialKeys.TutorialEnded,
    ];

    /// <summary>The steps, with all who listen to them, stay the same when another save takes over.</summary>
    public static IReadOnlyDictionary<TutorialKeys, TutorialBlock> Blocks => blocks.Value;

    /// <summary>The step that was finished last in this run.</summary>
    public static TutorialBlock? LastFinishedBlock => memory.Value.LastFinished;

    /// <summary>Whether the player has only just moved in and hasn't left the game yet. Whoever leaves it open for days sleeps from the second night on.</summary>
    public static bool IsFirstVisit => memory.Value.MovedIn is { } then && NTimeManager.CurrentTime - then < firstVisit;

    /// <summary>The player moves in.</summary>
    public static void BeginFirstVisit() => memory.Value.MovedIn = NTimeManager.CurrentTime;

    /// <summary>Whether the step is running.</summary>
    public static bool Triggered(TutorialKeys key) => Blocks[key].Triggered;

    public static bool Finished(TutorialKeys key) => Blocks[key].Finished;

    public static bool CanTrigger(TutorialKeys key) => Blocks[key].CanTrigger;

    public static bool CanFinish(TutorialKeys key) => Blocks[key].CanFinish;

    /// <summary>Starts a step. While another one runs, it answers false and the step begins as soon as that one is finished, if it can by then.</summary>
    public static bool Trigger(TutorialKeys key, Action? onTrigger = null)
    {
        var block = Blocks[key];
        if (Blocks.Values.FirstOrDefault(static each => each.Triggered) is not { } running)
            return block.Trigger(onTrigger);
        running.OnFinish.Add(() => block.Trigger(onTrigger));
        return false;
    }

    public static bool Finish(TutorialKeys key) => Blocks[key].Finish();

    public static void ForceFinish(TutorialKeys key) => Blocks[key].ForceFinish();

    /// <summary>Begins the first launch where it was left; its later steps line up behind the one that runs.</summary>
    public static void StartFirstLaunch()
    {
        foreach (var key in FirstLaunch)
        {
            if (Trigger(key))
                Log.Info($"<color=yellow>Tutorial => {key}</color>");
        }
    }

    /// <summary>Lets testers play the first launch from one of its steps on.</summary>
    public static void ResetFirstLaunch(TutorialKeys from = TutorialKeys.CharacterSelection)
    {
        var isPlayed = false;
        foreach (var key in FirstLaunch)
        {
            isPlayed |= key == from;
            Blocks[key].Triggered = false;
            Blocks[key].Finished = !isPlayed;
        }
        tutorialEnd.Value = false;
    }

    /// <summary>Skips what follows the choice of the couple on the first launch.</summary>
    public static void ForceFinishFirstLaunch()
    {
        foreach (var key in FirstLaunch.Skip(1))
            ForceFinish(key);
    }

    /// <summary>Lets a step begin anew; nobody is told.</summary>
    public static void Reset(TutorialKeys key)
    {
        Blocks[key].Triggered = false;
        Blocks[key].Finished = false;
    }

    public static bool GetState(TutorialKeys key, TutorialBlockStateType type) => type switch
    {
        TutorialBlockStateType.Triggered => Triggered(key),
        TutorialBlockStateType.Finished => Finished(key),
        _ => false,
    };

    public static void SetState(TutorialKeys key, TutorialBlockStateType type, bool value)
    {
        if (type == TutorialBlockStateType.Triggered)
            Blocks[key].Triggered = value;
        else if (type == TutorialBlockStateType.Finished)
            Blocks[key].Finished = value;
    }

    public static bool AnyTriggered() => Blocks.Values.Any(static block => block.Triggered);

    public static bool AnyFinished() => Blocks.Values.Any(static block => block.Finished);

    internal static void UpdateLastFinishedBlock(TutorialBlock block)
    {
        memory.Value.LastFinished = block;
        if (block.Key == TutorialKeys.TutorialEnded)
            tutorialEnd.Value = true;
    }

    private static Dictionary<TutorialKeys, TutorialBlock> Load()
    {
        var all = Assets.Load<List<TutorialBlock>>(AssetPath) ?? throw new InvalidDataException($"Tutorial Manager didn't found in {AssetPath}");
        for (var index = 0; index < all.Count; index++)
            all[index].Order = index + 1;
        return all.ToDictionary(static block => block.Key);
    }

    /// <summary>A step that ran when the game was left begins anew.</summary>
    private static Dictionary<TutorialKeys, TutorialBlock> Open()
    {
        var all = steps.Value;
        // Earlier versions counted the first day as over before the couple was there.
        if (all[TutorialKeys.TutorialEnded].Finished && !all[TutorialKeys.CharacterSelection].Finished)
        {
            foreach (var key in FirstLaunch)
                all[key].Finished = false;
        }
        tutorialEnd.Value = all[TutorialKeys.TutorialEnded].Finished;
        foreach (var block in all.Values.Where(static block => block.Triggered))
            block.Triggered = false;
        return all;
    }

    private sealed class Memory
    {
        public TutorialBlock? LastFinished { get; set; }

        public DateTime? MovedIn { get; set; }
    }
}
