using Marivel.Look.Kit;

namespace Marivel.Game.People;

/// <summary>The colours beside hair and faces.</summary>
public sealed partial class CharacterCustomizationPopup
{
    private const int ColoursInSight = 8;

    /// <summary>Gives glasses and beards their own colour back.</summary>
    private Dye? undyed;

    /// <summary>Hair and what is worn in the face can be dyed.</summary>
    private ClothSelectionType? DyedType => CurrentClothType switch
    {
        ClothSelectionType.HairStyle => ClothSelectionType.HairColor,
        ClothSelectionType.FaceDeco => ClothSelectionType.FaceDecoColor,
        _ => null,
    };

    /// <summary>Shows the colours that the player owns.</summary>
    private void FillColours()
    {
        while (Colours.Children.FirstOrDefault() is { } old)
            old.DestroyNow();
        var natural = OutfitSlot.Of(ClothSelectionType.FaceDecoColor).Bare!;
        Colours.Add(undyed = new Dye(SKColors.White, natural) { OnClick = () => TakeDyeOff(natural), Children = { new Icon("close", 48) { Place = Place.Middle() } } });
        undyed.Active = CurrentClothType == ClothSelectionType.FaceDeco;
        foreach (var dye in sections[ClothSelectionType.HairColor].ClothConfigs)
        {
            var colour = MainCharacter.VisualConfiguration!.GetDataByName(dye.Name)!.ColorOf("Hair_c_back");
            Colours.Add(new Dye(colour, dye.Name) { OnClick = () => OnItemSelected(dye, ClothSelectionType.HairColor) });
        }
    }

    private void TakeDyeOff(string natural)
    {
        Shown.LoadConfigurationByName(natural, ClothSelectionType.FaceDecoColor);
        ShowWorn();
    }

    /// <summary>Marks the colour that is worn. A bare face has nothing to dye.</summary>
    private void ShowDye()
    {
        Colours.Active = DyedType is { } type && (type != ClothSelectionType.FaceDecoColor || HasDeco(Shown));
        if (DyedType is not { } dyed)
            return;
        // Where not all fit, a part of one shows that there are more.
        Colours.Spacing = Colours.Children.Count(static dye => dye.Active) > ColoursInSight ? 12 : 8;
        // All dyes bear the names of hair colours.
        var hair = OutfitSlot.Of(ClothSelectionType.HairColor).Prefix;
        var worn = Shown.GetEquipedConfiguration(dyed)?.ConfigurationName.Replace(OutfitSlot.Of(dyed).Prefix, hair, StringComparison.Ordinal);
        foreach (var dye in Colours.Children.OfType<Dye>())
            dye.SetSilently(dye.Name == worn);
    }
}
