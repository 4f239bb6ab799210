using System.Net.NetworkInformation;
using System.Net.Sockets;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http.Features;

namespace Marivel.Server;

/// <summary>How games and letters reach this server. A free port is known once it listens.</summary>
internal sealed class PublicAddress(ServerSettings settings, IServer server)
{
    public Uri Value => field ??= settings.Address ?? Reachable(new Uri(server.Features.GetRequiredFeature<IServerAddressesFeature>().Addresses.First()));

    /// <summary>As browsers write it, also for a name with other letters than English has.</summary>
    public string Origin => new UriBuilder(Value.Scheme, Value.IdnHost, Value.Port).Uri.GetLeftPart(UriPartial.Authority);

    /// <summary>Where a server listens on all addresses of its machine, this is the one that others in its network know.</summary>
    private static Uri Reachable(Uri listening) => listening.Host is "0.0.0.0" or "[::]" ? new UriBuilder(listening) { Host = OwnAddress() }.Uri : listening;

    private static string OwnAddress() => NetworkInterface.GetAllNetworkInterfaces()
        .Where(static card => card.OperationalStatus == OperationalStatus.Up && card.NetworkInterfaceType != NetworkInterfaceType.Loopback)
        .Select(static card => card.GetIPProperties())
        .OrderByDescending(static card => card.GatewayAddresses.Count)
        .SelectMany(static card => card.UnicastAddresses)
        .FirstOrDefault(static each => each.Address.AddressFamily == AddressFamily.InterNetwork)?.Address.ToString() ?? "127.0.0.1";
}
