namespace Marivel.Server.Letters;

/// <summary>Shows a letter to whoever can look into the outbox. Browsers in a sandbox of their own can't open the file itself.</summary>
internal sealed class LetterPaths : IPaths
{
    public void Map(IEndpointRouteBuilder routes) => routes.MapGet("/letters/{id:guid}", Show);

    private static IResult Show(Guid id, LetterCarrier carrier, HttpContext context)
    {
        context.Response.Headers.CacheControl = "no-store";
        return carrier.FileOf(id) is var file && File.Exists(file) ? Results.File(file, "text/html; charset=utf-8") : Results.NotFound();
    }
}
