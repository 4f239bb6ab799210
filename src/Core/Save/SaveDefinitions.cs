/*
 * Builds a fresh SaveController with definitions only and no player values. Load defines the rows
 * of the asset first, then the variables of each SaveFamily found. The order matters, since Define
 * refuses an id already taken: on a clash the row listed by hand stays.
 */
using System.Text.Json;
using static Marivel.Core.PersistentTypeData;

namespace Marivel.Core;

/// <summary>Joins the variables that are listed by hand with the families that follow from data.</summary>
internal static class SaveDefinitions
{
    public const string Asset = "SaveManager/CollectionsNew";

    public static SaveController Load()
    {
        var rows = Assets.Reload<List<JsonElement>>(Asset)
            ?? throw new InvalidDataException($"The save definitions '{Asset}' cannot be read. Without them nothing would ever be saved.");
        var definitions = new SaveController();
        foreach (var row in rows)
            Guard.Call(() => definitions.Define(row.Deserialize<SaveRow>(Assets.Options)!.Variable()));
        foreach (var family in Found.Each<SaveFamily>())
            Guard.Call(() => Join(family, definitions));
        return definitions;
    }

    /// <summary>
    /// Variables are defined while the sequence runs, so those before a failure stay defined.
    /// </summary>
    private static void Join(SaveFamily family, SaveController definitions)
    {
        foreach (var variable in family.Variables)
            definitions.Define(variable);
    }

    /// <summary>One variable of the list by hand.</summary>
    private sealed record SaveRow(
        string Path,
        TypeData Type,
        string? Default = null,
        Guid? Id = null,
        VarOwner Owner = VarOwner.SaveManagerCode,
        string Description = "")
    {
        public VariableBase Variable()
        {
            // "Shop:Visits" gives collection "Shop" and variable "Visits"; a path without a colon
            // throws here, inside the row's Guard.Call.
            var names = Path.Split(':');
            return new VariableBase(names[0], names[1], Type, Default, Id, Owner, Description);
        }
    }
}
