using Marivel.Server.Letters;
using Marivel.Server.Safety;

namespace Marivel.Server.Testers;

/// <summary>How a device gets to use testers' tools.</summary>
internal sealed class EnrolPaths : IPaths
{
    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapPost("/api/survey/cheats/AddDevice", AddDevice).ForAttempts();
        routes.MapPost("/api/survey/cheats/VerifyDevice", VerifyDevice).ForAttempts();
    }

    private static async Task<IResult> AddDevice(HttpContext context, TesterDesk desk, LetterCarrier carrier)
    {
        var form = await context.ReadForm();
        if (await desk.Enrol(form) is not { } key)
            return Results.Ok(new { success = 0, message = "This address is not on the list of testers" });
        var letter = Page.Letter(Wording.For(context.Request), $"{form["mailAddress"]}", "Letter_Tester", key, $"""<h1 dir="ltr">{key}</h1>""");
        var isMailed = await carrier.Send(letter);
        return Results.Ok(new { success = 1, message = isMailed ? "The key is in the mail" : "The key is in the outbox" });
    }

    private static async Task<IResult> VerifyDevice(HttpContext context, TesterDesk desk)
    {
        var form = await context.ReadForm();
        return await desk.Verify(form) is { } token
            ? Results.Ok(new { success = 1, message = "Verified", reply = token })
            : Results.Ok(new { success = 0, message = "Wrong or old key", reply = "" });
    }
}
