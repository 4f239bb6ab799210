using Marivel.Game.Items;
using Marivel.Game.Memories;
using Marivel.Game.Progression;
using Marivel.Game.Rewards;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Calls the game's services by hand. What comes of it is told below and in the log.</summary>
public sealed class ManagersTest() : CheatsUISection("Services")
{
    private const int CountedItem = 2;
    private const int Particles = 10;

    private readonly TextField placement = Tool.Field("Placement", width: 240);
    private readonly TextField sound = Tool.Field("Sound", width: 240);
    private readonly TextField popup = Tool.Field("Window", width: 360);
    private readonly DropDown hint = new("Hint") { Skin = Workshop.DropDown, Width = 480, Options = [.. HintTeacher.All().Select(static each => $"{each.Key}")] };
    private ulong adaptiveAudio01;
    private ulong adaptiveAudio02;

    private static ToolAudioManager Audio => Zell.AudioManager;

    protected override Control Build() => new Column
    {
        Margin = (0, 104, 0, 88),
        Spacing = 24,
        Children =
        {
            Tool.Group("Breaks", [
                placement,
                Tool.Key("Short break", ShowVideoAd),
                Tool.Key("Between screens", ShowInterstitial),
                Tool.Key("Earn elsewhere", static () => Zell.Ads.ShowOfferwall(null)),
            ]),
            Tool.Group("Sound", [
                sound,
                Tool.Key("Play", () => Audio.PlaySoundOneShotByName(sound.Text)),
                Tool.Key("Stop music", Audio.StopMusic),
                Tool.Key("Adaptive 1", PlayAdaptiveSoundOne),
                Tool.Key("Adaptive 2", PlayAdaptiveTwo),
            ]),
            Tool.Group("Windows", [
                popup,
                Tool.Key("Open", OpenGeneralPopup),
                Tool.Key("Ask", OpenConfirmAlert),
                Tool.Key("Tell", OpenSimpleAlert),
                Tool.Key("Rate", Zell.RateMe.AskForReviewNow),
            ]),
            Tool.Group("Hints", [hint, Tool.Key("Explain it", Explain)]),
            Tool.Group("Pictures to share", [
                Tool.Key("Whole window", Zell.Share.TakeFullScreenshoot),
                Tool.Key("Part of it", Zell.Share.TakeRectTransformScreenshoot),
                Tool.Key("House only", Zell.Share.TakeSecondCameraScreenshoot),
            ]),
            Tool.Group("Others", [
                Tool.Key("Note in 30 s", CallNotification),
                Tool.Key("Touch points", static () => VaruvederadazCheats.ShowPointers(withCross: true)),
                Tool.Key("Coins fly", TestSpawnParticles),
                Tool.Key("One more item", TestSaveManagerOnItem),
                Tool.Key("Count a sign-in", LogLoginEvent),
            ]),
        },
    };

    private void ShowVideoAd() => Zell.Ads.ShowVideoAd((_, completed) => Tell($"Video Reward: {completed}"), placement.Text);

    private void ShowInterstitial() =>
        Zell.Ads.LoadInterstitial(() => Tell("Interstitial Loaded!"), () => Tell("Interstitial Reward!"), _ => Tell("Interstitial Closed!"));

    /// <summary>Each of the two takes the place of the other.</summary>
    private void PlayAdaptiveSoundOne() => adaptiveAudio01 = Audio.PlayAdaptiveSound("Adaptive01", adaptiveAudio02);

    private void PlayAdaptiveTwo() => adaptiveAudio02 = Audio.PlayAdaptiveSound("Adaptive02", adaptiveAudio01);

    private void OpenGeneralPopup() => Zell.PopUp.Open(popup.Text);

    private void OpenConfirmAlert()
    {
        if (Zell.PopUp.GetPopup<MVConfirmationPopup>("MVConfirmationPopup") is not { } question)
            return;
        question.SetTexts("Anuncio", "¿Quieres ver un anuncio?", "Yes", "No");
        question.SetOnAccept(() => Answer("Confirmation Accept"));
        question.SetonClose(() => Answer("Confirmation Cancel"));
        Zell.PopUp.PresentNavigationItem(question);

        void Answer(string told)
        {
            Zell.PopUp.PopPresentedNavigationItem();
            Tell(told);
        }
    }

    private static void OpenSimpleAlert() => Zell.PopUp.Open<MVConfirmationPopup>("MVConfirmationPopup", prepare: static note => note.ConfirmationOnlyTexts(
        "Modal Dialog",
        "Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et dolore magna aliqua. ",
        "OK"));

    private void Explain()
    {
        Zell.PopUp.CloseAll();
        One.Of<HintTeacher>()?.Explain(HintTeacher.All()[hint.Index].Key);
    }

    private void CallNotification()
    {
        NotificationManager.CreateNotification(30, "Custom Notification 01", "Varuvederadaz", NotificationManager.Daily);
        Tell($"{NotificationManager.Schedule.Count} notes are due");
    }

    private static void TestSpawnParticles() => Zell.ParticleController.SpawnBunch(Particles, default, Icon.Picture("coin"), ParticleController.EParticleTarget.Coins, 0.05f);

    private void TestSaveManagerOnItem()
    {
        if (InventoriesRecord.GetInventoryDictionary(eInventoryType.Items)?.InventoryObjects.FirstOrDefault(static item => item.Id == CountedItem) is not { } item)
            return;
        item.AddPersistent(1);
        Tell($"New Value {item.GetUnitsFromSaveManager()}");
    }

    /// <summary>Only where the player lets us count.</summary>
    private void LogLoginEvent()
    {
        FirebaseManager.SendEvents("login");
        Tell(TLAnalyticsAdapter.IsEnabled ? "Counted" : "Nothing is counted here");
    }

    private void Tell(string result)
    {
        Log.Info(result);
        NotifyResult(result);
    }
}
