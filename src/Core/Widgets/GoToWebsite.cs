namespace Marivel.Core;

/// <summary>Opens a page in the player's browser.</summary>
public sealed class GoToWebsite : Component
{
    public void Go_to_website(string url) => Open(url);

    /// <summary>Only pages of the web: the desktop would start files and programs as well.</summary>
    public static void Open(string url)
    {
        // One page is enough for whoever clicks twice.
        Pointer.EndDoubleClick();
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp))
            Device.Current.Desktop.Open(address);
        else
            Log.Error($"'{url}' is no address of a web page.");
    }
}
