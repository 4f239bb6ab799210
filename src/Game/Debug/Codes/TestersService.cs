using Marivel.Game.Online;

namespace Marivel.Game.Debug;

/// <summary>Asks the server for what only testers get. The device proves itself with the token for its key.</summary>
internal static class TestersService
{
    private const string EnrolledKey = "dUIToServer", TokenKey = "dUIToServerToken";

    public static IReadOnlyList<string> LastingPreferences { get; } = [EnrolledKey, TokenKey];

    /// <summary>Whether the server knows this device.</summary>
    public static bool IsEnrolled
    {
        get => Preferences.GetInt(EnrolledKey) == 1;
        set => Preferences.Set(EnrolledKey, value ? 1 : 0);
    }

    public static string Token
    {
        get => Preferences.GetText(TokenKey);
        set => Preferences.Set(TokenKey, value);
    }

    private static Preferences Preferences => Device.Current.Preferences;

    /// <summary>For calls that need a verified device. The server looks at who asks before it takes the rest.</summary>
    public static Task<Response<T>?> AskVerified<T>(string path, params IEnumerable<(string Name, string Value)> fields) =>
        Ask<T>(path, [("deviceUniqueIdentifier", Device.Current.Id), ("token", Token), .. fields]);

    /// <returns>Null without an answer that can be read.</returns>
    public static async Task<Response<T>?> Ask<T>(string path, params IEnumerable<(string Name, string Value)> fields)
    {
        if (await WebService.Find() is not { } service)
            return null;
        var form = fields.Append(("idGame", KeysFile.IDGame)).ToDictionary();
        var answer = await HttpRequestCore.Post(new Uri(service, $"/api/survey/{path}").AbsoluteUri, form);
        return answer.Error is null ? Json.Read<Response<T>>(answer.Text) : null;
    }
}

/// <param name="Success">0 if it was refused.</param>
/// <param name="Message">What was asked for.</param>
internal sealed record Response<T>(int Success, string? Reply, T? Message);
