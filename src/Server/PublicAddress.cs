using System.Net.NetworkInformation;
using System.Net.Sockets;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http.Features;

namespace Marivel.Server;

/// <summary>How games and letters reach this server. A free port is known once it listens.</summary>
internal sealed class PublicAddress(ServerSettings settings, IServer server)
{
    /// <summary>Where a server listens on all addresses of its machine, this is the one that others in its network know.</summary>
    public Uri Value => IsAnywhere ? At(OwnAddress()) : Named;

    private Uri Named => field ??= settings.Address ?? new Uri(server.Features.GetRequiredFeature<IServerAddressesFeature>().Addresses.First());

    private bool IsAnywhere => Named.Host is "0.0.0.0" or "[::]";

    /// <summary>As browsers write it, also for a name with other letters than English has.</summary>
    public static string Origin(Uri address) => new UriBuilder(address.Scheme, address.IdnHost, address.Port).Uri.GetLeftPart(UriPartial.Authority);

    /// <summary>As somebody has reached it. After a power cut the machine may get its address later than the server begins, and another one than before.</summary>
    public Uri For(HttpContext context) => IsAnywhere && context.Connection.LocalIpAddress is { } here ? At($"{(here.IsIPv4MappedToIPv6 ? here.MapToIPv4() : here)}") : Named;

    private Uri At(string host) => new UriBuilder(Named) { Host = host }.Uri;

    private static string OwnAddress() => NetworkInterface.GetAllNetworkInterfaces()
        .Where(static card => card.OperationalStatus == OperationalStatus.Up && card.NetworkInterfaceType != NetworkInterfaceType.Loopback)
        .Select(static card => card.GetIPProperties())
        .OrderByDescending(static card => card.GatewayAddresses.Count)
        .SelectMany(static card => card.UnicastAddresses)
        .FirstOrDefault(static each => each.Address.AddressFamily == AddressFamily.InterNetwork)?.Address.ToString() ?? "127.0.0.1";
}
