using Marivel.Game.House;
using Marivel.Game.Progression;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>Builds the bar at the bottom of the house view.</summary>
public static class BottomBar
{
    private static BottomLayoutController Controller => MarivelGameManager.BottomController;

    public static Control Make()
    {
        var (storeAlert, editAlert, gachaAlert, questAlert) = (Alert(), Alert(), Alert(), Alert());
        var store = new DockButton("store", "Hud_Store", Style.Main) { Children = { storeAlert }, OnClick = static () => Controller.OpenAmazingIAP() };
        var edit = new DockButton("edit", "Hud_Decorate") { Children = { editAlert }, OnClick = static () => Controller.OpenEditMode() };
        var closet = new DockButton("closet", "Hud_Closet") { OnClick = static () => Controller.CharacterConfigPopup() };
        var quests = new DockButton("quests", "Hud_Quests") { Children = { questAlert }, OnClick = static () => Controller.OpenQuestPopup() };
        var events = new DockButton("heart", "Hud_Date") { OnClick = static () => Controller.AcceptDate() };
        var surprise = new DockButton("gacha", "Hud_Surprise") { Children = { gachaAlert }, OnClick = static () => Controller.OpenGachaStore() };
        var floor = new FloorSign { Place = Place.On(0.5f, 0.5f, 0, -14) };
        var elevator = new DockButton("elevator", "Hud_Floor") { Children = { floor }, OnClick = static () => Controller.OpenElevator() };
        var pin = new TaskListPin { NotificationIcon = questAlert };
        quests.With(pin);

        var controller = new BottomLayoutController
        {
            AmazingButton = store,
            AmazingButtonAlert = storeAlert,
            EditButton = edit,
            EditButtonAlert = editAlert,
            ElevatorButton = elevator,
            CharacterButton = closet,
            GachaButton = surprise,
            GachaButtonAlert = gachaAlert,
            QuestButton = quests,
            EventRoomButton = events,
            TaskListPin = pin,
            ElevatorTxt = floor.Number,
        };
        return new Stack("BottomBar")
        {
            Place = Place.AlongBottom(40),
            Margin = (40, 0),
            Pivot = new Vector2(0.5f, 1),
            Children =
            {
                new Row { Place = Place.BottomLeft(), Spacing = 16, Children = { store, edit, closet } },
                new Row { Place = Place.BottomRight(), Spacing = 16, Children = { quests, events, surprise, elevator } },
            },
        }.With(controller);
    }

    private static Badge Alert() => new() { Active = false };
}
