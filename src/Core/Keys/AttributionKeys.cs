namespace Marivel.Core;

/// <summary>The tokens of the attribution service: one for the app and one for each event, by platform.</summary>
public static class AttributionKeys
{
    public static string Token_Android => KeysFile.Get();

    public static string Token_IOS => KeysFile.Get();

    public static string ItemPurchase_Android => KeysFile.Get();

    public static string ItemPurchase_IOS => KeysFile.Get();

    public static string AdPlacement_Android => KeysFile.Get();

    public static string AdPlacement_IOS => KeysFile.Get();

    public static string Level_Android => KeysFile.Get();

    public static string Level_IOS => KeysFile.Get();

    public static string IAP_Fail_Android => KeysFile.Get();

    public static string IAP_Fail_IOS => KeysFile.Get();

    public static string IAP_Purchase_Android => KeysFile.Get();

    public static string IAP_Purchase_IOS => KeysFile.Get();

    public static string Offerwall_AD_Android => KeysFile.Get();

    public static string Offerwall_AD_IOS => KeysFile.Get();

    public static string Rewarded_AD_Android => KeysFile.Get();

    public static string Rewarded_AD_IOS => KeysFile.Get();

    public static string FTUE_Android => KeysFile.Get();

    public static string FTUE_IOS => KeysFile.Get();

    public static string Tutorial_Completed_Android => KeysFile.Get();

    public static string Tutorial_Completed_IOS => KeysFile.Get();

    public static string Interstitial_Android => KeysFile.Get();

    public static string Interstitial_IOS => KeysFile.Get();

    public static string Ad_Revenue_Android => KeysFile.Get();

    public static string Ad_Revenue_IOS => KeysFile.Get();

    public static string Free_Subscription_Android => KeysFile.Get();

    public static string Free_Subscription_IOS => KeysFile.Get();

    public static string Subscription_Purchase_Android => KeysFile.Get();

    public static string Subscription_Purchase_IOS => KeysFile.Get();

    public static string SessionSecond_Android => KeysFile.Get();

    public static string SessionSecond_IOS => KeysFile.Get();

    public static string SessionFourth_Android => KeysFile.Get();

    public static string SessionFourth_IOS => KeysFile.Get();

    public static string SessionEight_Android => KeysFile.Get();

    public static string SessionEight_IOS => KeysFile.Get();

    public static string TotalMoments_Android => KeysFile.Get();

    public static string TotalMoments_IOS => KeysFile.Get();

    public static string Reach_Level_2_Android => KeysFile.Get();

    public static string Reach_Level_2_IOS => KeysFile.Get();

    public static string Reach_Level_4_Android => KeysFile.Get();

    public static string Reach_Level_4_IOS => KeysFile.Get();

    public static string Reach_Level_8_Android => KeysFile.Get();

    public static string Reach_Level_8_IOS => KeysFile.Get();
}
