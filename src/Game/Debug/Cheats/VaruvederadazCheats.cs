using Marivel.Game.Online;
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
        new CheatMethod("6C9C9D04-B4DB-47E5-8701-D0FB6A007882", "Run a cheat", RunCheat, IsInternal: true),
        new CheatMethod("BBA2DE0D-49D3-41B4-8624-6407988B71D5", "Subscribe a user to cheats system", SubscribeUser, IsInternal: true),
        new CheatMethod("FAAC838E-BC28-468F-9750-78F4275EDF6B", "Validate device to use cheats system", VerifyUser, IsInternal: true),
        new CheatMethod("E0CDC787-6BB0-4C13-9543-D3C2858D0830", "Download a snapshot by its number on the server", DownloadSnapshot, IsInternal: true),
        new CheatMethod("4EC3BB66-D2A3-46C4-B4E5-90176608AC5F", "Show touch points in screen. Param: With cross = true", ShowPointers, IsInternal: true),
        new CheatMethod("4ED13DC3-8578-436B-B207-66BEDFF9606B", "Open CCPA Popup", OpenCCPAPopup, IsInternal: true),
        new CheatMethod("F306C6F4-969E-459F-86F0-293556639FA0", "Open GDPR Popup", OpenGDPRPopup, IsInternal: true),
        new CheatMethod("B1C3A8D2-5E0F-4D0B-9B37-6E1E0D2B7A54", "Show the gifts of the accessibility day. Param: All rewards = true", OpenAccessibilityGifts, IsInternal: true));

    public static void OpenCheatsPopup()
    {
        Zell.PopUp.CloseAll();
        CheatsManager.OpenCheatsMenu();
    }

    public static void RunCheat(string cheat, string? parameter = null) => CheatsManager.CallZellCheat(cheat, parameter ?? "");

    /// <param name="email">A name alone is one of the studio's.</param>
    public static void SubscribeUser(string email)
    {
        var address = email.ToLowerInvariant();
        if (!address.Contains('@'))
            address += KeysFile.SupportAddress[KeysFile.SupportAddress.IndexOf('@')..];
        if (CloudUtils.IsValidEmail(address))
            CheatsManager.SubscribeMe(address);
        else
            CheatsManager.Tell($"SubscribeMe: Not subscribed (Invalid email address: {address})");
    }

    public static void VerifyUser(string key)
    {
        if (IsKey(key))
            CheatsManager.VerifyMe(key);
        else
            CheatsManager.Tell($"VerifyUser - Invalid key: {key}");
    }

    public static async void DownloadSnapshot(string key) =>
        CheatsManager.Tell(IsKey(key) ? await CheatsManager.DownloadSnapshot(int.Parse(key)) : $"DownloadSnapshot - Invalid key: {key}");

    public static void ShowPointers(bool withCross = false) => PointerInput.SetActive(PointerInput.Instance is not { Owner.Active: true }, !withCross);

    public static void OpenCCPAPopup() => Zell.PopUp.GetCCPAPopup();

    public static void OpenAccessibilityGifts(bool allRewards = true)
    {
        Zell.PopUp.CloseAll();
        Zell.PopUp.Open<AccesibilityPopup>(AccesibilityPopup.Name, prepare: gifts => gifts.SetupRewards(allRewards));
    }

    public static void OpenGDPRPopup() => Zell.PopUp.GetGDPRPopup();

    private static bool IsKey(string key) => key.Length == 6 && int.TryParse(key, out _);
}
