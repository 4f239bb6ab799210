using Marivel.Game.Online;
using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>Turns the pages of the settings: 0 settings, 1 player support, 2 cloud save.</summary>
public sealed class SettingsTabController(Control settings, Control support, Control welcome, Control logged) : Component, IHasTabs
{
    public const int Settings = 0;
    public const int PlayerSupport = 1;
    public const int CloudSave = 2;
    private bool overrideTab;

    /// <summary>The headers by their number; they switch each other off.</summary>
    public IReadOnlyList<Toggle> Tabs { get; } = MakeTabs(("settings", "Settings"), ("question", "Support"), ("cloud save", "Cloud"));

    public Control SettingsGo { get; } = settings;

    public Control PlayerSupportGo { get; } = support;

    /// <summary>Seen while nobody is signed in.</summary>
    public Control CloudWelcome { get; } = welcome;

    /// <summary>Seen by who is signed in.</summary>
    public Control CloudLogged { get; } = logged;

    /// <summary>Opens a page that a popup made just now keeps on its first frame.</summary>
    public void SetupTabToOpen(int tab)
    {
        ChangeTab(tab);
        overrideTab = true;
    }

    public void ChangeTab(int tab)
    {
        overrideTab = false;
        if (tab < 0 || tab >= Tabs.Count)
            return;
        Tabs[tab].IsOn = true;
        SettingsGo.Active = tab == Settings;
        PlayerSupportGo.Active = tab == PlayerSupport;
        ShowCloud(tab == CloudSave, CloudUtils.IsUserAlreadyLogged);
    }

    void IHasTabs.ShowMenu(int tab) => SetupTabToOpen(tab);

    protected override void OnCreate()
    {
        for (var tab = 0; tab < Tabs.Count; tab++)
        {
            var chosen = tab;
            Tabs[tab].Clicked.Add(() => ChangeTab(chosen));
        }
        Owner.Add(new Follow<bool>(static () => CloudUtils.IsUserAlreadyLogged, isLogged => ShowCloud(CloudWelcome.Active || CloudLogged.Active, isLogged)));
    }

    /// <summary>Privacy choices may have changed since the last time.</summary>
    protected override void OnEnable()
    {
        Tabs[CloudSave].Active = FirebaseManager.IsEnabled;
        if (CloudWelcome.Active || CloudLogged.Active)
            ChangeTab(FirebaseManager.IsEnabled ? CloudSave : Settings);
    }

    protected override void OnFirstFrame()
    {
        if (!overrideTab)
            ChangeTab(Settings);
    }

    protected override void OnDisable() => overrideTab = false;

    private static Toggle[] MakeTabs(params ReadOnlySpan<(string Icon, string Page)> pages)
    {
        var group = new RadioGroup();
        var tabs = new Toggle[pages.Length];
        for (var i = 0; i < pages.Length; i++)
            tabs[i] = new Tab(pages[i].Icon, pages[i].Page + "_Title") { Name = pages[i].Page + "Tab", Grow = 1, Group = group };
        return tabs;
    }

    private void ShowCloud(bool show, bool isLogged)
    {
        CloudWelcome.Active = show && !isLogged;
        CloudLogged.Active = show && isLogged;
    }
}
