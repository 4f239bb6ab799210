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

    /// <summary>What is longer waits on the disk.</summary>
    private const int KeptInMemory = 256_000;

    /// <summary>Games wait for half of it.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(1);

    private readonly SemaphoreSlim turns = new(AtOnce);

    /// <summary>Whoever sends much waits for their own turns, and takes none from other households.</summary>
    private readonly PartitionedRateLimiter<HttpContext> own = PartitionedRateLimiter.Create<HttpContext, IPAddress>(static context =>
        RateLimitPartition.GetConcurrencyLimiter(RateLimits.Household(context), static _ => new ConcurrencyLimiterOptions { PermitLimit = AtOnce / 2, QueueLimit = int.MaxValue }));

    /// <summary>Receives all that is sent, still packed, before anybody takes a turn for it.</summary>
    public async Task InvokeAsync(HttpContext context, RequestDelegate next)
    {
        if (context.GetEndpoint()?.Metadata.GetMetadata<Mark>() is not null)
        {
            context.Request.EnableBuffering(KeptInMemory);
            await Receive(context);
            context.Request.Body.Position = 0;
        }
        await next(context);
    }

    /// <summary>Answers in turn; the answer leaves when the next one has begun.</summary>
    public async ValueTask<object?> Answer(EndpointFilterInvocationContext call, EndpointFilterDelegate next)
    {
        var context = call.HttpContext;
        var line = context.Response.Body;
        await using var answer = new FileBufferingWriteStream(KeptInMemory);
        using var ownTurn = await own.AcquireAsync(context, 1, context.RequestAborted);
        await turns.WaitAsync(context.RequestAborted);
        try
        {
            context.Response.Body = answer;
            await ((IResult)(await next(call))!).ExecuteAsync(context);
        }
        finally
        {
            context.Response.Body = line;
            turns.Release();
        }
        await answer.DrainBufferAsync(line, context.RequestAborted);
        return Results.Empty;
    }

    private static async Task Receive(HttpContext context)
    {
        using var patient = CancellationTokenSource.CreateLinkedTokenSource(context.RequestAborted);
        patient.CancelAfter(patience);
        try
        {
            await context.Request.Body.DrainAsync(patient.Token);
        }
        catch (OperationCanceledException) when (!context.RequestAborted.IsCancellationRequested)
        {
            throw new BadHttpRequestException("It came too slowly.", StatusCodes.Status408RequestTimeout);
        }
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
