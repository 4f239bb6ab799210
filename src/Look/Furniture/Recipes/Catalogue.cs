using Marivel.Look.Drawing;

namespace Marivel.Look.Recipes;

/// <summary>Pieces that belong together. They are built anew each time they are asked for.</summary>
public sealed record StyleSet(string Name, string Title, Func<IReadOnlyList<Model>> Pieces, Wallpaper? Wallpaper = null, Floor? Floor = null);

/// <summary>Everything the shop sells. A new style set is one line here.</summary>
public static class Catalogue
{
    public static readonly IReadOnlyList<StyleSet> Sets =
    [
        new("honey", "Honey – cosy wood", () => Honey.All, Honey.Wallpaper, Honey.Floor),
        new("sorbet", "Sorbet – frozen fruit", () => Sorbet.All, Sorbet.Wallpaper, Sorbet.Floor),
        new("harbour", "Harbour – a house by the sea", () => Harbour.All, Harbour.Wallpaper, Harbour.Floor),
        new("jungle", "Jungle – a tent among big leaves", () => Jungle.All, Jungle.Wallpaper, Jungle.Floor),
        new("diner", "Diner – milkshakes and music", () => Diner.All, Diner.Wallpaper, Diner.Floor),
        new("library", "Library – old books, green lamps", () => Library.All, Library.Wallpaper, Library.Floor),
        new("bakery", "Bakery – everything is cake", () => Bakery.All, Bakery.Wallpaper, Bakery.Floor),
        new("blossom", "Blossom – a garden in spring", () => Blossom.All, Blossom.Wallpaper, Blossom.Floor),
        new("cabin", "Cabin – wool and logs", () => Cabin.All, Cabin.Wallpaper, Cabin.Floor),
        new("stargazer", "Stargazer – a night among planets", () => Stargazer.All, Stargazer.Wallpaper, Stargazer.Floor),
        new("castle", "Castle – a fairy-tale tower", () => Castle.All, Castle.Wallpaper, Castle.Floor),
        new("pumpkin", "Pumpkin – a cosy autumn night", () => Pumpkin.All, Pumpkin.Wallpaper, Pumpkin.Floor),
        new("reef", "Reef – a home under the sea", () => Reef.All, Reef.Wallpaper, Reef.Floor),
        new("garden", "Garden and street", () =>
        [
            Outdoors.Tree(Palette.Leaf, Palette.Coral, 0.9f, 2), Outdoors.Bush(Palette.Leaf, SKColors.White), Outdoors.Flowers(Palette.Coral), Outdoors.Fence(3), Outdoors.Bench(), Outdoors.Kennel(),
            Outdoors.Pond(), Outdoors.Parasol(), Outdoors.Mailbox(), Outdoors.LampPost(), Outdoors.Car(Palette.Coral), Outdoors.Car(Palette.Mint, "street-minty-car"),
        ]),
        new("event", "Things of the game's events", () => Events.All),
        new("date", "Keepsakes of evenings for two", () => Keepsakes.All),
    ];

    public static IReadOnlyList<Wallpaper> Wallpapers => [.. Surfaces.Wallpapers, .. Sets.Select(set => set.Wallpaper).OfType<Wallpaper>()];

    public static IReadOnlyList<Floor> Floors => [.. Surfaces.Floors, .. Sets.Select(set => set.Floor).OfType<Floor>()];

    /// <summary>A piece by its name; its own set is looked through first.</summary>
    public static Model Find(string name) =>
        Sets.OrderByDescending(set => name.StartsWith(set.Name, StringComparison.Ordinal))
            .SelectMany(set => set.Pieces()).FirstOrDefault(piece => piece.Name == name) ?? throw new KeyNotFoundException(name);
}
