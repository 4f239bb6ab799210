using System.Text.Json.Serialization;

namespace Marivel.Game.Rewards;

/// <summary>Another game of this family, as the web service tells of it.</summary>
/// <param name="Promotion">How much it is worth showing; 0 for those that are only listed.</param>
/// <param name="StoreIcon">The address of its icon.</param>
/// <param name="Banner">The address of a wide picture.</param>
/// <param name="Interstitial">The address of a picture for the whole window.</param>
/// <param name="Page">The address of the page where it can be had.</param>
public sealed record ZellGame(
    string Name,
    [property: JsonPropertyName("cross_promotion")] int Promotion,
    string StoreIcon,
    [property: JsonPropertyName("crossPromo")] string Banner,
    [property: JsonPropertyName("intersitial")] string Interstitial,
    [property: JsonPropertyName("androidLink")] string Page)
{
    /// <summary>Opens its page.</summary>
    /// <param name="report">What the player did, for the statistics.</param>
    public void Visit(string report)
    {
        Report(report);
        GoToWebsite.Open(Page);
    }

    public void Report(string happening) => MVAnalytics.Send(happening, new Dictionary<string, object> { ["Game Name"] = Name });
}
