using Marivel.Game.Minigames;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Starts any minigame, also one that players have not come to.</summary>
public sealed class MinigeamesUISection() : CheatsUISection("Minigames")
{
    protected override Control Build() => new Panel { Skin = Workshop.Sheet, Place = Place.Fill, Margin = (0, 88, 0, 88), Children = { List() } };

    internal static ScrollList List()
    {
        var games = new ScrollList();
        games.Show(MinigamesManager.Minigames, static game => Tool.Entry(game.Name, () => MinigamesManager.LaunchMinigame(game.Name), isMarked: false));
        return games;
    }
}

internal sealed class MinigamesWindow() : TestersPopup("CheatsMinigamesPopup", static () =>
{
    var close = Tool.Key("Close", static () => { });
    var games = MinigeamesUISection.List();
    games.Height = 560;
    var window = new Panel { Skin = Workshop.Sheet, Width = 560, Padding = 32, RightToLeft = false, Children = { new Column { Spacing = 16, Children = { games, close } } } };
    return PopupScreen.Of(window, new ModalWithClosePopup { CloseButton = close });
});
