using System.Buffers.Binary;

namespace Marivel.Tests.Host;

public sealed class SoundTests
{
    [Fact]
    public void Sounds_keep_time_where_none_can_be_heard()
    {
        using var play = new Play();
        var source = Source(play, "sounds/Coin_1");
        play.Do(source.Play);
        play.Pass(0.5);
        Assert.True(source.IsPlaying);
        Assert.Equal(0.5, source.Seconds, 0.001);
        play.Pass(0.1);
        Assert.False(source.IsPlaying);

        source.Loops = true;
        play.Do(source.Play);
        play.Pass(0.6);
        Assert.True(source.IsPlaying);
        Assert.Equal(0.05, source.Seconds, 0.001);
        play.Do(() => source.Owner.Active = false);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_loop_repeats_sample_for_sample()
    {
        using var play = new Play();
        var source = Source(play, "sounds/Pancake_Sizzle");
        source.Loops = true;
        var frames = (int)Math.Round(source.Clip!.Seconds * Mixer.SampleRate);
        var heard = Listen(play, source, frames * 2);

        Assert.Contains(heard, sample => sample != 0);
        Assert.Equal(heard[..(frames * 2)], heard[(frames * 2)..]);
    }

    [Fact]
    public void Nothing_that_happens_to_a_sound_clicks()
    {
        using var play = new Play();
        var source = Source(play, Wave(play, 2 * Mixer.SampleRate));
        var group = play.Device.Mixer.Group("SFX");
        source.Group = group;
        source.Loops = true;
        List<float> heard = [.. Listen(play, source, 441)];
        Assert.Equal(0.5f, heard[^1], 0.001f);

        Action[] changes =
        [
            () => source.Volume = 0.2f, () => source.Volume = 1, () => group.Decibels = -20, () => group.Decibels = 0, () => source.Seconds = 1,
            () => play.Device.Mixer.IsPaused = true, () => play.Device.Mixer.IsPaused = false, source.Stop,
        ];
        foreach (var change in changes)
        {
            play.Do(change);
            play.Frame();
            heard.AddRange(Fill(play, 15000));
        }
        Assert.Equal(0, heard[^1], 1e-4f);
        Assert.All(heard.Zip(heard.Skip(2)), pair => Assert.InRange(pair.First - pair.Second, -0.003f, 0.003f));
    }

    [Fact]
    public void Many_loud_sounds_stay_within_bounds_and_mixing_them_allocates_nothing()
    {
        using var play = new Play();
        var wave = Wave(play, 2 * Mixer.SampleRate);
        Listen(play, Source(play, wave), 1);
        for (var i = 0; i < 40; i++)
            play.Do(Source(play, wave).Play);
        play.Frame();

        var buffer = new float[2048];
        play.Device.Mixer.Fill(buffer);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 20; i++)
            play.Device.Mixer.Fill(buffer);
        // A collection elsewhere may count the rest of this thread's 8 kB allocation window; one buffer a fill would be twenty times that.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 8192);
        Assert.InRange(buffer.Max(), 0.9f, 1);
    }

    [Theory]
    [InlineData("OggS but no more")]
    [InlineData("OggS \u0001vorbis, and the next page breaks off: OggS")]
    public void A_file_that_is_no_sound_is_reported(string content)
    {
        using var play = new Play();
        var file = Path.Combine(play.Device.DataFolder, "broken.ogg");
        File.WriteAllText(file, content);
        Assert.Null(play.Ask(() => SoundClip.Load(Path.ChangeExtension(file, null))));
        Assert.Null(play.Ask(() => SoundClip.Load("sounds/none")));
        Assert.Contains("broken.ogg", Assert.Single(play.Errors));
        Assert.Equal([LogLevel.Error, LogLevel.Warning], play.Log.Select(line => line.Level));
    }

    private static SoundSource Source(Play play, string clip)
    {
        var source = new SoundSource { Clip = play.Ask(() => SoundClip.Load(clip)) };
        play.Do(() => Scenes.Add(new SceneObject().With(source)));
        return source;
    }

    /// <summary>A clip of half the greatest height throughout, so that what is heard is the gain.</summary>
    private static string Wave(Play play, int frames)
    {
        var file = new byte[44 + frames * 2];
        "RIFF"u8.CopyTo(file);
        "WAVEfmt "u8.CopyTo(file.AsSpan(8));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(16), 16);
        file[20] = 1;
        file[22] = 1;
        file[34] = 16;
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(24), Mixer.SampleRate);
        "data"u8.CopyTo(file.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), frames * 2);
        for (var i = 0; i < frames; i++)
            BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(44 + i * 2), 1 << 14);
        var path = Path.Combine(play.Device.DataFolder, "wave");
        File.WriteAllBytes(path + ".wav", file);
        return path;
    }

    /// <summary>Plays from the start, waiting for the clip to be decoded.</summary>
    private static float[] Listen(Play play, SoundSource source, int frames)
    {
        Fill(play, 1);
        play.Do(() =>
        {
            var samples = source.Clip!.Decode();
            SpinWait.SpinUntil(() => samples.Ready == samples.Frames, 10_000);
            source.Play();
        });
        play.Frame();
        return Fill(play, frames);
    }

    private static float[] Fill(Play play, int frames)
    {
        var buffer = new float[frames * 2];
        play.Device.Mixer.Fill(buffer);
        return buffer;
    }
}
