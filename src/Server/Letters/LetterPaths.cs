using System.Runtime.InteropServices;

namespace Marivel.Server.Letters;

/// <summary>Shows a letter to whoever can look into the outbox. Browsers in a sandbox of their own can't open the file itself.</summary>
internal sealed partial class LetterPaths : IPaths
{
    private const int From = 1, To = 2, User = 7;

    /// <summary>Where Linux lists the connections of this machine's programs.</summary>
    private static readonly string[] connections = ["/proc/net/tcp", "/proc/net/tcp6"];

    public void Map(IEndpointRouteBuilder routes) => routes.MapGet("/letters/{id:guid}", Show);

    private static IResult Show(Guid id, LetterCarrier carrier, HttpContext context)
    {
        context.Response.Headers.CacheControl = "no-store";
        return carrier.FileOf(id) is var file && File.Exists(file) && !IsOtherUser(context.Connection) ? Results.File(file, "text/html; charset=utf-8") : Results.NotFound();
    }

    /// <summary>The address is on the command line of the browser that opens it, which everybody on the machine can read. User 0 sees the outbox anyway.</summary>
    private static bool IsOtherUser(ConnectionInfo asking)
    {
        var (from, to) = ($":{asking.RemotePort:X4}", $":{asking.LocalPort:X4}");
        return connections.Where(File.Exists)
            .SelectMany(File.ReadLines)
            .Select(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Any(each => each[From].EndsWith(from, StringComparison.Ordinal) && each[To].EndsWith(to, StringComparison.Ordinal) && each[User] != "0" && each[User] != $"{geteuid()}");
    }

    [LibraryImport("libc")]
    private static partial uint geteuid();
}
