namespace Marivel.Game.Online;

/// <summary>What the buttons of the privacy choices do.</summary>
public static class SetPrivacyPreferences
{
    public static void EnableGDPRTracking() => Device.Current.Preferences.Set("GDPR_NonConsent", 0);

    public static void DisableGDPRTracking() => Device.Current.Preferences.Set("GDPR_NonConsent", 1);

    public static void EnableCCPATracking() => Device.Current.Preferences.Set("CCPA_NonConsent", 0);

    public static void DisableCCPATracking() => Device.Current.Preferences.Set("CCPA_NonConsent", 1);
}
