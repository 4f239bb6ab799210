namespace Marivel.Game.Items;

/// <summary>One currency of the player's, never negative.</summary>
/// <param name="variable">Its save variable in the collection "Currency".</param>
/// <param name="reset">What a balance that went wrong becomes.</param>
internal sealed class Balance(string variable, int reset)
{
    /// <summary>No balance and no price goes beyond it.</summary>
    public const int Most = 2_000_000_000;

    public VariableBase Variable => SaveManager.GetPersistentVariableBase(UICurrencyController.CurrencyCollectionName, variable)!;

    public int Value
    {
        get
        {
            if (Variable.GetValue<int>() < 0)
                Value = reset;
            return Variable.GetValue<int>();
        }
        set => Variable.SetValue(value < 0 ? reset : Math.Min(value, Most));
    }
}
