using Marivel.Sound.Score;

namespace Marivel.Sound.Songs;

/// <summary>Before the mirror: cool guitar octaves over a light, dry groove.</summary>
public static class Closet
{
    private const string Riff = """
        A4 . C5 . . E5 . . D5 C5 . A4 . . . . | . . . . F#4 . A4 . . C5 - . A4 . . . |
        A4 . C5 . . E5 . . G5 E5 . D5 . . C5 . | D5 - - . . . . . . . A4 . C5 . D5 . |
        E5 - - . C5 - - . A4 - - . C5 . A4 . | D5 - - . B4 - - . G4 - - . B4 . G4 . |
        F4 . A4 . C5 . E5 - - . D5 . C5 . A4 . | B4 - - - - - . . G#4 . B4 . D5 . . .
        """;

    public static Song Make()
    {
        const string groove = "Am9 | D9 | Am9 | D9 | Fmaj7 | Em7 | Dm9 | E7sus E7 |";
        var song = new Song("Closet", 105, groove + groove + "Fmaj9 | G9 | Em7 | Am7 | Dm9 | G9 | Cmaj9 | E7b9 |" + groove)
        { Use = "dressing up, chic light funk", Swing = 0.55, SwingPair = 0.5 };

        song.Add(Band.JazzGuitar, level: 0, pan: -0.12)
            .Tune(1, Riff)
            .Tune(9, Riff)
            .Tune(9, Riff, shift: -12, force: 0.85)
            .Tune(25, Riff);

        song.Add(Band.Vibraphone, level: -1, pan: 0.15)
            .Tune(17, """
                C5 - - - - - E5 - - - G5 - - - E5 - | F5 - - - - - E5 - - - B4 - - - . . |
                D5 - - - - - B4 - - - D5 - - - G5 - | E5 - - - - - C5 - - - A4 - - - . . |
                F4 - A4 - C5 - E5 - - - D5 - C5 - A4 - | B4 - - - D5 - F5 - - - A5 - - - F5 - |
                E5 - - - - - D5 - - - B4 - G4 - - - | G#4 - B4 - D5 - F5 - - - D5 - . . . .
                """)
            .Tune(25, Riff, force: 0.75);

        song.Add(Band.Flute, level: -7, pan: 0.3)
            .Tune(10, ". . . . . . . . . . . . A5 . C6 .")
            .Tune(12, ". . . . F#5 . A5 . C6 - - - . . . .")
            .Tune(16, "E5 - - - - - - - D5 - - - - - - .")
            .Tune(18, ". . . . . . . . . . . . E5 . G5 .")
            .Tune(20, ". . . . . . . . . . . . E5 . A5 .")
            .Tune(28, ". . . . F#5 . A5 . C6 - - - . . . .")
            .Tune(32, "E5 - - - - - - - D5 - - - - - - .");

        song.Add(Band.ElectricPiano, level: -7, pan: 0.3)
            .Comp(1, 8, "....x-......x-..|..x-..x-....x-..", 55, 71, 4, hold: 0.7)
            .Comp(9, 16, "x-....x-....x-..|..x-..x-....x-..", 55, 71, 4, hold: 0.7)
            .Comp(17, 24, "x-----x---------", 55, 71, 4)
            .Comp(25, 32, "x-....x-....x-..|..x-..x-....x-..", 55, 71, 4, hold: 0.7);

        song.Add(Band.FingerBass, level: -3)
            .Bass(1, 16, "R-.R..8.R...L.7.|R-.R..L...8.L.a.")
            .Bass(17, 23, "R-----L-R---..L.")
            .Bass(24, 24, "R-----L-R.R.L.a.")
            .Bass(25, 32, "R-.R..8.R...L.7.|R-.R..L...8.L.a.");

        song.Add(Band.Kit, level: -8)
            .Hit(Drum.Kick, 1, 32, "x.....x.x.......|x.....x...x.....", 0.9)
            .Hit(Drum.Rim, 1, 8, "....x.......x...")
            .Hit(Drum.Rim, 17, 24, "....x.......x...")
            .Hit(Drum.Snare, 9, 16, "....x..o.o..x...", 0.75)
            .Hit(Drum.Snare, 25, 32, "....x..o.o..x...|....x..o.o..x..o|....x..o.o..x...|....x..o.oo.x.xx", 0.75)
            .Hit(Drum.Hat, 1, 32, "x.o.x.oox.o.x.o.", 0.8);

        song.Add(Band.Shakers, level: -14, pan: -0.35)
            .Hit(Drum.Shaker, 9, 32, "oxoxoxoxoxoxoxox")
            .Hit(Drum.Clap, 9, 16, "....x.......x...", 0.8)
            .Hit(Drum.Clap, 25, 32, "....x.......x...", 0.8);
        return song;
    }
}
