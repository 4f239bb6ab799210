using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Narrative;

namespace Marivel.Game.Online;

/// <summary>
/// Keeps the home on this machine and the one in the cloud the same. One that nobody has played in gives way to the other;
/// where both were played in, the player chooses, and until then nothing is written over either.
/// </summary>
public sealed class CloudManager : Component
{
    /// <summary>Whoever shuts their laptop in the middle of it misses no more than this on another machine.</summary>
    private const double SendsAfter = 60;

    /// <summary>At first; the longer there is no answer, the more seldom.</summary>
    private const double AsksAgainAfter = 5;

    /// <summary>The click that brings the window back is none in the house.</summary>
    private const double Settling = 0.5;

    private const float Covered = 0.75f;

    /// <summary>Of homes that gave way unasked, since they live on in an account.</summary>
    private const string Elsewhere = "Elsewhere";

    /// <summary>A machine that has just begun or woken up finds its network only some seconds after the player, who has done little by then.</summary>
    private const double Waking = 20;

    private static readonly ConfigureAwaitOptions whateverCame = ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing;

    /// <summary>What was asked for last. Each begins when the one before has ended, or two might wait for each other.</summary>
    private Task last = Task.CompletedTask;
    private Task<bool> looking = Task.FromResult(false);
    private double spoke = double.NegativeInfinity, returned, settled;
    private bool wasThere = true;

    /// <summary>How much had changed in the home by the last frame.</summary>
    private long changes;

    /// <summary>Whether the player has done something in a home of which nobody has said yet that it is the newest.</summary>
    private bool hasBegun;
    private Routine? moving;
    private (string Uid, int Revision)? seen;

    /// <summary>The uppermost window of the frame before: what a key has closed was still there then.</summary>
    private NavigationItem? top;

    public static CloudManager Instance => One.Of<CloudManager>() ?? Make();

    /// <summary>While a snapshot is being played, nothing goes up, and nothing comes down.</summary>
    private static bool PlaysSnapshot => NTimeManager.SnapShotTime != default;

    /// <summary>Whether the player doesn't see the house yet, so that another one can come without a curtain.</summary>
    public bool IsBehindSplash { get; set; }

    /// <summary>The other home while the player is to choose between the two.</summary>
    public CloudHome? Question { get; private set; }

    /// <summary>Whether the player has yet to be asked. Who has put it off is asked again when they come back or look for it.</summary>
    public bool IsQuestionNew => Question is { } home && (home.Uid, home.Revision) != seen;

    /// <summary>Whether a home from the cloud is on its way, of which the curtain tells.</summary>
    public bool IsMoving => moving is { IsOver: false };

    /// <summary>Raised when there is something to choose.</summary>
    public Signal OnConflictResolver { get; } = new();

    /// <summary>Whether the home on this machine may be written over the one in the cloud.</summary>
    public bool CanUpload => Question is null && !PlaysSnapshot && FirebaseManager.User is { } user && CloudData.HomeOf == user.Uid;

    /// <summary>Whether the account has all that was played here, as far as this machine knows.</summary>
    public bool IsSent => CanUpload && !CloudLink.IsUnsent;

    /// <summary>After all others have put their things into the save, and before that is written.</summary>
    protected override int LeaveOrder => int.MaxValue - 1;

    /// <summary>Asks whether there is another home in the cloud, and takes it or has the player choose where that is due.</summary>
    /// <returns>Whether there was an answer.</returns>
    public Task<bool> Look()
    {
        if (looking.IsCompleted)
            looking = InTurn(Compare);
        return looking;
    }

    /// <summary>The player sees the question now, whichever way it came.</summary>
    /// <returns>The other home.</returns>
    public CloudHome? SeeQuestion()
    {
        seen = Question is { } home ? (home.Uid, home.Revision) : null;
        return Question;
    }

    /// <summary>Lets a question that was put off be asked once more.</summary>
    public void AskAgain() => seen = null;

    /// <summary>Brings this home to the cloud. Only what the player has played in is sent.</summary>
    /// <returns>Whether the cloud has it.</returns>
    public Task<bool> UploadLocalSave() => InTurn(async () =>
        CanUpload && (CloudLink.IsUnsent ? await Send(FirebaseManager.User!, CloudLink.Revision) : await IsThere()));

    /// <summary>The player has chosen the home in the cloud, as they saw it.</summary>
    public void KeepCloudData(CloudHome seen) => Take(seen);

    /// <summary>
    /// The player has chosen the home on this machine. It takes the other one's place, unless that has changed since they saw it.
    /// The choice holds at once, however long the service is silent, and whether or not the game is closed meanwhile.
    /// </summary>
    /// <returns>Whether the cloud has it.</returns>
    public Task<bool> KeepLocalData(CloudHome seen)
    {
        if (FirebaseManager.User?.Uid != seen.Uid)
            return Task.FromResult(false);
        Question = null;
        SaveManager.KeepReplaced(seen.Data.SaveManagerData);
        CloudData.MoveTo(seen.Uid);
        CloudLink.Address = AddressOfHome();
        HomeLine.Replace(seen.Data.Line);
        CloudLink.Revision = seen.Revision;
        CloudLink.IsPlayed = true;
        SaveManager.Serialize();
        return UploadLocalSave();
    }

    /// <summary>Deletes the home in the cloud and then the account. The one on this machine stays, and belongs to nobody unless it was somebody else's.</summary>
    public async Task<AuthError> DeleteUser()
    {
        var isOfAnother = CloudLink.IsHomeOfAnother;
        if (!isOfAnother && Question is { } other)
            SaveManager.KeepReplaced(other.Data.SaveManagerData);
        // An answer may get lost, or the game with it.
        CloudLink.IsInDoubt |= !isOfAnother;
        await Task.Run(Device.Current.Preferences.Flush);
        if (!(await GraphqlServices.ScheduleUserDelete()).Data)
            return AuthError.NoAnswer;
        var error = await FirebaseManager.DeleteAccount();
        if (error != AuthError.None || isOfAnother)
            return error;
        CloudData.HomeOf = "";
        CloudLink.IsInDoubt = false;
        GraphqlServices.ForgetDevice();
        return error;
    }

    protected override void OnCreate()
    {
        CloudLink.MoveToServiceSetUp();
        // An answer for the account before says nothing about this one.
        FirebaseManager.AuthOnSignIn.Add(() => looking = InTurn(Compare));
        FirebaseManager.AuthOnSignOut.Add(() => Question = null);
        Owner.Add(new Follow<bool>(static () => FirebaseManager.IsEnabled, static isEnabled =>
        {
            if (isEnabled)
                return;
            FirebaseManager.SignOut();
            Device.Current.Desktop.StopServer();
        }));
        Owner.Add(new Follow<string>(AddressOfHome, static address => CloudLink.Address = address));
    }

    protected override void OnFrame()
    {
        // A window that stands open keeps its focus while its player is at another machine.
        var isThere = PopupNavigationController.IsPlayerThere;
        if (isThere && !wasThere)
            ComeBack();
        wasThere = isThere;
        // The click that brings the window back may be on a button, too.
        hasBegun |= (Pointer.WentDown || Pointer.KeyWentDown) && (Time.Seconds > settled || Pointer.BeganOnControl) && IsAtHome();
        top = Zell.Instance is null ? null : Zell.PopUp.Top;
        var hasAnswer = looking is { IsCompletedSuccessfully: true, Result: true };
        if (hasAnswer || Time.Seconds - returned > Waking)
            CountPlay();
        if (Time.Seconds - spoke < (hasAnswer ? SendsAfter : Math.Clamp((Time.Seconds - returned) / 4, AsksAgainAfter, SendsAfter)))
            return;
        spoke = Time.Seconds;
        if (hasAnswer)
            WriteData();
        else
            Look();
    }

    protected override void OnLateFrame() => changes = SaveManager.SaveScritableFile.TotalChanges;

    protected override void OnFocus(bool focused)
    {
        if (!focused)
        {
            WriteData();
            return;
        }
        settled = Time.Seconds + Settling;
        ComeBack();
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
            WriteData();
    }

    /// <summary>What is only saved because the game ends, such as the room that was being furnished, is the player's doing, however long ago.</summary>
    protected override void OnQuit()
    {
        hasBegun |= SaveManager.SaveScritableFile is { Dirty: true, TotalChanges: var atEnd } && atEnd > changes;
        WriteData();
    }

    /// <summary>Work that quitting waits for.</summary>
    private static async void Mind(Task work) => await work;

    private static CloudManager Make()
    {
        var manager = new CloudManager();
        Scenes.Keep(new SceneObject("Cloud").With(manager));
        return manager;
    }

    /// <summary>The one that its account has now; who has logged out is remembered. It is noted with the owner, however soon the game or the session ends.</summary>
    private static string AddressOfHome() => FirebaseManager.User is { } user && user.Uid == CloudData.HomeOf ? user.Email ?? "" : CloudLink.Address;

    /// <summary>What the player does in the settings, or on the way there or out, changes nothing at home. Talks and what is played elsewhere have buttons, too, but do.</summary>
    private bool IsAtHome() => Zell.Instance is not null && (top ?? Zell.PopUp.Top) switch
    {
        null => !Pointer.BeganOnControl || ZellSayDialog.IsTalkOpen || Zell.PopUp.Away is not null,
        var window => !window.ScreenName.Contains("Cloud", StringComparison.Ordinal) && window.ScreenName is not ("MainMenuPopup" or "SettingsPopup" or "AppExitPopup"),
    };

    private void ComeBack()
    {
        returned = Time.Seconds;
        Look();
    }

    /// <summary>What was done here has to be kept, unless a newer home is taking this one's place.</summary>
    private void CountPlay()
    {
        if (hasBegun && !IsMoving)
            CloudLink.IsPlayed = true;
        hasBegun = false;
    }

    /// <summary>Whoever leaves keeps what they did, however short they were here.</summary>
    private void WriteData()
    {
        CountPlay();
        if (FirebaseManager.IsLoggedIn && CloudLink.IsUnsent && CloudUtils.InternetAvailable)
            UploadLocalSave();
    }

    private Task<bool> InTurn(Func<Task<bool>> step)
    {
        var turn = After(last);
        last = turn;
        Mind(turn);
        return turn;

        async Task<bool> After(Task before)
        {
            await before.ConfigureAwait(whateverCame);
            return await step();
        }
    }

    private async Task<bool> Compare()
    {
        if (PlaysSnapshot || !FirebaseManager.IsLoggedIn)
            return false;
        var reply = await GraphqlServices.CurrentRevision();
        if (!reply.IsFine)
            return false;
        CloudLink.NoteService();
        if (reply.Data is not { Revision: > 0 } record)
            return await MoveIn(hasRecord: reply.Data is not null);
        if (!CloudLink.IsOurs(record))
        {
            if (!await CloudLink.AskAfterOwner())
                return false;
            reply = await GraphqlServices.CurrentUserQuery();
        }
        if (reply.Data is not { } other)
            return false;
        if (CloudLink.IsOurs(other))
            GoOnFrom(other);
        else if (Json.TryRead<CloudData>(other.Raw, out var data) && data is not null && UserValuesText.Count(data.SaveManagerData) is not null)
            Choose(new CloudHome(data, other.Uid, other.Revision));
        else
        {
            Log.Error("The home in the cloud can't be read, so neither is touched.");
            Ask(new CloudHome(new CloudData { SaveManagerData = other.Raw ?? "" }, other.Uid, other.Revision) { IsReadable = false });
        }
        return true;
    }

    private void GoOnFrom(User record)
    {
        var isLacking = CloudLink.IsLacking(record);
        CloudLink.IsPlayed |= isLacking;
        CloudLink.Revision = record.Revision;
        Question = null;
        // Until it has, the home tells a wrong time of when it was last there.
        if (isLacking)
            MainThread.Post(() => UploadLocalSave());
    }

    private void Choose(CloudHome home)
    {
        if (CloudLink.GivesWayTo(home))
            Take(home);
        else if (home.Data.CompareSaves(areDifferentAccounts: CloudData.HomeOf != home.Uid) == CloudData.Comparison.Nothing)
        {
            CloudData.HomeOf = home.Uid;
            CloudLink.Address = AddressOfHome();
            CloudLink.Revision = home.Revision;
            Question = null;
        }
        else
            Ask(home);
    }

    private void Ask(CloudHome home)
    {
        Question = home;
        OnConflictResolver.Raise();
    }

    /// <summary>What was sent may have gone since: its account was deleted elsewhere, or another machine has saved.</summary>
    private async Task<bool> IsThere()
    {
        var reply = await GraphqlServices.CurrentRevision();
        if (reply.Data is { } record && CloudLink.IsOurs(record))
            return true;
        if (reply.IsFine)
            MainThread.Post(() => Look());
        return false;
    }

    /// <summary>The account has no home yet, so it gets this one, unless that is somebody else's.</summary>
    /// <returns>Whether there was an answer.</returns>
    private async Task<bool> MoveIn(bool hasRecord)
    {
        if (CloudLink.IsHomeOfAnother)
            return await AskForNewHome();
        // Who begins anew has yet to choose their couple.
        if (Run.Carried<SkipsFirstDay>() is not null && !TutorialManager.Finished(TutorialKeys.CharacterSelection))
            return false;
        if (FirebaseManager.User is not { } user || (!hasRecord && !(await GraphqlServices.CreateUserMutation(user)).IsFine))
            return false;
        if (FirebaseManager.User != user)
            return false;
        // Others may know an earlier home of this account, and have played on in it: this one is none that theirs could give way to.
        if (CloudLink.Sending != 0)
            CloudData.HomeOf = "";
        await Send(user, onto: 0);
        return true;
    }

    private async Task<bool> AskForNewHome()
    {
        var user = FirebaseManager.User!;
        if (!await CloudLink.AskAfterOwner() || FirebaseManager.User != user)
            return false;
        Ask(new CloudHome(new CloudData(), user.Uid, Revision: 0));
        return true;
    }

    private async Task<bool> Send(FirebaseUser user, int onto)
    {
        CloudData.MoveTo(user.Uid);
        CloudLink.Address = AddressOfHome();
        var savedBefore = CloudData.SaveDate;
        // What was done until now goes along, and must not pass for unsent afterwards.
        CountPlay();
        // What is sent again stays the same: it may have arrived, and another machine gone on in it.
        if (CloudLink.IsPlayed)
            HomeLine.GoOn(GraphqlServices.GetCloudDeviceId(), NTimeManager.CurrentTime);
        var home = CloudData.UploadLocalDataToCloud();
        CloudLink.Send(onto, home.Date);
        CloudLink.IsPlayed = false;
        spoke = Time.Seconds;
        SaveManager.Serialize();
        var reply = await GraphqlServices.ChangeUser(user, CloudAvatarData.Write(), Json.Write(home), onto);
        if (reply.IsFine)
        {
            CloudLink.Revision = reply.Data;
            return true;
        }
        CloudData.SaveDate = savedBefore;
        // While the window is minimised nobody else would.
        SaveManager.Serialize();
        if (reply.Error == GraphqlReply.Stale)
            MainThread.Post(() => Look());
        return false;
    }

    /// <summary>Goes on in the home from the cloud, behind the curtain if the player sees this one.</summary>
    private void Take(CloudHome home)
    {
        Question = null;
        // They may be logged out before it comes.
        var address = FirebaseManager.User?.Email ?? "";
        if (IsBehindSplash || MarivelGameManager.Curtain is not { } curtain)
        {
            MoveOver(home, address);
            return;
        }
        // Whoever looks away while they are being welcomed hears of the same home again.
        moving?.Stop();
        moving = Start(Cover());

        IEnumerator<Wait> Cover()
        {
            // Who has just signed in is still being welcomed.
            yield return Wait.Until(static () => Zell.PopUp.Top is not (CloudSaveOkPop or AccountForm));
            curtain.Owner.Active = true;
            curtain.Open();
            // A match that is held must not hold this, too.
            yield return Wait.RealSeconds(Covered);
            MoveOver(home, address);
        }
    }

    /// <param name="address">Of the account that keeps it.</param>
    private static void MoveOver(CloudHome home, string address) => SaveManager.TakeOver(home.Data.SaveManagerData, shelf: CloudLink.GivesWayTo(home) ? Elsewhere : "", also: () =>
    {
        CloudLink.Address = address;
        CloudLink.Revision = home.Revision;
        CloudLink.IsPlayed = false;
        // It may come from another time of day: nobody sleeps on until the next full hour.
        WispActivitiesLoader.ResetLeftTimeForGeneration();
    });
}

/// <summary>A home in the cloud, as it was when this machine last looked.</summary>
public sealed record CloudHome(CloudData Data, string Uid, int Revision)
{
    /// <summary>False if nothing can be told of it; then it can only be replaced.</summary>
    public bool IsReadable { get; init; } = true;

    /// <summary>Whether the account has none yet.</summary>
    public bool IsMissing => Revision == 0;
}
