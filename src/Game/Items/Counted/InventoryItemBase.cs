namespace Marivel.Game.Items;

/// <summary>Something that the player owns in a countable amount: 0 is not owned. The amount is a save variable with the item's id.</summary>
public class InventoryItemBase
{
    /// <summary>That of its record.</summary>
    public eInventoryType Type { get; internal set; }

    public int Id { get; init; }

    /// <summary>Also part of the save variable's name.</summary>
    public required string ObjectName { get; init; }

    public string Description { get; init; } = "";

    /// <summary>Follows from the names where none is authored.</summary>
    public Guid SaveManagerId { get => field == Guid.Empty ? field = VariableBase.IdOf($"{Type}:{VariableCompositeName}") : field; init; }

    /// <summary>How many a player may hold, as far as stores are concerned; 1 marks a unique item.</summary>
    public int TopAmmountLimit { get; init; } = 1;

    public string VariableCompositeName => $"{Type}_{Id}_{ObjectName}";

    public int GetUnitsFromSaveManager() => SaveManager.GetPersistentVariable(SaveManagerId, 0);

    /// <summary>How many of them the player can part with.</summary>
    public virtual int Spare => GetUnitsFromSaveManager();

    public bool IsUnlocked() => GetUnitsFromSaveManager() != 0;

    /// <summary>The way in which everything countable is bought, given and taken.</summary>
    /// <param name="adition">May be negative; neither zero nor the limit stops the sum.</param>
    public void AddPersistent(int adition)
    {
        Add(adition);
        SaveManager.WriteThisFrame();
    }

    /// <inheritdoc cref="AddPersistent"/>
    protected virtual void Add(int adition) =>
        SaveManager.SetPersistentVariable(SaveManagerId, (int)Math.Clamp((long)GetUnitsFromSaveManager() + adition, int.MinValue, int.MaxValue));
}
