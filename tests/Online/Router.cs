using System.Net;
using System.Net.Sockets;

namespace Marivel.Tests.Online;

/// <summary>Stands between a household and a server, and forgets connections without telling either side.</summary>
internal sealed class Router : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly Uri server;
    private volatile int age;

    public Router(Uri server)
    {
        this.server = server;
        listener.Start();
        Address = new Uri($"http://{listener.LocalEndpoint}/");
        _ = Listen();
    }

    public Uri Address { get; }

    /// <summary>What is said on connections of until now arrives nowhere.</summary>
    public void Forget() => age++;

    public void Dispose() => listener.Dispose();

    private async Task Listen()
    {
        while (true)
        {
            var game = await listener.AcceptTcpClientAsync();
            var there = new TcpClient(server.Host, server.Port);
            _ = Pass(game.GetStream(), there.GetStream(), age);
            _ = Pass(there.GetStream(), game.GetStream(), age);
        }
    }

    private async Task Pass(NetworkStream from, NetworkStream to, int born)
    {
        var some = new byte[65536];
        for (int count; (count = await from.ReadAsync(some)) > 0;)
        {
            if (age == born)
                await to.WriteAsync(some.AsMemory(0, count));
        }
        if (age == born)
            to.Socket.Shutdown(SocketShutdown.Send);
    }
}
