namespace Marivel.Tests.Core;

public sealed class AudioTests : IDisposable
{
    private readonly Play play = new();
    private readonly AudioManager engine;
    private readonly ToolAudioManager audio;

    public AudioTests()
    {
        engine = new AudioManager { Mixer = play.Device.Mixer };
        audio = new ToolAudioManager { Engine = engine };
        play.Do(() => Scenes.Add(new SceneObject().With(engine, audio)));
        play.Do(audio.Init);
    }

    public void Dispose() => play.Dispose();

    [Fact]
    public void Every_sound_can_be_played_and_every_file_has_a_name()
    {
        var all = play.Ask(AudioDatabase.GetAllAudios);
        Assert.All(all, each => Assert.NotNull(play.Ask(() => each.AudioClip)));
        var files = Directory.GetFiles(Path.Combine(Play.AuthoredData, "sounds"), "*.ogg").Select(Path.GetFileNameWithoutExtension);
        Assert.Empty(files.Except(all.Select(each => each.AudioClip!.Name)));
        Assert.Equal(all.Count, all.Select(each => each.DataName!.ToUpperInvariant()).Distinct().Count());

        string[] asked =
        [
            "Coin_1", "tap", "TAP", "Success", "AddFurniture", "Fail", "MENU_OPEN", "MENU_CLOSE", "BUY_ITEM", "Puff", "ItemStore", "COIN_WISP",
            "CAMERA_SHUTTER", "BFD_ITEM", "BFD_Box", "KV SFX ROULETTE", "BGM1", "Tutorial", "Shop", "GachaStore", "Closet", "Adaptive01", "Adaptive02",
        ];
        Assert.All(asked, name => Assert.NotNull(play.Ask(() => AudioDatabase.GetAudioByAudioName(name))));
        Assert.Empty(play.Log);
    }

    [Fact]
    public void Ten_effects_sound_at_once_and_each_reports_its_end()
    {
        var ended = 0;
        var ids = Enumerable.Range(0, 11).Select(_ => play.Ask(() => audio.PlaySoundWithCallback("Tap", () => ended++))).ToArray();
        Assert.Equal([2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 0], ids);

        play.Do(() => engine.StopSound(2, 0));
        play.Pass(0.2);
        Assert.Equal(9, ended);
        Assert.Equal(12ul, play.Ask(() => audio.PlaySoundWithCallback("Tap", () => { })));

        play.Do(audio.Init);
        Assert.Equal(13ul, play.Ask(() => audio.PlaySoundWithCallback("Tap", () => { })));

        play.Do(() => audio.PlaySoundOneShotByName("Nothing"));
        Assert.Equal(["Audio Nothing doesn't exist"], play.Errors);
    }

    [Fact]
    public void Many_who_ask_for_the_same_sound_at_once_are_heard_once()
    {
        play.Do(() => Time.Scale = 0);
        Ask("ItemStore", "ItemStore", "itemstore", "Tap");
        Assert.Equal(["ItemStore", "Tap"], Heard());
        play.Frame(0.03);
        Ask("ItemStore");
        Assert.Equal(2, Heard().Length);
        play.Frame(0.03);
        Ask("ItemStore");
        Assert.Equal(["ItemStore", "ItemStore", "Tap"], Heard());

        void Ask(params string[] names) => play.Do(() => Array.ForEach(names, audio.PlaySoundOneShotByName));
    }

    [Fact]
    public void Coins_and_steps_are_never_quite_the_same_and_a_deep_voice_takes_longer()
    {
        for (var step = 0; step < 8; step++)
        {
            play.Do(() => audio.PlaySoundOneShotByName("Coin_1"));
            play.Frame(0.06);
        }
        var pitches = Playing().Select(static source => source.Pitch).ToList();
        Assert.Equal(8, pitches.Distinct().Count());
        Assert.All(pitches, static pitch => Assert.InRange(pitch, 0.95f, 1.05f));
        play.Pass(2);

        play.Do(() => audio.PlaySoundOneShotByName("LevelUp", 0.8f));
        play.Pass(4);
        Assert.Equal(["LevelUp"], Heard());
        play.Pass(1);
        Assert.Empty(Heard());
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(0, 1)]
    public void Music_is_silent_during_fanfares_that_are_heard(float level, float presence)
    {
        var music = engine.GetAudioGroupFromTrackName("MUSIC")!;
        play.Do(() => audio.SetVolumeLevelForTrack(ACollectionGroup.SFX, ToolAudioManager.DecibelsOf(level), 0));
        var fanfare = play.Ask(() => audio.PlaySoundWithCallback("Win", () => { }));
        play.Pass(0.3);
        Assert.Equal(presence, music.Presence);

        play.Do(() => engine.StopSound(fanfare, 0));
        play.Pass(1);
        Assert.Equal(1, music.Presence);
    }

    [Fact]
    public void One_fanfare_takes_over_from_another()
    {
        var ended = 0;
        play.Do(() => audio.PlaySoundWithCallback("Win", () => ended++));
        play.Pass(1);
        play.Do(() => audio.PlaySoundOneShotByName("LevelUp"));
        Assert.Equal(["LevelUp"], Heard());
        play.Pass(3);
        Assert.Equal((1, 0f), (ended, engine.GetAudioGroupFromTrackName("MUSIC")!.Presence));
        Assert.Equal(["LevelUp"], Heard());
    }

    [Fact]
    public void Music_on_its_way_out_comes_back_when_asked_for()
    {
        var house = Music("BGM1");
        play.Pass(2);
        Assert.Equal(0ul, play.Ask(() => audio.PlaySoundWithLoopByName("BGM1")));

        var shop = Music("Shop");
        play.Pass(0.3);
        Assert.InRange(house.Volume, 0.3f, 0.9f);
        Assert.Same(house, Music("BGM1"));
        play.Pass(2);
        Assert.Equal((1f, false), (house.Volume, shop.IsPlaying));

        play.Do(audio.StopMusic);
        Assert.Same(house, Music("BGM1"));
        play.Pass(2);
        Assert.Equal((1f, true), (house.Volume, house.IsPlaying));

        play.Do(audio.StopMusic);
        play.Pass(2);
        Assert.False(house.IsPlaying);
    }

    [Fact]
    public void Two_pieces_of_music_are_not_heard_together_for_as_long_as_a_match_is_held()
    {
        var house = Music("BGM1");
        play.Pass(2);
        var match = Music("Minigame_Pancakes");
        play.Pass(0.3);
        play.Do(static () => Time.Scale = 0);
        play.Pass(2);
        Assert.Equal((false, 1f), (house.IsPlaying, match.Volume));
    }

    [Fact]
    public void One_music_follows_another_on_the_same_source_once_that_is_silent()
    {
        var source = Music("BGM1");
        play.Pass(2);
        play.Do(() => audio.ChangeMusicWithInterpolation("BGM1", "Shop", 1));
        play.Pass(0.5);
        Assert.Equal("BGM1", source.Clip!.Name);
        Assert.InRange(source.Volume, 0.4f, 0.6f);
        play.Pass(5);
        Assert.Same(source, play.Ask(() => audio.GetAudioSourceOfAudioPlayingByName("Shop")));
        Assert.Equal((1f, true), (source.Volume, source.IsPlaying));
    }

    [Fact]
    public void Adaptive_sounds_take_over_from_one_another_for_ever()
    {
        var id = 0ul;
        for (var turn = 0; turn < 8; turn++)
        {
            id = play.Ask(() => audio.PlayAdaptiveSound(turn % 2 == 0 ? "Adaptive01" : "Adaptive02", id));
            Assert.NotEqual(0ul, id);
            play.Pass(4);
            Assert.InRange(play.Ask(() => audio.GetCurrentTimeForAdaptiveAudio(id)), 3.8f, 4.2f);
        }
    }

    [Fact]
    public void Levels_start_as_the_player_left_them()
    {
        Assert.Equal((0f, 1f), (audio.GetVolumeForTrack(ACollectionGroup.SFX), play.Ask(() => audio.GetVolumeLevelForTrack(ACollectionGroup.SFX))));
        foreach (var (level, heard) in new[] { (0.5f, -40f), (0, MixerGroup.Silence) })
        {
            play.Device.Preferences.Set("MUSIC", level);
            play.Do(audio.Init);
            Assert.Equal(heard, audio.GetVolumeForTrack(ACollectionGroup.MUSIC));
        }

        play.Do(() => Time.Scale = 0);
        play.Do(() => audio.SetVolumeLevelForTrack(ACollectionGroup.MUSIC, 0, 0.5f));
        play.Pass(0.6);
        Assert.Equal(0, audio.GetVolumeForTrack(ACollectionGroup.MUSIC));
    }

    [Fact]
    public void A_slider_is_heard_at_once_and_kept_when_let_go()
    {
        play.Device.Preferences.Set("MUSIC", 0.5f);
        var slider = new Slider { Width = 400, Place = Place.TopLeft() };
        play.Do(() => Scenes.Add(new Canvas { slider.With(new AudioSliderControl()) }));
        play.Frame();
        Assert.Equal((0.5f, -40f), (slider.Value, audio.GetVolumeForTrack(ACollectionGroup.MUSIC)));

        play.Do(() => Pointer.Press(new Vector2(1, 10)));
        play.Frame();
        Assert.Equal((0, MixerGroup.Silence), (slider.Value, audio.GetVolumeForTrack(ACollectionGroup.MUSIC)));
        Assert.Equal(0.5f, play.Device.Preferences.GetFloat("MUSIC"));
        play.Do(() => Pointer.Release(new Vector2(1, 10)));
        play.Frame();
        Assert.Equal(0, play.Device.Preferences.GetFloat("MUSIC", 1));
    }

    /// <summary>Music is heard anyway.</summary>
    [Theory]
    [InlineData(ACollectionGroup.MUSIC)]
    [InlineData(ACollectionGroup.SFX, "Tap")]
    public void Whoever_turns_effects_up_or_down_hears_one(ACollectionGroup group, params string[] heard)
    {
        var slider = new Slider { Width = 400, Place = Place.TopLeft() };
        play.Do(() => Scenes.Add(new Canvas { slider.With(new AudioSliderControl { AudioChannel = group }) }));
        play.Frame();
        play.Drag(new(200, 10), new(100, 10));
        Assert.Equal(heard, Heard());
    }

    private string[] Heard() => [.. Playing().Select(static source => source.Clip!.Name).Order()];

    private List<SoundSource> Playing() => play.Ask(static () => Scenes.FindAll<SoundSource>().FindAll(static source => source.IsPlaying));

    private SoundSource Music(string name)
    {
        Assert.NotEqual(0ul, play.Ask(() => audio.PlaySoundWithLoopByName(name)));
        return play.Ask(() => audio.GetAudioSourceOfAudioPlayingByName(name))!;
    }
}
