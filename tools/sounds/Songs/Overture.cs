using Marivel.Sound.Score;

namespace Marivel.Sound.Songs;

/// <summary>A very small overture: one ukulele that wants to be an orchestra, and a bassoon that carries the cardboard.</summary>
public static class Overture
{
    private const string Parade = """
        C5 - E5 - G5 - E5 - | F5 - E5 D5 C5 - . . | D5 - F5 - A5 - F5 - | G5 - F5 E5 D5 - . . |
        E5 - G5 - C6 - G5 - | A5 - G5 F5 E5 - C5 - | D5 - E5 - F5 - D5 - |
        """;

    public static Song Make()
    {
        const string parade = "C | F C | Dm | G7 | C | F C | Dm G7 | C |";
        var song = new Song("Overture", 104, parade + """
            Am | Em | F | C | Am | D7 | G | G7 |
            """ + parade) { Use = "the cardboard theatre, a parade that tiptoes", Swing = 0.56 };

        song.Add(Band.Recorder, level: -1, pan: -0.1)
            .Tune(1, Parade + "C5 - - - . . . .")
            .Tune(17, Parade + "C5 - G4 - C5 - . .");

        song.Add(Band.Clarinet, level: 0, pan: 0.12)
            .Tune(9, """
                A4 - C5 - E5 - - - | D5 - B4 - G4 - - - | A4 - C5 - F5 - E5 - | E5 - - - C5 - . . |
                A4 - C5 - E5 - - - | F#5 - E5 - D5 - C5 - | B4 - D5 - G5 - D5 - | F5 - - - . . . .
                """);

        // It always arrives a little later than the others.
        song.Add(Band.Bassoon, level: -3, pan: -0.28)
            .Tune(2, ". . . . . . G3 E3")
            .Tune(4, ". . . . . . B3 G3")
            .Tune(8, ". . . . E3 G3 C4 -")
            .Tune(12, ". . . . . . E3 G3")
            .Tune(16, ". . . . G3 A3 B3 -")
            .Tune(24, ". . . . . . C4 -");

        song.Add(Band.Ukulele, level: -5, pan: 0.3)
            .Strum(1, 24, "D.du.udu|D.du.ud.", 60, 76);

        song.Add(Band.Plucked, level: -8, pan: -0.2)
            .Comp(1, 24, "..x...x.", 53, 70, 3, hold: 0.5);

        song.Add(Band.Glockenspiel, level: -12, pan: 0.35)
            .Tune(8, ". . . . . G5 C6 -")
            .Tune(16, ". . . . . B5 D6 -")
            .Tune(24, ". . . . . E6 C6 -");

        song.Add(Band.UprightBass, level: -5)
            .Bass(1, 24, "R---L---");

        song.Add(Band.Shakers, level: -12, pan: 0.2)
            .Hit(Drum.LowBlock, 1, 24, "x...x...")
            .Hit(Drum.HighBlock, 1, 24, "..x...xx|..x...x.")
            .Hit(Drum.Maracas, 9, 16, "oxoxoxox");
        return song;
    }
}
