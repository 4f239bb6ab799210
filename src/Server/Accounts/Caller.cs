using Marivel.Server.Safety;
using Microsoft.AspNetCore.Identity;

namespace Marivel.Server.Accounts;

/// <summary>Who asks. The token alone tells, and only as long as the account exists and its password is the same.</summary>
internal sealed class Caller(SignInManager<Account> signIn)
{
    private Account? account;

    public Account Account => account ?? throw new InvalidOperationException("Nobody has signed in.");

    public async Task<bool> IsKnown(HttpContext context) => (account ??= await signIn.ValidateSecurityStampAsync(context.User)) is not null;
}

internal static class CallerRoutes
{
    /// <summary>Refuses everybody without a valid token.</summary>
    public static TBuilder ForAccounts<TBuilder>(this TBuilder routes)
        where TBuilder : IEndpointConventionBuilder =>
        routes.Guarded(static async context => await context.RequestServices.GetRequiredService<Caller>().IsKnown(context) ? null : Results.Unauthorized());
}
