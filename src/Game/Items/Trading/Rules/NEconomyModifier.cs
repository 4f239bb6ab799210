namespace Marivel.Game.Items;

/// <summary>While it holds, decides whether something is for sale and what it costs.</summary>
public sealed class NEconomyModifier
{
    public string Name { get; init; } = "";

    public bool Available { get; init; } = true;

    /// <summary>Whether the amount is added to the price instead of multiplying it.</summary>
    public bool CostAdditive { get; init; }

    /// <summary>The price is multiplied by this, or it is added. A rule that says nothing of it makes things free.</summary>
    public float CostAdditiveAmount { get; init; }

    /// <summary>For the slots of rotating stores.</summary>
    public float CostPriceMultiplier { get; init; } = 1;

    public NTimeModifier TimeLapse { get; init; } = new();

    /// <summary>All of these must hold.</summary>
    public IReadOnlyList<NewGenericVarInfo> Variables { get; init; } = [];

    public bool Evaluate(DateTime date) => TimeLapse.Evaluate(date) && Variables.All(variable => variable.Evaluate());

    /// <summary>Never below zero.</summary>
    public int GetPrice(int cost) =>
        (int)Math.Clamp(CostAdditive ? cost + CostAdditiveAmount : cost * CostAdditiveAmount, 0, Balance.Most);
}
