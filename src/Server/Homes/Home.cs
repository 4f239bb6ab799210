using Marivel.Server.Accounts;
using Microsoft.EntityFrameworkCore;
using Microsoft.EntityFrameworkCore.Metadata.Builders;

namespace Marivel.Server.Homes;

/// <summary>What the cloud keeps for an account. The server understands nothing of what is in it.</summary>
internal sealed class Home
{
    public required string AccountId { get; init; }

    public string? Name { get; set; }

    public string? Email { get; set; }

    public string? DeviceId { get; set; }

    public string? Avatar { get; set; }

    /// <summary>The save, packed.</summary>
    public byte[]? Raw { get; set; }

    /// <summary>Counts the saves, so that no device overwrites one that it has not seen.</summary>
    public int Revision { get; set; }

    /// <summary>When it is to be deleted, if its player asked for that.</summary>
    public DateTime? EndsAt { get; set; }
}

internal sealed class HomeTable : IEntityTypeConfiguration<Home>
{
    public void Configure(EntityTypeBuilder<Home> table)
    {
        table.ToTable("Homes").HasKey(static home => home.AccountId);
        table.HasOne<Account>().WithOne().HasForeignKey<Home>(static home => home.AccountId).OnDelete(DeleteBehavior.Cascade);
    }
}
