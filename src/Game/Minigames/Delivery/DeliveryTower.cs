using Marivel.Look.Scenery;

namespace Marivel.Game.Minigames;

/// <summary>The parcels on the man's arms. Each stands on the one below and leans a moment after it.</summary>
internal sealed class DeliveryTower : Group
{
    private const float BoxesSpeed = 7, BackwardAngle = 9, ForwardAngle = -9, Tremble = 1.6f, TremblesASecond = 7;

    /// <summary>On the forearms, from the man's feet.</summary>
    private static readonly Vector2 hands = new Vector2(63, 128) / Parcels.PixelsPerUnit;

    private readonly SceneObject[] hierarchy = new SceneObject[Parcels.Sizes.Count];
    private readonly float[] leans = new float[Parcels.Sizes.Count];
    private double trembled;

    public DeliveryTower()
        : base("Tower")
    {
        Position = hands;
        SceneObject below = this;
        for (var i = 0; i < hierarchy.Length; i++)
        {
            var box = new DeliveryBox(i);
            hierarchy[i] = new SceneObject("Pivot") { Position = new Vector2(0, i == 0 ? 0 : Boxes[i - 1].Height), Children = { box } };
            box.Position = new Vector2(0, box.Height / 2);
            below.Add(hierarchy[i]);
            below = hierarchy[i];
            Boxes.Add(box);
        }
        Array.Fill(leans, 0.5f);
    }

    public List<DeliveryBox> Boxes { get; } = [];

    /// <param name="part">Where the man's speed lies between full speed back and full speed ahead, 0 to 1.</param>
    /// <param name="fear">How close it is to falling, 0 to 1.</param>
    public void Lean(float part, float fear, float seconds)
    {
        trembled += seconds;
        for (var i = 0; i < leans.Length; i++)
        {
            leans[i] = float.Lerp(leans[i], i == 0 ? part : leans[i - 1], Math.Min(1, seconds * BoxesSpeed));
            var tremble = fear * Tremble * MathF.Sin((float)(trembled * TremblesASecond * Math.Tau) + i);
            hierarchy[i].Angle = float.Lerp(BackwardAngle, ForwardAngle, leans[i]) + tremble;
        }
    }

    public void Show(ParcelFace face, SKColor? colour = null)
    {
        foreach (var box in Boxes)
        {
            box.Face = face;
            box.Color = colour ?? SKColors.White;
        }
    }
}
