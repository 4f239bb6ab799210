using Marivel.Sound.Score;

namespace Marivel.Sound.Songs;

/// <summary>Pancakes: café swing from a busy little kitchen; the tune runs up and flips.</summary>
public static class Pancakes
{
    private const string Flip = """
        G4 A4 C5 E5 - D5 C5 A4 | G4 - E5 - . . . . | A4 B4 C#5 E5 - G5 E5 C#5 | A4 - G5 - . . . . |
        F#5 - E5 D5 - C5 A4 F#4 | G4 B4 D5 F5 - E5 D5 B4 | C5 - . G4 A4 - B4 - | C5 - . . . . . .
        """;

    public static Song Make()
    {
        const string verse = "C6 | C6 | A7 | A7 | D7 | G7 | C6 | C6 G7 |";
        var song = new Song("Minigame_Pancakes", 128, verse + verse +
            "F6 | F#dim7 | C6/G | A7 | D7 | D7 | G7 | G7 |" + verse)
        { Use = "the pancake game, busy kitchen swing", Swing = 0.62 };

        song.Add(Band.Accordion, level: 0, pan: -0.1)
            .Tune(1, Flip)
            .Tune(17, """
                A5 - - F5 - C5 - - | A5 - - F#5 - C5 - - | G5 - - E5 - C5 E5 G5 | E5 - - C#5 - A4 - - |
                D5 F#5 . A5 . F#5 D5 . | C5 D5 . F#5 . D5 C5 . | B4 D5 . F5 . D5 B4 . | G4 - A4 - B4 - D5 -
                """)
            .Tune(25, Flip);

        song.Add(Band.Xylophone, level: -2, pan: 0.2)
            .Tune(2, ". . . . . . G5 E5")
            .Tune(4, ". . . . . . G5 A5")
            .Tune(9, Flip, shift: 12)
            .Tune(26, ". . . . E6 C6 G5 E5")
            .Tune(28, ". . . . C#6 A5 G5 E5")
            .Tune(32, ". . . . G5 . B5 .");

        song.Add(Band.Clarinet, level: -8, pan: -0.3)
            .Tune(9, """
                E4 - - - G4 - - - | E4 - - - . . . . | C#5 - - - E5 - - - | C#5 - - - . . . . |
                D5 - - - C5 - - - | B4 - - - D5 - - - | C5 - - - A4 - - - | G4 - . . F4 - . .
                """);

        song.Add(Band.JazzGuitar, level: -5, pan: 0.3)
            .Strum(1, 32, "d.D.d.D.", 50, 66);

        song.Add(Band.UprightBass, level: -4)
            .Bass(1, 8, "R...L...")
            .Bass(9, 16, "R...L...|R.3.5.a.")
            .Bass(17, 24, "R.3.5.a.")
            .Bass(25, 31, "R...L...|R.3.5.a.")
            .Bass(32, 32, "R...L.a.");

        song.Add(Band.Brushes, level: -9)
            .Hit(Drum.Kick, 1, 32, "o...o...")
            .Hit(Drum.Snare, 1, 32, "..x...x.|..x...xo|..x...x.|..x.xoxx")
            .Hit(Drum.Ride, 9, 32, "x.xox.xo", 0.55)
            .Hit(Drum.Pedal, 1, 32, "..x...x.", 0.7);

        song.Add(Band.Shakers, level: -14, pan: -0.4)
            .Hit(Drum.HighBlock, 2, 2, "......xx")
            .Hit(Drum.HighBlock, 17, 24, "x..x..x.")
            .Hit(Drum.Cowbell, 32, 32, "....x...", 0.6);
        return song;
    }
}
