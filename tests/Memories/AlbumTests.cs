using Marivel.Game;
using Marivel.Game.Memories;
using Marivel.Tests.House;

namespace Marivel.Tests;

public sealed class AlbumTests
{
    [Fact]
    public void ANewPictureDevelopsAndTakesACaption()
    {
        using var game = Home.Of(3);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        var closed = 0;
        game.Do(() =>
        {
            var taken = new DateTime(2021, 3, 5, 14, 7, 9);
            var key = PhotoMemory.KeyFor(taken);
            using var image = Camera.Main.Photograph(new SKSizeI(1024, 1024));
            SystemPicture.WriteTextureFile(key, image);
            DiaryBFDModalWithClosePopup.Show(PhotoMemory.Add(key, taken, new SKSizeI(1024, 1024)), () => closed++);
        });
        game.Pass(0.3);
        game.Picture("memory-1");
        game.Pass(0.4);
        game.Picture("memory-2");
        game.Pass(2);
        game.Picture("memory-3");
        game.Click("Edit");
        game.Type("The rug is theirs");
        game.Pass(0.3);
        game.Picture("memory-4");
        game.Strike(Key.Enter);
        game.Pass(0.3);
        game.Picture("memory-5");
        game.Strike(Key.Escape);
        game.Pass(1);
        Assert.Equal(1, closed);
        Assert.Equal("The rug is theirs", Assert.Single(game.Ask(() => PhotoMemory.All.ToList())).Caption);
    }
}
