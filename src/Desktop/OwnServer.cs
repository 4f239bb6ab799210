using System.ComponentModel;
using System.Diagnostics;
using Marivel.Host;

namespace Marivel.Desktop;

/// <summary>The server that the game starts for itself where no other is set up. It ends when its input closes, so also with a killed game.</summary>
internal sealed class OwnServer(string folder, LogBook log) : IDisposable
{
    private const string Prefix = "MARIVEL_";
    private static readonly string program = Path.Combine(AppContext.BaseDirectory, "..", "server", "Marivel.Server");

    private readonly Lock gate = new();
    private Task<Running?> running = Task.FromResult<Running?>(null);

    /// <summary>Where it answers, once it does; null if it can't be started.</summary>
    public async Task<Uri?> Start()
    {
        Task<Running?> now;
        lock (gate)
        {
            if (running is { IsCompleted: true, Result: null or { Process.HasExited: true } })
                running = Task.Run(Launch);
            now = running;
        }
        return (await now)?.Address;
    }

    public void Stop()
    {
        lock (gate)
        {
            _ = running.ContinueWith(static last => last.Result?.Process.StandardInput.Close(), TaskContinuationOptions.ExecuteSynchronously);
            running = Task.FromResult<Running?>(null);
        }
    }

    public void Dispose() => Stop();

    private async Task<Running?> Launch()
    {
        var start = new ProcessStartInfo(program) { RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true };
        // What is set for a server that others share is no matter of this one.
        foreach (var name in start.Environment.Keys.Where(static name => name.StartsWith(Prefix, StringComparison.OrdinalIgnoreCase)).ToList())
            start.Environment.Remove(name);
        start.Environment[Prefix + "Folder"] = folder;
        start.Environment[Prefix + "Listen"] = "http://127.0.0.1:0";
        start.Environment[Prefix + "EndsWithInput"] = "true";
        try
        {
            var process = Process.Start(start)!;
            process.ErrorDataReceived += (_, line) => Note(line.Data);
            process.BeginErrorReadLine();
            return Uri.TryCreate(await process.StandardOutput.ReadLineAsync(), UriKind.Absolute, out var address) ? new Running(process, address) : null;
        }
        catch (Exception failure) when (failure is Win32Exception or IOException)
        {
            log.Write(LogLevel.Error, $"The server could not be started: {failure.Message}");
            return null;
        }
    }

    private void Note(string? line)
    {
        if (line is not null)
            log.Write(LogLevel.Info, $"Server: {line}");
    }

    private sealed record Running(Process Process, Uri Address);
}
