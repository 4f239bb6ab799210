using Marivel.Look.Art;

namespace Marivel.Game.Items;

/// <summary>What a set's screens and boxes look like: all of it is painted from five colours and three signs.</summary>
public sealed partial class WispSetData
{
    private static readonly Vector2 tiling = new(3.64f, 3.55f);
    private static readonly SKColor tint = new(0xFF, 0xFC, 0xF4, 0x38);

    private readonly SetLook? look;

    /// <summary>Of the header and the box.</summary>
    public SKColor SectionAColor => Section(0);

    /// <summary>Of the ground behind the pieces.</summary>
    public SKColor SectionBColor => Section(1);

    /// <summary>Of the pieces' cards.</summary>
    public SKColor SectionCColor => Section(2);

    /// <summary>Of the deals' border, and behind what is revealed.</summary>
    public SKColor SectionDColor => Section(3);

    /// <summary>Of the deals' ground.</summary>
    public SKColor SectionEColor => Section(4);

    /// <summary>Whether it would look odd at other times of the year.</summary>
    public bool IsOfSeason => DateModifier.HasGroups || look?.Signs.Contains(Emblem.Snow) == true;

    /// <summary>Null for a set that has no store of its own.</summary>
    public UIBackgroundData? BackgroundStore => Backdrop("Store", SectionAColor.Pale(0.45f), SectionAColor.Pale(0.2f));

    /// <summary>Behind what comes out of the set's box; null for the usual one.</summary>
    public UIBackgroundData? BackgroundBFD => Backdrop("BFD", SectionDColor, SectionDColor.Rich(0.45f));

    /// <summary>What the pictures of the set's own box begin with; null where its pieces come in the usual one.</summary>
    public string? OwnBox => SetType == WispSetType.Gacha ? $"{DataName.ToLowerInvariant()}-gift" : null;

    public Picture BoxTexture => GachaDeal_1;

    public Picture GachaDeal_1 => Boxes(1);

    public Picture GachaDeal_2 => Boxes(3);

    public Picture GachaDeal_3 => Boxes(5);

    /// <param name="tier">From 0 on.</param>
    public Picture DealOf(int tier) => tier switch
    {
        1 => GachaDeal_2,
        2 => GachaDeal_3,
        _ => GachaDeal_1,
    };

    private Picture Boxes(int count) => OwnBox is { } box ? Gifts.Boxes(count, box + "-closed") : Gifts.Boxes(count, [SectionAColor, SectionCColor, SectionDColor]);

    private SKColor Section(int number) => look?.Colors[number] ?? Palette.Coral;

    private UIBackgroundData? Backdrop(string use, SKColor top, SKColor bottom) =>
        look is null ? null : new UIBackgroundData($"{DataName}_{use}", "", tiling, bottom, top, tint) { Signs = look.Signs };

    private sealed class Backdrops() : FurtherBackdrops(static () =>
        WispItemsDatabase.Sets.SelectMany(static set => new[] { set.BackgroundStore, set.BackgroundBFD }).OfType<UIBackgroundData>());

    private sealed class Check() : DataCheck(static () =>
        from set in WispItemsDatabase.Sets
        where set.ReadyForBuild && set.look is not { Colors.Count: 5, Signs.Count: 3 }
        select $"sets: {set.DataName} needs five colours and three signs.");
}
