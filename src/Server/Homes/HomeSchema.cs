using GraphQL;
using Marivel.Server.Accounts;

namespace Marivel.Server.Homes;

/// <param name="Export">Part of the record, but nothing fills it.</param>
internal sealed record User(
    string Uid,
    string? Name,
    string? Email,
    string? DeviceId,
    string? Avatar,
    [property: OutputType(typeof(PackedHome.Text))] PackedHome? Raw,
    string? Export,
    int Revision);

internal sealed record NewUser(string? Name, string? Email, string? DeviceId);

internal sealed record UserData(string? Name, string? Email, string? DeviceId, string? Avatar, string Raw);

internal sealed class Query
{
    public static async Task<User?> Me(IResolveFieldContext context, [FromServices] Caller caller, [FromServices] HomeShelf shelf)
    {
        var wantsRaw = context.SubFields!.Values.Any(static field => field.Field.Name == "raw");
        return await shelf.Find(caller.Account.Id, wantsRaw);
    }
}

internal sealed class Mutation
{
    public static Task<bool> CreateUser(NewUser payload, [FromServices] Caller caller, [FromServices] HomeShelf shelf) => shelf.Create(caller.Account.Id, payload);

    public static Task<int> UpdateUser(UserData payload, int revision, [FromServices] Caller caller, [FromServices] HomeShelf shelf) =>
        shelf.Write(caller.Account.Id, payload, revision);

    public static Task<bool> ScheduleUserDelete(int days, [FromServices] Caller caller, [FromServices] HomeShelf shelf) => shelf.Delete(caller.Account.Id, days);
}
