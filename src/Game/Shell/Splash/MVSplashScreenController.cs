using Marivel.Game.Online;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>Gets the house ready behind the splash, asks a new player what must be asked, and then makes way.</summary>
public sealed class MVSplashScreenController : Component
{
    private const double Patience = 0.3, LastLook = 0.1;
    private const float FadesASecond = 3, TitleSeconds = 0.3f, TitleScaleAside = 0.86f;

    /// <summary>How much longer than the house the cloud may take to tell whether there is a newer one.</summary>
    private const double CloudPatience = 1;

    private static readonly Vector2 titleAside = new(0, -72);

    internal MVSplashScreenController()
    {
        ProgressBar.Add(Walker);
        Loading = new Column("Loading")
        {
            Place = Place.Bottom(48),
            Spacing = 24,
            Items = Align.Middle,
            Children = { ProgressBar, new Label(style: Letters.Title(40)) { Key = "Loading_Cat", OneLine = true, TextAlign = Align.Middle } },
        };
        GameSplashImage = new Stack("Splash")
        {
            Place = Place.Fill,
            Children =
            {
                new Image(Now("splash-house")) { Place = Place.Fill, Fit = Fit.Cover },
                Loading,
                Title,
                (Control)GDPR,
                (Control)AgeGate,
            },
        };
    }

    /// <summary>All that is seen; fades as one.</summary>
    public Control GameSplashImage { get; }

    public Bar ProgressBar { get; } = new(Palette.Coral, 64) { Width = 800 };

    /// <summary>Goes along with the progress.</summary>
    public Control Walker { get; } = new Image(Now("splash-dog")) { BlocksTouches = false, Mirrors = true };

    /// <summary>The progress and what is said about it; makes room for the questions.</summary>
    public Control Loading { get; }

    /// <summary>The game's name; moves up to make room for the questions.</summary>
    public Control Title { get; } = new Image(Now("splash-logo")) { Place = Place.On(0.5f, 0.36f), BlocksTouches = false };

    public SceneObject GDPR { get; } = new GDPRPopUp().Owner;

    public SceneObject AgeGate { get; } = new AgeGate().Owner;

    public int SceneToLoad { get; init; } = 1;

    protected override void OnFirstFrame()
    {
        ShowProgress(0);
        Start(Load());
    }

    /// <summary>A picture that is there from the first moment on.</summary>
    private static Picture? Now(string name)
    {
        var picture = Pictures.Find(name);
        picture?.IsNeededAtOnce = true;
        return picture;
    }

    private IEnumerator<Wait> Load()
    {
        yield return Wait.RealSeconds(Patience);
        Zell.AudioManager.Init();
        var cloud = CloudManager.Instance;
        cloud.IsBehindSplash = true;
        var look = cloud.Look();
        var load = Scenes.LoadBeside(SceneToLoad, hold: true);

        if (UserRegion.Store() == UserRegion.Europe && !CCPA.HasShownGDPR.Value)
            Ask(GDPR);
        while (GDPR.IsActive)
            yield return Wait.Seconds(Patience);
        if (!CCPA.Age.IsKept)
        {
            yield return Wait.Seconds(1);
            Ask(AgeGate);
        }
        while (AgeGate.IsActive)
            yield return Wait.Seconds(Patience);

        Loading.Active = true;
        Title.MoveTo(default, TitleSeconds);
        Title.ScaleTo(1, TitleSeconds);
        load.Release();
        while (!load.IsDone)
        {
            ShowProgress(load.Progress);
            yield return Wait.NextFrame;
        }
        ShowProgress(1);
        for (var end = Time.Seconds + CloudPatience; !look.IsCompleted && Time.Seconds < end;)
            yield return Wait.NextFrame;
        cloud.IsBehindSplash = false;
        // The house gets its rooms and the camera its place in their first frame.
        for (var frames = 0; frames < 3; frames++)
            yield return Wait.NextFrame;
        // The first frames of the house may take long, and whoever sees it may touch it.
        GameSplashImage.BlocksTouches = false;
        while (GameSplashImage.Opacity > 0)
        {
            GameSplashImage.Opacity = Math.Max(0, GameSplashImage.Opacity - FadesASecond * Time.Delta);
            yield return Wait.NextFrame;
        }
        yield return Wait.RealSeconds(LastLook);
        Scenes.Merge(Scenes.Get(SplashScene.Name)!, load.Scene);
        Owner.Destroy();
    }

    private void Ask(SceneObject question)
    {
        Loading.Active = false;
        question.Active = true;
        Title.MoveTo(titleAside, TitleSeconds);
        Title.ScaleTo(TitleScaleAside, TitleSeconds);
    }

    private void ShowProgress(float part)
    {
        ProgressBar.Value = part;
        Walker.Place = Place.On(part, 0, 0, -72);
    }
}
