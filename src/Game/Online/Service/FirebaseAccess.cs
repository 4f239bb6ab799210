using System.Text.Json.Serialization;

namespace Marivel.Game.Online;

/// <summary>The accounts' side of the cloud's client.</summary>
public static class FirebaseAccess
{
    private static readonly PerRun<Account> account = new(static () => new Account());

    extension(FirebaseManager)
    {
        /// <summary>Whoever is signed in.</summary>
        public static FirebaseUser? User => FirebaseManager.IsEnabled ? account.Value.Session?.User : null;

        public static bool IsLoggedIn => FirebaseManager.User is not null;

        public static Signal AuthOnSignIn => account.Value.SignedIn;

        public static Signal AuthOnSignOut => account.Value.SignedOut;

        /// <summary>True after the service has ended the session, such as for a password that was changed elsewhere, until the home here has an account again.</summary>
        public static bool WasSignedOut => !FirebaseManager.IsLoggedIn && CloudLink.IsInDoubt;

        public static Task<AuthError> SignInAnonymously() => FirebaseManager.Enter("/auth/guest", new { });

        /// <summary>Asks for a letter with which a new password can be set.</summary>
        /// <returns>Also whether the letter was mailed; if not, it lies with the server.</returns>
        public static async Task<(AuthError Error, bool IsMailed)> ChangePass(string email)
        {
            var reply = await ServiceCall.Post("/auth/reset", new { email });
            return reply.Read<Letter>() is { } letter ? (AuthError.None, letter.Mailed) : (reply.Refusal, false);
        }

        /// <summary>Forgets on this machine who was signed in.</summary>
        public static void SignOut() => account.Value.End();

        /// <summary>Deletes the account, and with it the home that the service keeps.</summary>
        public static async Task<AuthError> DeleteAccount()
        {
            var reply = await FirebaseManager.Ask("/auth/delete", new { });
            if (reply.Error == AuthError.None)
                account.Value.End();
            return reply.Error;
        }

        /// <summary>Signs somebody in by one of the ways there are.</summary>
        /// <param name="displayName">For a new account.</param>
        internal static async Task<AuthError> Enter(string path, object body, string? displayName = null, CancellationToken stop = default)
        {
            var reply = await ServiceCall.Post(path, body, stop: stop);
            if (reply.Read<Tokens>()?.From(Device.Current.Clock.UtcNow) is not { } tokens)
                return reply.Refusal;
            reply = await ServiceCall.Post("/auth/me", new { displayName }, tokens.AccessToken, stop);
            if (reply.Read<FirebaseUser>() is not { } user)
                return reply.Refusal;
            if (stop.IsCancellationRequested)
                return AuthError.Cancelled;
            account.Value.Begin(new Session(user, tokens));
            FirebaseManager.SendEvents("login");
            return AuthError.None;
        }

        /// <summary>Changes how somebody signs in, which gives them new tokens.</summary>
        internal static async Task<AuthError> Change(string path, object body)
        {
            var session = account.Value.Session;
            var reply = await FirebaseManager.Ask(path, body);
            if (reply.Read<Tokens>()?.From(Device.Current.Clock.UtcNow) is not { } tokens)
                return reply.Refusal;
            session!.Change(null, tokens);
            session.Change((await FirebaseManager.Ask("/auth/me", new { })).Read<FirebaseUser>(), tokens);
            return AuthError.None;
        }

        /// <summary>Asks for something in the name of whoever is signed in. An answer that comes when it is somebody else counts as none.</summary>
        internal static async Task<ServiceReply> Ask(string path, object body)
        {
            if (!FirebaseManager.IsLoggedIn || account.Value.Session is not { } asked)
                return ServiceReply.Cancelled;
            var reply = await asked.Ask(path, body);
            if (account.Value.Session != asked)
                return ServiceReply.Cancelled;
            if (reply.IsUnauthorized)
                account.Value.End(byService: true);
            else
                asked.Keep();
            return reply;
        }
    }

    private sealed record Letter([property: JsonRequired] bool Mailed);

    private sealed class Account
    {
        public Session? Session { get; private set; } = Session.Load();

        public Signal SignedIn { get; } = new();

        public Signal SignedOut { get; } = new();

        public void Begin(Session session)
        {
            if (Session is not null)
                End();
            Session = session;
            CloudLink.IsEndUntold = false;
            session.Keep();
            SignedIn.Raise();
        }

        public void End(bool byService = false)
        {
            if (Session is null)
                return;
            if (byService)
            {
                // It says nothing about somebody else's home.
                CloudLink.IsInDoubt |= !CloudLink.IsHomeOfAnother;
                CloudLink.IsEndUntold = true;
                // Once the session's file is gone, nothing else would tell.
                Device.Current.Preferences.Flush();
            }
            Session.End();
            Session = null;
            SignedOut.Raise();
        }
    }
}
