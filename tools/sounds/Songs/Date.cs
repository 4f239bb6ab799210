using Marivel.Sound.Score;

namespace Marivel.Sound.Songs;

/// <summary>An evening for two: a slow waltz that stops to listen, and a bassoon with a sense of humour.</summary>
public static class Date
{
    private const string Invitation = """
        C5 - - - A4 - | D5 - - - - - | Bb4 - - - G4 - | C5 - - - . . |
        Bb4 - D5 - F5 - | E5 - - D5 C5 - | A4 - - - - - | . . . . . . |
        C5 - - - E5 - | F#5 - - - D5 - | G5 - - F5 D5 - | Db5 - - - - - |
        C5 - - - A4 - | C5 - A4 - F#4 - | E5 - D5 - Bb4 - | A4 - - - . . |
        """;

    public static Song Make()
    {
        const string verse = """
            Fmaj7 | F6 | Gm7 | C7 | Gm7 | C7 | Fmaj7 | F6 |
            Am7 | D7 | Gm7 | Bbm6 | F/C | D7 | C7 | F6 |
            """;
        var song = new Song("Date", 96, verse + """
            Bbmaj7 | Bbm6 | Am7 | D7 | Gm7 | C7 | F6 | F7 |
            Bbmaj7 | Bbm6 | Am7 | D7 | G7 | G7 | C9sus | C7 |
            """ + verse, beatsPerBar: 3) { Use = "an evening for two, a slow waltz with room for jokes" };

        song.Add(Band.Clarinet, level: 0, pan: -0.08)
            .Tune(1, Invitation)
            .Tune(33, Invitation);

        song.Add(Band.Vibraphone, level: -7, pan: 0.2)
            .Tune(33, Invitation);

        song.Add(Band.Accordion, level: -3, pan: 0.12)
            .Tune(17, """
                D5 - - - F5 - | Db5 - - - F5 - | C5 - - - E5 - | C5 - - A4 - - |
                Bb4 - - - D5 - | Bb4 - - - G4 - | A4 - C5 - F5 - | Eb5 - - - . . |
                D5 - - F5 A5 - | G5 - - F5 Db5 - | E5 - - G5 E5 - | F#5 - - - . . |
                F5 - D5 - B4 - | D5 - - - . . | D5 - F5 - Bb5 - | E5 - - . . . |
                """);

        // It has the last word wherever the others take a breath.
        song.Add(Band.Bassoon, level: -3, pan: -0.25)
            .Tune(8, ". . F3 . A3 C4")
            .Tune(16, ". . . . C4 A3")
            .Tune(24, ". . . . A3 C4")
            .Tune(28, ". . . . F#3 A3")
            .Tune(30, ". . . . B3 G3")
            .Tune(40, ". . F3 . A3 D4")
            .Tune(48, ". . C4 . F3 .");

        song.Add(Band.Celesta, level: -9, pan: 0.35)
            .Tune(4, ". . . . G5 Bb5")
            .Tune(12, ". . . G5 Bb5 Db6")
            .Tune(32, ". . . G5 Bb5 C6")
            .Tune(44, ". . . G5 Bb5 Db6");

        song.Add(Band.Nylon, level: -6, pan: 0.28)
            .Comp(1, 48, ".oo", 53, 69, 3, hold: 0.7);

        song.Add(Band.Strings, level: -11, pan: -0.15)
            .Comp(9, 48, "o--", 55, 72, 3);

        song.Add(Band.UprightBass, level: -5)
            .Bass(1, 48, "R--|R--|R--|R-a");

        song.Add(Band.Brushes, level: -13, pan: 0.05)
            .Hit(Drum.Swirl, 9, 48, "o..")
            .Hit(Drum.Snare, 17, 48, ".oo");
        return song;
    }
}
