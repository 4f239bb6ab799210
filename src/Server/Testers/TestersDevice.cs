using Microsoft.EntityFrameworkCore;
using Microsoft.EntityFrameworkCore.Metadata.Builders;

namespace Marivel.Server.Testers;

/// <summary>A machine on which somebody tests the game, or wants to.</summary>
internal sealed class TestersDevice
{
    public required string Id { get; init; }

    public string Description { get; set; } = "";

    public string OS { get; set; } = "";

    /// <summary>Whose it is, as the key from their letter has proved.</summary>
    public string Email { get; set; } = "";

    public string ResH { get; set; } = "";

    public string ResW { get; set; } = "";

    public string Aspect { get; set; } = "";

    public float Framerate { get; set; }

    /// <summary>What the last letter said, until it is used or too old.</summary>
    public string? Key { get; set; }

    /// <summary>The address that the letter went to.</summary>
    public string KeySentTo { get; set; } = "";

    public DateTime KeyEndsAt { get; set; }

    public int Guesses { get; set; }

    /// <summary>The hash of what the device proves itself with.</summary>
    public byte[]? Token { get; set; }
}

internal sealed class TestersDeviceTable : IEntityTypeConfiguration<TestersDevice>
{
    public void Configure(EntityTypeBuilder<TestersDevice> table) => table.ToTable("TestersDevices").HasKey(static device => device.Id);
}
