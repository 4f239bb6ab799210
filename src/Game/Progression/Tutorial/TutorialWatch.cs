using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Progression;

/// <summary>Sees what new players open, and counts how far they come. Buttons and windows know nothing of it.</summary>
internal sealed class TutorialWatch : Component
{
    private const string Store = "IAP_Container_Popup";
    private const int ClothesTab = 1;

    protected override void OnCreate() => PopupNavigationController.OnAnyPopupOpened.Add(OnOpened);

    private static void OnOpened()
    {
        switch (Zell.PopUp.Top?.ScreenName)
        {
            case EditModePopup.Name when TutorialManager.Triggered(TutorialKeys.ItemsPlacement):
                MVAnalytics.SendFunnelEvent("TG_EditRoom_Open_1");
                break;
            case EditModePopup.Name when TutorialManager.Triggered(TutorialKeys.BedPlacement):
                Funnel.Reach("TG_EditRoom_Open_2", 7);
                break;
            case CharacterCustomizationPopup.Name when TutorialManager.Triggered(TutorialKeys.BuyCloths):
                MVAnalytics.SendFunnelEvent("TG_EditChar_Enter");
                break;
            case Store when TutorialManager.Triggered(TutorialKeys.BuyCloths):
                (Zell.PopUp.Top as IHasTabs)?.ShowMenu(ClothesTab);
                MVAnalytics.SendFunnelEvent("TG_CurrencyShop_Enter");
                break;
        }
    }
}

internal sealed class TutorialPart() : ScenePart(static () => new SceneObject("Tutorial").With(new TutorialWatch()));
