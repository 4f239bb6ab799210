using Marivel.Game.Items;
using Marivel.Game.People;

namespace Marivel.Game.Stores;

/// <summary>Shows what everybody was given on the day of accessibility awareness, and has owned ever since. Only testers open it.</summary>
public sealed class AccesibilityPopup() : GiftsPopup("Accessibility_Title", "Accessibility_Text", Palette.Azure, Palette.Sunny)
{
    public const string Name = "AccesibilityPopup";

    /// <summary>Things to carry and to wear on the head, which come before the shirts.</summary>
    private const int Aids = 3;

    private List<string> rewards = [.. GivenClothes.OfAwarenessDay];

    internal override IReadOnlyList<ProductObject> Shown => [.. rewards.Select(static name => TradingManager.TradingObject.GetProductByName(name, out _)).OfType<ProductObject>()];

    internal override IReadOnlyList<ProductObject> Given => Shown;

    /// <param name="allRewards">Or only the shirts.</param>
    public void SetupRewards(bool allRewards)
    {
        if (!allRewards)
            rewards = [.. rewards.Skip(Aids)];
    }

    internal static Control Make() => Make(new AccesibilityPopup());
}

internal sealed class AccesibilityWindow() : TestersPopup(AccesibilityPopup.Name, AccesibilityPopup.Make);
