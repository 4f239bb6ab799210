using System.Text;
using Microsoft.AspNetCore.WebUtilities;

namespace Marivel.Server.Safety;

/// <summary>Looks at who asks before it takes in what they send. Endpoints' own filters come too late for that.</summary>
internal sealed class Threshold : IMiddleware
{
    public async Task InvokeAsync(HttpContext context, RequestDelegate next)
    {
        if (context.GetEndpoint()?.Metadata.GetMetadata<Guard>() is not { } guard || await guard.Refuse(context) is not { } refusal)
        {
            await next(context);
            return;
        }
        await refusal.ExecuteAsync(context);
        await context.Response.CompleteAsync();
        // Games look for the answer once they have sent all. None of it is kept.
        await context.InTime(context.Request.Body.DrainAsync);
    }

    public sealed record Guard(Func<HttpContext, Task<IResult?>> Refuse);
}

internal static class ThresholdRoutes
{
    /// <param name="refuse">Answers whoever may not come in; null lets them.</param>
    public static TBuilder Guarded<TBuilder>(this TBuilder routes, Func<HttpContext, Task<IResult?>> refuse)
        where TBuilder : IEndpointConventionBuilder => routes.WithMetadata(new Threshold.Guard(refuse));

    /// <summary>The beginning of what is sent, which stays there for whoever reads the whole.</summary>
    public static async Task<string> Peek(this HttpContext context, int length)
    {
        var body = context.Request.BodyReader;
        var sent = (await body.ReadAtLeastAsync(length, context.RequestAborted)).Buffer;
        var start = Encoding.UTF8.GetString(sent.Slice(0, Math.Min(length, sent.Length)));
        body.AdvanceTo(sent.Start);
        return start;
    }
}
