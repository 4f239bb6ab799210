using System.Net;

namespace Marivel.Tests.Online;

/// <summary>Finds a port that nobody has yet.</summary>
internal static class FreePort
{
    public static (HttpListener Listener, Uri Address) Listen()
    {
        for (var port = 20000 + Random.Shared.Next(20000); ; port++)
        {
            // One that found its port taken can't be used again.
            var listener = new HttpListener();
            var address = new Uri($"http://127.0.0.1:{port}/");
            listener.Prefixes.Add(address.AbsoluteUri);
            try
            {
                listener.Start();
                return (listener, address);
            }
            catch (HttpListenerException)
            {
                listener.Close();
            }
        }
    }
}
