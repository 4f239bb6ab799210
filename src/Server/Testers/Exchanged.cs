using Microsoft.EntityFrameworkCore;
using Microsoft.EntityFrameworkCore.Metadata.Builders;

namespace Marivel.Server.Testers;

/// <summary>Something that testers send each other by its number.</summary>
internal abstract class Exchanged
{
    public int Id { get; init; }

    public required string DeviceId { get; init; }

    public required string Name { get; set; }

    public required string Description { get; set; }

    public required string Version { get; set; }

    public required string CreationTime { get; set; }

    /// <summary>Packed.</summary>
    public required byte[] Content { get; set; }
}

/// <summary>What somebody's hands have done.</summary>
internal sealed class Macro : Exchanged;

/// <summary>Somebody's whole home.</summary>
internal sealed class Snapshot : Exchanged
{
    private const int BeforeFirst = 99_999;

    /// <summary>Six digits, as the game asks for them.</summary>
    public int Number => Id + BeforeFirst;

    public static int IdOf(string number) => int.TryParse(number, out var parsed) ? parsed - BeforeFirst : 0;
}

internal sealed class MacroTable : IEntityTypeConfiguration<Macro>
{
    public void Configure(EntityTypeBuilder<Macro> table) => table.ToTable("Macros").HasOne<TestersDevice>().WithMany().HasForeignKey(static macro => macro.DeviceId);
}

internal sealed class SnapshotTable : IEntityTypeConfiguration<Snapshot>
{
    public void Configure(EntityTypeBuilder<Snapshot> table)
    {
        table.ToTable("Snapshots").Ignore(static snapshot => snapshot.Number);
        table.HasOne<TestersDevice>().WithMany().HasForeignKey(static snapshot => snapshot.DeviceId);
    }
}
