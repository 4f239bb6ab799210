using System.Text.Json;
using GraphQL;
using GraphQL.Transport;
using GraphQL.Types;
using Marivel.Server.Accounts;
using Microsoft.Extensions.Diagnostics.HealthChecks;

namespace Marivel.Server.Homes;

/// <summary>The user service: saves and their revisions.</summary>
internal sealed class HomePaths : IPaths
{
    private const int LongestHealthCheck = 256;

    public void Map(IEndpointRouteBuilder routes) => routes.MapPost("/graphql", Answer);

    private static async Task<IResult> Answer(
        HttpContext context, Caller caller, HealthCheckService health, IDocumentExecuter<ISchema> executer, IGraphQLTextSerializer serializer, ILogger<HomePaths> log)
    {
        if (!await caller.IsKnown(context))
            return await IsHealthCheck(context.Request) ? await Health(health) : Results.Unauthorized();
        GraphQLRequest? request;
        try
        {
            request = await serializer.ReadAsync<GraphQLRequest>(context.Request.Body, context.RequestAborted);
        }
        catch (JsonException)
        {
            return Results.BadRequest();
        }
        var result = await executer.ExecuteAsync(new ExecutionOptions
        {
            Query = request?.Query,
            OperationName = request?.OperationName,
            Variables = request?.Variables,
            RequestServices = context.RequestServices,
            CancellationToken = context.RequestAborted,
            UnhandledExceptionDelegate = failure =>
            {
                log.LogError(failure.OriginalException, "A home could not be read or written.");
                return Task.CompletedTask;
            },
        });
        context.Response.ContentType = "application/json; charset=utf-8";
        await serializer.WriteAsync(context.Response.Body, result, context.RequestAborted);
        return Results.Empty;
    }

    private static async Task<bool> IsHealthCheck(HttpRequest request)
    {
        var start = new byte[LongestHealthCheck];
        var length = await request.Body.ReadAtLeastAsync(start, start.Length, throwOnEndOfStream: false, request.HttpContext.RequestAborted);
        try
        {
            return length < start.Length && JsonSerializer.Deserialize<HealthCheck>(start.AsSpan(..length), JsonSerializerOptions.Web)?.Service == "graphql_health_check";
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
}
