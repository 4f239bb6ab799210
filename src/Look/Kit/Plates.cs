using System.Collections.Concurrent;
using Marivel.Host;
using Marivel.Look.Interface;
using static Marivel.Look.Art.Shapes;

namespace Marivel.Look.Kit;

/// <summary>All skins of the game's interface.</summary>
public static class Plates
{
    private const float Lip = 8;
    private static readonly ConcurrentDictionary<object, Skin> known = new();

    /// <summary>A plain sheet without a title.</summary>
    public static Skin Sheet { get; } = new BoardSkin(static (board, rect, _) => board.Sheet(rect)) { Around = 40, Ends = 64, Padding = (32, 32, 32, 40) };

    public static Skin Card { get; } = new BoardSkin(static (board, rect, state) =>
    {
        board.Card(rect, state.Selected == 1);
        if (state.Hover == 1 && state.Pressed == 0)
            board.Canvas.Fill(new SKRect(rect.Left, rect.Top, rect.Right, rect.Bottom - 6), 28, Palette.Sunny.Fade(0.08f));
        if (state.Disabled == 1)
            board.Canvas.Fill(rect, 28, new SKColor(0xE9, 0xDD, 0xE6).Fade(0.6f));
    })
    { Around = 24, Ends = 48, Padding = (16, 16, 16, 22), Sinks = 3, Ring = 28 };

    /// <summary>A golden frame around the card of the day.</summary>
    public static Skin Today { get; } =
        new BoardSkin(static (board, rect, _) => board.Canvas.Line(Shapes.Box(SKRect.Inflate(rect, 4, 4), 32), Palette.Sunny.Rich(0.08f), 10)) { Around = 24 };

    /// <summary>One of several answers; the chosen one has a bright edge.</summary>
    public static Skin Choice { get; } = new BoardSkin(static (board, rect, state) =>
    {
        var (isChosen, sand) = (state.Selected == 1, Palette.Cream.Mix(Board.Groove, state.Hover == 1 ? 0.6f : 0.35f));
        board.Canvas.Fill(rect, 28, isChosen ? Palette.Teal : sand);
        if (isChosen)
            board.Canvas.Fill(rect.Grown(-5), 23, Palette.Teal.Mix(Palette.Ivory, 0.86f));
    })
    { Ends = 32, Around = 20, Padding = (24, 8), Sinks = 2, Ring = 28 };

    /// <summary>What a photograph is printed on.</summary>
    public static Skin Photo { get; } = new BoardSkin(static (board, rect, _) => board.PhotoPaper(rect)) { Around = 40 };

    /// <summary>The card on which a photograph is sent to friends.</summary>
    public static Skin ShareCard { get; } = new BoardSkin(static (board, rect, _) => board.ShareCard(rect)) { Around = 48 };

    /// <summary>A dark strip that tells of something in passing.</summary>
    public static Skin Toast { get; } = new BoardSkin(static (board, rect, _) => board.ToastPlate(rect)) { Around = 40, Ends = 56, Ring = 44, Padding = (14, 10, 44, 10) };

    /// <summary>Something can lie on it.</summary>
    public static Skin Cloud { get; } = new BoardSkin(static (board, rect, _) => board.Canvas.Fill(Shapes.Cloud(rect.MidX, rect.MidY, rect.Width), Palette.Ivory)) { Around = 24 };

    /// <summary>A front door with a key under its mat.</summary>
    public static Skin Doorstep { get; } = new BoardSkin(static (board, rect, _) => Scenery.Doorstep.Draw(board.Canvas, rect)) { Around = 4 };

    /// <summary>A strip of paper tape.</summary>
    public static Skin Tape(SKColor colour) =>
        Once(("tape", colour), () => new BoardSkin((board, rect, _) => board.Tape(rect, colour)) { Size = new(128, 36), Around = 4 });

    public static Skin Pill { get; } = new BoardSkin(static (board, rect, _) => board.Pill(rect)) { Around = 28, Ends = 52, Padding = (24, 8, 24, 12), Ring = 40, Glows = true };

    /// <summary>For buttons that are nothing but their content.</summary>
    public static Skin Clear { get; } = new PlainSkin(SKColors.Transparent);

    /// <summary>For buttons that are seen by their content alone; a soft light shows where the pointer is.</summary>
    public static Skin Bare { get; } = new BoardSkin(static (board, rect, state) =>
    {
        if (state.Hover == 1 || state.Selected == 1)
            board.Canvas.Fill(rect, 24, Board.Groove.Fade(state.Pressed == 1 ? 0.7f : 0.4f));
    })
    { Letters = Letters.Heading(32), Around = 20, Sinks = 2, Ring = 24 };

    /// <summary>The raised body of what can be pressed.</summary>
    /// <param name="size">Of the letters on it.</param>
    public static Skin Cushion(Style look, float round = 36, float size = 36) => Once((look, round, size), () => new BoardSkin((board, rect, state) =>
    {
        var press = PressOf(state);
        board.Cushion(rect, Math.Min(round, rect.Height / 2), (press == Press.Off ? Style.Resting : look).Body, press);
    })
    {
        Ring = round,
        Letters = Letters.On(look, size),
        DisabledLetters = Letters.On(Style.Resting, size),
        Ends = round + Lip,
        Sinks = Lip - 2,
        Padding = (28, 8, 28, 8 + Lip),
        Around = 20,
    });

    public static Skin Tab(SKColor accent) => Once(("tab", accent), () => new BoardSkin((board, rect, state) => board.TabBody(rect, state.Selected == 1, accent))
    {
        Letters = Letters.Heading(30),
        SelectedLetters = Letters.On(new Style(accent, Palette.Ivory, accent.Rich(0.85f)), 30),
        Ends = 36,
        Around = 20,
        Ring = 28,
        Glows = true,
        Pales = true,
        Sinks = 3,
        Padding = (16, 0, 16, 6),
    });

    public static Skin Chip { get; } = new BoardSkin(static (board, rect, state) =>
        board.Canvas.Fill(rect, rect.Height / 2, state.Selected == 1 ? Palette.Plum : Board.Groove.Pale(0.25f)))
    {
        Letters = Letters.Heading(28),
        SelectedLetters = Letters.Heading(28, Palette.Cream),
        Ends = 36,
        Around = 20,
        Ring = 36,
        Glows = true,
        Pales = true,
        Sinks = 2,
        Padding = (24, 0),
    };

    /// <summary>A softly lit hollow that shows a thing.</summary>
    public static Skin Well(SKColor tint, float round = 20) => Once(("well", tint, round), () => new BoardSkin((board, rect, _) => board.Well(rect, tint, round)) { Around = 4 });

    /// <summary>A bright ground with rays, for what is worth a try.</summary>
    public static Skin Poster(SKColor colour) => Once(("poster", colour), () => new BoardSkin((board, rect, _) =>
    {
        const float round = 26;
        board.Canvas.Save();
        board.Canvas.ClipRoundRect(new SKRoundRect(rect, round), antialias: true);
        board.Canvas.Blend(rect, 0, colour.Pale(0.55f), colour.Pale(0.1f));
        var (x, y) = (rect.MidX, rect.MidY);
        for (var ray = 0; ray < 6; ray++)
            board.Canvas.Fill(Shapes.Turn(Shapes.Poly(0, new(x, y), new(x - 80, y - 360), new(x + 80, y - 360)), ray * 60, x, y), Palette.Ivory.Fade(0.22f));
        board.Canvas.Restore();
    })
    { Around = 4 });

    /// <summary>A pot of colour.</summary>
    public static Skin Dye(SKColor colour) => Once(("dye", colour), () => new BoardSkin((board, rect, state) =>
    {
        var (x, y, canvas) = (rect.MidX, rect.MidY, board.Canvas);
        canvas.Fill(Disc(x, y, state.Selected == 1 ? 37 : 34), state.Selected == 1 ? Palette.Plum : Board.Rim);
        canvas.Fill(Disc(x, y, 30), Palette.Ivory);
        canvas.Puff(Disc(x, y, 25), colour);
    })
    { Ring = 40, Around = 20, Glows = true, Pales = true });

    /// <summary>The round frame of a picture of somebody.</summary>
    public static Skin Avatar(SKColor tint) => Once(("avatar", tint), () => new BoardSkin((board, rect, state) =>
    {
        var round = rect.Width / 2;
        board.Canvas.Shadow(rect, round, 7, 5, 0.3f);
        board.Canvas.Fill(rect, round, state.Selected == 1 ? Palette.Teal : Board.Rim);
        board.Canvas.Fill(rect.Grown(-5), round - 5, Palette.Ivory);
        board.Canvas.Blend(rect.Grown(-9), round - 9, tint.Pale(0.7f), tint.Pale(0.25f));
    })
    { Around = 24, Ring = 48, Glows = true, Pales = true });

    /// <summary>A way with its steps, as far as one has come.</summary>
    internal static Skin Steps(int current, params string[] icons) => Once(("steps", current, string.Join(' ', icons)), () => new BoardSkin((board, rect, state) =>
        board.Steps(rect.MidX, rect.MidY, state.IsMirrored ? -136 : 136, current, icons))
    { Around = 24 });

    /// <summary>The filled part of bars and sliders.</summary>
    public static Skin Meter(SKColor colour, float height = 24) =>
        Once(("meter", colour, height), () => new BoardSkin((board, rect, _) => board.Meter(rect, colour)) { Size = new(0, 24), Ends = height * 0.8f, Around = 2, Pales = true });

    public static Skin Groove { get; } = new BoardSkin(static (board, rect, _) => board.Canvas.Hollow(rect, rect.Height / 2, Board.Groove)) { Ends = 34, Around = 6 };

    /// <summary>A coloured drop with an ivory edge, for numbers that ask for attention.</summary>
    public static Skin Badge(SKColor colour) => Once(("badge", colour), () => new BoardSkin((board, rect, _) =>
    {
        var round = rect.Height / 2;
        board.Canvas.Shadow(rect, round, 4, 3, 0.35f);
        board.Canvas.Fill(rect.Grown(4), round + 4, Palette.Ivory);
        board.Canvas.Blend(rect, round, colour.Pale(0.15f), colour, colour.Rich(0.15f));
    })
    { Ends = 22, Padding = (12, 0) });

    internal static Skin Seal(SKColor colour) => Once(("seal", colour), () => new BoardSkin((board, rect, _) =>
    {
        board.Canvas.Shadow(rect.Grown(-rect.Width * 0.1f), rect.Width * 0.4f, 6, 6, 0.3f);
        board.Canvas.Puff(Star(rect.MidX, rect.MidY, rect.Width, 12, 0.86f, 5), colour, 1.2f);
    })
    { Around = 24 });

    /// <summary>A dark plate with a point below, which shows what it speaks of.</summary>
    public static Skin Bubble { get; } = new BoardSkin(static (board, rect, _) =>
    {
        var plate = new SKRect(rect.Left, rect.Top, rect.Right, rect.Bottom - 16);
        board.Canvas.Fill(
            Join(Box(plate, 24), Poly(3, new(rect.MidX - 14, plate.Bottom - 3), new(rect.MidX + 14, plate.Bottom - 3), new(rect.MidX, plate.Bottom + 13))), Palette.Plum);
    })
    { Padding = (16, 0, 16, 16), Around = 2 };

    /// <summary>A soft plate of one colour.</summary>
    public static Skin Plain(SKColor colour, float round = 24) => Once(("plate", colour, round), () => new BoardSkin((board, rect, _) =>
        board.Canvas.Fill(rect, Math.Min(round, rect.Height / 2), colour))
    { Ends = round + 2, Around = 2, Padding = (16, 4) });

    /// <summary>Covers the upper end of a card.</summary>
    internal static Skin Head(SKColor colour) => Once(("head", colour), () => new BoardSkin((board, rect, _) =>
    {
        const float round = 28;
        board.Canvas.Save();
        board.Canvas.ClipRect(rect);
        board.Canvas.Puff(Shapes.Box(rect with { Bottom = rect.Bottom + round }, round), colour, 2);
        board.Canvas.Restore();
    })
    { Ends = 32, Around = 2 });

    /// <summary>The sheet of a window under its scalloped awning.</summary>
    public static Skin Window(SKColor accent) => Once(("window", accent), () => new BoardSkin((board, rect, _) => board.Panel(rect, accent)) { Around = 76 });

    /// <summary>What somebody says stands on this.</summary>
    public static Skin Speech { get; } = new BoardSkin(static (board, rect, _) => board.Speech(rect, Palette.Blush)) { Around = 56, Padding = (48, 56, 96, 40) };

    /// <summary>The same for pets and songs.</summary>
    public static Skin LivelySpeech { get; } =
        new BoardSkin(static (board, rect, _) => board.Speech(rect, Palette.Sunny)) { Around = 56, Padding = (48, 56, 96, 40) };

    /// <summary>Carries the name of whoever speaks.</summary>
    public static Skin Name(SKColor colour) =>
        Once(("name", colour), () => new BoardSkin((board, rect, _) => board.Cushion(rect, 28, colour, lip: 6)) { Ends = 36, Around = 20, Padding = (32, 8, 32, 14) });

    /// <summary>What plain controls of the host wear.</summary>
    public static Skins Usual { get; } = new()
    {
        Panel = Sheet,
        Button = Cushion(Style.Plain),
        Toggle = new BoardSkin(static (board, rect, state) => board.Toggle(rect.Right, rect.MidY, state.Selected == 1, state.IsMirrored))
        {
            Size = new(112, 64),
            Around = 20,
            Glows = true,
            Pales = true,
            Ring = 32,
        },
        SliderTrack = new BoardSkin(static (board, rect, _) => board.Canvas.Hollow(rect, rect.Height / 2, Board.Groove)) { Size = new(160, 24), Ends = 16, Pales = true },
        SliderFill = Meter(Palette.Teal),
        SliderKnob = new BoardSkin(static (board, rect, state) =>
        {
            board.Cushion(rect, rect.Width / 2, Palette.Ivory, PressOf(state), lip: 5);
            board.Canvas.Fill(Disc(rect.MidX, rect.MidY - 2.5f, 12), state.Disabled == 1 ? Board.Groove : Palette.Teal);
        })
        { Size = new(60, 60), Around = 20, Ring = 30 },
        TextField = Field(false),
        DropDown = Field(true),
        Options = Card,
        Option = new BoardSkin(static (board, rect, state) =>
            board.Canvas.Fill(rect, 20, state.Selected == 1 ? Palette.Teal : Board.Groove.Fade(state.Hover == 1 ? 0.6f : 0)))
        {
            SelectedLetters = Letters.Body(32, Palette.Ivory),
            Padding = (20, 12),
            Size = new(200, 72),
            Around = 20,
            Ring = 20,
        },
    };

    private static Skin Field(bool opens) => new BoardSkin((board, rect, state) =>
    {
        board.Canvas.Hollow(rect, 24, Palette.Ivory.Rich(0.04f));
        board.Canvas.Line(Box(rect.Grown(-1.5f), 23), state.Focused == 1 ? Palette.Teal : Board.Groove.Rich(state.Hover == 1 ? 0.35f : 0.2f), 3);
        if (opens)
            board.Canvas.Paint(Icons.Get("down"), SKRect.Create(state.IsMirrored ? rect.Left + 24 : rect.Right - 60, rect.MidY - 18, 36, 36), Palette.Coral);
    })
    { Padding = (28, 12, opens ? 72 : 28, 12), Size = new(200, 80), Around = 6, Pales = true };

    private static Press PressOf(in PieceState state) =>
        state.Disabled == 1 ? Press.Off : state.Pressed == 1 ? Press.Down : state.Hover == 1 ? Press.Hover : Press.Idle;

    /// <summary>Skins keep the pictures they have painted, so there is only one of each.</summary>
    private static Skin Once(object key, Func<Skin> make) => known.GetOrAdd(key, static (_, make) => make(), make);
}
