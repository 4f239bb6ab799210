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

    public Skin Panel { get; init; } = new PlainSkin(new SKColor(0xFFF7EC)) { Padding = 24 };

    public Skin Button { get; init; } = new PlainSkin(new SKColor(0xF2716B)) { Padding = (32, 16) };

    public Skin Toggle { get; init; } = new PlainSkin(new SKColor(0xE3C3AE)) { Size = new(96, 52) };

    public Skin SliderTrack { get; init; } = new PlainSkin(new SKColor(0xE3C3AE)) { Size = new(120, 16) };

    public Skin SliderFill { get; init; } = new PlainSkin(new SKColor(0x2FBDB0)) { Size = new(0, 16) };

    public Skin SliderKnob { get; init; } = new PlainSkin(SKColors.White) { Size = new(48, 48) };

    public Skin TextField { get; init; } = new PlainSkin(SKColors.White) { Padding = (20, 12), Size = new(200, 64) };

    public Skin DropDown { get; init; } = new PlainSkin(SKColors.White) { Padding = (20, 12), Size = new(200, 64) };
}
