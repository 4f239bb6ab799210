using Marivel.Game.Narrative;

namespace Marivel.Game.Online;

/// <summary>What this machine remembers of the home in the cloud. Survives a crash.</summary>
internal static class CloudLink
{
    private const string
        RevisionKey = "CloudRevision",
        SendingKey = "CloudSending",
        TriesKey = "CloudTries",
        PlayedKey = "CloudPlayed",
        AddressKey = "CloudAddress",
        ServiceKey = "CloudService",
        DoubtKey = "CloudInDoubt",
        UntoldKey = "CloudSignedOutUntold";
    private const int None = -1, MostTries = 20;

    /// <summary>The revision that was last written or taken here.</summary>
    public static int Revision
    {
        get => Preferences.GetInt(RevisionKey, None);
        set
        {
            Preferences.Set(RevisionKey, value);
            Preferences.Delete(SendingKey);
            Preferences.Delete(DoubtKey);
        }
    }

    /// <summary>Onto which revision a home was sent that nobody has confirmed yet.</summary>
    public static int Sending => Preferences.GetInt(SendingKey, None);

    /// <summary>Whether the player has done anything in the house since that revision.</summary>
    public static bool IsPlayed
    {
        get => Preferences.GetInt(PlayedKey, 1) != 0;
        set => Preferences.Set(PlayedKey, value ? 1 : 0);
    }

    /// <summary>Whether the cloud may lack something that was played here. A home without an account is nowhere else.</summary>
    public static bool IsUnsent => IsPlayed || Sending != None || CloudData.HomeOf == "";

    /// <summary>Whether the account of this home may be gone, and what it kept with it: the service ended the session, or was asked to delete both.</summary>
    public static bool IsInDoubt
    {
        get => Preferences.Has(DoubtKey);
        set => Mark(DoubtKey, value);
    }

    /// <summary>Whether the player has yet to hear that they were logged out.</summary>
    public static bool IsEndUntold
    {
        get => Preferences.Has(UntoldKey);
        set => Mark(UntoldKey, value);
    }

    /// <summary>Of the account to which this home belongs.</summary>
    public static string Address
    {
        get => Preferences.GetText(AddressKey);
        set => Preferences.Set(AddressKey, value);
    }

    /// <summary>Whether this home may go to the account of an address: it belongs to that one, or to none.</summary>
    public static bool IsHomeOf(string address) => CloudData.HomeOf == "" || Address.Equals(address, StringComparison.OrdinalIgnoreCase);

    /// <summary>Whether somebody else lives here than whoever has signed in.</summary>
    public static bool IsHomeOfAnother => FirebaseManager.User is { } user && user.Uid != CloudData.HomeOf && !IsHomeOf(user.Email ?? "");

    /// <summary>The server that all this is about.</summary>
    private static string[] Service
    {
        get => Preferences.GetText(ServiceKey).Split('\n');
        set => Preferences.Set(ServiceKey, string.Join('\n', value));
    }

    /// <summary>What is made in an open window, such as of a room, is in no home until the player leaves it.</summary>
    private static bool IsBeingChanged => Zell.Instance is not null && Zell.PopUp.HoldsUnsaved;

    private static Preferences Preferences => Device.Current.Preferences;

    private static string[] Tries => Preferences.GetText(TriesKey).Split(' ');

    /// <summary>Another server knows nobody yet: what proves to one who the player is must not reach the other, and the home is free to go there.</summary>
    public static void MoveToServiceSetUp()
    {
        if (Service.Intersect(WebService.Marks).Any())
            return;
        FirebaseManager.SignOut();
        CloudData.HomeOf = "";
        NoteService();
    }

    /// <summary>Once it has known the player all its marks hold. Until then a new address beside the old certificate may be half of a change to another server.</summary>
    public static void NoteService() => Service = WebService.Marks;

    /// <summary>
    /// Whether a home from the cloud may take this one's place without a question: it is what has become of this one since, another account keeps this one,
    /// or nothing has begun here.
    /// </summary>
    public static bool GivesWayTo(CloudHome home) =>
        !TutorialManager.Finished(TutorialKeys.TutorialEnded)
        || (!IsBeingChanged && (CloudData.HomeOf == home.Uid ? !IsPlayed && home.Data.IsThisHome && HomeLine.LeadsTo(home.Data.Line) : !IsUnsent && !IsInDoubt));

    /// <summary>Whether the record continues the home on this machine, so that this one may be written over it.</summary>
    public static bool IsOurs(User record) => CloudData.HomeOf == record.Uid && (record.Revision == Revision || HasSent(record));

    /// <summary>From now on this home continues a revision, whether or not an answer comes.</summary>
    /// <param name="date">Of what is sent. Any of several tries may be the one that arrives.</param>
    public static void Send(int onto, string date)
    {
        var tries = Sending == onto ? Tries : [];
        Revision = onto;
        Preferences.Set(SendingKey, onto);
        Preferences.Set(TriesKey, string.Join(' ', tries.Append(date).TakeLast(MostTries)));
    }

    /// <summary>
    /// Asks whether the account that has logged out here still keeps this home, since it may have been deleted elsewhere.
    /// Only a confirmed one may be replaced.
    /// </summary>
    /// <returns>False if there was no answer.</returns>
    public static async Task<bool> AskAfterOwner()
    {
        var owner = CloudData.HomeOf;
        if (owner == "" || FirebaseManager.User?.Uid == owner)
            return true;
        var reply = await ServiceCall.Post("/homes/kept", new { uid = owner, revision = Revision });
        // An earlier service can't tell.
        if (reply.Status is not (200 or 404))
            return false;
        if (CloudData.HomeOf == owner)
            IsInDoubt = reply.Read<Answer>() is not { IsKept: true };
        return true;
    }

    /// <summary>Asks once more before the player leaves the home here for another. What isn't as they have read it is told first, and doesn't stop them a second time.</summary>
    public static async Task<AuthError> AskBeforeLeaving()
    {
        var wasInDoubt = IsInDoubt;
        return !await AskAfterOwner() ? AuthError.NoAnswer : IsInDoubt && !wasInDoubt ? AuthError.HomeInDoubt : AuthError.None;
    }

    /// <summary>Whether what was sent from here last has not arrived, although an earlier try may have.</summary>
    public static bool IsLacking(User record) => Sending != None && DateOf(record) != Tries[^1];

    /// <summary>Whether it is what was sent from here. The machine alone doesn't tell: its data may be a copy, or an older one that was put back.</summary>
    private static bool HasSent(User record) => Sending != None && record.DeviceId == GraphqlServices.GetCloudDeviceId() && Tries.Contains(DateOf(record));

    private static string? DateOf(User record) => Json.TryRead<CloudData>(record.Raw, out var home) ? home?.Date : null;

    private sealed record Answer(bool IsKept);

    private static void Mark(string key, bool isSo)
    {
        if (isSo)
            Preferences.Set(key, 1);
        else
            Preferences.Delete(key);
    }
}
