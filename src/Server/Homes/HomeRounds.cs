using Marivel.Server.Accounts;
using Marivel.Server.Letters;
using Marivel.Server.Safety;

namespace Marivel.Server.Homes;

/// <summary>Once an hour deletes what is out of date.</summary>
internal sealed class HomeRounds(IServiceScopeFactory scopes, LetterCarrier carrier, WaitingRoom waiting, ILogger<HomeRounds> log) : BackgroundService
{
    protected override async Task ExecuteAsync(CancellationToken stop)
    {
        using var timer = new PeriodicTimer(TimeSpan.FromHours(1));
        do
        {
            try
            {
                carrier.DeleteOld();
                waiting.DeleteLeft();
                await using var scope = scopes.CreateAsyncScope();
                await scope.ServiceProvider.GetRequiredService<HomeShelf>().DeleteEnded();
                await scope.ServiceProvider.GetRequiredService<Guests>().DeleteGone();
            }
            catch (Exception failure) when (failure is not OperationCanceledException)
            {
                log.LogError("What is out of date could not be deleted; the next round tries again: {Failure}", failure.Kind);
            }
        }
        while (await timer.WaitForNextTickAsync(stop));
    }
}
