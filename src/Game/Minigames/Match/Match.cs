using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Game.Minigames;

/// <summary>Leads from the house into a minigame, from match to match, and home again. All of it happens behind a curtain.</summary>
public sealed class Match : Component
{
    private const float Covered = 0.75f, Uncovered = 0.5f;

    private static readonly Surroundings atPlay = new() { House = false, Bars = Bars.None };

    private SceneObject? field;
    private Control? controls;
    private Camera? houseCamera;
    private int calmFrameRate;
    private MatchResult? result;
    private bool isChanging;

    public required CurtainAnimated Curtain { get; init; }

    /// <summary>From the moment the house is covered until it is about to be seen again.</summary>
    public bool IsPlaying => Data is not null;

    /// <summary>The game that is played; null at home.</summary>
    public BaseMinigameData? Data { get; private set; }

    /// <summary>Its play; null at home and between two matches.</summary>
    public BaseMinigame? Game { get; private set; }

    /// <summary>Whether somebody plays right now: the curtain is open and the match isn't over.</summary>
    public bool IsUnderWay { get; private set; }

    /// <summary>Whether the player has paid for the match. Whoever was invited plays for nothing.</summary>
    public bool IsPaid { get; private set; }

    /// <summary>Whether a match can begin: the player is at home, and the curtain is free.</summary>
    public bool IsFree => !IsPlaying && !isChanging;

    /// <summary>Whether the player is at the window.</summary>
    public bool IsWatched { get; private set; } = true;

    /// <param name="begun">Called once the match is there: nothing is paid for one that never came.</param>
    /// <inheritdoc cref="MinigamesManager.LaunchMinigame"/>
    public void Launch(BaseMinigameData data, Action? covered = null, Action? begun = null)
    {
        if (!IsFree)
            return;
        MinigamesManager.Count(data, "Start_Minigame");
        MinigamesManager.LastPlayedMiniGame = data.Name;
        IsPaid = begun is not null;
        Start(Change(Launching(data, covered, begun)));
    }

    /// <summary>Plays the same game once more.</summary>
    /// <inheritdoc cref="Launch"/>
    public void Reload(Action begun)
    {
        if (!IsPlaying || isChanging)
            return;
        IsPaid = true;
        Start(Change(Reloading(Data!, begun)));
    }

    public void Exit()
    {
        if (IsPlaying && !isChanging)
            Start(Change(Leaving(Data!)));
    }

    /// <summary>Whoever leaves now has been paid.</summary>
    internal void Decide(MatchResult decided)
    {
        if (!IsUnderWay)
            return;
        IsUnderWay = false;
        result = decided;
        UICurrencyController.Receive(WispCurrencies.RaraCoins, Data!.PrizeFor(decided));
        MVAnalytics.Send("Score_Minigame", new() { ["Minigame_Name"] = Data.Name, ["ScorePercentage"] = (int)MathF.Round(decided.Score * 100), ["Success"] = decided.IsWon });
    }

    internal void ShowResult()
    {
        if (result is not { } decided || isChanging)
            return;
        result = null;
        controls?.Active = false;
        MinigameBFDPopup.Show(Data!, decided);
    }

    protected override void OnFocus(bool focused) => IsWatched = focused;

    protected override void OnPause(bool paused) => IsWatched = !paused;

    /// <summary>Covers the screen. Escape rests from here until the game says otherwise.</summary>
    private IEnumerator<Wait> Change(IEnumerator<Wait> behindCurtain)
    {
        isChanging = true;
        IsUnderWay = false;
        PopupNavigationController.AllowBackButton = false;
        Curtain.Owner.Active = true;
        Curtain.Open();
        // A match that is held stands still as long as it can be seen.
        for (var left = Covered; left > 0; left -= Time.UnscaledDelta)
            yield return Wait.NextFrame;
        Time.Scale = 1;
        yield return Start(behindCurtain);
        isChanging = false;
        // A game that failed to begin must not leave anybody behind the curtain.
        if (IsPlaying && Game is null)
            Exit();
    }

    private IEnumerator<Wait> Launching(BaseMinigameData data, Action? covered, Action? begun)
    {
        Data = data;
        covered?.Invoke();
        Zell.PopUp.Away = atPlay with { Music = data.MusicId };
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        ShowHouse(false);
        var load = Scenes.LoadBeside(MatchScene.Name);
        // If an hour has struck on the way, the house's curtain goes first: it would stand still over a match that is held, and take all clicks.
        yield return Wait.Until(() => load.IsDone && MarivelGameManager.Curtain is not { Owner.IsActive: true });
        Begin(data, showTutorial: true);
        begun?.Invoke();
    }

    private IEnumerator<Wait> Reloading(BaseMinigameData data, Action begun)
    {
        MinigamesManager.Count(data, "retry_minigame");
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        Clear();
        yield return Wait.NextFrame;
        Begin(data, showTutorial: false);
        begun();
    }

    private IEnumerator<Wait> Leaving(BaseMinigameData data)
    {
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        Clear();
        MinigamesManager.Count(data, "finished_Minigame");
        Scenes.Unload(MatchScene.Name);
        Data = null;
        ShowHouse(true);
        Zell.PopUp.Away = null;
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        // If an hour has passed meanwhile, everybody takes their new places behind the same curtain.
        yield return Wait.Until(static () => MarivelGameManager.Curtain is not { Owner.IsActive: true });
        PopupNavigationController.AllowBackButton = true;
        Curtain.Uncover();
    }

    private void Begin(BaseMinigameData data, bool showTutorial)
    {
        (field, controls) = (data.MakeGame(), data.MakeInterface());
        var stage = Scenes.Get(MatchScene.Name)!.Root;
        // Backdrops of windows cover the play field.
        stage.Add(new Group("Field") { Layer = SortingLayer.UIBackground, Children = { field } });
        stage.Find<MatchFrame>()!.Room.Add(controls);
        var game = data.Connect(field, controls);
        Game = game;
        result = null;
        Count("Start_Minigame", data);
        Curtain.Uncover(() => After(Uncovered, () =>
        {
            if (Game != game)
                return;
            Screen.Focus = null;
            IsUnderWay = true;
            game.StartGameLoop(showTutorial);
        }));
    }

    private static void Count(string eventName, BaseMinigameData data) =>
        MVAnalytics.Send(eventName, new() { ["Minigame_Name"] = data.Name, ["Player_Level"] = LevelProgression.PlayerLevel });

    private void Clear()
    {
        Game = null;
        field?.Parent?.DestroyNow();
        controls?.DestroyNow();
    }

    /// <summary>The house's camera would move the game with every drag, and a garden that nobody sees costs time.</summary>
    private void ShowHouse(bool show)
    {
        if (show)
        {
            Camera.Main = houseCamera!;
            Time.TargetFrameRate = calmFrameRate;
        }
        else
            (houseCamera, calmFrameRate, Time.TargetFrameRate) = (Camera.Main, Time.TargetFrameRate, (int)MathF.Ceiling(Device.Current.Desktop.RefreshRate));
        MarivelGameManager.Camera?.Owner.Active = show;
        MarivelGameManager.House?.Outside.Active = show;
    }
}
