using System.Text.Json;
using GraphQL;
using GraphQL.Types;
using Marivel.Server.Accounts;
using Marivel.Server.Safety;
using Microsoft.Extensions.Diagnostics.HealthChecks;

namespace Marivel.Server.Homes;

/// <summary>The user service: saves and their revisions.</summary>
internal sealed class HomePaths : IPaths
{
    private const int LongestHealthCheck = 256;

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapPost("/graphql", Answer).Guarded(Greet).ForHomes();
        routes.MapPost("/homes/kept", Keeps);
    }

    /// <summary>For who has logged out and still has their home there. An account's id is a secret that nobody else can guess.</summary>
    private static async Task<IResult> Keeps(Left left, HomeShelf shelf) => Results.Ok(new { isKept = await shelf.Keeps(left.Uid, left.Revision) });

    /// <summary>Who isn't signed in learns only whether the server is well.</summary>
    private static async Task<IResult?> Greet(HttpContext context)
    {
        var services = context.RequestServices;
        if (await services.GetRequiredService<Caller>().IsKnown(context))
            return null;
        return await IsHealthCheck(context) ? await Health(services.GetRequiredService<HealthCheckService>()) : Results.Unauthorized();
    }

    private static async Task<IResult> Answer(HttpContext context, IDocumentExecuter<ISchema> executer, IGraphQLTextSerializer serializer, ILogger<HomePaths> log)
    {
        if (await Read(context) is not { IsKnown: true } question)
            return Results.BadRequest();
        var options = question.Ask();
        options.RequestServices = context.RequestServices;
        options.CancellationToken = context.RequestAborted;
        options.UnhandledExceptionDelegate = failure =>
        {
            log.LogError("A home could not be read or written: {Failure}", failure.OriginalException.Kind);
            return Task.CompletedTask;
        };
        var result = await executer.ExecuteAsync(options);
        context.Response.ContentType = "application/json; charset=utf-8";
        await serializer.WriteAsync(context.Response.Body, result, context.RequestAborted);
        return Results.Empty;
    }

    private static async Task<Question?> Read(HttpContext context)
    {
        try
        {
            return await JsonSerializer.DeserializeAsync<Question>(context.Request.Body, JsonSerializerOptions.Web, context.RequestAborted);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static async Task<bool> IsHealthCheck(HttpContext context)
    {
        try
        {
            return JsonSerializer.Deserialize<HealthCheck>(await context.Peek(LongestHealthCheck), JsonSerializerOptions.Web)?.Service == "graphql_health_check";
        }
        catch (JsonException)
        {
            return false;
        }
    }

    private static async Task<IResult> Health(HealthCheckService health)
    {
        var report = await health.CheckHealthAsync();
        return Results.Json(new { status = report.Status.ToString() }, statusCode: report.Status == HealthStatus.Healthy ? 200 : 503);
    }

    private sealed record HealthCheck(string? Service);

    private sealed record Left(string Uid, int Revision);
}
