namespace Marivel.Core;

/// <summary>A save variable that is looked up by its names each time.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class CurrencyVariableContainer<T>(string collection, string varName)
{
    public T Variable
    {
        get => SaveManager.GetPersistentVariable<T>(collection, varName, default!);
        set => SaveManager.SetPersistentVariable(collection, varName, value);
    }
}
