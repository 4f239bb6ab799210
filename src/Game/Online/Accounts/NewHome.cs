using Marivel.Game.Narrative;

namespace Marivel.Game.Online;

/// <summary>Begins a home anew for a new account: first the couple is chosen, then the player signs up.</summary>
internal sealed class NewHome : Component
{
    private const string Mark = "CloudSignsUp";
    private const float Quiet = 1.2f;

    public static void Begin() => SaveManager.TakeOver(SaveManager.Empty, new SkipsFirstDay(), static () =>
    {
        CloudLink.Address = "";
        Device.Current.Preferences.Set(Mark, 1);
    });

    protected override void OnFirstFrame()
    {
        if (Device.Current.Preferences.GetInt(Mark) == 0 || !TutorialManager.Finished(TutorialKeys.TutorialEnded))
            return;
        Device.Current.Preferences.Delete(Mark);
        Zell.PopUp.WhenFree(Quiet, static () => CloudPopups.Present(CloudSaveSignUpController.Name));
    }
}

internal sealed class NewHomePart() : ScenePart(static () => new SceneObject("NewHome").With(new NewHome()));
