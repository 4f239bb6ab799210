using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>A splash without questions: waits for the logo's animation and then loads the next scene.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class SplashSceneLoader : Component
{
    private const string AgeDesignationPref = "USER_AGE";
    private const int Grown = 1800;
    private const float FullSeconds = 0.5f, FadesASecond = 3;
    private const double LastLook = 0.15;
    private bool isLogoDone;

    public int SceneToLoad { get; init; } = 1;

    /// <summary>The logo; this object itself unless set.</summary>
    public SceneObject? Logo { get; init; }

    public required ColorPlane ColorScreen { get; init; }

    /// <summary>Without it the next scene takes over as soon as it is ready.</summary>
    public Control? GameSplashImage { get; init; }

    public Bar? ProgressBar { get; init; }

    public void LoadGame() => Start(GameSplashImage is { } splash ? LoadFully(splash) : LoadPlainly());

    /// <summary>For the end of the logo's animation.</summary>
    public void CanLoadNextScene() => isLogoDone = true;

    private IEnumerator<Wait> LoadFully(Control splash)
    {
        var load = Scenes.LoadBeside(SceneToLoad, hold: true);
        yield return Wait.Until(() => isLogoDone);
        splash.Active = true;
        yield return Start(Leave(0.12f, 0.15f));
        if (!Device.Current.Preferences.Has(AgeDesignationPref))
            Device.Current.Preferences.Set(AgeDesignationPref, Grown);
        load.Release();
        for (; !load.IsDone; ShowProgress(load.Progress))
            yield return Wait.NextFrame;
        ShowProgress(1);
        yield return Wait.Seconds(FullSeconds);
        for (; splash.Opacity > 0; splash.Opacity = Math.Max(0, splash.Opacity - FadesASecond * Time.Delta))
            yield return Wait.NextFrame;
        yield return Wait.RealSeconds(LastLook);
        Scenes.Merge(Scenes.Get(Scenes.Active.Name)!, load.Scene);
        (Owner.Parent ?? Owner).Destroy();
    }

    private IEnumerator<Wait> LoadPlainly()
    {
        var load = Scenes.LoadBeside(SceneToLoad, hold: true);
        yield return Wait.Until(() => load.Progress >= 0.9f);
        load.Release();
        yield return Start(Leave(0.1f, 0.06f));
    }

    /// <summary>The logo shrinks away, then the colour behind it fades.</summary>
    private IEnumerator<Wait> Leave(float shrinking, float fading)
    {
        var logo = Logo ?? Owner;
        logo.Scale = new Vector2(1.08f);
        for (var part = shrinking; part <= 1 + shrinking; part += shrinking)
        {
            logo.Scale *= 1 - Math.Min(1, part);
            yield return Wait.FixedStep;
        }
        for (; ColorScreen.Opacity > 0; ColorScreen.Opacity = Math.Max(0, ColorScreen.Opacity - fading))
            yield return Wait.FixedStep;
    }

    private void ShowProgress(float part) => ProgressBar?.Value = part;
}
