using Marivel.Sound.Score;

namespace Marivel.Sound.Songs;

/// <summary>The shop: vibraphone lounge with a hip-swinging bass.</summary>
public static class Shop
{
    private const string Hook = """
        B4 D5 . F#5 - - E5 D5 | A4 - . D5 - - . . | B4 D5 . A5 - - F#5 E5 | F5 - - D5 - B4 G#4 - |
        A4 C5 . E5 - - G5 E5 | Eb5 - . C5 - - A4 . | D5 - B4 D5 Db5 - Bb4 Db5 | C5 - A4 C5 B4 - . .
        """;

    public static Song Make()
    {
        const string verse = "Gmaj7 | F13 | Gmaj7 | E7b9 | Am7 | Cm6 | Bm7 Bbdim7 | Am7 D13 |";
        var song = new Song("Shop", 120, verse + verse +
            "Cmaj7 | C#dim7 | Gmaj7/D | E7 | A7 | A7 | Am7 | D9 |" + verse)
        { Use = "the furniture and clothes shop, bouncy lounge", Swing = 0.53 };

        song.Add(Band.Vibraphone, level: 0, pan: 0.1)
            .Tune(1, Hook)
            .Tune(25, Hook);

        song.Add(Band.Flute, level: -1, pan: -0.12)
            .Tune(9, Hook)
            .Tune(17, """
                E5 - - G5 - - B5 - | Bb5 - G5 - E5 - C#5 - | D5 - - F#5 - - A5 - | G#5 - E5 - D5 - B4 - |
                C#5 - E5 G5 - E5 G5 - | A5 - G5 E5 - C#5 . . | C5 - E5 G5 - - E5 - | F#5 - E5 C5 - - B4 -
                """);

        song.Add(Band.Celesta, level: -9, pan: 0.4)
            .Tune(10, ". . . . . A5 C6 D6")
            .Tune(14, ". . . . . A5 C6 Eb6")
            .Tune(16, ". . . . . F#5 B5 D6")
            .Tune(26, ". . . . . A5 C6 D6")
            .Tune(30, ". . . . . A5 C6 Eb6")
            .Tune(32, ". . . . . F#5 B5 D6");

        song.Add(Band.Nylon, level: -6, pan: -0.35)
            .Comp(1, 32, "x-.x-.x-|.x-.x-..", 55, 70, 4, hold: 0.8);

        song.Add(Band.ElectricPiano, level: -10, pan: 0.3)
            .Comp(9, 24, "o-------", 55, 71, 3)
            .Comp(25, 32, "o--x----", 55, 71, 3);

        song.Add(Band.UprightBass, level: -4)
            .Bass(1, 31, "R--LL--L|R--LL--a")
            .Bass(32, 32, "R--LR-a-");

        song.Add(Band.Brushes, level: -11)
            .Hit(Drum.Kick, 1, 32, "o..oo..o")
            .Hit(Drum.Rim, 1, 32, "x..x..x.|..x.x...", 0.8)
            .Hit(Drum.Swirl, 1, 32, "..o...o.");

        song.Add(Band.Shakers, level: -13, pan: 0.25)
            .Hit(Drum.Cabasa, 1, 32, "oxoxoxox", 0.8)
            .Hit(Drum.MutedConga, 9, 32, "..x.....", 0.7)
            .Hit(Drum.OpenConga, 9, 32, "......xx|......xx|......xx|...x.xxx", 0.7);
        return song;
    }
}
