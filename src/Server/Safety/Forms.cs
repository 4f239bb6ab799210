namespace Marivel.Server.Safety;

/// <summary>Reads what games and pages send as a form.</summary>
internal static class Forms
{
    private const char Nothing = '\0';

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
