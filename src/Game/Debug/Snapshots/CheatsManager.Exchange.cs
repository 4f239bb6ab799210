namespace Marivel.Game.Debug;

/// <summary>Sends snapshots to the server and gets those of other testers.</summary>
public sealed partial class CheatsManager
{
    /// <returns>What came of it.</returns>
    public static async Task<string> UploadSnapshot(SnapShot snapShot)
    {
        if (SHDB?.GetJSON(snapShot) is not { } json)
            return $"Failed to upload snapshot: the file of {snapShot.Name} is gone";
        List<(string, string)> form =
        [
            ("json", json), ("name", snapShot.Name), ("description", snapShot.Description), ("version", GameVersion.Text), ("creationTime", DateText.Of(snapShot.Time)),
        ];
        if (snapShot.IdServer != SnapShot.NotOnServer)
            form.Add(("idSnapshot", $"{snapShot.IdServer}"));
        var answer = await TestersService.AskVerified<SnapshotResponce>("public/AddSnapshot", form);
        if (answer is not { Success: not 0 })
            return $"Failed to upload snapshot: {answer?.Reply ?? "no answer"}";
        if (answer.Message is { } added)
        {
            snapShot.IdServer = added.IdSnapshot;
            snapShot.Important = true;
        }
        SHDB?.Save();
        return $"The snapshot was uploaded successfully. Snapshot server ID: {snapShot.IdServer}";
    }

    /// <summary>Gets a snapshot by its number on the server, and asks whether to go on from it.</summary>
    /// <returns>What came of it.</returns>
    public static async Task<string> DownloadSnapshot(int id)
    {
        if (SHDB is not { } all)
            return NoSnapshots;
        if (all.All.FirstOrDefault(each => each.IdServer == id) is { } known)
            return $"The snapshot {id} already exist with the name {known.Name}";
        var answer = await TestersService.AskVerified<Snapshot>("public/GetSnapshot", ("idSnapshot", $"{id}"));
        if (answer is not { Success: 1, Message: { Json: { } json } taken } || UserValuesText.Count(json) is null)
            return $"Failed to download snapshot: {answer?.Reply ?? "no answer"}";
        var made = DateText.Read(taken.CreationTime);
        var snapShot = new SnapShot
        {
            IdServer = id,
            Branch = Preferences.GetInt(BranchKey),
            Timestamp = made.Ticks,
            File = FileOf(made),
            Type = TypeSH.Online,
            Author = taken.DeviceDescription ?? "",
            Name = taken.Name ?? "",
            Description = taken.Description ?? "",
            Important = true,
            Version = taken.Version ?? "",
            Os = taken.OS ?? "",
        };
        all.Add(snapShot, json);
        OnSnapshotCreated.Raise();
        AskToApply(snapShot);
        return "The snapshot was downloaded successfully";
    }

    private static void AskToApply(SnapShot snapShot)
    {
        if (Zell.PopUp.GetPopup<MVConfirmationPopup>("MVConfirmationPopup") is not { } question)
            return;
        question.SetTexts("Snapshot download", $"Snapshot {snapShot.IdServer} downloaded successfully", "Apply snapshot", "Ok");
        question.SetonClose(Zell.PopUp.PopPresentedNavigationItem);
        question.SetOnAccept(() =>
        {
            Zell.PopUp.PopPresentedNavigationItem();
            if (RestoreSnapshot(snapShot) is { } fault)
                Tell(fault);
        });
        Zell.PopUp.PresentNavigationItem(question);
    }

    private sealed record SnapshotResponce(int IdSnapshot);

    private sealed record Snapshot(string? Name, string? Description, string? DeviceDescription, string? OS, string? Version, string? CreationTime, string? Json);
}
