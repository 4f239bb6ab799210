using GraphQL;
using GraphQL.Execution;
using GraphQLParser.AST;
using Marivel.Server.Letters;

namespace Marivel.Server.Homes;

/// <summary>
/// What a game asks about its home. It names one of the questions that the server has itself,
/// since any other could cost it hours. The text that comes along is not even read.
/// </summary>
internal sealed record Question(string? OperationName, Question.Values? Variables)
{
    private static readonly GraphQLDocument known = new GraphQLDocumentBuilder().Build(Wording.Embedded("User.graphql"));
    private static readonly HashSet<string> names = [.. known.Definitions.OfType<GraphQLOperationDefinition>().Select(static operation => operation.Name!.StringValue)];

    public bool IsKnown => OperationName is not null && names.Contains(OperationName);

    public ExecutionOptions Ask() => new() { Document = known, OperationName = OperationName, Variables = Variables?.All() };

    /// <summary>All that any of the questions takes.</summary>
    internal sealed record Values(int? Days, int? Revision, Payload? Payload)
    {
        public Inputs All() => new(Given(("days", Days), ("revision", Revision), ("payload", Payload?.All())));
    }

    internal sealed record Payload(string? Name, string? Email, string? DeviceId, string? Avatar, string? Raw)
    {
        public Dictionary<string, object?> All() => Given(("name", Name), ("email", Email), ("deviceId", DeviceId), ("avatar", Avatar), ("raw", Raw));
    }

    private static Dictionary<string, object?> Given(params IEnumerable<(string Name, object? Value)> all) =>
        all.Where(static each => each.Value is not null).ToDictionary(static each => each.Name, static each => each.Value);
}
