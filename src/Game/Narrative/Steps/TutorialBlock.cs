namespace Marivel.Game.Narrative;

/// <summary>What the save holds about a step.</summary>
public enum TutorialBlockStateType
{
    Triggered = 0,
    Finished = 1,
}

/// <summary>One step of the tutorial: whether it runs or is done, and who is told when that changes.</summary>
/// <param name="key">Names the step.</param>
/// <param name="blockFinishedForTrigger">The step that must be done before this one can start.</param>
public sealed class TutorialBlock(TutorialKeys key, TutorialKeys blockFinishedForTrigger)
{
    public TutorialKeys Key { get; } = key;

    public TutorialKeys BlockFinishedForTrigger { get; } = blockFinishedForTrigger;

    public int Id => (int)Key;

    /// <summary>Its place among all steps, from 1.</summary>
    public int Order { get; internal set; }

    public Signal OnTrigger { get; } = new();

    public Signal OnFinish { get; } = new();

    /// <summary>It is running.</summary>
    public bool Triggered
    {
        get => Flag(TutorialBlockStateType.Triggered).GetValue<bool>();
        set => Flag(TutorialBlockStateType.Triggered).SetValue(value);
    }

    public bool Finished
    {
        get => Flag(TutorialBlockStateType.Finished).GetValue<bool>();
        set => Flag(TutorialBlockStateType.Finished).SetValue(value);
    }

    public bool CanTrigger =>
        !Triggered && !Finished && (BlockFinishedForTrigger == TutorialKeys.None || TutorialManager.Finished(BlockFinishedForTrigger));

    public bool CanFinish => Triggered && !Finished;

    /// <summary>False when it can't start now.</summary>
    public bool Trigger(Action? onTrigger = null)
    {
        if (!CanTrigger)
            return false;
        Triggered = true;
        onTrigger?.Invoke();
        OnTrigger.Raise();
        return true;
    }

    /// <summary>False when it isn't running. The next step may have begun when this returns.</summary>
    public bool Finish()
    {
        if (!CanFinish)
            return false;
        ForceFinish();
        return true;
    }

    /// <summary>Ends it whatever its state is.</summary>
    public void ForceFinish()
    {
        Triggered = false;
        Finished = true;
        TutorialManager.UpdateLastFinishedBlock(this);
        OnFinish.Raise();
    }

    private VariableBase Flag(TutorialBlockStateType type) => SaveManager.GetPersistentVariableBase("Tutorial", $"{type}_{Id}")!;
}
