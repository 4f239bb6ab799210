using Marivel.Look.Kit;

namespace Marivel.Game.People;

/// <summary>A button of the creation and the look that it gives.</summary>
public sealed record LookChoice(ClothSelectionType Type, string ConfigName, Toggle Button)
{
    /// <summary>Hair and skin that cost nothing.</summary>
    internal static LookChoice[] AllFree()
    {
        var wardrobe = ActorConfigurationHelper.GetConfigurationForActor(ActorConfigurationHelper.People)!;
        return
        [
            .. from row in Wardrobe.Rows
               where row.IsFree
               let slot = OutfitSlot.Of(row.Name)
               where slot.Type is ClothSelectionType.HairStyle or ClothSelectionType.HairColor or ClothSelectionType.SkinColor
               select new LookChoice(slot.Type, row.Name, slot.Type switch
               {
                   ClothSelectionType.HairStyle => new PictureCard(row.Id, row.Name),
                   ClothSelectionType.HairColor => new Dye(wardrobe.GetDataByName(row.Name)!.ColorOf("Hair_c_back"), row.Name),
                   _ => new Dye(wardrobe.GetDataByName(row.Name)!.ColorOf("Skin_head_c"), row.Name),
               }),
        ];
    }
}
