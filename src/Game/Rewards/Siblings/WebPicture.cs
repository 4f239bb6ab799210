using Marivel.Game.Online;

namespace Marivel.Game.Rewards;

/// <summary>A picture from the web. Its place stays empty until it has come.</summary>
internal sealed class WebPicture : Image
{
    public WebPicture(string address)
    {
        Place = Place.Fill;
        Fit = Host.Fit.Cover;
        Load(address);
    }

    private async void Load(string address)
    {
        if (await HttpRequestCore.Load(address) is { } content)
            Picture = PictureFile.Open(address, content);
    }
}
