namespace Marivel.Game.Items;

/// <summary>One currency of the player's, never negative.</summary>
/// <param name="variable">Its save variable in the collection "Currency".</param>
/// <param name="reset">What a balance that went wrong becomes.</param>
internal sealed class Balance(string variable, int reset)
{
    /// <summary>No balance and no price goes beyond it.</summary>
    public const int Most = 2_000_000_000;

    private readonly PerRun<int> flying = new(static () => 0);

    public VariableBase Variable => SaveManager.GetPersistentVariableBase(UICurrencyController.CurrencyCollectionName, variable)!;

    public int Value
    {
        get
        {
            if (Variable.GetValue<int>() < 0)
                Value = reset;
            return Variable.GetValue<int>();
        }
        set
        {
            Variable.SetValue(value < 0 ? reset : Math.Min(value, Most));
            SaveManager.WriteThisFrame();
        }
    }

    /// <summary>Writes down what nobody has changed yet, so that no later version can.</summary>
    /// <param name="isEarly">Whether the save began when a new purse still held what a reset leaves.</param>
    public void Keep(bool isEarly)
    {
        if (!Variable.Saved)
            Value = isEarly ? reset : Value;
    }

    /// <summary>What the counter shows: all but what is still on its way there.</summary>
    public int Shown => Math.Max(0, Value - flying.Value);

    public bool IsFlying => flying.Value != 0;

    /// <summary>Adds to the balance at once, and to what is shown when it lands.</summary>
    public void Receive(int amount)
    {
        Value = (int)Math.Min((long)Value + amount, Most);
        flying.Value += amount;
    }

    public void Land(int amount) => flying.Value -= amount;
}
