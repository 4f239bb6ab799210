/*
 * Replaces a forgotten password in three requests. Ask mails a link with the account's id and a
 * reset code from Identity, Show checks the code and answers with a form, and Save sets the
 * password. Nothing is remembered between them: id, code and language travel in the link and then
 * in hidden fields. In Save, Prove must run before ResetPasswordAsync, whose save also writes what
 * Prove has changed.
 */
using Marivel.Server.Letters;
using Marivel.Server.Safety;
using Marivel.Server.Storage;
using Microsoft.AspNetCore.Identity;
using Microsoft.EntityFrameworkCore;

namespace Marivel.Server.Accounts;

/// <summary>A forgotten password: a letter with a link, and the page behind it.</summary>
internal sealed class ResetPaths : IPaths
{
    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapPost("/auth/reset", Ask).ForAttempts();
        routes.MapGet("/reset", Show).ForAttempts();
        routes.MapPost("/reset", Save).ForAttempts();
    }

    private static async Task<IResult> Ask(Forgotten forgotten, HttpContext context, UserManager<Account> accounts, ResetLetters letters, PublicAddress address)
    {
        if (forgotten.Email is null or "")
            return AccountError.MissingEmail.Answer;
        if (!Credentials.IsAddress(forgotten.Email))
            return AccountError.InvalidEmail.Answer;
        if (await accounts.FindByEmailAsync(forgotten.Email) is not { } account)
            return AccountError.UserNotFound.Answer;
        var wording = Wording.For(context.Request);
        // The code may hold characters that mean something else in a query: a bare + would be read
        // back as a space, so "a+b" has to travel as "a%2Bb".
        var code = Uri.EscapeDataString(await accounts.GeneratePasswordResetTokenAsync(account));
        var link = new Uri(address.For(context), $"/reset?account={account.Id}&code={code}&language={wording.Language}");
        var letter = Page.Letter(wording, account.Email!, "Letter_Reset", link.AbsoluteUri, $"""
            <a href="{Page.Escape(link.AbsoluteUri)}">{Page.Escape(wording["Letter_ResetButton"])}</a>
            """);
        // Within a minute of the last letter Send doesn't mail this one, but returns how the
        // earlier one went.
        return Results.Ok(new { mailed = await letters.Send(letter, account) });
    }

    private static async Task<IResult> Show(string account, string code, string? language, HttpContext context, UserManager<Account> accounts)
    {
        var wording = Wording.In(language);
        // Provider and purpose must be those that GeneratePasswordResetTokenAsync uses, or good
        // codes would fail. Checking doesn't use the code up, so Save can still spend it.
        var isGood = await accounts.FindByIdAsync(account) is { } known
            && await accounts.VerifyUserTokenAsync(known, accounts.Options.Tokens.PasswordResetTokenProvider, UserManager<Account>.ResetPasswordTokenPurpose, code);
        return isGood ? Form(context, wording, account, code) : Old(context, wording);
    }

    private static async Task<IResult> Save(HttpContext context, UserManager<Account> accounts, AccountBook book, Database database)
    {
        var form = await context.ReadForm();
        // Interpolation turns a missing field into "" instead of null; an empty id then finds no
        // account and ends at the page for old links.
        var (id, code, password, wording) = ($"{form["account"]}", $"{form["code"]}", $"{form["password"]}", Wording.In(form["language"]));
        if (await accounts.FindByIdAsync(id) is not { } account)
            return Old(context, wording);
        // This only changes tracked objects. ResetPasswordAsync checks the code, then the
        // password, and saves last, so with a bad code or a short password none of it reaches the
        // database.
        var unlinked = await Prove(account, database);
        var result = await accounts.ResetPasswordAsync(account, code, password);
        // The code was accepted if the length is what failed, and it isn't spent yet, so the form
        // can carry it again.
        if (result.Errors.Any(static error => error.Code == nameof(IdentityErrorDescriber.PasswordTooShort)))
            return Form(context, wording, id, code, isWrong: true);
        // The first of two clicks changes the security stamp, which makes the code fail for the
        // second. That one still counts as done if the password it brings is now the account's.
        if (!result.Succeeded && !await IsSaved(id, password, accounts, book, database))
            return Old(context, wording);
        var note = unlinked > 0 ? $"<p>{Page.Escape(wording["Reset_Unlinked"])}</p>" : "";
        return Answer(context, wording, "Reset_DoneTitle", $"<p>{Page.Escape(wording["Reset_Done"])}</p>{note}");
    }

    /// <summary>
    /// The first letter that is followed proves whose address it is.
    /// Before that, anybody may have signed up with it and linked an account of their own. All is saved with the new password.
    /// </summary>
    private static async Task<int> Prove(Account account, Database database)
    {
        // Ends a lockout from wrong passwords, and lets the next letter go out without the
        // minute's pause.
        account.LockoutEnd = null;
        account.LetterAt = null;
        if (account.EmailConfirmed)
            return 0;
        account.EmailConfirmed = true;
        // Loaded and marked rather than deleted by ExecuteDeleteAsync, which would act at once,
        // even if the code then turns out bad. An unconfirmed account with two logins gives 2; a
        // confirmed one has returned 0 above and keeps its logins.
        var linked = await database.UserLogins.Where(login => login.UserId == account.Id).ToListAsync();
        database.UserLogins.RemoveRange(linked);
        return linked.Count;
    }

    /// <summary>Whoever clicks twice is shown only the second answer, when their password is saved already.</summary>
    private static async Task<bool> IsSaved(string id, string password, UserManager<Account> accounts, AccountBook book, Database database)
    {
        // A letter that is no longer good proves nothing, and the next change would save all that it had.
        database.ChangeTracker.Clear();
        return await accounts.FindByIdAsync(id) is { } account && await book.Check(account, password) is null;
    }

    /// <summary>
    /// Save and Show read these field names, so they must change together. The minlength only helps
    /// in the browser; the server's own check is in ResetPasswordAsync.
    /// </summary>
    private static IResult Form(HttpContext context, Wording wording, string account, string code, bool isWrong = false) => Answer(context, wording, "Letter_ResetTitle", $"""
        <form method="post" action="/reset">
        <input type="hidden" name="account" value="{Page.Escape(account)}">
        <input type="hidden" name="code" value="{Page.Escape(code)}">
        <input type="hidden" name="language" value="{wording.Language}">
        <label for="password">{Page.Escape(wording["Reset_Password"])}</label>
        <input id="password" name="password" type="password" autocomplete="new-password" required minlength="8" autofocus>
        <small{(isWrong ? " class=\"wrong\"" : "")}>{Page.Escape(wording["Reset_Hint"])}</small>
        <button>{Page.Escape(wording["Reset_Save"])}</button>
        </form>
        """);

    private static IResult Old(HttpContext context, Wording wording) => Answer(context, wording, "Reset_OldTitle", $"<p>{Page.Escape(wording["Reset_Old"])}</p>");

    private static IResult Answer(HttpContext context, Wording wording, string title, string content)
    {
        // The form holds a working code, so no cache may keep it. The policy blocks scripts and
        // images, allows inline styles and lets the form post only to this server; anything new on
        // the page has to fit it.
        var headers = context.Response.Headers;
        headers.CacheControl = "no-store";
        headers.ContentSecurityPolicy = "default-src 'none'; style-src 'unsafe-inline'; form-action 'self'; frame-ancestors 'none'";
        // The address holds the code. (With "no-referrer" browsers would hide where the form comes from.)
        headers["Referrer-Policy"] = "same-origin";
        return Results.Content(Page.Write(wording, wording[title], content), "text/html; charset=utf-8");
    }

    private sealed record Forgotten(string? Email);
}
