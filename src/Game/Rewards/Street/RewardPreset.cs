using System.Text.Json.Serialization;
using Marivel.Game.Items;

namespace Marivel.Game.Rewards;

/// <summary>Something that may be found on the lawn.</summary>
/// <param name="DateModifierPreset">The calendar window in which it turns up; always if empty.</param>
/// <param name="IsCollectable">Whether somebody has to ask for it first.</param>
/// <param name="IsStoryWeight">Of these: whether it is found while they still do, or afterwards.</param>
internal sealed record RewardPreset(
    [property: JsonConverter(typeof(JsonStringEnumConverter))] eInventoryType InvetoryType,
    int ItemId,
    int Weight,
    IReadOnlyList<AmmountPreset> Ammounts,
    string DateModifierPreset = "",
    bool IsCollectable = false,
    bool IsStoryWeight = false)
{
    public bool IsInSeason => DateModifierPreset == ""
        || Assets.Load<NDateModifierPreset>($"{NDateModifierPreset.DataFolderName}/{DateModifierPreset}")?.TimeInRange(NTimeManager.CurrentTime) == true;
}

internal sealed record AmmountPreset(int Ammount, int Weight = 10);
