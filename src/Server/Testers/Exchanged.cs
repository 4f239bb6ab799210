using Marivel.Server.Homes;
using Microsoft.EntityFrameworkCore;
using Microsoft.EntityFrameworkCore.Metadata.Builders;

namespace Marivel.Server.Testers;

/// <summary>Something that testers send each other by its number.</summary>
internal abstract class Exchanged
{
    public int Id { get; init; }

    public required string DeviceId { get; init; }

    public string Name { get; set; } = "";

    public string Description { get; set; } = "";

    public string Version { get; set; } = "";

    public string CreationTime { get; set; } = "";

    /// <summary>Packed.</summary>
    public byte[] Content { get; set; } = [];

    /// <param name="content">The name of its longest field.</param>
    protected void Take(IFormCollection form, string content)
    {
        Name = $"{form["name"]}";
        Description = $"{form["description"]}";
        Version = $"{form["version"]}";
        CreationTime = $"{form["creationTime"]}";
        Content = Packed.Pack($"{form[content]}");
    }
}

/// <summary>What somebody's hands have done.</summary>
internal sealed class Macro : Exchanged
{
    public void Take(IFormCollection form) => Take(form, "macro");
}

/// <summary>Somebody's whole home.</summary>
internal sealed class Snapshot : Exchanged
{
    private const int BeforeFirst = 99_999;

    /// <summary>Six digits, as the game asks for them.</summary>
    public int Number => Id + BeforeFirst;

    public void Take(IFormCollection form) => Take(form, "json");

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
