namespace Marivel.Game.Debug;

/// <summary>A page of the testers' window, which finds all there are. It is built when it is first shown.</summary>
public abstract class CheatsUISection(string name) : Component
{
    public string Name { get; } = name;

    /// <summary>Takes what the page reports.</summary>
    public Action<string>? OnResultChanged { get; set; }

    public virtual void Enable() => Owner.Active = true;

    public virtual void Disable() => Owner.Active = false;

    public void NotifyResult(string result) => OnResultChanged?.Invoke(result);

    protected abstract Control Build();

    protected override void OnCreate()
    {
        CheatsManager.OnResultNotifyCheatSystem.Add(NotifyResult);
        Owner.Add(Build());
    }
}
