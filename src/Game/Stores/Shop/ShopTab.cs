namespace Marivel.Game.Stores;

/// <summary>The shop's tabs. The numbers are part of what is kept, and others ask for tabs by them.</summary>
public enum EIAPCategory
{
    Currency = 0,
    Clothes = 1,
    SpecialDeals = 2,
    Furniture = 3,
    Materials = 4,
}

/// <summary>A tab of the shop. Deriving one in its folder is all it takes.</summary>
public abstract class ShopTab(EIAPCategory category, string icon, string key)
{
    public EIAPCategory Category => category;

    public string Icon => icon;

    public string Key => key;

    /// <summary>Whether a dot asks for attention.</summary>
    public virtual bool HasNews => false;

    /// <summary>What is seen while the tab is open; it learns so by becoming active.</summary>
    public abstract Control Make();
}
