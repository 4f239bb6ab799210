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

    /// <summary>The home on this machine is about to be sent, and has been played in since the last time.</summary>
    /// <param name="installation">Its name, which a copy of the data folder brings along.</param>
    public static void GoOn(string installation, DateTime now)
    {
        var machine = MachineOf(installation);
        // The clock may have been set back.
        line.Value = new(Here) { [machine] = Math.Max(now.Ticks, Here.GetValueOrDefault(machine) + 1) };
    }

    /// <summary>The player has given another home up for this one, so wherever that one still is, it may give way, too.</summary>
    public static void Replace(IReadOnlyDictionary<string, long> other)
    {
        var joined = Here;
        foreach (var (machine, sent) in other)
            joined[machine] = Math.Max(sent, joined.GetValueOrDefault(machine));
        line.Value = joined;
    }

    /// <summary>Whether the home on this machine has become the other one.</summary>
    public static bool LeadsTo(IReadOnlyDictionary<string, long> other) => Here.All(sent => other.GetValueOrDefault(sent.Key) >= sent.Value);

    /// <summary>Whether the home on this machine has all that the other one had when it was sent last.</summary>
    public static bool GoesOnFrom(IReadOnlyDictionary<string, long> other) => other.All(static sent => Here.GetValueOrDefault(sent.Key) >= sent.Value);

    /// <param name="saved">Finds a value in the text of a home.</param>
    public static IReadOnlyDictionary<string, long> Of(Func<string, string, string?> saved) =>
        Json.TryRead<Dictionary<string, long>>(saved(Collection, Name) ?? "", out var there) && there is not null ? there : new Dictionary<string, long>();

    /// <summary>A copy of the data folder goes on apart from here.</summary>
    private static string MachineOf(string installation)
    {
        var machine = File.Exists(MachineFile) ? File.ReadAllText(MachineFile) : Environment.MachineName;
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{installation} {machine} {Device.Current.DataFolder}")).AsSpan(0, 8));
    }

    internal sealed class Variables() : SaveFamily(static () => [new(Collection, Name, PersistentTypeData.TypeData.Null)]);
}
