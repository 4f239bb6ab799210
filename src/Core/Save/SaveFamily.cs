namespace Marivel.Core;

/// <summary>
/// Save variables that follow from data, such as one amount for each counted item. Every subclass of the game is found and
/// joined to the definitions when the game loads: deriving one in a subsystem's folder is all it takes.
/// </summary>
/// <param name="variables">Must follow from authored data alone, never from the save.</param>
public abstract class SaveFamily(Func<IEnumerable<VariableBase>> variables)
{
    internal IEnumerable<VariableBase> Variables => variables();
}
