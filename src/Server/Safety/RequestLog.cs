using System.Diagnostics;

namespace Marivel.Server.Safety;

/// <summary>Notes what was asked by its route alone: paths and bodies hold what nobody else may read.</summary>
internal sealed class RequestLog(ILogger<RequestLog> log) : IMiddleware
{
    public async Task InvokeAsync(HttpContext context, RequestDelegate next)
    {
        var since = Stopwatch.GetTimestamp();
        try
        {
            await next(context);
        }
        catch (Exception failure) when (!context.Response.HasStarted)
        {
            context.Response.StatusCode = StatusOf(failure, context);
            if (context.Response.StatusCode == StatusCodes.Status500InternalServerError)
                log.LogError(failure, "A request failed.");
        }
        var route = (context.GetEndpoint() as RouteEndpoint)?.RoutePattern.RawText ?? "(unknown)";
        log.LogInformation("{Method} {Route} {Status} {Milliseconds:0} ms", context.Request.Method, route, context.Response.StatusCode, Stopwatch.GetElapsedTime(since).TotalMilliseconds);
    }

    private static int StatusOf(Exception failure, HttpContext context) => failure switch
    {
        BadHttpRequestException refusal => refusal.StatusCode,
        _ when context.RequestAborted.IsCancellationRequested => StatusCodes.Status499ClientClosedRequest,
        _ => StatusCodes.Status500InternalServerError,
    };
}
