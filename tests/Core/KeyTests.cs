using System.Reflection;
using Marivel.Game.Core;

namespace Marivel.Tests.Core;

public sealed class KeyTests
{
    /// <summary>A key that is missing in the settings would pass for a service that the game does without.</summary>
    [Theory]
    [InlineData(typeof(KeysFile))]
    [InlineData(typeof(AttributionKeys))]
    public void Every_key_has_its_row_in_the_settings(Type keys)
    {
        using var play = new Play();
        var settings = play.Ask(() => Assets.Load<Dictionary<string, string>>("Settings/Keys")!);
        Assert.Equal([], keys.GetProperties(BindingFlags.Public | BindingFlags.Static).Select(key => key.Name).Except(settings.Keys));
        Assert.Equal("Marivel", play.Ask(() => KeysFile.ProjectName));
    }
}
