namespace Marivel.Sound.Score;

/// <summary>A chord with the time it lasts.</summary>
public sealed record Chord(double Beat, double Length, string Name, int Root, int Bass, int[] Steps)
{
    public double End => Beat + Length;

    public bool Has(int pitch) => Steps.Contains(((pitch - Root) % 12 + 12) % 12) || pitch % 12 == Bass;
}

/// <summary>Chord symbols in bars: "F6 | Gm7 C7 | F/A".</summary>
public sealed class Harmony
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["5"] = [0, 7],
        ["sus4"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["7sus"] = [0, 5, 7, 10],
        ["add9"] = [0, 4, 7, 2],
        ["madd9"] = [0, 3, 7, 2],
        ["dim7"] = [0, 3, 6, 9],
        ["m7b5"] = [0, 3, 6, 10],
        ["aug"] = [0, 4, 8],
        ["7b9"] = [0, 4, 7, 10, 1],
        ["9"] = [0, 4, 7, 10, 2],
        ["m9"] = [0, 3, 7, 10, 2],
        ["maj9"] = [0, 4, 7, 11, 2],
        ["69"] = [0, 4, 7, 9, 2],
        ["13"] = [0, 4, 10, 2, 9],
        ["9sus"] = [0, 5, 7, 10, 2],
    };

    public Harmony(string text, int beatsPerBar)
    {
        var chords = new List<Chord>();
        var bars = text.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        for (var bar = 0; bar < bars.Length; bar++)
        {
            var names = bars[bar].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var length = beatsPerBar / (double)names.Length;
            for (var i = 0; i < names.Length; i++)
            {
                var beat = bar * beatsPerBar + i * length;
                if (names[i] == "-")
                    chords[^1] = chords[^1] with { Length = chords[^1].Length + length };
                else
                    chords.Add(Read(names[i], beat, length));
            }
        }
        Chords = chords;
    }

    public IReadOnlyList<Chord> Chords { get; }

    public double Length => Chords[^1].End;

    /// <summary>The chord of a moment; the piece goes round.</summary>
    public Chord At(double beat)
    {
        beat = (beat % Length + Length) % Length;
        return Chords.Last(c => c.Beat <= beat + 1e-6);
    }

    /// <summary>Chord notes within a range, each chord as near as can be to the one before.</summary>
    public Dictionary<Chord, int[]> Voicings(int low, int high, int voices)
    {
        var result = new Dictionary<Chord, int[]>();
        var middle = (low + high) / 2.0;
        int[]? last = null;
        foreach (var chord in Chords)
        {
            var tones = chord.Steps.Length > voices ? WithoutPlainTones(chord.Steps, voices) : chord.Steps;
            var classes = tones.Select(s => (chord.Root + s) % 12).ToArray();
            last = Spreads(classes, low, high, voices).MinBy(v => Distance(v, last, middle))
                ?? throw new InvalidOperationException($"{chord.Name} does not fit {low}..{high}.");
            result[chord] = last;
        }
        return result;
    }

    private static int[] WithoutPlainTones(int[] steps, int voices)
    {
        var kept = steps.ToList();
        foreach (var plain in new[] { 0, 7 })
            if (kept.Count > voices)
                kept.Remove(plain);
        return [.. kept.Take(voices)];
    }

    private static IEnumerable<int[]> Spreads(int[] classes, int low, int high, int voices)
    {
        for (var bottom = low; bottom <= high; bottom++)
        {
            if (!classes.Contains(bottom % 12))
                continue;
            var chord = Enumerable.Range(bottom, high - bottom + 1)
                .Where(p => classes.Contains(p % 12)).Take(voices).ToArray();
            if (chord.Length == voices && !(chord[^1] - chord[^2] == 1))
                yield return chord;
        }
    }

    private static double Distance(int[] voicing, int[]? last, double middle)
    {
        var drift = Math.Abs(voicing.Average() - middle) * 0.4;
        return last is null ? drift : drift + voicing.Zip(last, (a, b) => Math.Abs(a - b)).Sum();
    }

    private static Chord Read(string name, double beat, double length)
    {
        var parts = name.Split('/');
        var letters = parts[0].Length > 1 && parts[0][1] is '#' or 'b' ? 2 : 1;
        var root = Note.ReadClass(parts[0][..letters]);
        if (!Kinds.TryGetValue(parts[0][letters..], out var steps))
            throw new FormatException($"Unknown chord {name}.");
        return new Chord(beat, length, name, root, parts.Length > 1 ? Note.ReadClass(parts[1]) : root, steps);
    }
}
