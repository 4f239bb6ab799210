using System.ComponentModel;
using System.Diagnostics;
using Marivel.Host;

namespace Marivel.Desktop;

/// <summary>The server that the game starts for itself where no other is set up. It ends when its input closes, so also with a killed game.</summary>
internal sealed class OwnServer(string folder, LogBook log) : IDisposable
{
    private static readonly string program = Path.Combine(AppContext.BaseDirectory, "..", "server", "Marivel.Server");

    private readonly Lock gate = new();
    private Process? process;
    private Task<Uri?> address = Task.FromResult<Uri?>(null);

    /// <summary>Where it answers, once it does; null if it can't be started.</summary>
    public Task<Uri?> Start()
    {
        lock (gate)
            return address is { IsCompletedSuccessfully: true } && process is null or { HasExited: true } ? address = Task.Run(Launch) : address;
    }

    public void Stop()
    {
        lock (gate)
        {
            process?.StandardInput.Close();
            process = null;
        }
    }

    public void Dispose() => Stop();

    private async Task<Uri?> Launch()
    {
        var start = new ProcessStartInfo(program) { RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["MARIVEL_Folder"] = folder;
        start.Environment["MARIVEL_Listen"] = "http://127.0.0.1:0";
        start.Environment["MARIVEL_EndsWithInput"] = "true";
        try
        {
            var started = Process.Start(start)!;
            lock (gate)
                process = started;
            started.ErrorDataReceived += (_, line) => Note(line.Data);
            started.BeginErrorReadLine();
            return Uri.TryCreate(await started.StandardOutput.ReadLineAsync(), UriKind.Absolute, out var answers) ? answers : null;
        }
        catch (Win32Exception failure)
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
}
