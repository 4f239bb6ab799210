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

    private readonly SemaphoreSlim turns = new(AtOnce);

    /// <summary>Receives all that is sent, still packed, before anybody takes a turn for it.</summary>
    public async Task InvokeAsync(HttpContext context, RequestDelegate next)
    {
        if (context.GetEndpoint()?.Metadata.GetMetadata<Mark>() is not null)
        {
            context.Request.EnableBuffering(KeptInMemory);
            await context.Request.Body.DrainAsync(context.RequestAborted);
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
