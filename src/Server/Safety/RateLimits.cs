using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;
using Marivel.Server.Accounts;
using Microsoft.AspNetCore.RateLimiting;

namespace Marivel.Server.Safety;

/// <summary>Keeps anybody from trying addresses and passwords in bulk. Each server counts for itself.</summary>
internal static class RateLimits
{
    private const string Attempts = "attempts";

    /// <summary>For paths that try an address or a password.</summary>
    public static TBuilder ForAttempts<TBuilder>(this TBuilder routes)
        where TBuilder : IEndpointConventionBuilder => routes.RequireRateLimiting(Attempts);

    public static void Configure(RateLimiterOptions options, ServerSettings settings)
    {
        options.GlobalLimiter = PartitionedRateLimiter.Create<HttpContext, IPAddress>(context => PerMinute(context, settings.RequestsPerMinute));
        options.AddPolicy(Attempts, context => PerMinute(context, settings.AttemptsPerMinute));
        options.OnRejected = static async (rejected, _) => await AccountError.TooManyAttempts.Answer.ExecuteAsync(rejected.HttpContext);
    }

    private static RateLimitPartition<IPAddress> PerMinute(HttpContext context, int times) => RateLimitPartition.GetTokenBucketLimiter(
        Household(context),
        _ => new TokenBucketRateLimiterOptions
        {
            TokenLimit = times,
            TokensPerPeriod = times,
            ReplenishmentPeriod = TimeSpan.FromMinutes(1),
        });

    /// <summary>A household has one address of the old kind, but 2^64 of the new one.</summary>
    public static IPAddress Household(HttpContext context)
    {
        var address = context.Connection.RemoteIpAddress ?? IPAddress.None;
        if (address.IsIPv4MappedToIPv6)
            return address.MapToIPv4();
        return address.AddressFamily == AddressFamily.InterNetworkV6 ? new IPAddress([.. address.GetAddressBytes()[..8], .. new byte[8]]) : address;
    }
}
