namespace Marivel.Core;

/// <summary>A label whose style is chosen by number. In the house it stands in a <see cref="WorldText"/>.</summary>
public sealed class LocalizeZellLetterformLabel : Label
{
    /// <summary>Its number in the <see cref="FontMaterialPack"/>.</summary>
    public int MaterialId
    {
        get;
        set
        {
            field = value;
            OnLocalize();
        }
    }

    /// <summary>Sets text and style anew.</summary>
    public void OnLocalize()
    {
        Style = FontMaterialPack.Usual.GetMaterial(MaterialId);
        Renew();
    }
}
