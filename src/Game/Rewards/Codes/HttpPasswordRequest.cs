using System.Text.RegularExpressions;
using Marivel.Game.Online;

namespace Marivel.Game.Rewards;

/// <summary>Asks the server about codes.</summary>
public static partial class HttpPasswordRequest
{
    private const string ClaimPath = "/api/claimV2/", FamilyPath = "/api/claim-reward";

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    /// <summary>What was typed may have parameters after the code.</summary>
    public static (string Code, string Parameters) Split(string typed) =>
        CodeAndParameters().Match(typed) is { Success: true } parts ? (parts.Groups[1].Value, parts.Groups[2].Value) : (typed, "");

    /// <summary>The parameters typed after a code, or null where there are none.</summary>
    public static List<string>? CleanParameters(string? parameter, out string cleanParameter)
    {
        cleanParameter = "";
        if (string.IsNullOrEmpty(parameter))
            return null;
        var fields = CsvReader.Parse(parameter).FirstOrDefault()?.ConvertAll(static field => field.Trim()) ?? [];
        cleanParameter = string.Join(',', fields);
        return fields;
    }

    /// <summary>Null without an answer that can be read. Whoever asks again gets the same present.</summary>
    public static Task<RewardResponse?> Claim(string code) => Ask(ClaimPath, new Dictionary<string, string>
    {
        ["uuid"] = Device.Current.Id,
        ["reward"] = Uri.EscapeDataString(code.ToLowerInvariant()),
    });

    /// <summary>The sibling game that knows a code which this one doesn't.</summary>
    public static async Task<string?> FindSibling(string code)
    {
        var answer = await Ask(FamilyPath, new Dictionary<string, string>
        {
            ["uuid"] = Device.Current.Id,
            ["reward"] = code,
            ["gameName"] = KeysFile.ProjectName,
        });
        return answer?.Game is { Length: > 0 } game && game != KeysFile.ProjectName ? game : null;
    }

    private static async Task<RewardResponse?> Ask(string path, Dictionary<string, string> form)
    {
        try
        {
            if (await WebService.Find() is not { } service)
                return null;
            var answer = await HttpRequestCore.Post(new Uri(service, path).AbsoluteUri, form).WaitAsync(patience);
            return answer.Error is null ? Json.Read<RewardResponse>(answer.Text) : null;
        }
        catch (TimeoutException)
        {
            return null;
        }
    }

    [GeneratedRegex(@"^([a-zA-ZñÑ0-9\-_@]*)\s+(.*)")]
    private static partial Regex CodeAndParameters();
}
