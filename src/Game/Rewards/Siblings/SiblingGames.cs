namespace Marivel.Game.Rewards;

/// <summary>The games of this family. The numbers are part of what is authored.</summary>
public enum InstalledAppEnum
{
    PocketBakery = 0,
    Marivel = 10,
    PaperHarbour = 20,
    MoonCats = 30,
}

/// <summary>Clothes for those who also have a sibling game.</summary>
/// <param name="RewardIds">The names of their products.</param>
public sealed record CrossPromoRedeemData(InstalledAppEnum App, IReadOnlyList<string> RewardIds);

/// <summary>Finds the sibling games on this machine.</summary>
public static class GetAppInfo
{
    private const string TestersList = "InstalledApps";

    /// <summary>No desktop tells what else is installed, so none is; testers can list some by name.</summary>
    public static bool CheckInstalledApp(InstalledAppEnum app) =>
        Device.Current.Debug && Device.Current.Preferences.GetText(TestersList).Split(',').Contains(app.ToString());
}
