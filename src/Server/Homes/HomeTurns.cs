using System.Net;
using System.Threading.RateLimiting;
using Marivel.Server.Safety;
using Microsoft.AspNetCore.Http.Metadata;
using Microsoft.AspNetCore.Mvc;
using Microsoft.AspNetCore.WebUtilities;

namespace Marivel.Server.Homes;

/// <summary>A home takes many times its packed length once it is read, so only a few are in memory at a time. Whoever sends or receives slowly keeps nobody waiting.</summary>
internal sealed class HomeTurns : IMiddleware
{
    public const int LongestHome = 8_000_000;
    private const int AtOnce = 4;

    /// <summary>How many homes of one household can be on their way: each takes memory and disk, also if it hardly moves.</summary>
    private const int OnTheirWay = 32;

    /// <summary>What is longer waits on the disk.</summary>
    private const int KeptInMemory = 256_000;

    private readonly Turns turns = new(AtOnce);

    private readonly PartitionedRateLimiter<HttpContext> ways = PartitionedRateLimiter.Create<HttpContext, IPAddress>(static context =>
        RateLimitPartition.GetConcurrencyLimiter(RateLimits.Household(context), static _ => new ConcurrencyLimiterOptions { PermitLimit = OnTheirWay, QueueLimit = int.MaxValue }));

    /// <summary>Whether somebody asks where whole homes come or go.</summary>
    public static bool IsMeant(HttpContext context) => context.GetEndpoint()?.Metadata.GetMetadata<Mark>() is not null;

    /// <summary>Receives all that is sent, still packed, before anybody takes a turn for it.</summary>
    public async Task InvokeAsync(HttpContext context, RequestDelegate next)
    {
        if (!IsMeant(context))
        {
            await next(context);
            return;
        }
        using var way = await ways.AcquireAsync(context, 1, context.RequestAborted);
        context.Request.EnableBuffering(KeptInMemory);
        await context.InTime(context.Request.Body.DrainAsync);
        context.Request.Body.Position = 0;
        await next(context);
    }

    /// <summary>Answers in turn; the answer leaves when the next one has begun.</summary>
    public async ValueTask<object?> Answer(EndpointFilterInvocationContext call, EndpointFilterDelegate next)
    {
        var context = call.HttpContext;
        var line = context.Response.Body;
        await using var answer = new FileBufferingWriteStream(KeptInMemory);
        using (await turns.Take(RateLimits.Household(context), context.RequestAborted))
        {
            context.Response.Body = answer;
            try
            {
                await ((IResult)(await next(call))!).ExecuteAsync(context);
            }
            finally
            {
                context.Response.Body = line;
            }
        }
        await context.InTime(stop => answer.DrainBufferAsync(line, stop));
        return Results.Empty;
    }

    public sealed class Mark : IRequestSizeLimitMetadata
    {
        public long? MaxRequestBodySize => LongestHome;
    }
}

internal static class HomeRoutes
{
    /// <summary>For paths on which whole homes come or go.</summary>
    public static TBuilder ForHomes<TBuilder>(this TBuilder routes)
        where TBuilder : IEndpointConventionBuilder =>
        routes.WithMetadata(new HomeTurns.Mark()).AddEndpointFilter(static (call, next) => call.HttpContext.RequestServices.GetRequiredService<HomeTurns>().Answer(call, next));
}
