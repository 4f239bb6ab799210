using Marivel.Game.Debug;
using Marivel.Game.Narrative;
using Marivel.Game.Online;

namespace Marivel.Game.Shell;

public static class ShellAccess
{
    private static readonly PerRun<TapGuard> tapGuard = new(static () => new TapGuard());

    extension(MarivelGameManager)
    {
        public static TopLayoutController TopController => One.Of<TopLayoutController>()!;

        public static BottomLayoutController BottomController => One.Of<BottomLayoutController>()!;

        public static WispStartFlowManager? StartFlowManager => One.Of<WispStartFlowManager>();

        /// <summary>The guard that all buttons of both bars share.</summary>
        public static TapGuard WaitToUIControllers => tapGuard.Value;

        public static void TurnOffAllAlerts() => MarivelGameManager.TopController.TurnOffAllAlerts();

        /// <summary>Begins as on a new machine, where only the couple is to be chosen. Preferences are wiped when nobody can write them any more.</summary>
        public static void ResetGameAndSkipTutorial()
        {
            Log.Info("<color=lime>CHEAT: Reset Game and Skip Tutorial</color>");
            // Else the home in the cloud would be back at once.
            FirebaseManager.SignOut();
            SaveManager.TakeOver(SaveManager.Empty, new SkipsFirstDay(), static () => Device.Current.Preferences.DeleteAllBut(CheatsManager.LastingPreferences));
        }
    }
}
