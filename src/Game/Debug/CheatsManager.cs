using System.Text.RegularExpressions;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;

namespace Marivel.Game.Debug;

/// <summary>Opens the testers' window, carries results to it, and applies cheats that come as JSON.</summary>
public sealed partial class CheatsManager : ZellToolManager
{
    private const string MenuKey = "QA_MENU";
    private const string OfferedKey = "QA_MENU_Offered";
    private const string UsesKey = "CEMS";

    private static readonly PerRun<Signal<string>> results = new(static () => new Signal<string>());
    private static readonly PerRun<Dictionary<string, int>> cheats = new(static () => Json.Read<Dictionary<string, int>>(Preferences.GetText(UsesKey)) ?? []);

    private SceneObject? menu;

    /// <summary>Raised with each text for the result line of the testers' window.</summary>
    public static Signal<string> OnResultNotifyCheatSystem => results.Value;

    /// <summary>Where the button that opens the window stands, if anywhere.</summary>
    public SceneObject? MenuToShow { get; init; }

    /// <summary>Makes that button.</summary>
    public Func<Action, Button>? TemplateToShow { get; init; }

    /// <summary>Whether the menu of this device keeps the button.</summary>
    public static bool IsKeptInMenu
    {
        get => Preferences.Has(MenuKey);
        set
        {
            if (value)
                Preferences.Set(MenuKey, Device.Current.Id);
            else
                Preferences.Delete(MenuKey);
        }
    }

    private static Preferences Preferences => Device.Current.Preferences;

    public override void Init()
    {
        if (!Device.Current.Debug)
            return;
        HouseCast.Complained.Add(TriggerResultNotification);
        ZellNetActions.Unknown.Add(static each => CallZellCheat(each.Code, each.Parameters));
        // Testers find the button in the menu until they take it away.
        if (Preferences.GetInt(OfferedKey) == 0)
        {
            Preferences.Set(OfferedKey, 1);
            IsKeptInMenu = true;
        }
        if (Preferences.GetText(MenuKey) == Device.Current.Id)
            ShowButtonInMenu();
        InitSnapshots();
    }

    public void ShowButtonInMenu()
    {
        if (menu is not null || TemplateToShow?.Invoke(OpenCheatsMenu) is not { } button)
            return;
        MenuToShow?.Add(menu = button);
    }

    public void HideButtonMenu()
    {
        menu?.Destroy();
        menu = null;
    }

    /// <summary>Opens the testers' window over what is there. Without the debug setting there is no such window.</summary>
    public static void OpenCheatsMenu() => Zell.PopUp.Open("CheatsPopup");

    public static void TriggerResultNotification(string message) => OnResultNotifyCheatSystem.Raise(message);

    public static int GetCheatUses(string name) => cheats.Value.GetValueOrDefault(name);

    public static void AddCheatUses(string name)
    {
        cheats.Value[name] = GetCheatUses(name) + 1;
        Preferences.Set(UsesKey, Json.Write(cheats.Value));
        if (name == SnapshotCode)
            Zell.CheatsManager.InitSnapshots();
    }

    /// <summary>Changes variables and calls cheats as a text says. One with places left to fill in is refused whole.</summary>
    /// <param name="cheat">Counted under this name, if it has one.</param>
    public static void RedeemJSONCheats(string json, string cheat)
    {
        if (Json.Read<JsonCheat>(json) is not { } content)
            return;
        Log.Info("Success");
        if (Placeholder().Matches(json) is { Count: > 0 } missing)
        {
            var complaint = $"Missing parameters: {string.Join(',', missing)} in the cheat {cheat}";
            Tell(complaint, LongToast);
            TriggerResultNotification(complaint);
            return;
        }
        SaveManager.VariablesAssimilation(content.Variables ?? []);
        foreach (var call in content.Methods ?? [])
            CheatMethodInvoker.Invoke(call);
        if (cheat.Length > 0)
            AddCheatUses(cheat);
    }

    [GeneratedRegex(@"%%\d%%")]
    private static partial Regex Placeholder();

    private sealed record JsonCheat(List<OperationOnVariable>? Variables, List<CheatMethodInvokeInfo>? Methods);
}

public static class CheatsAccess
{
    extension(Zell)
    {
        public static CheatsManager CheatsManager => Zell.Service<CheatsManager>();
    }
}
