using System.Net;
using System.Net.Sockets;

namespace Marivel.Tests.Online;

/// <summary>Leads to a server, and counts what comes back from there.</summary>
internal sealed class Line : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly Uri server;
    private long received;

    public Line(Uri server)
    {
        this.server = server;
        listener.Start();
        Address = new Uri($"http://{listener.LocalEndpoint}");
        _ = Listen();
    }

    public Uri Address { get; }

    /// <summary>In bytes.</summary>
    public long Received => Volatile.Read(ref received);

    public void Dispose() => listener.Dispose();

    private async Task Listen()
    {
        while (true)
            _ = Pass(await listener.AcceptTcpClientAsync());
    }

    private async Task Pass(TcpClient game)
    {
        using var near = game;
        using var far = new TcpClient();
        await far.ConnectAsync(server.Host, server.Port);
        _ = near.GetStream().CopyToAsync(far.GetStream());
        var piece = new byte[4096];
        while (await far.GetStream().ReadAsync(piece) is > 0 and var length)
        {
            Interlocked.Add(ref received, length);
            await near.GetStream().WriteAsync(piece.AsMemory(0, length));
        }
    }
}
