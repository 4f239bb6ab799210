using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Stores;

/// <summary>A step of the tutorial that leads through the shop. The shop tells what has opened and what can be clicked; each step answers what concerns it.</summary>
public interface IShopGuide
{
    /// <summary>The step.</summary>
    TutorialKeys Key { get; }

    /// <summary>What the player was told to look for in the shop, until they have it.</summary>
    WispItemData? Promised => null;

    /// <summary>The clothes can be seen.</summary>
    void OnClothingStoreTabOpened()
    {
    }

    /// <summary>The player came to another tab than that of the clothes, whose button this is.</summary>
    void MoveHandToClothesStore(Control button)
    {
    }

    /// <summary>The furniture can be seen, with the first beds among it.</summary>
    void ExecuteMiddleDialog()
    {
    }

    /// <summary>The cards of the first beds, one of which will be bought.</summary>
    void SetBedTransforms(IReadOnlyList<Control> beds)
    {
    }

    /// <summary>One of them was bought, brought and unwrapped. No window is left open below.</summary>
    void OnBedPurchased()
    {
    }

    /// <summary>A new offer of furniture has come.</summary>
    void OnRefreshComplete()
    {
    }

    /// <summary>The surprise store is open.</summary>
    void OnGachaStoreOpened()
    {
    }

    /// <summary>What was in a surprise box has been seen.</summary>
    void OnGachaBFDOver()
    {
    }

    /// <summary>Whether there is such a step that could begin.</summary>
    static bool IsThere(TutorialKeys step) => TutorialManager.CanTrigger(step) && Scenes.FindAll<IShopGuide>(inactiveToo: true).Exists(guide => guide.Key == step);

    static void Tell(Action<IShopGuide> what)
    {
        foreach (var guide in Scenes.FindAll<IShopGuide>(inactiveToo: true))
            what(guide);
    }
}
