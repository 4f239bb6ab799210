namespace Marivel.Host;

/// <summary>What controls wear when nothing else is said. The game puts its own set in <see cref="Current"/> when it starts.</summary>
public sealed class Skins
{
    private static readonly PerRun<Skins> current = new(() => new Skins());

    public static Skins Current
    {
        get => current.Value;
        set => current.Value = value;
    }

    public Skin Panel { get; init; } = new PlainSkin(new SKColor(0xFFFFF7EC)) { Padding = 24 };

    public Skin Button { get; init; } = new PlainSkin(new SKColor(0xFFF2716B)) { Padding = (32, 16), Lip = 8, Letters = TextStyle.Plain with { Color = SKColors.White } };

    public Skin Toggle { get; init; } = new PlainSkin(new SKColor(0xFFE3C3AE)) { Size = new(96, 52), Radius = 26, HasKnob = true };

    public Skin SliderTrack { get; init; } = new PlainSkin(new SKColor(0xFFE3C3AE)) { Size = new(120, 16) };

    public Skin SliderFill { get; init; } = new PlainSkin(new SKColor(0xFF2FBDB0)) { Size = new(0, 16) };

    public Skin SliderKnob { get; init; } = new PlainSkin(SKColors.White) { Size = new(48, 52), Radius = 24, Lip = 4 };

    public Skin TextField { get; init; } = new PlainSkin(SKColors.White) { Padding = (20, 12), Size = new(200, 64) };

    public Skin DropDown { get; init; } = new PlainSkin(SKColors.White) { Lip = 4, Padding = (20, 12, 64, 12), Size = new(200, 64), HasArrow = true };

    /// <summary>What the list of a drop-down lies on.</summary>
    public Skin Options { get; init; } = new PlainSkin(SKColors.White) { Lip = 4, Padding = 8 };

    /// <summary>A line in the list of a drop-down.</summary>
    public Skin Option { get; init; } = new PlainSkin(SKColors.White)
    {
        Padding = (20, 12),
        Size = new(200, 64),
        Radius = 12,
        SelectedLetters = TextStyle.Plain with { Color = SKColors.White },
    };
}
