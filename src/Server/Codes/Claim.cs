using Microsoft.EntityFrameworkCore;
using Microsoft.EntityFrameworkCore.Metadata.Builders;

namespace Marivel.Server.Codes;

/// <summary>A player has had a code.</summary>
internal sealed class Claim
{
    public required string Code { get; init; }

    public required string Player { get; init; }

    /// <summary>Which one it was of a limited code.</summary>
    public int? Number { get; init; }

    public DateTime At { get; init; }
}

/// <summary>Only the database can keep claims unique when several servers are asked at once.</summary>
internal sealed class ClaimTable : IEntityTypeConfiguration<Claim>
{
    public void Configure(EntityTypeBuilder<Claim> table)
    {
        table.ToTable("Claims").HasKey(static claim => new { claim.Code, claim.Player });
        table.HasIndex(static claim => new { claim.Code, claim.Number }).IsUnique();
    }
}
