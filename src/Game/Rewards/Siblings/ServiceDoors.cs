using Marivel.Game.Narrative;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>The buttons to codes and to the other games, which are seen only where there are any.</summary>
public sealed class ServiceDoors : Component
{
    private readonly PushButton games = Door("Games_Title", "minigames", ZellCrossList.Name);
    private readonly PushButton codes = Door("Code_Door", "key", "SafeCodePopup");

    public static Row Make()
    {
        var doors = new ServiceDoors();
        return new Row { Spacing = 16, Children = { doors.games, doors.codes } }.With(doors);
    }

    protected override void OnEnable()
    {
        // The first day begins with an empty purse, and whatever a code had brought before would be gone.
        codes.Active = TutorialManager.Finished(TutorialKeys.TutorialEnded);
        ShowGames();
    }

    private static PushButton Door(string key, string icon, string popup) => new(key, Style.Plain, icon, size: 30) { Height = 80, OnClick = () => Zell.PopUp.Open(popup) };

    private async void ShowGames()
    {
        games.Active = CrossPromotionState.Games.Count > 0;
        await CrossPromotionState.Renew();
        if (IsAlive)
            games.Active = CrossPromotionState.Games.Count > 0;
    }
}
