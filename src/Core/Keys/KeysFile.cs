using System.Runtime.CompilerServices;

namespace Marivel.Core;

/// <summary>What the product is called and where its outside services are; empty for a service that it does without.</summary>
public static class KeysFile
{
    public static string RateURL_IOS => Get();

    public static string RateURL_Android => Get();

    public static string RateURL_IOS_China => Get();

    public static string ProjectName => Get();

    public static string DefaultShareText => Get();

    public static string Ironsource_IOSNormal => Get();

    public static string Ironsource_AndroidNormal => Get();

    public static string Ironsource_IOSCoppa => Get();

    public static string Ironsource_AndroidCoppa => Get();

    public static string Admob_IOS => Get();

    public static string Admob_Android => Get();

    public static string Project_ID => Get();

    public static string ShareURL => Get();

    /// <summary>The game's number at the services for testers and for its sibling games.</summary>
    public static string IDGame => Get();

    public static string FirebaseURL => Get();

    public static string GoogleWebClientId => Get();

    /// <summary>Where accounts, homes and codes are kept; empty for a server of the player's own.</summary>
    public static string WebService => Get();

    public static string SupportAddress => Get();

    /// <summary>Where players find answers.</summary>
    public static string HelpURL => Get();

    internal static string Get([CallerMemberName] string key = "") =>
        Assets.Load<Dictionary<string, string>>("Settings/Keys")?.GetValueOrDefault(key) ?? "";
}
