using System.Text;

namespace Marivel.Core;

/// <summary>Collections of configuration keys with their values, from which authors make source text. Each collection is a namespace.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed record VarCheckerData(OrderedDictionary<string, OrderedDictionary<string, string>> Collections)
{
    public const string Comment = "//Warning: This script is generated automatically.\n//Any manual modifications will be overwritten.\n\n";

    /// <summary>What every product has.</summary>
    public static VarCheckerData BuiltIn => new(new OrderedDictionary<string, OrderedDictionary<string, string>>
    {
        [""] = Keys("RateURL_IOS", "RateURL_Android"),
        ["VaruVederadaz"] = Keys(
            "ProjectName", "DefaultShareText", "Ironsource_IOSNormal", "Ironsource_AndroidNormal", "Ironsource_IOSCoppa", "Ironsource_AndroidCoppa",
            "Admob_IOS", "Admob_Android", "Project_ID", "ShareURL", "IDGame"),
        ["Firebase"] = Keys("FirebaseURL", "GoogleWebClientId"),
        ["AdjustKeys"] = Keys([.. typeof(AttributionKeys).GetProperties().Select(static key => key.Name)]),
    });

    public static bool IsSystemVar(string collection, string key) => BuiltIn.GetStativVar(collection, key) is not null;

    public string? GetStativVar(string collection, string key) => Collections.GetValueOrDefault(collection)?.GetValueOrDefault(key);

    /// <summary>Adds the built-in collections and keys that another list lacks, each at its place.</summary>
    public static string UpdateJSON(VarCheckerData toCompare)
    {
        foreach (var (place, (name, keys)) in BuiltIn.Collections.Index())
        {
            if (!toCompare.Collections.TryGetValue(name, out var known))
                toCompare.Collections.Insert(Math.Min(place, toCompare.Collections.Count), name, known = []);
            foreach (var (line, (key, value)) in keys.Index())
            {
                if (!known.ContainsKey(key))
                    known.Insert(Math.Min(line, known.Count), key, value);
            }
        }
        return Json.Write(toCompare);
    }

    public string GenerateVarsFile()
    {
        var text = new StringBuilder(Comment);
        foreach (var (name, keys) in Collections.Where(static collection => collection.Value.Count > 0))
        {
            var indent = name == "" ? "" : "\t";
            if (name != "")
                text.Append($"namespace {name}\n{{\n");
            text.Append($"{indent}public static class KeysFile\n{indent}{{\n");
            foreach (var (key, value) in keys)
                text.Append($"{indent}\tpublic const string {key} = {Json.Write(value)};\n");
            text.Append(name == "" ? "}\n\n" : "\t}\n}\n\n");
        }
        return text.ToString();
    }

    private static OrderedDictionary<string, string> Keys(params IEnumerable<string> names) => new(names.Select(static name => KeyValuePair.Create(name, KeysFile.Get(name))));
}
