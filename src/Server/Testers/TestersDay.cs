using Microsoft.EntityFrameworkCore;
using Microsoft.EntityFrameworkCore.Metadata.Builders;

namespace Marivel.Server.Testers;

/// <summary>
/// How many letters went to a tester's address within a day, and how often their keys were guessed wrong.
/// A new letter sets nothing back, or strangers could go on guessing.
/// </summary>
internal sealed class TestersDay
{
    public required string Email { get; init; }

    public DateTime Since { get; set; }

    public int Tries { get; set; }
}

internal sealed class TestersDayTable : IEntityTypeConfiguration<TestersDay>
{
    public void Configure(EntityTypeBuilder<TestersDay> table) => table.ToTable("TestersDays").HasKey(static day => day.Email);
}
