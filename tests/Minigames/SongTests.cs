using Marivel.Game;
using Marivel.Game.Items;
using Marivel.Game.Minigames;
using Marivel.Game.Narrative;
using Marivel.Look;
using Marivel.Look.People;
using Marivel.Look.Rig;

namespace Marivel.Tests.Minigames;

public sealed class SongTests : IDisposable
{
    private readonly Play game = new(MarivelProgram.Start);

    public SongTests()
    {
        game.WaitFor("TopBar");
        game.Do(static () => TutorialManager.ForceFinish(TutorialKeys.TutorialEnded));
        game.WaitUntilQuiet();
    }

    private double Now => game.Ask(static () => Scenes.Find<WispBeatMinigame>()!.Song.Seconds);

    private string Said => game.Ask(static () => Controls.Judgement.Text);

    private static WispBeatUIController Controls => Scenes.Find<WispBeatUIController>()!;

    private static bool IsUnderWay => One.Of<Match>()!.IsUnderWay;

    private IReadOnlyList<Note> Notes => game.Ask(static () => Controls.Track.Notes);

    [Theory]
    [InlineData(1f, 100, "flowers")]
    [InlineData(0.72f, 60, "bow")]
    [InlineData(0.68f, 0, "laugh")]
    public void Seven_notes_of_ten_win_and_all_of_them_win_more(float share, int coins, string scene)
    {
        var before = game.Ask(static () => UICurrencyController.RaraCoins);
        Begin();
        var isHit = Notes.Select((_, i) => (int)((i + 1) * share) > (int)(i * share)).ToArray();
        Play(framesPerSecond: 20, late: 0.02, i => isHit[i]);
        game.WaitFor(static () => !IsUnderWay, 0.3);
        Assert.Equal((true, before + coins), game.Ask(static () => (Scenes.Find<WispBeatMinigame>()!.Song.IsPlaying, UICurrencyController.RaraCoins)));
        game.WaitFor(static () => Zell.PopUp.IsAnyPopupOpen(), 6);
        game.Pass(1.4);
        game.Picture("song-" + scene);
        game.Pass(6);
        game.Picture("song-result-" + scene);
        Assert.Equal(before + coins, game.Ask(static () => UICurrencyController.RaraCoins));
    }

    /// <summary>Sound may take its time to the player's ear.</summary>
    [Theory]
    [InlineData(20)]
    [InlineData(144)]
    public void Presses_that_are_always_late_become_perfect_at_any_frame_rate(int framesPerSecond)
    {
        const int learns = 20, whole = 32;
        Begin();
        var said = new List<string>();
        Play(framesPerSecond, late: 0.08, i => i < whole, () => said.Add(Said), until: Notes[whole].Seconds);
        Assert.Equal(whole, said.Count);
        Assert.All(said.Skip(learns), static word => Assert.StartsWith("Perfect!", word));
        Assert.DoesNotContain(said.Take(learns / 2), static word => word.StartsWith("Perfect!", StringComparison.Ordinal));
    }

    [Fact]
    public void Through_wireless_headphones_notes_are_in_the_ring_when_they_are_heard()
    {
        const float lag = 0.25f;
        const int whole = 12;
        game.Device.Mixer.Lag = lag;
        Begin();
        var said = new List<string>();
        Play(60, late: lag, i => i < whole, () => said.Add(Said), until: Notes[whole].Seconds);
        Assert.Equal(whole, said.Count);
        Assert.All(said, static word => Assert.StartsWith("Perfect!", word));
        Jump(Notes[whole].Seconds + lag);
        Assert.Equal(0, game.Ask(() => Notes[whole].WorldPosition.X - Controls.Track.Find("Ring")!.WorldPosition.X), 0.05);
    }

    [Fact]
    public void One_press_answers_for_one_note_and_one_of_the_wrong_hand_spoils_it()
    {
        game.Device.Preferences.Set("RhythmSong", "Minigame_Rain"); // The only one without notes so close to each other.
        Begin();
        var pair = Enumerable.Range(1, Notes.Count - 2).First(i => Notes[i + 1].Seconds - Notes[i].Seconds < 0.26f && Notes[i].Seconds - Notes[i - 1].Seconds > 0.4f);
        Jump((Notes[pair].Seconds + Notes[pair + 1].Seconds) / 2);
        Press(Notes[pair].Type);
        Assert.Equal((false, true), (Notes[pair].Active, Notes[pair + 1].Active));
        Assert.NotEqual("Oops", Said);
        Press(Notes[pair + 1].Type == NoteType.Left ? NoteType.Right : NoteType.Left);
        Assert.Equal("Oops", Said);
    }

    [Fact]
    public void After_a_break_the_song_goes_on_two_beats_earlier()
    {
        Begin();
        game.Pass(6);
        var twoBeats = 120 / game.Ask(() => BeatSheet.Of(new BeatSong(game.Device.Preferences.GetText("RhythmSong"), ""))!.Tempo);
        var heldAt = Now;
        game.Click("Pause");
        game.Pass(5);
        game.Strike(Key.Space);
        var awaited = LastNote();
        game.WaitFor(() => Now > 0, 3);
        Assert.InRange(heldAt - Now, twoBeats - 0.3, twoBeats); // It plays on until the click is over.
        game.Frame();
        Assert.InRange(awaited - LastNote(), 0, 0.5f);

        float LastNote() => game.Ask(() => Notes[^1].WorldPosition.X);
    }

    [Theory]
    [InlineData("heart", 0)]
    [InlineData("rating", 1)]
    [InlineData("left mouse button", 0)]
    [InlineData("right mouse button", 1)]
    public void Pads_and_mouse_answer_when_they_are_pressed(string with, int side)
    {
        Begin();
        var note = Notes.First(note => (int)note.Type == side && Notes.All(other => other == note || Math.Abs(other.Seconds - note.Seconds) > 0.2f));
        var place = game.Ask(() => with.EndsWith("button", StringComparison.Ordinal)
            ? new Vector2(960, 400)
            : Scenes.FindAll<BeatPad>().Find(pad => pad.Name == with)!.OnScreen is var area ? new Vector2(area.MidX, area.MidY) : default);
        Jump(note.Seconds);
        game.Do(() => Pointer.Press(place, button: with.StartsWith("right", StringComparison.Ordinal) ? PointerButton.Secondary : PointerButton.Primary));
        game.Frame();
        Assert.False(note.Active);
        Assert.NotEqual("Oops", Said);
    }

    [Fact]
    public void Every_tenth_hit_in_a_row_lights_a_lamp_and_a_miss_puts_one_out_but_never_the_last()
    {
        var score = new BeatScore(100);
        var lamps = new List<int>();
        foreach (var (hits, misses) in new[] { (9, 0), (1, 0), (9, 1), (10, 0), (40, 0), (0, 9) })
        {
            for (var i = 0; i < hits; i++)
                score.Hit(Judgement.Of(0));
            for (var i = 0; i < misses; i++)
                score.Miss();
            lamps.Add(score.Lamps);
        }
        Assert.Equal([1, 2, 1, 2, 5, 1], lamps);
        Assert.Equal(0.69f, score.Share);
    }

    [Fact]
    public void The_band_takes_its_time_to_bow_and_the_audience_claps_all_the_while()
    {
        game.Do(static () => Scenes.Add(new Canvas { SongScenes.Bow() }));
        game.Pass(0.65);
        Assert.InRange(game.Ask(static () => Scenes.Find<Band>()!.Find<Figure>()!.Swing!.Value), 0.2f, 0.8f);
        game.Pass(2);
        var apart = new List<float>();
        for (var frame = 0; frame < 12; frame++)
        {
            game.Frame();
            apart.Add(game.Ask(static () => Scenes.Find<Audience>()!.Children[0].Scale.X));
        }
        Assert.InRange(apart.Max() - apart.Min(), 0.25f, 0.4f);
        Assert.Contains(apart, width => width > apart.Min() + 0.1f && width < apart.Max() - 0.1f);
    }

    [Fact]
    public void Nobody_bows_into_the_next_ones_face()
    {
        game.Do(static () => Scenes.Add(new Canvas { SongScenes.Bow() }));
        var frame = game.Ask(static () => Scenes.Find<Band>()!.Find<Figure>()!.Person.Build.Frame);
        var head = Skeleton.Place(Joint.Neck, Side.Front, Poses.Bow.At(Side.Front, second: true), frame).MapPoint(0, -62);
        // From 64 on, heads touch.
        Assert.InRange(MathF.Abs(head.X), 30, 60);
    }

    [Fact]
    public void No_song_comes_twice_in_a_row_and_none_asks_one_hand_more_than_three_times()
    {
        var data = (WispBeatData)game.Ask(static () => MinigamesManager.Find("Rhythm"))!;
        var drawn = game.Ask(() => Enumerable.Range(0, 30).Select(_ => data.Draw()).ToArray());
        Assert.All(drawn.Zip(drawn.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
        Assert.Equal(data.Songs.Count, drawn.Distinct().Count());
        foreach (var song in data.Songs)
        {
            var notes = game.Ask(() => BeatSheet.Of(song)!.Read().ToArray());
            Assert.InRange(notes.Length, 80, 160);
            Assert.DoesNotContain(Enumerable.Range(0, notes.Length - 3), i => notes.AsSpan(i, 4).ToArray().DistinctBy(static note => note.Type).Count() == 1);
            Assert.InRange(notes[^1].Seconds, 50, game.Ask(() => AudioDatabase.GetAudioByAudioName(song.Clip)!.AudioClip!.Seconds));
        }
    }

    public void Dispose() => game.Dispose();

    private void Begin()
    {
        game.Do(static () => MinigamesManager.LaunchMinigame("Rhythm"));
        game.WaitFor(static () => IsUnderWay);
        game.Strike(Key.Left);
    }

    private void Jump(float seconds)
    {
        game.Do(() => Scenes.Find<WispBeatMinigame>()!.Song.Seconds = seconds);
        game.Frame(0.001);
    }

    private void Press(NoteType side)
    {
        game.Do(() => Pointer.Key(side == NoteType.Left ? Key.Left : Key.Right));
        game.Frame(0.001);
        game.Do(static () =>
        {
            Pointer.Key(Key.Left, down: false);
            Pointer.Key(Key.Right, down: false);
        });
    }

    /// <summary>Presses the chosen notes so many seconds late.</summary>
    private void Play(int framesPerSecond, double late, Func<int, bool> hits, Action? pressed = null, double until = 90)
    {
        foreach (var (i, note) in Notes.Index())
        {
            while (game.Ask(static () => IsUnderWay) && Now < Math.Min(until, note.Seconds + late))
                game.Frame(1.0 / framesPerSecond);
            if (Now >= until)
                return;
            if (!hits(i))
                continue;
            Press(note.Type);
            pressed?.Invoke();
        }
    }
}
