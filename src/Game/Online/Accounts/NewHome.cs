using Marivel.Game.Narrative;

namespace Marivel.Game.Online;

/// <summary>Begins a home anew for a new account: first the couple is chosen, then the player signs up.</summary>
internal sealed class NewHome : Component
{
    /// <summary>Keeps the address of the new account until its player has signed up.</summary>
    public const string Mark = "CloudSignsUp";

    private const float Quiet = 1.2f;

    /// <param name="address">Of the new account.</param>
    public static void Begin(string address) => SaveManager.TakeOver(SaveManager.Empty, new SkipsFirstDay(), () =>
    {
        CloudLink.Address = "";
        Device.Current.Preferences.Set(Mark, address);
    });

    protected override void OnFirstFrame()
    {
        var preferences = Device.Current.Preferences;
        if (!preferences.Has(Mark))
            return;
        // The game was closed while the couple was being chosen.
        if (!TutorialManager.Finished(TutorialKeys.CharacterSelection) && Run.Carried<SkipsFirstDay>() is null)
            Run.Restart(new SkipsFirstDay());
        if (!TutorialManager.Finished(TutorialKeys.TutorialEnded))
            return;
        Zell.PopUp.WhenFree(Quiet, () =>
        {
            var address = preferences.GetText(Mark);
            preferences.Delete(Mark);
            // Who went back to the old home meanwhile has an account.
            if (!FirebaseManager.IsLoggedIn)
                CloudPopups.Present<CloudSaveSignUpController>(CloudSaveSignUpController.Name, form => form.Address = address);
        });
    }
}

internal sealed class NewHomePart() : ScenePart(static () => new SceneObject("NewHome").With(new NewHome()));
