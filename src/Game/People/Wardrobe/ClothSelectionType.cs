namespace Marivel.Game.People;

/// <summary>The places of an outfit, each with a tab in the closet.</summary>
public enum ClothSelectionType
{
    HairStyle = 0,
    HairColor = 1,
    Shirt = 2,
    Pants = 3,
    SkinColor = 4,
    Hat = 5,
    Item = 6,
    FaceDeco = 7,
    FaceDecoColor = 8,
}
