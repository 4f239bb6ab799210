using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>The buttons to codes and to the other games, which are seen only where there are any.</summary>
public sealed class ServiceDoors : Component
{
    private readonly PushButton games = Door("Games_Title", "minigames", ZellCrossList.Name);

    public static Row Make()
    {
        var doors = new ServiceDoors();
        return new Row { Spacing = 16, Children = { doors.games, Door("Code_Door", "key", "SafeCodePopup") } }.With(doors);
    }

    protected override void OnEnable() => ShowGames();

    private static PushButton Door(string key, string icon, string popup) => new(key, Style.Plain, icon, size: 30) { Height = 80, OnClick = () => Zell.PopUp.Open(popup) };

    private async void ShowGames()
    {
        games.Active = CrossPromotionState.Games.Count > 0;
        await CrossPromotionState.Renew();
        if (IsAlive)
            games.Active = CrossPromotionState.Games.Count > 0;
    }
}
