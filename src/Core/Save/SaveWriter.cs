namespace Marivel.Core;

/// <summary>Writes the save once changes have paused for a while, and whenever the player may be leaving.</summary>
internal sealed class SaveWriter : Component
{
    private const double Quiet = 3;

    /// <summary>Changes that never pause would otherwise never be written.</summary>
    private const double Longest = 30;

    /// <summary>After all others, who may still have something to save.</summary>
    protected override int LeaveOrder => int.MaxValue;

    protected override void OnFrame()
    {
        var save = SaveManager.SaveScritableFile;
        if (save.Dirty && (Time.Seconds - save.Changes.Last >= Quiet || Time.Seconds - save.Changes.First >= Longest))
            SaveManager.Serialize();
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
            SaveManager.WriteChanges();
    }

    protected override void OnQuit() => SaveManager.WriteChanges();

    protected override void OnFocus(bool focused)
    {
        if (!focused)
            SaveManager.WriteChanges();
    }
}
