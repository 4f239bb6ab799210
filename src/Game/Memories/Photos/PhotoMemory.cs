using System.Globalization;

namespace Marivel.Game.Memories;

/// <summary>A picture that the player took, or an older one of a moment that came again.</summary>
public sealed class PhotoMemory : Memory
{
    /// <summary>Stands in front of the keys of places. The key is saved until the player writes something else, so that it is read in any language.</summary>
    private const string Place = "DatePlace_";

    /// <summary>Whoever refuses what they have typed gets this back, with its key.</summary>
    private readonly SystemPictureData found;

    private SystemPictureData picture;

    public PhotoMemory(SystemPictureData picture)
    {
        this.picture = found = picture;
        Date = DateText.Read(picture.Date);
    }

    /// <summary>All of them, in the order in which they were taken.</summary>
    public static IEnumerable<PhotoMemory> All => Records.Select(static each => new PhotoMemory(each));

    public override string File => picture.PlayerPrefKey;

    public override DateTime Date { get; }

    public override string Caption
    {
        get => picture.Caption.StartsWith(Place, StringComparison.Ordinal) ? L("DatePhoto", L(picture.Caption), DayText.Of(Date)) : picture.Caption;
        set
        {
            if (value == Caption)
                return;
            var index = Records.IndexOf(picture);
            if (index < 0)
                return;
            Records[index] = picture = value == new PhotoMemory(found).Caption ? found : picture with { Caption = value };
            Save();
        }
    }

    public override float Shape => picture is { Width: > 0, Height: > 0 } ? Math.Clamp((float)picture.Width / picture.Height, 0.5f, 2) : 1;

    private static List<SystemPictureData> Records => MarivelGameManager.GetSystemPicturesDataList().SystemPicturesData;

    /// <summary>Puts a photo that was written to its file into the album.</summary>
    public static PhotoMemory Add(string key, DateTime taken, SKSizeI size, string caption = "")
    {
        var picture = new SystemPictureData(key, caption, DateTextOf(taken), size.Width, size.Height);
        MarivelGameManager.AddPictureToSystemPicturesDataList(picture);
        return new PhotoMemory(picture);
    }

    /// <summary>A name for a photo that no other one has.</summary>
    public static string KeyFor(DateTime taken)
    {
        var first = SystemPicture.PictureKeyPrefix + DateTextOf(taken);
        var (key, number) = (first, 1);
        while (System.IO.File.Exists(SystemPicture.GetTextureFileSavePath(key)) || Records.Exists(each => each.PlayerPrefKey == key))
            key = $"{first} {++number}";
        return key;
    }

    /// <summary>Takes it out of the album. Its file stays, for a save that is restored later.</summary>
    public void Delete()
    {
        if (Records.Remove(picture))
            Save();
    }

    private static string DateTextOf(DateTime taken) => taken.ToString(CultureInfo.InvariantCulture);

    private static void Save() => MarivelGameManager.UpdateSystemPicturesDataList(MarivelGameManager.GetSystemPicturesDataList());
}
