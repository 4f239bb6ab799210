/*
 * Stages a kite's flight into a tree and its return, with sprites in the stage's extras that the
 * effects find again by name. KiteClimbs takes over the small kite that LittleKite left waiting,
 * or makes its own, and flies it to the tree while one of the couple runs and the other holds the
 * string. KiteWaits hangs a second one near that spot under the same name. KiteReturns gathers the
 * sprites of that name, so it has to play after them.
 */
using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Look.People;

namespace Marivel.Game.Dates;

/// <summary>Running, cheering, a short and glorious flight. A tree.</summary>
internal sealed class KiteClimbs() : StageEffect("KiteClimbs")
{
    /// <summary>
    /// Names both the picture and the sprites. KiteReturns collects by it, so a kite under another
    /// name would stay in the tree.
    /// </summary>
    public const string Kite = "flying-kite";
    public const float Size = 0.8f;

    public static readonly Vector2 Tree = new(-2.9f, 4.7f);

    private const float Seconds = 2.6f, SecondsToTree = 1.2f;
    private const int Steps = 6;

    /// <summary>The cell at the foot of the tree.</summary>
    private static readonly float[] foot = [3.5f, 7.9f];

    /// <summary>Between the two, and further away than both.</summary>
    private static readonly float[] behind = [5.3f, 5.3f];

    private static readonly Vector2 ground = new(0, 2.9f), top = new(2.6f, 7.6f);

    public override void Play(EventRoomDisplay stage)
    {
        if (stage.Extras.Find(LittleKite.Waiting) is Sprite kite)
        {
            // From here on KiteReturns can find it; its size and colour stay as LittleKite set
            // them.
            kite.Name = Kite;
        }
        else
        {
            // Hides the kite among the pieces, if there is one, so that it isn't seen twice.
            stage.Pieces.FirstOrDefault(static piece => piece.ItemData.DataName == "date-kite")?.Owner.Active = false;
            kite = new Sprite(Pictures.Find(Kite), Kite) { Touchable = false, Position = ground, Scale = new Vector2(Size) };
            stage.Extras.Add(kite);
        }
        var start = kite.Position;
        Run(stage, kite);
        kite.Count(0, 1, Seconds, part =>
        {
            // A quadratic curve that is pulled towards top without reaching it: from ground, half
            // way is (0.575, 5.7).
            kite.Position = Vector2.Lerp(Vector2.Lerp(start, top, part), Vector2.Lerp(top, Tree, part), part);
            kite.Angle = 12 * MathF.Sin(part * 14) - 40 * part * part;
        }).Ease(Ease.InOutSine).Then(() =>
        {
            // There is no string if Run returned early.
            stage.Extras.Find("KiteString")?.Destroy();
            Zell.AudioManager.PlaySoundOneShotByName("Rustle");
            kite.Punch();
        });
    }

    /// <summary>Whoever has just said so runs to the tree and back. The other one holds the string.</summary>
    private static void Run(EventRoomDisplay stage, Sprite kite)
    {
        if (stage.Place is not { } place)
            return;
        var couple = place.People.Where(static guest => guest.Who is "Main" or "Partner").ToList();
        // Whoever spoke the last line runs; without a match it is the second of the couple, so
        // both Main and Partner must be among the people.
        var runner = couple.Find(guest => ZellSayDialog.LastLine?.Speaker is { } speaker && stage.Find(guest.Who) == stage.Find(speaker.Name)) ?? couple[1];
        var holder = couple.Find(guest => guest != runner)!;
        // Keeps the cell and view from before the run. The way home overrides the view, and the
        // final hop restores it.
        var home = new StageChange { Who = runner.Who, At = [runner.At[0], runner.At[1]], View = runner.View };
        // 2.6 - 1.2 = 1.4 seconds, half to the cell behind and half home, so the runner is back
        // just as the kite reaches the tree.
        var back = Seconds - SecondsToTree;
        stage.Play(
        [
            new() { Who = holder.Who, Pose = "Cheer" },
            new() { Who = runner.Who, Pose = "Walk", At = foot, View = PieceView.OnRightWall, Seconds = SecondsToTree, Hops = Steps },
            new() { Who = runner.Who, At = behind, View = PieceView.OnLeftWall, Late = SecondsToTree, Seconds = back / 2, Hops = Steps / 2 },
            home with { View = PieceView.OnLeftWall, Late = SecondsToTree + back / 2, Seconds = back / 2, Hops = Steps / 2 },
            home with { Pose = "Stand", Late = Seconds, Hops = 1, High = 0.3f },
            new() { Who = holder.Who, Pose = "Stand", Late = Seconds },
        ]);
        if (stage.Find(holder.Who) is { } figure)
            stage.Extras.Add(new KiteString(figure, kite));
    }

    /// <summary>From the raised hand that is nearer to the kite, as long as that flies. Above the head it passes from one to the other.</summary>
    private sealed class KiteString(Figure holder, Sprite kite) : Visual("KiteString")
    {
        private const float Above = 0.4f;

        private static readonly SKColor colour = new(0x5B, 0x3A, 0x66, 170);
        private static readonly Vector2 hand = new(0.3f, -0.28f);

        protected override void Draw(Pen pen)
        {
            // Goes from -1 to 1 as the kite passes over. At 0.2 to the right it is 0.5, which
            // moves the start by (0.15, -0.14); straight above it is 0 and the string starts at
            // the crown.
            var side = Math.Clamp((kite.Position.X - holder.Position.X) / Above, -1, 1);
            var (from, to) = (holder.Position + holder.Crown + hand * new Vector2(side, MathF.Abs(side)), kite.Position);
            using var way = new SKPathBuilder();
            way.MoveTo(from.X, from.Y);
            // The control point is 0.35 below the middle, so the string sags by half of that.
            way.QuadTo((from.X + to.X) / 2, (from.Y + to.Y) / 2 - 0.35f, to.X, to.Y);
            using var path = way.Detach();
            pen.Canvas.DrawPath(path, pen.Brush(colour, 0.025f));
        }
    }
}

/// <summary>Another kite hangs in the tree, as if it had been stood up.</summary>
internal sealed class KiteWaits() : StageEffect("KiteWaits")
{
    private static readonly SKColor blue = new(0x8F, 0xC4, 0xFF);
    private static readonly Vector2 aside = new(-0.65f, -0.75f);

    public override void Play(EventRoomDisplay stage) => stage.Extras.Add(new Sprite(Pictures.Find(KiteClimbs.Kite), KiteClimbs.Kite)
    {
        Touchable = false,
        Position = KiteClimbs.Tree + aside,
        Scale = new Vector2(KiteClimbs.Size),
        Angle = 25,
        Flipped = true,
        Color = blue,
    });
}

/// <summary>The child of both waits beside one of them for its first flight.</summary>
internal sealed class LittleKite() : StageEffect(Waiting)
{
    /// <summary>
    /// Names the effect and its sprite alike; KiteClimbs looks the sprite up by it.
    /// </summary>
    public const string Waiting = "LittleKite";

    private const float Size = 0.5f;

    private static readonly SKColor lilac = new(0xD8, 0xB4, 0xFF);
    private static readonly Vector2 ground = new(-0.5f, 2.35f);

    public override void Play(EventRoomDisplay stage) => stage.Extras.Add(new Sprite(Pictures.Find(KiteClimbs.Kite), Waiting)
    {
        Touchable = false,
        Position = ground,
        Scale = new Vector2(Size),
        Color = lilac,
    });
}

/// <summary>The wind has thought about it. Whoever met up there comes down together.</summary>
internal sealed class KiteReturns() : StageEffect("KiteReturns")
{
    private const float Seconds = 1.8f, Apart = 0.5f;

    /// <summary>From the feet of whoever has asked for it.</summary>
    private static readonly Vector2 arms = new(0.3f, 0.95f);

    public override void Play(EventRoomDisplay stage)
    {
        // Without Main the kites stay where they are.
        if (stage.Find("Main") is not { } catcher)
            return;
        catcher.Pose = Poses.Carry;
        var kites = stage.Extras.Children.Where(static each => each.Name == KiteClimbs.Kite).ToList();
        foreach (var (i, kite) in kites.Index())
        {
            // A climb that is still running would go on setting position and angle against the new
            // tweens.
            kite.FinishTweens();
            // Side by side, with the last in the list at the arms: of two kites, the first lands
            // 0.5 further right.
            kite.FlyTo(catcher.Position + arms + new Vector2((kites.Count - 1 - i) * Apart, 0), Seconds).Ease(Ease.InOutSine);
            kite.TurnTo(0, Seconds).Ease(Ease.InOutSine);
        }
    }
}
