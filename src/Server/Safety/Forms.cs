using Microsoft.AspNetCore.WebUtilities;

namespace Marivel.Server.Safety;

/// <summary>Reads what games and pages send as a form.</summary>
internal static class Forms
{
    private const char Nothing = '\0';
    private const string Plain = "application/x-www-form-urlencoded";

    extension(HttpContext context)
    {
        /// <summary>Refuses what is none, and characters that databases can't keep.</summary>
        public async Task<IFormCollection> ReadForm()
        {
            if (!context.Request.HasFormContentType)
                throw new BadHttpRequestException("This is no form.");
            var form = await Read(context);
            return form.Any(static field => $"{field.Value}".Contains(Nothing)) ? throw new BadHttpRequestException("This is no text.") : form;
        }
    }

    /// <summary>The first fields of a long form; the last of them may be cut off. Games send forms as they are, and only those show who asks.</summary>
    public static async Task<IFormCollection> PeekForm(this HttpContext context, int length) => IsPlain(context.Request)
        ? new FormCollection(QueryHelpers.ParseQuery(await context.Peek(length)))
        : throw new BadHttpRequestException("This is no plain form.");

    private static bool IsPlain(HttpRequest request) =>
        request.Headers.ContentEncoding.Count == 0 && request.GetTypedHeaders().ContentType is { } type && type.MediaType.Equals(Plain, StringComparison.OrdinalIgnoreCase);

    private static async Task<IFormCollection> Read(HttpContext context)
    {
        try
        {
            return await context.Request.ReadFormAsync(context.RequestAborted);
        }
        catch (IOException failure) when (failure is not BadHttpRequestException)
        {
            throw new BadHttpRequestException("The form ends too soon.");
        }
    }
}
