namespace Marivel.Core;

/// <summary>Which part of the game defines a save variable.</summary>
public enum VarOwner
{
    System = 0,
    SaveManagerGUI = 1,
    SaveManagerCode = 2,
    InventoryManager = 3,
    Tutorial = 4,
    ActivitySystem = 5,
}
