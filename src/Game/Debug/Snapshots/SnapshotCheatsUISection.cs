using System.Globalization;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Lists snapshots of the save, takes new ones, and lets the game go on from any of them.</summary>
public sealed class SnapshotCheatsUISection() : CheatsUISection("Snapshots")
{
    private readonly List<SnapShot> selectedSnapshots = [];
    private readonly ScrollList snapshotsContent = new();
    private readonly TextField filter = Tool.Field("Filter...");
    private readonly TextField autoSnapshotTime = Number("Interval");
    private readonly TextField maxSnapshotsNumber = Number("Limit");
    private readonly Toggle important = Tool.Tick("Important only");
    private readonly List<(TypeSH Type, Toggle Shown)> kinds = [.. SnapshotKind.All.Select(static kind => (kind.Type, Tool.Tick($"Show {kind.Name}")))];
    private readonly Button reset = Tool.Key("Reset", static () => { }, Workshop.MainKey);
    private readonly Button load = Tool.Key("Restore", static () => { }, Workshop.MainKey);
    private readonly Button copyToClipboard = Tool.Key("Compare", static () => { });
    private readonly Button upload = Tool.Key("Upload", static () => { });
    private readonly TextField idToDownload = Tool.Field("ID on server", TextKind.Integer, 220);
    private readonly Button delete = Tool.Key("Delete", static () => { });
    private readonly Row elementButtons = new() { Spacing = 16, Place = Place.BottomRight(), Height = 72 };
    private readonly Row uploadButtons = new() { Spacing = 16, Place = Place.BottomRight(), Height = 72 };
    private Control? tools;
    private Control? missing;
    private bool isReversed;

    protected override Control Build()
    {
        reset.Clicked.Add(OnRestoreOriginalButtonClick);
        load.Clicked.Add(() => Restore(selectedSnapshots[0]));
        copyToClipboard.Clicked.Add(OnCopyToClipboardButtonClick);
        upload.Clicked.Add(OnUploadButtonClick);
        delete.Clicked.Add(OnDeleteButtonClick);
        foreach (var button in new[] { delete, copyToClipboard, upload, load })
            elementButtons.Add(button);
        filter.Grow = 1;
        filter.Changed.Add(_ => AddAllSnapshots());
        important.Changed.Add(_ => AddAllSnapshots());
        autoSnapshotTime.Changed.Add(static text => Set(text, static seconds => CheatsManager.TimeToSnapshot = seconds));
        maxSnapshotsNumber.Changed.Add(static text => Set(text, static most => CheatsManager.MaxSnapShots = most));
        tools = Tool.Page(
            new Row { Spacing = 16, Children = { filter, Tool.Key("Snapshot now", OnMakeSnapshot), reset } },
            new Column { Spacing = 8, Children = { Filters(), Tool.Table(SnapshotUIElement.Heading(), snapshotsContent) } });
        uploadButtons.Add(idToDownload);
        uploadButtons.Add(Tool.Key("Download", OnDownloadButtonClick));
        tools.Add(elementButtons);
        tools.Add(uploadButtons);
        missing = new Column
        {
            Margin = (0, 120, 0, 0),
            Spacing = 32,
            Items = Align.Start,
            Children = { Tool.Say("Snapshots are off. These codes switch them on: ñenrollphone, ñverifyphone, ñshowqatool"), Tool.Key("Switch on here", SwitchOn) },
        };
        return new Stack { Place = Place.Fill, Children = { tools, missing } };
    }

    protected override void OnEnable()
    {
        Zell.CheatsManager.DisableSnapShotsTimer = true;
        selectedSnapshots.Clear();
        CheatsManager.SHDB?.AnalizePublicSnapshotsFolder();
        autoSnapshotTime.SetSilently($"{CheatsManager.TimeToSnapshot}");
        maxSnapshotsNumber.SetSilently($"{CheatsManager.MaxSnapShots}");
        AddAllSnapshots();
    }

    protected override void OnDisable() => Zell.CheatsManager.DisableSnapShotsTimer = false;

    private Row Filters()
    {
        var filters = new Row { Spacing = 8, Items = Align.Middle };
        foreach (var (type, shown) in kinds)
        {
            shown.SetSilently(true);
            shown.Changed.Add(_ => AddAllSnapshots());
            Add(shown, SnapshotKind.Of(type).Name);
        }
        Add(important, "Important only");
        filters.Add(Tool.Key("Order", OnChangeSort));
        filters.Add(new Spacer());
        foreach (var control in new Control[] { Tool.Note("Every"), autoSnapshotTime, Tool.Note("s, keep"), maxSnapshotsNumber })
            filters.Add(control);
        return filters;

        void Add(Toggle tick, string name)
        {
            filters.Add(tick);
            filters.Add(Tool.Note(name));
        }
    }

    /// <summary>Shows what fits the filters. What was selected stays so.</summary>
    private void AddAllSnapshots()
    {
        var all = CheatsManager.SHDB?.All;
        tools!.Active = all is not null;
        missing!.Active = all is null;
        var shown = (all ?? []).Where(each => (each.Important || !important.IsOn)
            && each.Name.Contains(filter.Text, StringComparison.Ordinal)
            && kinds.Exists(kind => kind.Type == each.Type && kind.Shown.IsOn));
        snapshotsContent.Show([.. isReversed ? shown.Reverse() : shown], snapShot =>
            new SnapshotUIElement(snapShot, selectedSnapshots.Contains(snapShot), on => OnSnapshotSelected(snapShot, on), static () => CheatsManager.SHDB?.Save()));
        reset.Active = CheatsManager.SnapShotOriginal != "";
        ShowButtons();
        NotifyResult($"Snapshots: {(all ?? []).Count(static each => !each.Important)}");
    }

    private void OnSnapshotSelected(SnapShot snapShot, bool on)
    {
        selectedSnapshots.Remove(snapShot);
        if (on)
            selectedSnapshots.Add(snapShot);
        if (selectedSnapshots is [var only])
            NotifyResult(Describe(only));
        ShowButtons();
    }

    private static string Describe(SnapShot snapShot)
    {
        var origin = $"{snapShot.Name}: version {snapShot.Version} on {snapShot.Os}";
        if (snapShot.Author != "")
            origin += $", by {snapShot.Author}";
        return snapShot.IdServer == SnapShot.NotOnServer ? origin : $"{origin}, {snapShot.IdServer} on the server";
    }

    private void ShowButtons()
    {
        elementButtons.Active = selectedSnapshots.Count > 0;
        uploadButtons.Active = selectedSnapshots.Count == 0;
        load.Active = upload.Active = selectedSnapshots.Count == 1;
        copyToClipboard.Active = selectedSnapshots.Count <= 2;
    }

    private void OnChangeSort()
    {
        isReversed = !isReversed;
        AddAllSnapshots();
    }

    private void OnMakeSnapshot()
    {
        CheatsManager.MakeSnapshot(TypeSH.Demand);
        AddAllSnapshots();
    }

    private async void OnUploadButtonClick()
    {
        var sent = selectedSnapshots[0];
        NotifyResult("Uploading...");
        var result = await CheatsManager.UploadSnapshot(sent);
        selectedSnapshots.Remove(sent);
        Finish(result);
    }

    private async void OnDownloadButtonClick()
    {
        if (!int.TryParse(idToDownload.Text, CultureInfo.InvariantCulture, out var id))
            return;
        NotifyResult("Downloading...");
        Finish(await CheatsManager.DownloadSnapshot(id));
    }

    /// <summary>Shows what the server's answer has changed.</summary>
    private void Finish(string result)
    {
        if (!IsAlive)
            return;
        AddAllSnapshots();
        NotifyResult(result);
    }

    private void OnRestoreOriginalButtonClick()
    {
        if (CheatsManager.SHDB?.Find(CheatsManager.SnapShotOriginal) is { } original)
        {
            Restore(original);
            return;
        }
        CheatsManager.StayHere();
        AddAllSnapshots();
        NotifyResult("The way back is gone. The game goes on from here, with today's date.");
    }

    private void Restore(SnapShot snapShot)
    {
        if (CheatsManager.RestoreSnapshot(snapShot) is not { } fault)
            return;
        selectedSnapshots.Remove(snapShot);
        AddAllSnapshots();
        NotifyResult(fault);
    }

    private void OnDeleteButtonClick()
    {
        if (!selectedSnapshots.Exists(static each => each.File == CheatsManager.SnapShotOriginal))
        {
            Delete();
            return;
        }
        if (Zell.PopUp.GetPopup<MVConfirmationPopup>("MVConfirmationPopup") is not { } question)
            return;
        question.SetTexts("Stay here?", "This snapshot is the way back to the present. Without it, the game goes on from here, with today's date.", "Delete", "Cancel");
        question.SetonClose(Zell.PopUp.PopPresentedNavigationItem);
        question.SetOnAccept(() =>
        {
            Zell.PopUp.PopPresentedNavigationItem();
            Delete();
        });
        Zell.PopUp.PresentNavigationItem(question);
    }

    private void Delete()
    {
        foreach (var each in selectedSnapshots)
            CheatsManager.RemoveSnapshot(each);
        selectedSnapshots.Clear();
        AddAllSnapshots();
    }

    /// <summary>Compares two snapshots, or one with the save as it is now.</summary>
    private void OnCopyToClipboardButtonClick()
    {
        var texts = selectedSnapshots.ConvertAll(static each => CheatsManager.SHDB!.GetJSON(each));
        if (texts.Count == 1)
            texts.Add(SaveManager.MakeBackup());
        if (texts is not [{ } first, { } second] || SnapComparison.Between(first, second) is not { } differences)
        {
            NotifyResult("A file is gone or damaged");
            return;
        }
        Device.Current.Desktop.Clipboard = Json.Write(differences);
        NotifyResult("Copied to clipboard");
    }

    private void SwitchOn()
    {
        CheatsManager.AddCheatUses(CheatsManager.SnapshotCode);
        AddAllSnapshots();
    }

    private static TextField Number(string name)
    {
        var field = Tool.Field("0", TextKind.Integer, 96);
        field.Name = name;
        return field;
    }

    private static void Set(string text, Action<int> set)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var number))
            set(number);
    }
}
