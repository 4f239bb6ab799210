namespace Marivel.Server.Storage;

/// <summary>SQLite takes one write at a time and lets the others try again and again; here they wait in a row.</summary>
internal sealed class WritingTurn(ServerSettings settings)
{
    private readonly SemaphoreSlim turns = new(settings.Database is null ? 1 : int.MaxValue);

    public async Task<Turn> Wait()
    {
        await turns.WaitAsync();
        return new Turn(turns);
    }

    public readonly struct Turn(SemaphoreSlim turns) : IDisposable
    {
        public void Dispose() => turns.Release();
    }
}
