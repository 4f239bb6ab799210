using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http.Features;

namespace Marivel.Server;

/// <summary>How games and letters reach this server. A free port is known once it listens.</summary>
internal sealed class PublicAddress(ServerSettings settings, IServer server)
{
    public Uri Value => field ??= settings.Address ?? new Uri(server.Features.GetRequiredFeature<IServerAddressesFeature>().Addresses.First());
}
