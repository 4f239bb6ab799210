using Marivel.Game.Core;

namespace Marivel.Tests.Core;

public sealed class SaveTests
{
    private static readonly PersistentVariable<int> coins = PersistentVariable.Of("Currency", "Currency_2_RaraCoins", 0);

    [Fact]
    public void A_burst_of_changes_is_written_once_three_seconds_after_the_last()
    {
        using var play = new Play(SaveManager.Initialize);
        var stored = () => play.Device.Preferences.GetText("CollectionN");
        Assert.Equal("[]", stored());
        Assert.Equal(5000, play.Ask(() => coins.Value));

        play.Do(() => Scenes.Add(new SceneObject()));
        for (var taps = 0; taps < 5; taps++)
        {
            play.Do(() => coins.Value++);
            play.Pass(1);
        }
        play.Pass(1.9);
        Assert.Equal("[]", stored());
        play.Pass(0.2);
        Assert.Equal("""[{"value":"5005","IdVariable":"ae82e4e5-897a-4051-94b0-5549c793f627"}]""", stored());
    }
}
