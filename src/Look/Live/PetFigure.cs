using System.Diagnostics.CodeAnalysis;
using Marivel.Host;
using Marivel.Look.Pets;
using Marivel.Look.Rig;

namespace Marivel.Look;

/// <summary>A cat or dog that breathes, wags its tail and looks about.</summary>
public sealed class PetFigure : Puppet
{
    private const string FirstStep = "Walk1", SecondStep = "Walk2";
    private const double StepsASecond = 4.5;

    private readonly SceneObject body = new("Body");
    private readonly Dictionary<string, Sprite> parts;
    private double clock;
    private bool isSecondStep;

    public PetFigure(Species kind, Coat coat, string? name = null)
        : base(name)
    {
        parts = new[] { "Pet_tail", "Pet_body", "Pet_head" }.ToDictionary(part => part, part => new Sprite(name: part));
        foreach (var part in parts.Values)
            body.Add(part);
        Add(body);
        clock = Phase * 8;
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
        (Kind, Coat) = (kind, coat);
        ShadeBelow(46 * kind.Scale);
        Change();
    }

    protected override void Dress()
    {
        var (painter, posture, side) = (new PetPainter(Kind, Coat), IsWalking ? isSecondStep ? SecondStep : FirstStep : Posture, Facing.Side());
        Paint(() => painter.Cutouts(posture, side), (Kind.Name, Coat, posture, side), PutOn);
    }

    protected override void Move(float seconds)
    {
        clock += seconds;
        body.Position = default;
        if (IsWalking)
            Step();
        var breath = 0.5f + 0.5f * MathF.Sin((float)(clock % 2.9 / 2.9) * MathF.Tau);
        parts["Pet_body"].Scale = new Vector2(1, 1 + 0.012f * breath);
        parts["Pet_tail"].Angle = Wag();
        // A slow look round, now and then.
        var look = MathF.Sin((float)(clock % 11 / 11) * MathF.Tau);
        parts["Pet_head"].Angle = 3.5f * look * look * look;
    }

    private void Step()
    {
        var steps = clock * StepsASecond;
        body.Position = new Vector2(0, 0.02f * MathF.Abs(MathF.Sin((float)(steps % 2) * MathF.PI)));
        if (isSecondStep == steps % 2 >= 1)
            return;
        isSecondStep = !isSecondStep;
        Dress();
    }

    /// <summary>Dogs wag quickly for a while, cats swing their tail slowly.</summary>
    private float Wag() => Kind.Name == Dog.Kind.Name
        ? (clock % 6 < 2.5 ? 11 : 3) * MathF.Sin((float)(clock % 0.5 / 0.5) * MathF.Tau)
        : 7 * MathF.Sin((float)(clock % 3.4 / 3.4) * MathF.Tau);

    private void PutOn(IReadOnlyList<(Cutout Layer, Picture? Picture)> pictures)
    {
        for (var i = 0; i < pictures.Count; i++)
        {
            var (layer, picture) = pictures[i];
            var part = parts[layer.Layer];
            (part.Picture, part.Order) = (picture, i);
            part.Position = new Vector2(layer.Joint.X, -layer.Joint.Y) / Drawing.Iso.PixelsPerUnit;
        }
        body.Scale = new Vector2(Facing.IsMirrored() ? -Kind.Scale : Kind.Scale, Kind.Scale);
    }
}
