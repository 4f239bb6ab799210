using Marivel.Game.Debug;
using Marivel.Look.Kit;

namespace Marivel.Tests.Look;

public sealed class GalleryTests
{
    [Fact]
    public void Every_page_shows_something()
    {
        using var game = new Play(() =>
        {
            Skins.Current = Plates.Usual;
            Gallery.Open();
        });
        foreach (var tab in game.Ask(() => Scenes.FindByName("Gallery")!.FindAll<Tab>()))
        {
            game.Do(() => tab.IsOn = true);
            game.Pass(0.1);
            game.Picture($"gallery-{tab.Name}");
            Assert.NotEmpty(game.Ask(() => Scenes.FindByName("Shown")!.Children));
        }
        Assert.DoesNotContain(game.Log, static line => line.Level == LogLevel.Error);
    }
}
