namespace Marivel.Server.Safety;

/// <summary>Refuses what other web pages send, or any page in a player's browser could reach the server on their machine.</summary>
internal sealed class OwnOrigin(PublicAddress address) : IMiddleware
{
    public Task InvokeAsync(HttpContext context, RequestDelegate next)
    {
        if (context.Request.Host.Host == address.Value.Host && context.Request.Headers.Origin.All(origin => origin == address.Origin))
            return next(context);
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }
}
