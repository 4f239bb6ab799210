namespace Marivel.Server.Safety;

/// <summary>Refuses what other web pages send, or any page in a player's browser could reach the server on their machine.</summary>
internal sealed class OwnOrigin(PublicAddress address, ILogger<OwnOrigin> log) : IMiddleware
{
    private bool isTold;

    public Task InvokeAsync(HttpContext context, RequestDelegate next)
    {
        var here = address.For(context);
        if (context.Request.Host.Host == here.Host && context.Request.Headers.Origin.All(origin => origin == PublicAddress.Origin(here)))
            return next(context);
        Tell(here.Host);
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }

    /// <summary>Once, for whoever has just set up a balancer: strangers ask for anything, all the time.</summary>
    private void Tell(string name)
    {
        if (Interlocked.Exchange(ref isTold, true))
            return;
        log.LogWarning(
            "Requests get 403 if they don't ask for '{Name}' or come from other web pages. If players do, set Address, and have the balancer pass on the name by which it was asked.",
            name);
    }
}
