using Marivel.Game.Online;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Who is signed in, and the values by which homes are told apart: here, and in the cloud if that has another one.</summary>
internal sealed class CloudDataView : Column
{
    private readonly Label userID = Tool.Say();
    private readonly Row homes = new() { Spacing = 96 };

    public CloudDataView()
    {
        Spacing = 24;
        Items = Align.Start;
        Add(userID);
        Add(homes);
        Add(new Row
        {
            Spacing = 16,
            Children =
            {
                Tool.Key("Upload", static () => _ = CloudManager.Instance.UploadLocalSave()),
                Tool.Key("Look", static () => _ = CloudManager.Instance.Look()),
                Tool.Key("Keep the cloud's", () => Choose(CloudManager.Instance.KeepCloudData)),
                Tool.Key("Keep this one", () => Choose(static home => _ = CloudManager.Instance.KeepLocalData(home))),
                Tool.Key("Log out", FirebaseManager.SignOut),
                Tool.Key("Delete account", static () => _ = CloudManager.Instance.DeleteUser()),
            },
        });
        Add(new Follow<(FirebaseUser?, CloudHome?, DateTime)>(static () => (FirebaseManager.User, CloudManager.Instance.Question, CloudData.SaveDate), _ => UpdateInfo()));
    }

    private static void Choose(Action<CloudHome> keep)
    {
        if (CloudManager.Instance.Question is { } other)
            keep(other);
    }

    private void UpdateInfo()
    {
        userID.Text = $"{FirebaseManager.User?.Email ?? "Unauthorized"}, saved {DateText.Of(CloudData.SaveDate)}";
        homes.Clear();
        homes.Add(Values("Here", LocalData.Now()));
        if (CloudManager.Instance.Question is { } other)
            homes.Add(Values("In the cloud", other.Data.CloudDatas));
    }

    private static Column Values(string title, IEnumerable<CloudItemsData> values)
    {
        var column = new Column { Spacing = 8, Children = { Tool.Note(title) } };
        foreach (var value in values)
            column.Add(new Row { Spacing = 12, Items = Align.Middle, Children = { new Icon(value.Icon, 40), Tool.Say($"x{value.Value} {L(value.GlossaID)}") } });
        return column;
    }
}
