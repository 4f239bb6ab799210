namespace Marivel.Server.Homes;

/// <summary>Once an hour deletes the homes whose time has come.</summary>
internal sealed class HomeRounds(IServiceScopeFactory scopes, ILogger<HomeRounds> log) : BackgroundService
{
    protected override async Task ExecuteAsync(CancellationToken stop)
    {
        using var timer = new PeriodicTimer(TimeSpan.FromHours(1));
        do
        {
            try
            {
                await using var scope = scopes.CreateAsyncScope();
                await scope.ServiceProvider.GetRequiredService<HomeShelf>().DeleteEnded();
            }
            catch (Exception failure) when (failure is not OperationCanceledException)
            {
                log.LogError(failure, "Homes whose time has come could not be deleted; the next round tries again.");
            }
        }
        while (await timer.WaitForNextTickAsync(stop));
    }
}
