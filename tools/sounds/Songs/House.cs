using Marivel.Sound.Score;

namespace Marivel.Sound.Songs;

/// <summary>At home: a rocking tune on ocarina over a ukulele, a flute for the afternoon light.</summary>
public static class House
{
    private const string Theme = """
        C5 - A4 C5 - D5 C5 - | A4 - - F4 - - . .  | Bb4 - G4 Bb4 - C5 Bb4 - | G4 - - E4 - - . . |
        G4 A4 C5 - E5 - D5 C5 | D5 - - C5 A4 - F#4 - | G4 - Bb4 D5 - C5 Bb4 G4 | G4~A4 - F4 - - - . .
        """;

    private const string Return = """
        C5 - A4 C5 - D5 F5 - | D5 - C5 D5 - - . .  | Bb4 - G4 Bb4 - D5 F5 - | E5 - D5 C5 - - . . |
        G4 A4 C5 - E5 - G5 E5 | F#5 - - E5 D5 - C5 - | Bb4 - D5 C5 - Bb4 A4 G4 | F4 - - - - - . .
        """;

    public static Song Make()
    {
        var song = new Song("BGM1", 90, """
            Fmaj7 | F6/A Abdim7 | Gm7 | C7 | Am7 | D7 | Gm7 C7 | F6 |
            F6 | F6/A Abdim7 | Gm7 | C7 | Am7 | D7 | Gm7 C7 | F6 F7 |
            Bbmaj7 | Bbm6 | Am7 | D7 | Gm7 | G7 | C9sus | C7 |
            F6 | F6/A Abdim7 | Gm7 | C7 | Am7 | D7 | Gm7 C7 | F6
            """) { Use = "the house, sunny and calm", Swing = 0.56 };

        song.Add(Band.Ocarina, level: 0, pan: -0.1)
            .Tune(1, Theme)
            .Tune(25, Return);

        song.Add(Band.Vibraphone, level: -8, pan: 0.2)
            .Tune(1, Theme)
            .Tune(25, Return);

        song.Add(Band.Flute, level: -1, pan: 0.12)
            .Tune(17, """
                D5 - - - F5 - A5 - | Db5 - - - F5 - G5 - | E5 - - G5 - E5 C5 - | D5 - - - F#5 - A5 - |
                G5 - - D5 - Bb4 D5 - | F5 - - D5 - B4 D5 - | C5 - - - D5 - F5 - | E5 - - - - - . .
                """);

        song.Add(Band.Marimba, level: -1, pan: 0.2)
            .Tune(9, """
                C5 - A4 C5 - D5 F5 - | D5 - C5 D5 . . F5 D5 | Bb4 - G4 Bb4 - D5 F5 - | E5 - D5 C5 . G4 C5 . |
                A4 C5 E5 - G5 - E5 C5 | F#5 . . E5 D5 . C5 . | Bb4 - D5 C5 - Bb4 A4 G4 | F4 - A4 C5 - - Eb5 -
                """)
            .Tune(25, """
                A4 - F4 A4 - A4 C5 - | A4 - F4 B4 . . . . | G4 - D4 G4 - Bb4 D5 - | C5 - Bb4 G4 . . . . |
                . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . C5 - A4 -
                """, force: 0.8);

        song.Add(Band.Celesta, level: -8, pan: 0.35)
            .Tune(2, ". . . . . . F5 D5")
            .Tune(4, ". . . . . G5 Bb5 C6")
            .Tune(8, ". . . . . C6 A5 F5")
            .Tune(24, ". . . . C6 Bb5 G5 E5")
            .Tune(26, ". . . . . . F5 B5")
            .Tune(28, ". . . . . G5 Bb5 C6")
            .Tune(32, ". . . . . . C6 F6");

        song.Add(Band.Ukulele, level: -4, pan: -0.3)
            .Pick(1, 8, "1-324-32", 60, 76)
            .Pick(17, 24, "1-324-32", 60, 76);

        song.Add(Band.Ukulele, level: -5, pan: -0.3)
            .Strum(9, 16, "D-du-udu", 60, 76)
            .Strum(25, 31, "D-du-udu", 60, 76)
            .Strum(32, 32, "D-du-u--", 60, 76);

        song.Add(Band.ElectricPiano, level: -9, pan: 0.25)
            .Comp(1, 16, "o-------", 53, 67, 3)
            .Comp(25, 32, "o-------", 53, 67, 3);

        song.Add(Band.Strings, level: -10, pan: 0.1)
            .Comp(17, 24, "o-------", 55, 74, 3);

        song.Add(Band.UprightBass, level: -4)
            .Bass(1, 8, "R---L---")
            .Bass(9, 16, "R--RL---|R---L-a-")
            .Bass(17, 24, "R-----L-|R---L---")
            .Bass(25, 31, "R--RL---|R---L-a-")
            .Bass(32, 32, "R---L---");

        song.Add(Band.Brushes, level: -10, pan: 0.05)
            .Hit(Drum.Kick, 9, 32, "o...o...")
            .Hit(Drum.Snare, 5, 32, "..x...x.|..x...x.|..x...x.|..x..oxo")
            .Hit(Drum.Swirl, 1, 32, "o.......");

        song.Add(Band.Shakers, level: -12, pan: 0.4)
            .Hit(Drum.Shaker, 9, 16, "oxoxoxox")
            .Hit(Drum.Shaker, 25, 32, "oxoxoxox");
        return song;
    }
}
