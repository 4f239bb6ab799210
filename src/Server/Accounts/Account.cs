using Microsoft.AspNetCore.Identity;
using Microsoft.EntityFrameworkCore;
using Microsoft.EntityFrameworkCore.Metadata.Builders;

namespace Marivel.Server.Accounts;

/// <summary>Somebody who plays. Their name here is their id, so that any address can sign up and be changed.</summary>
internal sealed class Account : IdentityUser
{
    public Account() => UserName = Id;

    public string? DisplayName { get; set; }

    /// <summary>When a guest was last here.</summary>
    public DateTime? SeenAt { get; set; }

    /// <summary>The last revision of a home that was deleted. The next one goes on counting, or a machine that knew the old one would take it for that.</summary>
    public int LastRevision { get; set; }

    /// <summary>When the last letter for a new password was written, and whether it could be mailed.</summary>
    public DateTime? LetterAt { get; set; }

    public bool WasMailed { get; set; }
}

/// <summary>Only the database can keep addresses unique when several people sign up at once.</summary>
internal sealed class AccountTable : IEntityTypeConfiguration<Account>
{
    public void Configure(EntityTypeBuilder<Account> table) =>
        table.HasIndex(static account => account.NormalizedEmail).HasDatabaseName("EmailIndex").IsUnique();
}
