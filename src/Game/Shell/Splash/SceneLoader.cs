namespace Marivel.Game.Shell;

/// <summary>Asks everybody about privacy and age and then goes to the next scene by name.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class SceneLoader : Component
{
    private const string NextScene = "NextScene";

    public required SceneObject AgeGateOn { get; init; }

    public required GDPRPopUp GdprPopup { get; init; }

    protected override void OnFirstFrame() => Start(Load());

    private IEnumerator<Wait> Load()
    {
        yield return Wait.NextFrame;
        var load = Scenes.Load(NextScene, hold: true);
        UserRegion.Store();
        yield return Wait.Seconds(1);
        if (!CCPA.HasShownGDPR.Value)
        {
            GdprPopup.SetGDPRStatus(true);
            yield return Wait.Until(() => !GdprPopup.IsGDPROn());
            yield return Wait.Seconds(1);
        }
        if (!CCPA.Age.IsKept)
        {
            AgeGateOn.Active = true;
            yield return Wait.Until(() => !AgeGateOn.IsActive);
        }
        yield return Wait.Until(() => load.Progress >= 0.9f);
        yield return Wait.Seconds(1);
        load.Release();
    }
}
