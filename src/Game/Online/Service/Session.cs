using System.Text.Json;
using System.Text.Json.Serialization;

namespace Marivel.Game.Online;

/// <summary>Somebody signed in, with what proves it. Lies in a file of its own that only the player can read.</summary>
internal sealed class Session(FirebaseUser user, Tokens tokens)
{
    private static readonly TimeSpan early = TimeSpan.FromMinutes(5);
    private readonly SemaphoreSlim renewing = new(1);
    private readonly Lock writing = new();
    private Kept? written;
    private volatile bool isOver;

    public FirebaseUser User { get; private set; } = user;

    private static string Place => Path.Combine(Device.Current.DataFolder, "account.json");

    public static Session? Load()
    {
        try
        {
            return new FileInfo(Place) is { Exists: true, Length: > 0 }
                && JsonSerializer.Deserialize<Kept>(File.ReadAllBytes(Place), JsonSerializerOptions.Web) is { User.Uid: not null, Tokens.RefreshToken: not null } kept
                ? new Session(kept.User, kept.Tokens)
                : null;
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"Who is signed in can't be read: {failure.GetType().Name}");
            return null;
        }
    }

    /// <summary>From now on nothing is asked in this person's name, also if the folder was closed for writing.</summary>
    public void End()
    {
        lock (writing)
        {
            isOver = true;
            try
            {
                // Where the folder lets no file go, or only a link to it, at least nothing is left in it.
                if (File.Exists(Place))
                    File.Open(Place, FileMode.Truncate).Dispose();
                File.Delete(Place);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Error($"Who was signed in can't be forgotten on disk: {failure.GetType().Name}");
            }
        }
    }

    /// <summary>Writes it down, unless it is there already or over. What finds no room on the disk is tried again after the next answer.</summary>
    public void Keep()
    {
        lock (writing)
        {
            var now = new Kept(User, tokens);
            if (isOver || now == written)
                return;
            try
            {
                SafeFile.WriteSecret(Place, JsonSerializer.Serialize(now, JsonSerializerOptions.Web));
                written = now;
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Error($"Who is signed in can't be kept yet: {failure.GetType().Name}");
            }
        }
    }

    /// <summary>The service changed who they are to it, or what proves it.</summary>
    public void Change(FirebaseUser? changed, Tokens renewed)
    {
        User = changed ?? User;
        tokens = renewed;
        Keep();
    }

    /// <summary>Asks the service for something in this person's name, with a fresh token where the old one has ended. Unauthorized means that they must sign in again.</summary>
    public Task<ServiceReply> Ask(string path, object body) => Task.Run(async () =>
    {
        var used = tokens;
        if (used.Ends - early < Device.Current.Clock.UtcNow && await Renew(used) is { } refusal)
            return refusal;
        used = tokens;
        var reply = await Post();
        // The machine's clock may be wrong.
        return !reply.IsUnauthorized ? reply : await Renew(used) ?? await Post();

        Task<ServiceReply> Post() => isOver ? Task.FromResult(ServiceReply.Cancelled) : ServiceCall.Post(path, body, tokens.AccessToken);
    });

    /// <summary>Null if there is a new token now.</summary>
    private async Task<ServiceReply?> Renew(Tokens old)
    {
        await renewing.WaitAsync();
        try
        {
            if (tokens != old)
                return null;
            var reply = await ServiceCall.Post("/auth/refresh", new { refreshToken = old.RefreshToken });
            if (reply.Read<Tokens>() is not { } renewed)
                return reply.Error == AuthError.None ? ServiceReply.None : reply;
            tokens = renewed.From(Device.Current.Clock.UtcNow);
            Keep();
            return null;
        }
        finally
        {
            renewing.Release();
        }
    }

    private sealed record Kept(FirebaseUser User, Tokens Tokens);
}

/// <param name="ExpiresIn">Seconds from the answer on.</param>
/// <param name="Ends">When the access token ends, by this machine's clock.</param>
internal sealed record Tokens([property: JsonRequired] string AccessToken, [property: JsonRequired] string RefreshToken, int ExpiresIn, DateTime Ends)
{
    public Tokens From(DateTime now) => this with { Ends = now.AddSeconds(ExpiresIn) };

    /// <summary>Never to be written anywhere by accident.</summary>
    public override string ToString() => nameof(Tokens);
}
