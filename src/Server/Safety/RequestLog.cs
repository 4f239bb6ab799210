using System.Diagnostics;
using Npgsql;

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
        catch (Exception failure)
        {
            var status = StatusOf(failure, context);
            if (status == StatusCodes.Status500InternalServerError)
                log.LogError("A request failed: {Failure}", failure.Kind);
            if (context.Response.HasStarted)
                context.Abort();
            else
                context.Response.StatusCode = status;
        }
        var route = (context.GetEndpoint() as RouteEndpoint)?.RoutePattern.RawText ?? "(unknown)";
        log.LogInformation(
            "{Method} {Route} {Status} {Milliseconds:0} ms",
            context.Request.Method,
            route,
            context.Response.StatusCode,
            Stopwatch.GetElapsedTime(since).TotalMilliseconds);
    }

    private static int StatusOf(Exception failure, HttpContext context) => failure switch
    {
        BadHttpRequestException refusal => refusal.StatusCode,
        // Something else than it says is packed in it, or too many fields.
        InvalidDataException => StatusCodes.Status400BadRequest,
        InvalidOperationException when !IsUnicode(context.Request) => StatusCodes.Status400BadRequest,
        _ when failure.GetBaseException() is PostgresException { SqlState: PostgresErrorCodes.CharacterNotInRepertoire } => StatusCodes.Status400BadRequest,
        _ when context.RequestAborted.IsCancellationRequested => StatusCodes.Status499ClientClosedRequest,
        _ => StatusCodes.Status500InternalServerError,
    };

    private static bool IsUnicode(HttpRequest request) =>
        request.GetTypedHeaders().ContentType is not { Charset: { Length: > 0 } charset } || charset.Equals("utf-8", StringComparison.OrdinalIgnoreCase);
}
