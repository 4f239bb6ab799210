namespace Marivel.Server.Safety;

/// <summary>How long the server goes on with somebody who sends or takes slowly.</summary>
internal static class Patience
{
    /// <summary>Games wait for half of it.</summary>
    private static readonly TimeSpan longest = TimeSpan.FromMinutes(1);

    public static async Task InTime(this HttpContext context, Func<CancellationToken, Task> pass)
    {
        using var patient = CancellationTokenSource.CreateLinkedTokenSource(context.RequestAborted);
        patient.CancelAfter(longest);
        try
        {
            await pass(patient.Token);
        }
        catch (OperationCanceledException) when (!context.RequestAborted.IsCancellationRequested)
        {
            throw new BadHttpRequestException("It went too slowly.", StatusCodes.Status408RequestTimeout);
        }
    }
}
