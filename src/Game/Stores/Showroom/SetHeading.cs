using Marivel.Game.Items;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>The name of a set in its own colour, with a tag below it.</summary>
internal sealed class SetHeading : Column
{
    private const float Letter = 64;

    private readonly Label title = new(style: Letters.Title(Letter)) { OneLine = true, TextAlign = Align.Middle, Aligned = Align.Middle, MaxWidth = 440 };

    public SetHeading(Tag tag)
    {
        Add(title);
        Add(tag);
    }

    public void Show(WispSetData set)
    {
        title.Key = set.DataName;
        title.Style = Letters.Title(Letter, set.SectionAColor.Rich(0.85f));
    }
}
