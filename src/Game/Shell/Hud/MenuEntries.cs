namespace Marivel.Game.Shell;

internal sealed class GiftsEntry() : MenuEntry("gift", "Menu_Gifts", inBar: 10, open: static () => MarivelGameManager.TopController.OpenDailyPopup());

internal sealed class GamesEntry() : MenuEntry("minigames", "Menu_Games", inBar: 60, open: static () => MarivelGameManager.TopController.TapOnMinigamesButton());

internal sealed class MapEntry() : MenuEntry("map", "Menu_Map", inBar: 70, atHome: 20, open: static () => MarivelGameManager.TopController.OpenMap());

internal sealed class MoreEntry() : MenuEntry("house", "Menu_More", inBar: 90, open: static () => MarivelGameManager.TopController.OpenMainMenu());

internal sealed class LeaveEntry() : MenuEntry("key", "Exit_Leave", atHome: 80, open: static () => Zell.PopUp.AskToLeave());
