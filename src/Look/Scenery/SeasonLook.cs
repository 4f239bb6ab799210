using Marivel.Look.Recipes;
using static Marivel.Look.Recipes.Palette;

namespace Marivel.Look.Scenery;

/// <summary>What a season does to the land and its plants. Crowns are those of the two common trees and of the one that blossoms.</summary>
public sealed record SeasonLook(string Name, SKColor Grass, SKColor Crown, SKColor OtherCrown, SKColor Blossom, SKColor Fruit)
{
    public static readonly SeasonLook Spring = new("spring", new(0xA6, 0xDB, 0x82), new(0x86, 0xCC, 0x70), new(0x74, 0xC4, 0x86), new(0xF9, 0xB4, 0xC0), Coral);

    public static readonly SeasonLook Summer = new("summer", new(0x9A, 0xD4, 0x72), new(0x72, 0xBE, 0x5C), new(0x5F, 0xB4, 0x78), new(0x8A, 0xCB, 0x62), Coral);

    public static readonly SeasonLook Autumn = new("autumn", new(0xCB, 0xD2, 0x7E), new(0xF4, 0xA8, 0x54), new(0xEB, 0xC8, 0x58), new(0xE4, 0x7C, 0x5E), new(0xD6, 0x4E, 0x46))
    {
        Wash = (new(0xF0, 0xC0, 0x70), 0.42f),
    };

    public static readonly SeasonLook Winter = new("winter", new(0xEC, 0xF4, 0xFA), Outdoors.Snow, Outdoors.Snow, Outdoors.Snow, Coral)
    {
        Wash = (new(0xF4, 0xF8, 0xFC), 0.72f),
        HasFlowers = false,
    };

    public static readonly SeasonLook[] All = [Spring, Summer, Autumn, Winter];

    private bool HasFlowers { get; init; } = true;

    /// <summary>What lies over the distant land, and how much of it.</summary>
    private (SKColor Colour, float Amount) Wash { get; init; }

    /// <summary>What the season lays over the view through a window; more of it if the sky is covered.</summary>
    public SKColor Haze(float clouds) => Tone.Mix(Wash.Colour, new(0xB8, 0xC4, 0xD4), clouds * 0.6f).Fade(Math.Max(Wash.Amount * 0.8f, clouds * 0.75f));

    public SKColor Far(SKColor land) => Tone.Mix(land, Wash.Colour, Wash.Amount);

    /// <summary>Leaves out what does not grow now.</summary>
    public Standing[] Grown(params Standing[] plants) => HasFlowers ? plants : [.. plants.Where(plant => plant.Model.Name != "garden-flowers")];
}
