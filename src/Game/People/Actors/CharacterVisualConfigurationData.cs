using Marivel.Look.People;
using Marivel.Look.Pets;
using Marivel.Look.Rig;

namespace Marivel.Game.People;

/// <summary>A look for part of a body, such as a shirt or a hair colour, or all of a pet's.</summary>
public sealed class CharacterVisualConfigurationData
{
    private readonly Lazy<IReadOnlyList<VisualConfigurationChunkData>> chunks;

    /// <summary>A look that no recipe makes: it changes single layers, over what is worn there.</summary>
    public CharacterVisualConfigurationData(int id, string name, BodyConfigMask influence, IReadOnlyList<VisualConfigurationChunkData> chunks)
        : this(id, name, influence, () => chunks) => IsLayered = true;

    private CharacterVisualConfigurationData(int id, string name, BodyConfigMask influence, Func<IEnumerable<VisualConfigurationChunkData>> cut)
    {
        Id = id;
        ConfigurationName = name;
        Influence = influence;
        chunks = new Lazy<IReadOnlyList<VisualConfigurationChunkData>>(() => [.. cut()]);
    }

    /// <summary>Stands for it in saved outfits.</summary>
    public int Id { get; }

    public string ConfigurationName { get; }

    public BodyConfigMask Influence { get; }

    /// <summary>The layers that it dresses or colours.</summary>
    public IReadOnlyList<VisualConfigurationChunkData> ConfigurationChunks => chunks.Value;

    internal bool IsLayered { get; }

    /// <summary>What a pet looks like; null for people's things.</summary>
    internal (Species Kind, Coat Coat)? Pet { get; private init; }

    /// <summary>Of the first layer whose name contains this; white where there is none.</summary>
    public SKColor ColorOf(string layer) =>
        ConfigurationChunks.FirstOrDefault(chunk => chunk.TargetName.Contains(layer, StringComparison.Ordinal))?.Color ?? SKColors.White;

    internal static CharacterVisualConfigurationData Of(int id, Garment garment) => garment switch
    {
        HairColor dye => Colouring(id, dye.Name, BodyConfigMask.HairColor, dye.Color, "Hair_c_back", "Hair_c_front"),
        SkinColor skin => Colouring(id, skin.Name, BodyConfigMask.Skin, skin.Color, SkinLayers()),
        HairStyle => Sewn(id, garment, BodyConfigMask.HairWithoutColor, "Hair"),
        HatRecipe => Sewn(id, garment, BodyConfigMask.Cloth | BodyConfigMask.ClothHat, "Cloth_hat"),
        ItemRecipe => Sewn(id, garment, BodyConfigMask.Item, "Item"),
        FaceDecoRecipe => Sewn(id, garment, BodyConfigMask.FaceDeco, "FaceDeco"),
        _ => Sewn(id, garment, BodyConfigMask.Cloth, "Cloth"),
    };

    internal static CharacterVisualConfigurationData OfDeco(int id, HairColor dye) =>
        Colouring(id, dye.DecoName, BodyConfigMask.FaceDecoColor, dye.Color, "FaceDeco_c_front");

    /// <summary>Glasses keep their own colour, and a beard that of the hair.</summary>
    internal static CharacterVisualConfigurationData Undyed(OutfitSlot slot) => new(slot.DefaultConfiguration, slot.Bare!, BodyConfigMask.FaceDecoColor, static () => []);

    internal static CharacterVisualConfigurationData Of(int id, string name, Species kind, Coat coat)
    {
        return new(id, name, BodyConfigMask.Sprite, Cut) { Pet = (kind, coat) };

        IEnumerable<VisualConfigurationChunkData> Cut() =>
            new PetPainter(kind, coat).Cutouts("Sit", Side.Front).Select(static part => new VisualConfigurationChunkData(part.Layer, SKColors.White, part));
    }

    /// <summary>Something that is worn over an outfit, and never saved with it.</summary>
    internal static CharacterVisualConfigurationData Of(Costume costume)
    {
        var piece = new Cutout(costume.Layer, costume.Paint) { Source = costume };
        var chunk = costume.Replaces
            ? new VisualConfigurationChunkData(costume.Layer, SKColors.White, piece)
            : new VisualConfigurationChunkData(costume.Layer, SKColors.White, null) { ExtraObjects = [new(SKColors.White, piece)], SortingOrder = costume.IsBehind ? -1 : 1 };
        return new(0, costume.Name, BodyConfigMask.LayeredCloth | BodyConfigMask.ClothLayeredSortingOnly, [chunk]);
    }

    private static CharacterVisualConfigurationData Colouring(int id, string name, BodyConfigMask influence, string color, params string[] layers) =>
        new(id, name, influence, () => layers.Select(layer => new VisualConfigurationChunkData(layer, SKColor.Parse(color), null)));

    private static string[] SkinLayers() =>
        [.. new Person().Dress(Side.Front).Cutouts.Select(static part => part.Layer).Where(static layer => layer.StartsWith("Skin", StringComparison.Ordinal))];

    /// <summary>What somebody without clothes gets from it.</summary>
    private static CharacterVisualConfigurationData Sewn(int id, Garment garment, BodyConfigMask influence, string layers) => new(id, garment.Name, influence, () =>
        new Person().Wear(garment).Dress(Side.Front).Cutouts.Where(part => part.Layer.StartsWith(layers, StringComparison.Ordinal))
            .Select(static part => new VisualConfigurationChunkData(part.Layer, SKColors.White, part)));
}
