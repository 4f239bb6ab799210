using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>Takes the name of somebody.</summary>
public sealed class NameField : TextField
{
    private const float ShakeSeconds = 0.45f;

    public NameField(string? name = "Name")
        : base(name)
    {
        Height = 96;
        MaxLength = 14;
        SelectsAtFirst = true;
        Style = Letters.Body(40);
    }

    /// <summary>Shakes, because this can't be taken.</summary>
    public void Refuse()
    {
        this.StopTweens();
        this.Count(0, 1, ShakeSeconds, part => Position = new Vector2(24 * (1 - part) * MathF.Sin(part * 6 * MathF.PI), 0)).Ease(Ease.Linear);
    }
}
