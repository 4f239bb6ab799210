namespace Marivel.Core;

/// <summary>Finds variables by parts of their names, for testers.</summary>
public static partial class SaveManager
{
    /// <summary>The ids of all variables of a type, or of any, by path.</summary>
    public static Dictionary<string, string> GetAllVariablesKeys(Type? type = null)
    {
        var found = new Dictionary<string, string>();
        foreach (var variable in SaveScritableFile.Collections.Collections.SelectMany(each => each.GetListVariables()).Where(each => IsOf(each, type)))
            found.TryAdd(variable.FullPath, variable.StringIdVariable);
        return found;
    }

    /// <summary>Paths of variables that match by their own name or by their collection's, or by "collection:part of a name".</summary>
    public static List<string> GetPersistentVariableMatchWith(string key, bool coincideOnlyAtStart, Type? type = null)
    {
        var exact = key.Split(':') is [not "", _] parts ? parts : null;
        var found = new List<string>();
        foreach (var collection in SaveScritableFile.Collections.Collections)
        {
            if (exact is not null && !collection.NameCollection.Equals(exact[0], StringComparison.OrdinalIgnoreCase))
                continue;
            var wanted = exact?[1] ?? key;
            var whole = exact is null && Matches(collection.NameCollection, wanted);
            found.AddRange(
                from variable in collection.GetListVariables()
                where IsOf(variable, type) && (whole || Matches(variable.NameVariable, wanted))
                select variable.FullPath);
        }
        return found;

        bool Matches(string name, string part) => coincideOnlyAtStart
            ? name.StartsWith(part, StringComparison.OrdinalIgnoreCase)
            : name.Contains(part, StringComparison.OrdinalIgnoreCase);
    }

    private static bool IsOf(VariableBase variable, Type? type) => type is null || variable.DataType == type;
}
