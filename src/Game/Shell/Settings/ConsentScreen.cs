using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>Builds the questions about what may be done with what is known of the player.</summary>
internal static class ConsentScreen
{
    public static Control Make(string key, Action<bool> answer)
    {
        var screen = PopupScreen.Question(key, "Consent_Yes", "Consent_No");
        screen.FindAll<PushButton>(inactiveToo: true).Find(static each => each.Key == "Consent_Yes")?.Clicked.Add(() => answer(true));
        screen.FindAll<PushButton>(inactiveToo: true).Find(static each => each.Key == "Consent_No")?.Clicked.Add(() => answer(false));
        return screen;
    }
}

internal sealed class GDPRWindow() : NamedPopup("GDPR_OptOut", static () => ConsentScreen.Make("GDPR_OptOut", SetPrivacyPreferences.OptOutOfGDPR));

internal sealed class CCPAWindow() : NamedPopup("CCPA_OptOut", static () => ConsentScreen.Make("CCPA_OptOut", SetPrivacyPreferences.OptOutOfCCPA));

internal sealed class TrackingWindow() : NamedPopup("IOS14PopUp", static () => ConsentScreen.Make("Tracking", static _ => { }));
