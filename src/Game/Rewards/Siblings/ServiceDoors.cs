using Marivel.Game.Online;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>The buttons to what only a web service can answer: codes and the other games. Without one they are not seen.</summary>
public sealed class ServiceDoors : Component
{
    private readonly PushButton codes = Door("Code_Door", "key", "SafeCodePopup"), games = Door("Games_Title", "minigames", ZellCrossList.Name);

    public static Row Make()
    {
        var doors = new ServiceDoors();
        return new Row { Spacing = 16, Children = { doors.games, doors.codes } }.With(doors);
    }

    protected override void OnEnable()
    {
        codes.Active = !WebService.IsOwn;
        ShowGames();
    }

    private static PushButton Door(string key, string icon, string popup) => new(key, Style.Plain, icon, size: 30) { Height = 80, Active = false, OnClick = () => Zell.PopUp.Open(popup) };

    private async void ShowGames()
    {
        games.Active = CrossPromotionState.Games.Count > 0;
        await CrossPromotionState.Renew();
        if (IsAlive)
            games.Active = CrossPromotionState.Games.Count > 0;
    }
}
