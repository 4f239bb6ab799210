using Marivel.Game.Stores;

namespace Marivel.Game.Debug;

/// <summary>The cheats that would serve any game.</summary>
public static class VaruvederadazCheats
{
    public static CheatDefinition Definition { get; } = new(
        "9D99A232-12D2-4E5C-B411-698E98A24CE7",
        nameof(VaruvederadazCheats),
        "Contains the cheats for any Varuvederadaz based game",
        new CheatMethod("C6189084-7BD0-4E3C-9FCC-7B7E8B67E6C4", "ñShowQaTool: Snapshots, GodMode...", OpenCheatsPopup, IsInternal: true),
        new CheatMethod("4EC3BB66-D2A3-46C4-B4E5-90176608AC5F", "Show touch points in screen. Param: With cross = true", ShowPointers, IsInternal: true),
        new CheatMethod("4ED13DC3-8578-436B-B207-66BEDFF9606B", "Open CCPA Popup", OpenCCPAPopup, IsInternal: true),
        new CheatMethod("F306C6F4-969E-459F-86F0-293556639FA0", "Open GDPR Popup", OpenGDPRPopup, IsInternal: true),
        new CheatMethod("B1C3A8D2-5E0F-4D0B-9B37-6E1E0D2B7A54", "Show the gifts of the accessibility day. Param: All rewards = true", OpenAccessibilityGifts, IsInternal: true));

    public static void OpenCheatsPopup()
    {
        Zell.PopUp.CloseAll();
        CheatsManager.OpenCheatsMenu();
    }

    public static void ShowPointers(bool withCross = false) => PointerInput.SetActive(PointerInput.Instance is not { Owner.Active: true }, !withCross);

    public static void OpenCCPAPopup() => Zell.PopUp.GetCCPAPopup();

    public static void OpenAccessibilityGifts(bool allRewards = true)
    {
        Zell.PopUp.CloseAll();
        Zell.PopUp.Open<AccesibilityPopup>(AccesibilityPopup.Name, prepare: gifts => gifts.SetupRewards(allRewards));
    }

    public static void OpenGDPRPopup() => Zell.PopUp.GetGDPRPopup();
}
