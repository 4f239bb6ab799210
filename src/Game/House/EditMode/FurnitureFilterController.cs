using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>A line of chips that narrow a shelf down to pieces with their tags. With none chosen all are shown.</summary>
public sealed class FurnitureFilterController : ScrollList
{
    private readonly Chip all = new("Filter_All");
    private readonly (Chip Chip, ItemTag Tag)[] choices;

    public FurnitureFilterController(params ReadOnlySpan<(string Key, ItemTag Tag)> tags)
    {
        Across = true;
        Spacing = 12;
        Height = 64;
        all.SetSilently(true);
        all.Clicked.Add(TurnOffFilters);
        Add(all);
        choices = new (Chip, ItemTag)[tags.Length];
        for (var i = 0; i < tags.Length; i++)
        {
            choices[i] = (new Chip(tags[i].Key), tags[i].Tag);
            choices[i].Chip.Clicked.Add(Update);
            Add(choices[i].Chip);
        }
    }

    public Signal Changed { get; } = new();

    /// <summary>The chosen tags in their order on the shelf.</summary>
    public IReadOnlyList<ItemTag> GetFilter() => [.. choices.Where(static each => each.Chip.IsOn).Select(static each => each.Tag)];

    public void TurnOffFilters()
    {
        foreach (var (chip, _) in choices)
            chip.SetSilently(false);
        Update();
    }

    private void Update()
    {
        all.SetSilently(GetFilter().Count == 0);
        Changed.Raise();
    }
}
