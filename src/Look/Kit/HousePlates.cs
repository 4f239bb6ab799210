using Marivel.Host;
using Marivel.Look.Interface;

namespace Marivel.Look.Kit;

/// <summary>Skins of the screens on which the player finds and buys rooms.</summary>
public static class HousePlates
{
    /// <summary>Where a room could be built.</summary>
    public static Skin Site { get; } = new BoardSkin(static (board, rect, _) =>
    {
        using var site = Hexagon(rect, 0.92f);
        board.Canvas.Fill(site, Palette.Ivory.Fade(0.34f));
        board.Canvas.Line(site, Palette.Ivory.Fade(0.8f), 3, 14, 12);
    });

    /// <summary>Around the room that the player is in.</summary>
    public static Skin Here { get; } = new BoardSkin(static (board, rect, state) => Surround(board, rect, state.Focused == 1 ? Palette.Orange : Palette.Teal)) { Around = 32 };

    /// <summary>Around all others, which only the keys light up.</summary>
    public static Skin Elsewhere { get; } = new BoardSkin(static (board, rect, state) =>
    {
        if (state.Focused == 1)
            Surround(board, rect, Palette.Orange);
    })
    { Around = 32 };

    /// <summary>Sells the next room.</summary>
    public static Skin NextRoom { get; } = new BoardSkin(static (board, rect, state) =>
    {
        using var site = Hexagon(SKRect.Create(rect.Left, rect.Top, rect.Width, rect.Height - 12), 0.96f);
        var sunk = state.Pressed == 1 ? 8 : 0;
        board.Canvas.Shadow(SKRect.Inflate(rect, -20, -40), 60, 16, 14, 0.3f);
        board.Canvas.Fill(site.Move(0, 10), Palette.Coral.Rich(0.6f));
        board.Canvas.Puff(site.Move(0, sunk), state.Hover == 1 ? Palette.Coral.Pale(0.12f) : Palette.Coral, 2);
        if (state.Focused == 1)
            Surround(board, rect, Palette.Orange);
    })
    { Around = 40, Sinks = 8 };

    /// <summary>A round button in a lift; lit for the floor that one is on.</summary>
    public static Skin Knob { get; } = new BoardSkin(static (board, rect, state) =>
    {
        var round = rect.Width / 2;
        board.Canvas.Fill(Shapes.Disc(rect.MidX, rect.MidY + 2, round), Board.Groove.Pale(0.1f));
        if (state.Selected == 1)
            board.Canvas.Glow(rect.MidX, rect.MidY, round * 1.35f, Palette.Teal.Fade(0.8f));
        var look = state.Selected == 1 ? Style.Calm : state.Disabled == 1 ? Style.Resting : Style.Plain;
        var press = state.Selected == 1 ? Press.Idle : state.Disabled == 1 ? Press.Off : state.Pressed == 1 ? Press.Down : state.Hover == 1 ? Press.Hover : Press.Idle;
        board.Cushion(SKRect.Inflate(rect, -10, -10), round - 10, look.Body, press);
    })
    { Around = 40, Ring = 76 };

    /// <summary>Rays and sparkles behind great news.</summary>
    public static Picture Celebration { get; } = Painted("celebration", static canvas =>
    {
        canvas.Rays(960, 560, new(0xFF, 0xC9, 0xB8), new(0xC7, 0x9B, 0xEF), new(0x81, 0x68, 0xD6), new(0x6A, 0x50, 0xB4));
        canvas.Sparkles((420, 300, 90), (1500, 260, 110), (520, 640, 60), (1420, 620, 70), (300, 780, 80), (1640, 800, 60));
    });

    /// <summary>Warm rays behind the lucky wheel.</summary>
    public static Picture FairLight { get; } =
        Painted("fair-light", static canvas => canvas.Rays(680, 560, new(0xFF, 0xF0, 0xC8), new(0xFF, 0xD7, 0x9A), new(0xFF, 0xB4, 0x8E), new(0xF9, 0x8F, 0x84)));

    /// <summary>Rays around the star of a new level.</summary>
    public static Picture NewLevel { get; } =
        Painted("new-level", static canvas => canvas.Rays(960, 360, new(0xD8, 0xF3, 0xFF), new(0x9A, 0xD9, 0xF5), new(0x6F, 0xB4, 0xEC), new(0x5C, 0x8F, 0xDB)));

    /// <summary>Rays of white light from the middle, to be tinted.</summary>
    public static Picture Rays { get; } = Painted("rays", static canvas =>
    {
        const int count = 16;
        const float x = 960, y = 560;
        for (var i = 0; i < count; i++)
            canvas.Fill(Shapes.Turn(Shapes.Poly(0, new(x, y), new(x - 130, y - 1400), new(x + 130, y - 1400)), 360f * i / count + 6, x, y), SKColors.White.Fade(0.2f));
    });

    /// <summary>Warm light from where rays come, whatever colour they have.</summary>
    public static Picture Shine { get; } = Painted("shine", Glow);

    /// <summary>The same light, full of sparkles and paper snow.</summary>
    public static Picture Festivity { get; } = Painted("festivity", static canvas =>
    {
        Glow(canvas);
        canvas.Confetti();
        canvas.Sparkles((420, 300, 90), (1500, 260, 110), (300, 780, 80), (1640, 800, 60), (520, 640, 44), (1420, 640, 50));
    });

    /// <summary>Falls from above on the patterns behind whole screens.</summary>
    public static Picture Daylight { get; } = Painted("daylight", static canvas => canvas.Glow(240, 84, 264, Palette.Ivory.Fade(0.48f)), 480, 270);

    /// <summary>Lifts something round off what lies behind it.</summary>
    public static Skin RoundShadow { get; } = new BoardSkin(static (board, rect, _) => board.Canvas.Shadow(rect, rect.Width / 2, 18, 22, 0.34f)) { Around = 80 };

    /// <summary>Sparkles around what one waits for.</summary>
    public static Picture Twinkles { get; } =
        Painted("twinkles", static canvas => canvas.Sparkles((320, 300, 74), (190, 500, 44), (430, 660, 38), (1540, 280, 92), (1700, 490, 52), (1490, 650, 40)));

    /// <summary>On which great news are served.</summary>
    public static Picture ServingPlate { get; } = Painted("serving-plate", static canvas =>
    {
        canvas.Puff(Shapes.Oval(400, 224, 384, 176), Palette.Violet, 4);
        canvas.Puff(Shapes.Oval(400, 196, 384, 176), Palette.Ivory, 4);
        canvas.Line(Shapes.Oval(400, 196, 340, 152), Palette.Blush, 4, 16, 14);
    }, 800, 440);

    /// <summary>A round view of the rug on which pets play.</summary>
    public static Picture PlayRug { get; } = Painted("play-rug", static canvas =>
    {
        const float middle = 300;
        canvas.ClipPath(Shapes.Disc(middle, middle, middle), antialias: true);
        canvas.Clear(Palette.Wood.Pale(0.3f));
        for (var plank = 0; plank < 12; plank++)
        {
            var board = Shapes.Poly(0, new(-260, -30), new(-214, -30), new(446, 300), new(400, 300)).Move(plank * 90, 0);
            canvas.Soft(board, plank % 2 == 0 ? Palette.Wood.Fade(0.4f) : Palette.Ivory.Fade(0.3f), 8);
        }
        // What lies far behind is out of focus, and the sun comes in at the window.
        canvas.Soft(Shapes.Poly(0, new(0, 0), new(0, 130), new(260, 0)), Palette.Wood.Rich(0.45f).Fade(0.8f), 12);
        canvas.Soft(Shapes.Box(364, 52, 92, 84, 24), Palette.Coral.Pale(0.3f), 10);
        canvas.Soft(Shapes.Oval(410, 34, 70, 40), Palette.Leaf, 12);
        canvas.Soft(Shapes.Poly(0, new(90, 150), new(300, 30), new(420, 90), new(210, 210)), Palette.Ivory.Fade(0.55f), 16);
        var rug = Shapes.Poly(24, new(middle, 190), new(660, 372), new(middle, 554), new(-60, 372));
        canvas.Fill(rug.Move(0, 10), Palette.Plum.Fade(0.18f));
        canvas.Fill(rug, Palette.Teal);
        canvas.Line(Shapes.Poly(20, new(middle, 216), new(606, 372), new(middle, 528), new(-6, 372)), Palette.Ivory, 7, 4, 18);
        canvas.Line(Shapes.Poly(16, new(middle, 240), new(560, 372), new(middle, 504), new(40, 372)), Palette.Coral.Pale(0.2f), 6);
        foreach (var across in new[] { 130, middle, 470 })
        {
            canvas.Fill(Shapes.Poly(6, new(across, 334), new(across + 76, 372), new(across, 410), new(across - 76, 372)), Palette.Coral.Pale(0.15f));
            canvas.Fill(Shapes.Poly(4, new(across, 354), new(across + 36, 372), new(across, 390), new(across - 36, 372)), Palette.Sunny);
        }
        canvas.Glow(200, 60, 420, Palette.Ivory.Fade(0.5f));
    }, 600, 600);

    /// <summary>A stitched seam around the whole window.</summary>
    public static Skin Seam { get; } =
        new BoardSkin(static (board, rect, _) => board.Canvas.Line(Shapes.Box(SKRect.Inflate(rect, -28, -28), 36), Palette.Ivory.Fade(0.75f), 5, 22, 16));

    /// <summary>The hall before the lift.</summary>
    public static Picture LiftHall { get; } = Painted("lift-hall", static canvas =>
    {
        canvas.Translate((Scenery.LiftHall.Width - Board.Width) / 2, 0);
        Scenery.LiftHall.Draw(canvas);
    }, Scenery.LiftHall.Width);

    /// <summary>The half clock over the lift's door, without its numbers.</summary>
    public static Picture Dial { get; } = Painted("dial", static canvas =>
    {
        canvas.Puff(Shapes.Svg("M0 144 A144 144 0 0 1 288 144 V168 H0 Z"), Palette.Sunny, 3);
        canvas.Fill(Shapes.Svg("M16 152 A128 128 0 0 1 272 152 Z"), Palette.Ivory);
    }, 288, 168);

    /// <summary>Its hand, which turns around the picture's middle.</summary>
    public static Picture DialHand { get; } = Painted("dial-hand", static canvas =>
    {
        canvas.Puff(Shapes.Poly(4, new SKPoint(8, 104), new SKPoint(18, 12), new SKPoint(28, 104)), Palette.Coral, 2);
        canvas.Puff(Shapes.Disc(18, 104, 17), Palette.Coral, 2);
    }, 36, 208);

    private static void Glow(SKCanvas canvas) => canvas.Glow(960, 560, 700, new SKColor(0xFF, 0xF1, 0xD6).Fade(0.95f));

    private static Picture Painted(string name, Action<SKCanvas> draw, int width = 1920, int height = 1080) =>
        new(name, new SKSizeI(width, height), () => Paper.Draw(width, height, draw)) { IsNeededAtOnce = true };

    private static void Surround(Board board, SKRect rect, SKColor colour)
    {
        using var site = Hexagon(rect, 1.04f);
        board.Canvas.Line(site, Palette.Ivory, 20);
        board.Canvas.Line(site, colour, 12);
    }

    private static SKPath Hexagon(SKRect rect, float size)
    {
        var (x, y) = (rect.Width / 2 * size, rect.Height / 2 * size);
        var side = y - x / 2;
        SKPoint At(float dx, float dy) => new(rect.MidX + dx, rect.MidY + dy);
        return Shapes.Poly(16, At(0, y), At(x, side), At(x, -side), At(0, -y), At(-x, -side), At(-x, side));
    }
}
