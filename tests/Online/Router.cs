using System.Net;
using System.Net.Sockets;

namespace Marivel.Tests.Online;

/// <summary>Stands between a household and a server, counts what comes back, and forgets connections without telling either side.</summary>
internal sealed class Router : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly Uri server;
    private volatile int age;
    private long received;

    public Router(Uri server)
    {
        this.server = server;
        listener.Start();
        Address = new Uri($"http://{listener.LocalEndpoint}/");
        _ = Listen();
    }

    public Uri Address { get; }

    /// <summary>What the server has answered, in bytes.</summary>
    public long Received => Volatile.Read(ref received);

    /// <summary>What is said on connections of until now arrives nowhere.</summary>
    public void Forget() => age++;

    public void Dispose() => listener.Dispose();

    private async Task Listen()
    {
        while (true)
        {
            var game = await listener.AcceptTcpClientAsync();
            var there = new TcpClient(server.Host, server.Port);
            _ = Pass(game.GetStream(), there.GetStream(), age, static _ => { });
            _ = Pass(there.GetStream(), game.GetStream(), age, count => Interlocked.Add(ref received, count));
        }
    }

    private async Task Pass(NetworkStream from, NetworkStream to, int born, Action<int> count)
    {
        var some = new byte[65536];
        for (int length; (length = await from.ReadAsync(some)) > 0;)
        {
            count(length);
            if (age == born)
                await to.WriteAsync(some.AsMemory(0, length));
        }
        if (age == born)
            to.Socket.Shutdown(SocketShutdown.Send);
    }
}
