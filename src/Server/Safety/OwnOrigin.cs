namespace Marivel.Server.Safety;

/// <summary>Refuses what other web pages send, or any page in a player's browser could reach the server on their machine.</summary>
internal sealed class OwnOrigin(PublicAddress address) : IMiddleware
{
    public Task InvokeAsync(HttpContext context, RequestDelegate next)
    {
        var own = address.Value;
        var isOurs = context.Request.Host.Host == own.Host
            && context.Request.Headers.Origin.All(origin => Uri.TryCreate(origin, UriKind.Absolute, out var page) && page.GetLeftPart(UriPartial.Authority) == own.GetLeftPart(UriPartial.Authority));
        if (isOurs)
            return next(context);
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }
}
