using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Marivel.Game.Online;

/// <summary>Speaks with the user service, which keeps one record for each account.</summary>
public static class GraphqlServices
{
    private const string DeviceKey = "CloudDeviceId";
    private static readonly PerDevice<string> operations = new(static () => File.ReadAllText(Assets.File("Settings/User.graphql")));

    /// <summary>The record of whoever is signed in without the home in it; no user if there is no record.</summary>
    public static Task<GraphqlReply<User>> CurrentRevision() => Send<User>("CurrentRevision", new { }, "me");

    /// <summary>The whole record.</summary>
    public static Task<GraphqlReply<User>> CurrentUserQuery() => Send<User>("CurrentUser", new { }, "me");

    /// <summary>False if there is a record already.</summary>
    public static async Task<GraphqlReply<bool>> CreateUserMutation(FirebaseUser user) =>
        await Send<bool>("CreateUser", new { payload = new { name = NameOf(user), email = user.Email, deviceId = GetCloudDeviceId() } }, "createUser");

    /// <summary>Writes a home onto the revision that this device has seen, and answers the next one.</summary>
    public static Task<GraphqlReply<int>> ChangeUser(FirebaseUser user, string avatar, string raw, int revision) =>
        Send<int>("UpdateUser", new { payload = new { name = NameOf(user), email = user.Email, deviceId = GetCloudDeviceId(), avatar, raw }, revision }, "updateUser");

    public static Task<GraphqlReply<bool>> ScheduleUserDelete() => Send<bool>("ScheduleUserDelete", new { days = 0 }, "scheduleUserDelete");

    /// <summary>Names this installation in the records that it writes; made when first asked for.</summary>
    public static string GetCloudDeviceId()
    {
        var preferences = Device.Current.Preferences;
        if (preferences.GetText(DeviceKey) is { Length: > 0 } known)
            return known;
        var made = Convert.ToBase64String(Guid.NewGuid().ToByteArray()).Replace("=", "", StringComparison.Ordinal).Replace("+", "", StringComparison.Ordinal);
        preferences.Set(DeviceKey, made);
        return made;
    }

    /// <summary>For the next account it is another one.</summary>
    internal static void ForgetDevice() => Device.Current.Preferences.Delete(DeviceKey);

    private static string NameOf(FirebaseUser user) =>
        user.DisplayName is { Length: > 0 } name ? name : $"guest{new DateTimeOffset(Device.Current.Clock.UtcNow).ToUnixTimeSeconds()}";

    private static async Task<GraphqlReply<T>> Send<T>(string operation, object variables, string member)
    {
        Log.Info($"graphql: User.{operation}");
        var reply = await FirebaseManager.Ask("/graphql", new { query = operations.Value, operationName = operation, variables });
        if (reply.Read<Answer>() is not { } answer)
            return new(default, GraphqlReply.NoAnswer);
        if (answer.Errors is [var error, ..])
        {
            var code = error.Extensions?.Code ?? GraphqlReply.Refused;
            Log.Warning($"graphql: User.{operation} was refused: {code}");
            return new(default, code);
        }
        if (answer.Data is null || !answer.Data.TryGetPropertyValue(member, out var found))
            return new(default, GraphqlReply.Refused);
        return ServiceReply.TryRead<T>(found, out var data) ? new(data) : new(default, GraphqlReply.NoAnswer);
    }

    private sealed record Answer(JsonObject? Data, Fault[]? Errors);

    private readonly record struct Fault(Extensions? Extensions);

    private sealed record Extensions(string? Code);
}

/// <summary>An account's record.</summary>
/// <param name="DeviceId">The installation that wrote it last.</param>
/// <param name="Raw">The home, as <see cref="CloudData"/>; null before the first one.</param>
/// <param name="Revision">How often a home was written.</param>
public sealed record User(
    [property: JsonRequired] string Uid,
    string? Name,
    string? Email,
    string? DeviceId,
    string? Avatar,
    string? Raw,
    [property: JsonRequired] int Revision);

/// <param name="Error">Empty if it went well.</param>
public readonly record struct GraphqlReply<T>(T? Data, string Error = "")
{
    public bool IsFine => Error == "";
}

internal static class GraphqlReply
{
    public const string NoAnswer = "NO_ANSWER";
    public const string Refused = "REFUSED";

    /// <summary>Another device has written since.</summary>
    public const string Stale = "STALE";
}
