namespace Marivel.Host;

/// <summary>A sound of the authored data. What short ones sound like is kept; long ones are decoded while they begin and forgotten with their last player.</summary>
public sealed class SoundClip
{
    private const double Short = 5;
    private static readonly PerRun<Dictionary<string, SoundClip?>> loaded = new(() => []);
    private readonly SoundFile file;
    private readonly WeakReference<Samples> samples = new(null!);
    private Samples? kept;

    private SoundClip(string name, SoundFile file)
    {
        Name = name;
        this.file = file;
    }

    /// <summary>The file's name without ending.</summary>
    public string Name { get; }

    public double Seconds => (double)file.Frames / file.Rate;

    /// <summary>The Ogg or WAV file of this path without ending, shared; or null and a line in the log.</summary>
    public static SoundClip? Load(string path)
    {
        if (!loaded.Value.TryGetValue(path, out var clip))
            loaded.Value[path] = clip = Open(path);
        return clip;
    }

    /// <summary>Decodes a short sound ahead, so that it is heard the moment it is first played.</summary>
    public void Prepare()
    {
        if (Device.Current.Mixer.IsHeard && Seconds < Short)
            Decode();
    }

    /// <summary>The samples, which may still be on their way.</summary>
    internal Samples Decode()
    {
        if (samples.TryGetTarget(out var found))
            return found;
        found = Device.Current.Once(file, file.Decode);
        samples.SetTarget(found);
        if (Seconds < Short)
            kept = found;
        return found;
    }

    private static SoundClip? Open(string path)
    {
        foreach (var ending in (string[])[".ogg", ".wav"])
        {
            var file = Assets.File(path + ending);
            if (!File.Exists(file))
                continue;
            try
            {
                return new SoundClip(Path.GetFileName(path), SoundFile.Open(file));
            }
            catch (Exception failure)
            {
                Log.Error($"{file}: {failure.Message}");
                return null;
            }
        }
        Log.Warning($"There is no sound at '{path}'.");
        return null;
    }
}
