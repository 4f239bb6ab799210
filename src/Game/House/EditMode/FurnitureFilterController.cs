using Marivel.Game.Items;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>A line of chips that narrow a shelf down to pieces with their tags. With none chosen all are shown.</summary>
public sealed class FurnitureFilterController : Control
{
    private readonly ScrollList line = new() { Across = true, Spacing = 12, Place = Place.Fill };
    private readonly Chip all = new("Filter_All");
    private readonly (Chip Chip, ItemTag Tag)[] choices;
    private readonly Button back, next;

    public FurnitureFilterController(params ReadOnlySpan<(string Key, ItemTag Tag)> tags)
    {
        Height = 64;
        all.SetSilently(true);
        all.Clicked.Add(TurnOffFilters);
        line.Add(all);
        choices = new (Chip, ItemTag)[tags.Length];
        for (var i = 0; i < tags.Length; i++)
        {
            choices[i] = (new Chip(tags[i].Key), tags[i].Tag);
            choices[i].Chip.Clicked.Add(Update);
            line.Add(choices[i].Chip);
        }
        line.Scrolled.Add(ShowArrows);
        Add(line);
        Add(back = Arrow("back", Place.On(0, 0.5f, 4), 0));
        Add(next = Arrow("next", Place.On(1, 0.5f, -4), tags.Length));
    }

    public Signal Changed { get; } = new();

    /// <summary>The chosen tags in their order on the shelf.</summary>
    public IReadOnlyList<ItemTag> GetFilter() => [.. choices.Where(static each => each.Chip.IsOn).Select(static each => each.Tag)];

    public void TurnOffFilters()
    {
        foreach (var (chip, _) in choices)
            chip.SetSilently(false);
        line.Offset = 0;
        Update();
    }

    protected override void Arrange()
    {
        base.Arrange();
        ShowArrows();
    }

    /// <summary>Rolls to the first or the last chip.</summary>
    private Button Arrow(string icon, Place place, int chip) => new($"Filter_{icon}")
    {
        Skin = Plates.Plain(SKColors.Transparent),
        Place = place,
        Width = 48,
        Height = 64,
        Padding = 0,
        IsForPointers = true,
        OnClick = () => line.ScrollTo(chip),
        Children = { new Icon(icon, 40, new Style(Palette.Ivory, Palette.Coral)) { Place = Place.Middle() } },
    };

    /// <summary>Only where there is more to see.</summary>
    private void ShowArrows()
    {
        Show(back, line.Offset > 1);
        Show(next, line.Rest > 1);

        static void Show(Button arrow, bool isShown)
        {
            arrow.Opacity = isShown ? 1 : 0;
            arrow.BlocksTouches = isShown;
        }
    }

    private void Update()
    {
        all.SetSilently(GetFilter().Count == 0);
        Changed.Raise();
    }
}
