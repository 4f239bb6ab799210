using Marivel.Game;
using Marivel.Game.Memories;
using Marivel.Tests.House;

namespace Marivel.Tests;

public sealed class AlbumTests
{
    [Fact]
    public void ALook()
    {
        using var game = Home.Of(3);
        game.WaitFor("TopBar");
        game.WaitUntilQuiet();
        game.Do(() => Zell.PopUp.Open("MemoriesPopup"));
        game.Pass(1);
        game.Picture("album-0");
        game.Click("Camera");
        game.WaitUntilQuiet();
        game.Picture("album-1");
        game.Click("Shutter");
        game.Frame();
        game.Frame();
        game.Picture("album-2");
        game.WaitUntilQuiet();
        game.Picture("album-3");
        game.Click("Close");
        game.WaitUntilQuiet();
        game.Picture("album-4");
        for (var i = 0; i < 6; i++)
        {
            game.Clock.Pass(60);
            game.DragBy("Finder", i * 40, 10);
            game.Wheel("Finder", -1);
            game.Strike(Key.Space);
            game.WaitUntilQuiet();
            game.Strike(Key.Escape);
            game.WaitUntilQuiet();
        }
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Do(() =>
        {
            foreach (var item in MarivelGameManager.Moments is { } ? Marivel.Game.Items.InventoriesRecord.GetInventoryDictionary(Marivel.Game.Items.eInventoryType.StandardMomentsDay)!.InventoryObjects.Take(3) : [])
                MarivelGameManager.Moments.ReleaseSpecificMoment(item);
        });
        game.Pass(3);
        game.Picture("album-4b");
        game.Do(() => Zell.PopUp.CloseAll());
        game.WaitUntilQuiet();
        game.Do(() => Zell.PopUp.Open("MemoriesPopup"));
        game.Pass(1);
        game.Picture("album-5");
        game.Click("Memory");
        game.Pass(0.1);
        game.Picture("album-6");
        game.WaitUntilQuiet();
        game.Picture("album-7");
        game.Click("Share");
        game.WaitUntilQuiet();
        game.Pass(1);
        game.Picture("album-8");
        game.Strike(Key.Escape);
        game.WaitUntilQuiet();
        game.Strike(Key.Right);
        game.Strike(Key.Right);
        game.Strike(Key.Right);
        game.Strike(Key.Right);
        game.WaitUntilQuiet();
        game.Click("Delete");
        game.WaitUntilQuiet();
        game.Picture("album-9");
        game.Click("Yes");
        game.WaitUntilQuiet();
        game.Picture("album-10");
    }
}
