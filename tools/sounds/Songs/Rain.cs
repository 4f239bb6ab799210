using Marivel.Sound.Score;

namespace Marivel.Sound.Songs;

/// <summary>Rain on the roof: single drops at first, then whole handfuls, and a lid of warm chords over them.</summary>
public static class Rain
{
    public static Song Make()
    {
        var song = new Song("Minigame_Rain", 100, """
            Am7 | Fmaj7 |
            Am7 | Fmaj7 | C | G | Am7 | Fmaj7 | Dm7 | G |
            F | G | Em7 | Am7 | F | G | C | E7 |
            Am7 | Fmaj7 | C | G | F | G | C | C
            """) { Use = "the rhythm game: Rain on the roof", Upbeat = 0.06, Loops = false, Lufs = -18 };

        var melody = song.Add(Band.Kalimba with { Name = "Melody" }, level: 0);
        melody.Looseness = 0;
        song.ToHit = melody;
        melody.Tune(3, """
            A5! . . . E5 . . . | C5! . . . A4 . C5 . | G5! . . . E5 . . . | D5! . . . B4 . D5 . |
            A5! . E5 . C5! . E5 . | F5! . A5 . C6! . . . | A5! . F5 . D5! . F5 . | G5! . . D5 G5 . . . |
            C6! . A5 . F5 A5 C6 . | B5! . G5 . D5 . . . | G5! . E5 . B4 E5 G5 . | A5! . E5 . C5 . . . |
            F5! . A5 . C6 A5 F5 . | G5! . B5 . D5 . G5 . | E5! . G5 E5 C5 . E5 . | G#5! . E5 . B4 . . . |
            A5! . E5 C5 E5 . A5 . | C6! . A5 F5 A5 . . . | G5! . E5 C5 E5 . G5 . | B5! . G5 D5 G5 . . . |
            A5! . C6 A5 F5 . A5 . | B5! . G5 . D5 F5 G5 B5 | C6! . . G5 . . E5 . | C5! . . . . . . .
            """);

        var shine = song.Add(Band.Vibraphone, level: -6, pan: 0.2);
        shine.Looseness = 0;
        shine.Notes.AddRange(melody.Notes.Where(n => n.Beat >= 40));

        song.Add(Band.Nylon, level: -7, pan: -0.3)
            .Pick(1, 10, "1-3-2-3-", 52, 69, 4, ring: 1)
            .Pick(11, 25, "13243234", 52, 69, 4, ring: 1)
            .Comp(26, 26, "x-------", 52, 69, 4);

        song.Add(Band.ElectricPiano, level: -9, pan: 0.3)
            .Comp(3, 18, "o-------", 53, 67, 3)
            .Comp(19, 25, "x--x----", 53, 67, 3)
            .Comp(26, 26, "o-------", 53, 67, 3);

        song.Add(Band.UprightBass, level: -3)
            .Bass(1, 10, "R-----L-")
            .Bass(11, 25, "R--RL---|R---L-a-")
            .Bass(26, 26, "R-------");

        song.Add(Band.Brushes, level: -7)
            .Hit(Drum.Kick, 3, 10, "x.......|x...x...")
            .Hit(Drum.Kick, 11, 25, "x...x...|x..xx...")
            .Hit(Drum.Kick, 26, 26, "x.......")
            .Hit(Drum.Snare, 7, 25, "..x...x.|..x...xo")
            .Hit(Drum.Ride, 19, 25, "x.x.x.x.", 0.6);

        song.Add(Band.Shakers, level: -11, pan: 0.35)
            .Hit(Drum.Shaker, 1, 25, "oxoxoxox|oxoxoxxx")
            .Hit(Drum.Triangle, 1, 2, "o.......", 0.8)
            .Hit(Drum.HighBlock, 1, 2, "...o..o.|.o...o.x", 0.8)
            .Hit(Drum.Triangle, 26, 26, "o.......", 0.8);
        return song;
    }
}
