using System.Collections.Immutable;
using Marivel.Look.Rig;

namespace Marivel.Game.People;

/// <summary>Changes single layers of a body, over what is worn there: for looks that no recipe makes.</summary>
internal sealed class LayeredLook
{
    private const Parts Everything = Parts.Shown | Parts.Sprite | Parts.Color | Parts.Place;

    /// <summary>What each influence changes, and on which layers.</summary>
    private static readonly (string Layers, BodyConfigMask Influence, Parts Parts)[] rules =
    [
        ("Skin", BodyConfigMask.Skin, Parts.Shown | Parts.Color),
        ("Skin", BodyConfigMask.SkinMovable, Parts.Place),
        ("Skin", BodyConfigMask.SkinSprite, Parts.Sprite),
        ("Cloth", BodyConfigMask.Cloth, Everything),
        ("Cloth", BodyConfigMask.LayeredCloth, Everything),
        ("Cloth", BodyConfigMask.ClothLayeredPositionOnly, Parts.Place),
        ("Cloth", BodyConfigMask.ClothLayeredSpriteOnly, Parts.Sprite),
        ("Cloth", BodyConfigMask.ClothLayeredSortingOnly, Parts.Order),
        ("Hair", BodyConfigMask.Hair, Everything),
        ("Hair", BodyConfigMask.HairWithoutColor, Parts.Shown | Parts.Sprite | Parts.Place),
        ("Hair", BodyConfigMask.HairColor, Parts.Color),
        ("Item_", BodyConfigMask.Item, Parts.Sprite | Parts.Place | Parts.Scale),
        ("FaceDeco_", BodyConfigMask.FaceDeco, Parts.Sprite | Parts.Place),
        ("FaceDeco_", BodyConfigMask.FaceDecoColor, Parts.Color),
    ];

    private ImmutableDictionary<string, VisualConfigurationChunkData> layers = ImmutableDictionary<string, VisualConfigurationChunkData>.Empty;

    [Flags]
    private enum Parts
    {
        None = 0,
        Shown = 1,
        Sprite = 2,
        Color = 4,
        Place = 8,
        Scale = 16,
        Order = 32,
    }

    public void Apply(CharacterVisualConfigurationData look)
    {
        foreach (var chunk in look.ConfigurationChunks)
        {
            var layer = layers.GetValueOrDefault(chunk.TargetName) ?? new VisualConfigurationChunkData(chunk.TargetName, SKColors.White, null);
            var parts = ChangedBy(look.Influence, chunk);
            var sprite = look.Influence.HasFlag(BodyConfigMask.Naked) ? null : chunk.Sprite;
            layers = layers.SetItem(chunk.TargetName, layer with
            {
                Enabled = parts.HasFlag(Parts.Shown) ? chunk.Enabled : layer.Enabled,
                Sprite = parts.HasFlag(Parts.Sprite) ? sprite ?? new Cutout(chunk.TargetName, static _ => { }) : layer.Sprite,
                Color = parts.HasFlag(Parts.Color) ? chunk.Color : layer.Color,
                PositionOffSet = parts.HasFlag(Parts.Place) ? chunk.PositionOffSet : layer.PositionOffSet,
                RotationOffset = parts.HasFlag(Parts.Place) ? chunk.RotationOffset : layer.RotationOffset,
                LocalScale = parts.HasFlag(Parts.Scale) ? chunk.LocalScale : layer.LocalScale,
                SortingOrder = parts.HasFlag(Parts.Order) ? chunk.SortingOrder : layer.SortingOrder,
                ExtraObjects = [.. layer.ExtraObjects, .. chunk.ExtraObjects],
            });
        }
    }

    public void RemoveExtraObjects() => layers = layers.ToImmutableDictionary(static each => each.Key, static each => each.Value with { ExtraObjects = [] });

    /// <summary>What is seen of a body that wears this. The answer may be used on any thread.</summary>
    public Func<IEnumerable<Cutout>, IEnumerable<Cutout>> Over()
    {
        var changed = layers;
        return worn =>
        {
            var seen = worn.ToDictionary(static layer => layer.Layer);
            foreach (var (name, look) in changed)
            {
                var below = seen.GetValueOrDefault(name);
                seen[name] = new Cutout(name, canvas => Paint(canvas, look, below)) { Source = (look, below?.Source) };
            }
            return seen.Values;
        };
    }

    private static void Paint(SKCanvas canvas, VisualConfigurationChunkData look, Cutout? worn)
    {
        if (!look.Enabled)
            return;
        if (look.SortingOrder >= 0)
            look.Paint(canvas, worn);
        foreach (var extra in look.ExtraObjects)
            extra.Paint(canvas);
        if (look.SortingOrder < 0)
            look.Paint(canvas, worn);
    }

    private static Parts ChangedBy(BodyConfigMask influence, VisualConfigurationChunkData chunk)
    {
        var isCloth = influence.HasFlag(BodyConfigMask.Cloth) && chunk.TargetName.Contains("Cloth", StringComparison.Ordinal);
        if (isCloth && influence.HasFlag(BodyConfigMask.ClothHat))
            return chunk.TargetName.Contains("_hat_", StringComparison.Ordinal) ? Parts.Shown | Parts.Sprite | Parts.Place | Parts.Scale : Parts.None;
        // Layered clothes without a picture leave the layer alone.
        return rules
            .Where(rule => influence.HasFlag(rule.Influence) && chunk.TargetName.Contains(rule.Layers, StringComparison.Ordinal))
            .Where(rule => chunk.Sprite is not null || rule.Influence < BodyConfigMask.LayeredCloth || rule.Influence >= BodyConfigMask.ClothLayeredSortingOnly)
            .Aggregate(Parts.None, static (parts, rule) => parts | rule.Parts);
    }
}
