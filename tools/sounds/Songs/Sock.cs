using Marivel.Sound.Score;

namespace Marivel.Sound.Songs;

/// <summary>The lost sock: somebody looks under the bed, behind the sofa, knocks at the washing machine, and finds it.</summary>
public static class Sock
{
    private const int Tempo = 132;

    private const string Chords = """
        C6 | C6 |
        C6 | C6 | F6 | F6 | C6 | A7 | D7 | G7 |
        Am | E7 | Am | D7 | F6 | C6 | D7 | G7 |
        C6 | C6 | F6 | F6 | C6 | A7 | D7 | G7 |
        F6 | F#dim7 | C6/G | A7 | D7 | G7 | C6 | C6
        """;

    public static Song ToHit()
    {
        var song = new Song("Minigame_Sock", Tempo, Chords) { Use = "the rhythm game: The lost sock", Upbeat = 0.06, Loops = false, Lufs = -18 };
        song.ToHit = Play(song);
        return song;
    }

    /// <summary>Goes round and round behind what is said.</summary>
    public static Song OnStage()
    {
        var song = new Song("Sock", Tempo, Chords) { Use = "the cardboard theatre, while a sock is missing" };
        Play(song);
        return song;
    }

    private static Part Play(Song song)
    {
        var melody = song.Add(Band.Xylophone with { Name = "Melody" }, level: 0);
        melody.Looseness = 0;
        melody.Tune(3, """
            G5! . E5 . C5 . E5 . | G5! . A5 . G5! . . . | A5! . F5 . C5 . F5 . | A5! . C6 . A5! . . . |
            G5! . E5 . C5 . E5 . | G5! . E5 . C#5! . . . | F#5! . D5 . F#5 . A5 . | G5! . . . G5! . G5 . |
            E5! . A5 E5 C5 . . . | E5! . G#5 E5 B4 . . . | E5! . A5 E5 C6 . A5 . | F#5! . . A5 . . C6 . |
            C6! . A5 F5 A5 . . . | G5! . E5 C5 E5 . . . | F#5! . A5 F#5 D5 . F#5 . | G5! . B4 . D5 . F5 . |
            G5! E5 C5 . E5 . G5 . | A5! . G5 . E5! . . . | A5! F5 C5 . F5 . A5 . | C6! . A5 . F5! . . . |
            G5! E5 C5 . E5 G5 C6 . | A5! . G5 . E5 . C#5 . | D5! . F#5 A5 . F#5 D5 . | B4! . D5 G5 . . . . |
            F5! . A5 . C6! . A5 . | F#5! . A5 . C6! . A5 . | G5! . C6 G5 E5 . G5 . | E5! . G5 E5 C#5 . E5 . |
            A5! . F#5 . D5 F#5 A5 . | G5! . B5 . F5 . D5 . | E5! . G5 . C6! . . . | . . C5! . C6! . . .
            """);

        var body = song.Add(Band.Marimba, level: -5, pan: 0.1);
        body.Looseness = 0;
        body.Notes.AddRange(melody.Notes.Select(static n => n with { Pitch = n.Pitch - 12 }));

        song.Add(Band.Clarinet, level: -8, pan: -0.3)
            .Tune(
                11,
                "C4 - - - E4 - - - | B3 - - - D4 - - - | C4 - - - E4 - - - | F#4 - - - . . . . | A4 - - - F4 - - - | G4 - - - E4 - - - | F#4 - - - D4 - - - | B3 - - - . . . .",
                shift: 12)
            .Tune(27, "C5 - - - - - . . | C5 - - - - - . . | E5 - - - C5 - - - | E5 - - - . . . . | F#5 - - - D5 - - - | F5 - - - D5 - - - | E5 - - - . . . .");

        song.Add(Band.JazzGuitar, level: -6, pan: 0.3)
            .Strum(1, 33, "..d...d.", 50, 66)
            .Strum(34, 34, "..D.D...", 50, 66);

        song.Add(Band.UprightBass, level: -3)
            .Bass(1, 10, "R...L...")
            .Bass(11, 26, "R...5...|R.3.5.a.")
            .Bass(27, 33, "R.3.5.a.")
            .Bass(34, 34, "R...R-..");

        song.Add(Band.Brushes, level: -7)
            .Hit(Drum.Kick, 1, 33, "x...x...")
            .Hit(Drum.Snare, 3, 33, "..x...x.|..x...x.|..x...x.|..x..oxo")
            .Hit(Drum.Ride, 19, 33, "x.xox.xo", 0.5)
            .Hit(Drum.Snare, 34, 34, "..x.X...");

        song.Add(Band.Shakers, level: -12, pan: -0.35)
            .Hit(Drum.HighBlock, 1, 2, "x..x..x.")
            .Hit(Drum.LowBlock, 10, 10, "x...x.x.")
            .Hit(Drum.HighBlock, 18, 18, "x...x.x.")
            .Hit(Drum.LowBlock, 26, 26, "....x.x.")
            .Hit(Drum.Cowbell, 27, 33, "....x...", 0.5);
        return melody;
    }
}
