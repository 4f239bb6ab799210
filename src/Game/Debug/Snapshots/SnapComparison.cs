namespace Marivel.Game.Debug;

/// <summary>The variables of a collection that differ between two saves, as text to be passed on.</summary>
public sealed record SnapComparison(string Collection, IReadOnlyList<SnapComparison.VarList> Variables)
{
    /// <summary>What has changed from one save to the next. Variables that only the first one holds are left out.</summary>
    /// <returns>Null if one of the texts is no save.</returns>
    public static IReadOnlyList<SnapComparison>? Between(string first, string second)
    {
        if (!UserValuesText.TryRead(first, out var one) || !UserValuesText.TryRead(second, out var other))
            return null;
        var before = one.ToDictionary(static each => each.IdVariable, static each => each.Value);
        return
        [
            .. from each in other
               let variable = SaveManager.GetPersistentVariableBase(each.IdVariable)
               where variable is not null
               let old = before.GetValueOrDefault(each.IdVariable, variable.DefaultValue)
               where old != each.Value
               group new VarList(each.IdVariable, variable.NameVariable, old, each.Value) by variable.FullPath.Split(':')[0] into collection
               select new SnapComparison(collection.Key, [.. collection]),
        ];
    }

    /// <param name="Val1">Its text in the first save.</param>
    public sealed record VarList(Guid IdVar, string Name, string? Val1, string? Val2, string OverValue = "", bool Included = true);
}
