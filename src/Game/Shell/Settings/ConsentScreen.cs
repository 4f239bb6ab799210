using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>Builds the questions about what may be done with what is known of the player.</summary>
internal static class ConsentScreen
{
    public static Control Make(string key, Action<bool> answer)
    {
        var (yes, no) = (new PushButton("Consent_Yes") { OnClick = () => answer(true) }, new PushButton("Consent_No", Style.Plain) { OnClick = () => answer(false) });
        return PopupScreen.Question(key, yes, no);
    }
}

internal sealed class GDPRWindow() : NamedPopup("GDPR_OptOut", static () => ConsentScreen.Make("GDPR_OptOut", SetPrivacyPreferences.OptOutOfGDPR));

internal sealed class CCPAWindow() : NamedPopup("CCPA_OptOut", static () => ConsentScreen.Make("CCPA_OptOut", SetPrivacyPreferences.OptOutOfCCPA));

internal sealed class TrackingWindow() : NamedPopup("IOS14PopUp", static () => ConsentScreen.Make("Tracking", static _ => { }));
