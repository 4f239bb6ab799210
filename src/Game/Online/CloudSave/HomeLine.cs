using System.Security.Cryptography;
using System.Text;

namespace Marivel.Game.Online;

/// <summary>
/// Of which homes a home has become: for each machine the last one that it had sent by then. A later revision alone doesn't tell,
/// since a server may have been set back to an older copy of its data, and has gone on from there.
/// </summary>
internal static class HomeLine
{
    private const string Collection = "System", Name = "CloudLine", MachineFile = "/etc/machine-id";

    private static readonly PersistentVariable<Dictionary<string, long>> line = PersistentVariable.Of<Dictionary<string, long>>(Collection, Name);

    private static Dictionary<string, long> Here => SavedRecord.Read<Dictionary<string, long>>(Collection, Name) ?? [];

    /// <summary>A copy of the data folder brings the installation's name along, but goes on apart from here.</summary>
    private static string Machine
    {
        get
        {
            var machine = File.Exists(MachineFile) ? File.ReadAllText(MachineFile) : Environment.MachineName;
            var place = $"{GraphqlServices.GetCloudDeviceId()} {machine} {Device.Current.DataFolder}";
            return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(place)).AsSpan(0, 8));
        }
    }

    /// <summary>The home on this machine is about to be sent. One that is sent again stays the same: it may have arrived, and another machine gone on in it.</summary>
    public static void GoOn(DateTime now)
    {
        if (!CloudLink.IsPlayed)
            return;
        var machine = Machine;
        // The clock may have been set back.
        line.Value = new(Here) { [machine] = Math.Max(now.Ticks, Here.GetValueOrDefault(machine) + 1) };
    }

    /// <summary>The player has given another home up for this one, so wherever that one still is, it may give way, too.</summary>
    public static void Replace(CloudData other)
    {
        var joined = Here;
        foreach (var (machine, sent) in Of(other))
            joined[machine] = Math.Max(sent, joined.GetValueOrDefault(machine));
        line.Value = joined;
    }

    /// <summary>Whether the home on this machine has become the other one.</summary>
    public static bool LeadsTo(CloudData other)
    {
        var there = Of(other);
        return Here.All(sent => there.GetValueOrDefault(sent.Key) >= sent.Value);
    }

    private static Dictionary<string, long> Of(CloudData home) =>
        home.Saved(Collection, Name) is { Length: > 0 } text && Json.TryRead<Dictionary<string, long>>(text, out var there) && there is not null ? there : [];

    internal sealed class Variables() : SaveFamily(static () => [new(Collection, Name, PersistentTypeData.TypeData.Null)]);
}
