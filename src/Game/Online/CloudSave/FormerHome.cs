using System.Security.Cryptography;
using System.Text;
using Marivel.Game.Narrative;

namespace Marivel.Game.Online;

/// <summary>A home that had given way to another one, and comes back from its file.</summary>
internal static class FormerHome
{
    private const string Collection = "System", Name = "CameBackFrom";

    private static readonly PersistentVariable<string> origin = PersistentVariable.Of(Collection, Name, "");

    /// <summary>Whether the home on this machine is one.</summary>
    public static bool IsHere => origin.Value != "";

    /// <summary>
    /// Begins in it, and keeps the one that stands here in the same way. Whoever repeats the command that started the game goes on in what the home has become.
    /// It belongs to no account, so that it takes the place of none unasked.
    /// </summary>
    public static void ComeBack(string home)
    {
        var mark = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(home)).AsSpan(0, 8));
        if (origin.Value == mark || !UserValuesText.TryRead(home, out var values))
            return;
        var account = CloudData.OwnersId;
        // Somebody who has signed in since, or was about to, would take it into their own.
        if (FirebaseManager.User is { } user && values.Find(value => value.IdVariable == account)?.Value != user.Uid)
        {
            FirebaseManager.SignOut();
            CloudLink.IsEndUntold = true;
        }
        Device.Current.Preferences.Delete(NewHome.Mark);
        values.RemoveAll(value => value.IdVariable == account || value.IdVariable == origin.IdVariable);
        values.Add(new UserVariableBase(origin.IdVariable, mark));
        SaveManager.TakeOver(UserValuesText.Write(values), also: static () =>
        {
            // Its account may lack what was done in it last.
            CloudLink.IsPlayed = true;
            WispActivitiesLoader.ResetLeftTimeForGeneration();
        });
    }

    internal sealed class Variables() : SaveFamily(static () => [new(Collection, Name, PersistentTypeData.TypeData.String)]);
}
