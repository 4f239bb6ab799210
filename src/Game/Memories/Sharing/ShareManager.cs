namespace Marivel.Game.Memories;

/// <summary>Hands pictures with a few words to the desktop. Nothing is posted anywhere.</summary>
public sealed class ShareManager : Component
{
    private const string FileName = "Image.png", TagLine = "#Marivel";
    private const int Texts = 5, Whole = -1;
    private const float AreaHeight = 0.8f;

    /// <summary>What is said about a picture without a caption.</summary>
    public static string AnyText => L($"Share_Screen_{Device.Current.Random.Next(Texts) + 1}");

    /// <param name="picture">Belongs to this call from now on.</param>
    /// <param name="told">Gets the folder that holds the picture now, or null if it could not be saved.</param>
    public void ShareMediaCustomMessage(string text, SKImage picture, int id = Whole, Action<string?>? told = null)
    {
        Background.Run(() => Save(picture), folder =>
        {
            if (folder is not null)
                Device.Current.Desktop.Clipboard = $"{text} {TagLine}";
            told?.Invoke(folder);
        });
        FirebaseManager.SendEvents("ShareIntent", ("UIToShare", id));
    }

    /// <summary>Shares all that the window shows.</summary>
    public void TakeFullScreenshoot() => ShareMediaCustomMessage(AnyText, Screen.Photograph());

    /// <summary>Shares the middle of what the window shows.</summary>
    public void TakeRectTransformScreenshoot()
    {
        using var whole = Screen.Photograph();
        var side = (int)(whole.Height * AreaHeight);
        ShareMediaCustomMessage(AnyText, whole.Subset(SKRectI.Create((whole.Width - side) / 2, (whole.Height - side) / 2, side, side)));
    }

    /// <summary>Shares the house without anything that lies above it.</summary>
    public void TakeSecondCameraScreenshoot() => ShareMediaCustomMessage(AnyText, Camera.Main.Photograph(new SKSizeI((int)Screen.Pixels.X, (int)Screen.Pixels.Y)));

    private static string? Save(SKImage picture)
    {
        using var image = picture;
        using var content = PictureFile.Encode(image);
        return Device.Current.Desktop.Share(FileName, content.AsSpan());
    }
}

public static class ShareAccess
{
    extension(Zell)
    {
        public static ShareManager Share => Zell.Service<ShareManager>();
    }
}
