using System.Diagnostics.CodeAnalysis;
using Marivel.Host;
using Marivel.Look.Pets;
using Marivel.Look.Rig;

namespace Marivel.Look;

/// <summary>A cat or dog that breathes, wags its tail and looks about.</summary>
public sealed class PetFigure : Puppet
{
    public const string FirstStep = "Walk1";
    private const string SecondStep = "Walk2", Head = "Pet_head";
    private const double StepsASecond = 4.5;
    private const float LooksAbout = 0.5f, Twitches = 0.5f, Wags = 0.6f;

    /// <summary>In degrees, to either side.</summary>
    private const float TailReach = 11, HeadReach = 5.5f, UpReach = 20;

    /// <summary>How far a full chest lifts the head, in pixels of the pictures.</summary>
    private const float Lift = 1.4f;

    private readonly SceneObject body = new("Body");
    private readonly Dictionary<string, Sprite> parts;
    private Vector2 neck;
    private double walked;
    private bool isSecondStep;
    private Sway tail, head, ear, up;
    private (float Tail, float Head, float Up, float Breath)? bearing;

    public PetFigure(Species kind, Coat coat, string? name = null)
        : base(name)
    {
        parts = new[] { "Pet_tail", "Pet_body", "Pet_head" }.ToDictionary(part => part, part => new Sprite(name: part) { Lingers = part == Head });
        foreach (var part in parts.Values)
            body.Add(part);
        Add(body);
        Become(kind, coat);
    }

    public Species Kind { get; private set; }

    public Coat Coat { get; private set; }

    /// <summary>Such as "Sit", "Stand" or "Sleep"; the species lists them. In either of its steps it walks on.</summary>
    public string Posture
    {
        get;
        set
        {
            field = value;
            Change();
        }
    } = "Sit";

    /// <summary>Looks at something above.</summary>
    public bool LooksUp
    {
        set => up.Go(value ? 1 : 0, 0.25f);
    }

    public override Vector2 Crown
    {
        get
        {
            var (x, y, _) = Kind.Get(Posture, Facing.Side()).Head;
            return Above(new SKPoint(x, y), 64, Kind.Scale);
        }
    }

    private bool IsWalking => Posture is FirstStep or SecondStep;

    /// <summary>Takes on other looks.</summary>
    [MemberNotNull(nameof(Kind), nameof(Coat))]
    public void Become(Species kind, Coat coat)
    {
        Kind = kind;
        Coat = coat;
        ShadeBelow(46 * kind.Scale);
        Change();
    }

    protected override void Dress()
    {
        var (painter, posture, side) = (new PetPainter(Kind, Coat), IsWalking ? isSecondStep ? SecondStep : FirstStep : Posture, Facing.Side());
        Paint(() => [.. painter.Cutouts(posture, side), .. painter.Glances(posture, side)], (Kind.Name, Coat, posture, side), PutOn);
    }

    protected override bool IsStirring => tail.IsMoving || head.IsMoving || ear.IsMoving || up.IsMoving;

    /// <summary>Dogs mostly wag quickly for a while, cats lay their tail elsewhere. Some look about or listen as they do.</summary>
    protected override void Stir()
    {
        if (Kind.Name == Dog.Kind.Name && Rhythm.Happens(Wags))
            tail.Go(Rhythm.NextMood(), 0.2f, times: 9);
        else
            tail.Go(Rhythm.NextMood(), 1.3f);
        if (Rhythm.Happens(LooksAbout))
            head.Go(Rhythm.NextMood(), 0.7f);
        if (Rhythm.Happens(Twitches))
            ear.Go(1, 0.08f, times: 4);
    }

    protected override void Move(float seconds)
    {
        if (IsWalking)
            Step(seconds);
        else if (body.Position != default)
            body.Position = default;
        tail.Pass(seconds);
        head.Pass(seconds);
        ear.Pass(seconds);
        up.Pass(seconds);
        parts[Head].Picture = Look(Rhythm.IsBlinking ? PetPainter.Shut : ear.Value > 0.5f ? PetPainter.Twitch : Head, Head);
        Place();
    }

    private void Place()
    {
        var next = (tail.Value, head.Value, up.Value, Rhythm.Breath);
        if (next == bearing)
            return;
        bearing = next;
        parts["Pet_tail"].Angle = TailReach * tail.Value;
        parts["Pet_body"].Scale = new Vector2(1, 1 + 0.02f * Rhythm.Breath);
        parts[Head].Angle = (Posture == "Sleep" ? 0.3f : 1) * HeadReach * head.Value + UpReach * up.Value;
        parts[Head].Position = neck + new Vector2(0, Lift * Rhythm.Breath / Drawing.Iso.PixelsPerUnit);
    }

    private void Step(float seconds)
    {
        walked += seconds;
        var steps = walked * StepsASecond;
        body.Position = new Vector2(0, 0.02f * MathF.Abs(MathF.Sin((float)(steps % 2) * MathF.PI)));
        if (isSecondStep == steps % 2 >= 1)
            return;
        isSecondStep = !isSecondStep;
        Dress();
    }

    private void PutOn(IReadOnlyList<(Cutout Layer, Picture? Picture)> pictures)
    {
        for (var i = 0; i < pictures.Count; i++)
        {
            var (layer, picture) = pictures[i];
            if (!parts.TryGetValue(layer.Layer, out var part))
                continue;
            part.Picture = picture;
            part.Order = i;
            part.Position = new Vector2(layer.Joint.X, -layer.Joint.Y) / Drawing.Iso.PixelsPerUnit;
        }
        neck = parts[Head].Position;
        bearing = null;
        body.Scale = new Vector2(Facing.IsMirrored() ? -Kind.Scale : Kind.Scale, Kind.Scale);
    }
}
