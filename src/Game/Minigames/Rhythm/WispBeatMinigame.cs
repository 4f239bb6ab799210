namespace Marivel.Game.Minigames;

/// <summary>The first press starts the song, and its end ends the match. Whatever moves goes by what is heard of the song, so that eye and ear agree.</summary>
internal sealed class WispBeatMinigame : MVMiniGame<WispBeatData, WispBeatUIController>
{
    /// <summary>After a break the song goes on a little before the place where it was held.</summary>
    private const int BeatsBack = 2;

    /// <summary>What is seen below the middle of the stage.</summary>
    private const float Below = 460 / TheatreStage.Zoom;

    private readonly PressDelay delay = new();
    private BeatSheet sheet = new();
    private BeatScore score = new(0);
    private int next;
    private double goesOnAt;
    private bool isOpen, hasStarted, isDecided;

    public required Band Band { get; init; }

    public required SoundSource Song { get; init; }

    public override void Config(BaseMinigameData data, BaseMinigameUIController controls)
    {
        base.Config(data, controls);
        var song = Data.Draw();
        var audio = AudioDatabase.GetAudioByAudioName(song.Clip);
        Song.Clip = audio?.AudioClip;
        Song.Volume = audio?.Volume ?? 1;
        Song.Group = Device.Current.Mixer.Group(nameof(ACollectionGroup.MUSIC));
        sheet = BeatSheet.Of(song) ?? sheet;
        score = new BeatScore(sheet.Notes.Count);
        Controls.Title.Key = song.TitleKey;
        Controls.Track.Write(sheet);
        Band.Stage.Lit = score.Lamps;
        Look();
    }

    public override void StartGameLoop(bool showTutorial) => isOpen = true;

    /// <summary>The notes already stand where they go on, so that the player can see what comes while being counted in.</summary>
    public override void OnHold()
    {
        if (!hasStarted)
            return;
        goesOnAt = Math.Max(0, Song.Seconds - BeatsBack * 60 / sheet.Tempo);
        Song.Stop();
        Show(goesOnAt);
    }

    public override void OnGoOn()
    {
        if (!hasStarted)
            return;
        Song.Play();
        Song.Seconds = goesOnAt;
    }

    protected override void OnFrame()
    {
        Look();
        if (IsHeld || !isOpen)
            return;
        var (left, right) = (WasStruck(Key.Left) | Controls.LeftPad.TakePress(), Pointer.WasHit(Key.Right) | Pointer.SecondaryWentDown | Controls.RightPad.TakePress());
        if (!hasStarted)
        {
            if (left || right || WasStruck(Key.Space, Key.Enter))
                Play();
            return;
        }
        Show(Song.Seconds);
        LetPass();
        if (left)
            Tap(NoteType.Left);
        if (right)
            Tap(NoteType.Right);
        if (next == Controls.Track.Notes.Count && !isDecided)
            Judge();
        if (Song.IsPlaying)
            return;
        isOpen = false;
        End();
    }

    /// <summary>The stage keeps its place above the notes in a window of any shape.</summary>
    private void Look()
    {
        var (width, height) = (Screen.Size.X / TheatreStage.Zoom, Screen.Size.Y / TheatreStage.Zoom);
        MinigameCamera.Size = height / 2;
        MinigameCamera.Position = new Vector2(0, height / 2 - Below);
        Band.Stage.Fit(width, height - Below);
    }

    /// <summary>How much of the song was heard when it has got so far.</summary>
    private static double Heard(double played) => Math.Max(0, played - Device.Current.Mixer.Lag);

    private void Show(double played)
    {
        var seconds = Heard(played);
        Controls.Track.Show(seconds);
        Controls.Progress.Value = (float)(seconds / Song.Clip!.Seconds);
        Band.Dance((float)seconds * sheet.Tempo / 60);
    }

    protected override void OnDisable() => delay.Keep();

    private void Play()
    {
        hasStarted = true;
        Song.Play();
        Controls.Begin();
    }

    /// <summary>How late the player is for the next note, as they hear it.</summary>
    private float Late => (float)Heard(Song.Seconds) - delay.Seconds - Controls.Track.Notes[next].Seconds;

    private void LetPass()
    {
        while (next < Controls.Track.Notes.Count && Late > Judgement.Reach)
            Miss();
    }

    /// <summary>Only the first note in reach answers, or one press would spoil two.</summary>
    private void Tap(NoteType side)
    {
        Controls.Track.Tap();
        (side == NoteType.Left ? Controls.LeftPad : Controls.RightPad).Punch(-0.05f, 0.15f);
        if (next == Controls.Track.Notes.Count || Late < -Judgement.Reach)
            return;
        if (Controls.Track.Notes[next].Type == side)
            Hit();
        else
            Miss();
    }

    private void Hit()
    {
        var (note, judgement) = (Controls.Track.Notes[next], Judgement.Of(Late));
        delay.Learn((float)Heard(Song.Seconds) - note.Seconds);
        next++;
        note.Hit();
        score.Hit(judgement);
        Controls.Track.Spark(note.Type == NoteType.Left ? Palette.Coral : Palette.Violet);
        Zell.AudioManager.PlaySoundOneShotByName("Rhythm_Hit");
        Tell(judgement);
    }

    private void Miss()
    {
        Controls.Track.Notes[next++].Miss();
        score.Miss();
        Zell.AudioManager.PlaySoundOneShotByName("Rhythm_Miss");
        Tell(null);
    }

    private void Tell(Judgement? judgement)
    {
        Controls.Tell(score, judgement);
        if (Band.Stage.Lit != score.Lamps)
            Band.Stage.Lit = score.Lamps;
    }

    /// <summary>After the last note nothing can be won or lost any more, but the band plays to the end.</summary>
    private void Judge()
    {
        isDecided = true;
        var (isWon, isPerfect) = (score.Share >= Data.WinsFrom, score.Share == 1);
        var (key, scene) = isPerfect ? ("Rhythm_AllHit", SongScenes.Flowers) : isWon ? ("Rhythm_Won", SongScenes.Bow) : ("Rhythm_Lost", (Func<Control>)SongScenes.Laugh);
        Decide(new MatchResult(isWon, key, score.Share, scene, SongScenes.Seconds) { IsPerfect = isPerfect });
    }
}
