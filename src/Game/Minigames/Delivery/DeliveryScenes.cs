using Marivel.Game.People;
using Marivel.Look.Art;
using Marivel.Look.People;
using Marivel.Look.Scenery;

namespace Marivel.Game.Minigames;

/// <summary>How it goes on with the parcels, played before the result is told.</summary>
internal static class DeliveryScenes
{
    public const float Seconds = 3.6f;

    private const float Surprise = 1.1f;

    private static readonly Vector2 left = new(-1.05f, 0), right = new(1.05f, 0);

    /// <summary>The partner signs for them.</summary>
    public static Control Signed()
    {
        var (courier, partner, slip) = (Courier(Poses.Parcel), Partner(Poses.Think), new SignedSlip { Position = new Vector2(0, 1.42f) });
        return Play([courier, partner, slip, .. Pile(isBroken: false)], SignedSlip.Seconds, () =>
        {
            courier.Pose = Poses.Wave;
            partner.Pose = Poses.Cheer;
            slip.Punch(0.12f);
            Zell.AudioManager.PlaySoundOneShotByName("Success");
        });
    }

    /// <summary>Somebody has found the broken ones quite comfortable.</summary>
    public static Control Cat()
    {
        const float size = 1.45f;
        var courier = Courier(Poses.HandOnHip);
        var cat = new PetFigure(Look.Pets.Cat.Kind, Look.Pets.Cat.Stray)
        {
            Facing = Facing.FrontLeft,
            Position = new Vector2(0.72f, 0.26f),
            // It ducks: farther down its paws would look out below the parcel.
            Scale = new Vector2(size, 0.35f * size),
            Opacity = 0,
        };
        courier.Expression = Expression.Disappointed;
        return Play([courier, cat, .. Pile(isBroken: true)], Surprise, () =>
        {
            courier.Expression = Expression.Amazed;
            cat.Opacity = 1;
            cat.ScaleTo(size, 0.45f).Ease(Ease.OutBack);
            Zell.AudioManager.PlaySoundOneShotByName("Cat");
        });
    }

    /// <summary>The partner has been looking at the clock for a while.</summary>
    public static Control Late()
    {
        var (courier, partner) = (Courier(Poses.Parcel), Partner(Poses.Carry with { Name = "Carry a clock", Prop = Props.AlarmClock }));
        courier.Expression = Expression.Disappointed;
        partner.Expression = Expression.Argument;
        return Play([courier, partner, .. Pile(isBroken: false, ParcelFace.Tense)], Surprise, () => partner.Expression = Expression.Mischievous);
    }

    private static Figure Courier(PoseSet pose)
    {
        var courier = AmazingBoxData.MakeCourier();
        courier.Pose = pose;
        courier.Position = left;
        return courier;
    }

    private static Figure Partner(PoseSet pose)
    {
        var actor = Couple.Partner();
        actor.LoadVisualData();
        var partner = (Figure)actor.Owner;
        partner.Pose = pose;
        partner.Facing = Facing.FrontLeft;
        partner.Position = right;
        return partner;
    }

    /// <summary>Three parcels on the floor, the last of them in front.</summary>
    private static IEnumerable<SceneObject> Pile(bool isBroken, ParcelFace face = ParcelFace.Happy)
    {
        (int Parcel, float X, float Y, float Scale)[] parcels = isBroken
            ? [(1, -0.38f, 0.17f, 1.6f), (3, 0.08f, 0.15f, 1.6f), (0, 0.72f, 0.28f, 2.2f)]
            : [(0, 0, 0.2f, 1.6f), (2, 0.03f, 0.58f, 1.6f), (3, -0.02f, 0.92f, 1.6f)];
        foreach (var (parcel, x, y, scale) in parcels)
        {
            var box = new DeliveryBox(parcel) { Position = new Vector2(x, y), Scale = new Vector2(scale), Face = face, Order = 3 };
            if (isBroken)
                box.Break();
            yield return box;
        }
    }

    private static Diorama Play(SceneObject[] cast, float seconds, Action turn) =>
        new Diorama(cast) { Place = Place.Fill, Zoom = 440, Look = new Vector2(0, 0.96f), BlocksTouches = false }.With(new Turn(seconds, turn));

    /// <summary>Lets something happen once the player has taken in the scene.</summary>
    private sealed class Turn(float seconds, Action happens) : Component
    {
        protected override void OnFirstFrame() => After(seconds, happens);
    }

    /// <summary>A slip of paper on which a name is written as one looks.</summary>
    private sealed class SignedSlip() : Visual("Slip")
    {
        public const float Seconds = 1.6f;

        private const int Strokes = 60;
        private const float Wide = 1, High = 0.56f;

        private double began = double.PositiveInfinity;

        protected override void OnActiveChanged() => began = Time.Game;

        protected override void Draw(Pen pen)
        {
            pen.ShowsMotion = true;
            var canvas = pen.Canvas;
            canvas.RotateDegrees(4);
            canvas.DrawRoundRect(-Wide / 2 + 0.02f, -High / 2 - 0.03f, Wide, High, 0.05f, 0.05f, pen.Brush(Palette.Plum.Fade(0.25f)));
            canvas.DrawRoundRect(-Wide / 2, -High / 2, Wide, High, 0.05f, 0.05f, pen.Brush(Palette.Ivory));
            canvas.DrawRoundRect(-0.4f, 0.13f, 0.46f, 0.05f, 0.025f, 0.025f, pen.Brush(Palette.Coral));
            canvas.DrawLine(-0.4f, -0.16f, 0.4f, -0.16f, pen.Brush(Palette.Silver, 0.012f));
            var written = (int)(Strokes * Math.Clamp((Time.Game - began) / Seconds, 0, 1));
            for (var stroke = 0; stroke < written; stroke++)
            {
                var (from, to) = (At(stroke), At(stroke + 1));
                canvas.DrawLine(from.X, from.Y, to.X, to.Y, pen.Brush(Palette.Violet.Rich(0.3f), 0.022f));
            }
        }

        /// <summary>Loops that grow smaller, as hurried names do.</summary>
        private static Vector2 At(int stroke)
        {
            var part = stroke / (float)Strokes;
            var (sin, cos) = MathF.SinCos(part * 34);
            return new Vector2(-0.34f + 0.66f * part + 0.05f * cos, -0.08f + 0.11f * (1 - 0.7f * part) * sin);
        }
    }
}
