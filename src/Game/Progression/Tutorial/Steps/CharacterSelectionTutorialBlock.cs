using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Progression;

/// <summary>The first step of a new game: the player creates the couple and their pet.</summary>
public sealed class CharacterSelectionTutorialBlock() : TutorialBlockBase(TutorialKeys.CharacterSelection)
{
    private const string Popup = "TutorialUIPopup";

    /// <summary>Until the curtain hides everything, and until the house behind it is ready.</summary>
    private const float Covering = 0.75f, MovingIn = 0.75f;

    /// <summary>All are chosen: leads to the house behind the curtain.</summary>
    /// <param name="movePetIn">Done at the moment at which the step is finished, so that a game left before begins with no pet.</param>
    public void CloseTutorialCurtain(Action movePetIn) => Start(WaitToFinish(movePetIn));

    protected override void OnTrigger()
    {
        MarivelGameManager.GameStartDate = NTimeManager.CurrentTime;
        if (!WeatherData.IsCelcius.IsKept)
            WeatherData.IsCelcius.Value = Device.Current.Desktop.Country != "US";
        WeatherManager.OverrideWeatherOnDate(Device.Current.Clock.Now.Date, Weather.Sunny);
        if (Zell.PopUp.GetPopup<TutorialUIPopup>(Popup) is not { } popup)
            return;
        Zell.PopUp.PushNavigationItem(popup);
        popup.StartCharacterSelection(CloseTutorialCurtain);
        Funnel.Reach("TG_ShowCharacterSelection", 1);
    }

    private IEnumerator<Wait> WaitToFinish(Action movePetIn)
    {
        var curtain = MarivelGameManager.Curtain;
        if (curtain is not null)
        {
            curtain.Owner.Active = true;
            curtain.Open();
        }
        yield return Wait.Seconds(Covering);
        movePetIn();
        Zell.PopUp.PopNavigationItem();
        TutorialManager.Finish(Key);
        if (Run.Carried<SkipsFirstDay>() is { } mark)
            Run.Restart(carry: mark);
        yield return Wait.Seconds(MovingIn);
        curtain?.Close();
    }
}
