using Marivel.Game.Items;

namespace Marivel.Game.Stores;

/// <summary>Finds special pieces without a sentence for the album, and sentences that are too long for it.</summary>
internal sealed class StoryCheck() : DataCheck(static () =>
    from item in WispItemsDatabase.GetAllItems()
    where item.ParentSet.ReadyForBuild && item.Rarity >= WispItemRarity.Epic
    let texts = Assets.Load<Dictionary<string, Dictionary<string, string>>>("texts/Pieces")?.GetValueOrDefault(item.StoryKey)
    where texts is null || texts.Values.Any(static text => text.Length > Longest)
    select $"texts/Pieces: {item.StoryKey} {(texts is null ? "is missing" : $"is longer than {Longest} characters")}.")
{
    private const int Longest = 70;
}
