namespace Marivel.Core;

/// <summary>Takes over the values of a save from before variables had ids.</summary>
internal static class OldSaveParser
{
    /// <summary>False when the text is no such save; nothing was taken over then.</summary>
    public static bool OnParse(string json, OldSave oldSaveCollection, SaveController into)
    {
        Log.Info("JSON:" + json);
        if (Json.Read<OldSave>(json) is not { } save)
            return false;
        Log.Info($"Save: {save}");
        foreach (var (collection, entry) in save.DataBase.Keys.Zip(save.DataBase.Values))
        {
            foreach (var (name, value) in entry?.Collection.Keys.Zip(entry.Collection.Values) ?? [])
            {
                if (collection is null || name is null || value is null)
                    continue;
                var known = oldSaveCollection.DataBase.Find(collection);
                if (known?.Collection.Find(name) is not { } target)
                    Log.Warning($"The {(known is null ? "Collection" : "Variable")} \"{collection}:{name}\" don't exist in NewCollection File (Or not parse Guid assigned)");
                else if (Guid.TryParse(target.IdData, out var id) && into.GetVariable(id) is not null)
                    into.SetVariableValue(id, value.DefaultData);
            }
        }
        return true;
    }
}
