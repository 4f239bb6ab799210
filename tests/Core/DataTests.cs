using Marivel.Studio;

namespace Marivel.Tests.Core;

public sealed class DataTests
{
    /// <summary>Each part of the game, and the studio, brings checks of its own.</summary>
    [Fact]
    public void Nothing_is_wrong_with_the_authored_data()
    {
        Assert.Contains(Found.Each<DataCheck>(), static check => check.GetType().Assembly == typeof(Check).Assembly);
        using var play = new Play();
        Assert.Equal("", string.Join('\n', play.Ask(DataCheck.All)));
    }
}
