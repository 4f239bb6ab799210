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
        catch (BadHttpRequestException refusal)
        {
            context.Response.StatusCode = refusal.StatusCode;
        }
        catch (OperationCanceledException) when (context.RequestAborted.IsCancellationRequested)
        {
            // Whoever asked is gone.
        }
        catch (Exception failure)
        {
            log.LogError(failure, "A request failed.");
            if (!context.Response.HasStarted)
                context.Response.StatusCode = StatusCodes.Status500InternalServerError;
        }
        var route = (context.GetEndpoint() as RouteEndpoint)?.RoutePattern.RawText ?? "(unknown)";
        log.LogInformation("{Method} {Route} {Status} {Milliseconds:0} ms", context.Request.Method, route, context.Response.StatusCode, Stopwatch.GetElapsedTime(since).TotalMilliseconds);
    }
}
