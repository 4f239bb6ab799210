using System.Diagnostics;

namespace Marivel.Tests.RealWindow;

/// <summary>A desktop's sound server that nobody hears.</summary>
public sealed class VirtualSpeakers : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("marivel-").FullName;
    private readonly Process server;

    public VirtualSpeakers()
    {
        var start = new ProcessStartInfo("pulseaudio", ["-n", "--exit-idle-time=-1", "-L", "module-null-sink", "-L", $"module-native-protocol-unix auth-anonymous=1 socket={Socket}"])
        {
            RedirectStandardError = true,
        };
        start.Environment["HOME"] = start.Environment["XDG_RUNTIME_DIR"] = folder;
        server = Process.Start(start)!;
        server.ErrorDataReceived += static (_, _) => { };
        server.BeginErrorReadLine();
        Assert.True(SpinWait.SpinUntil(() => File.Exists(Socket), TimeSpan.FromMinutes(1)));
    }

    public string Name => "unix:" + Socket;

    private string Socket => Path.Combine(folder, "socket");

    /// <summary>Waits until some program plays, or none does.</summary>
    public bool Await(bool isUsed) => SpinWait.SpinUntil(
        () =>
        {
            using var list = Process.Start(new ProcessStartInfo("pactl", ["-s", Name, "list", "short", "sink-inputs"]) { RedirectStandardOutput = true })!;
            return list.StandardOutput.ReadToEnd() != "" == isUsed;
        },
        TimeSpan.FromSeconds(30));

    public void Dispose()
    {
        server.Kill();
        server.WaitForExit();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
