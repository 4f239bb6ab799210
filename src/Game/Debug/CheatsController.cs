namespace Marivel.Game.Debug;

/// <summary>Shows one page of the testers' window at a time, and what the last action brought.</summary>
public sealed class CheatsController : Component
{
    private static readonly PerRun<(Signal Show, Signal Close)> signals = new(static () => (new Signal(), new Signal()));

    private List<CheatsUISection> sections = [];
    private CheatsUISection? lastOpenedSection;

    /// <summary>Raised each time the window is shown.</summary>
    public static Signal OnShow => signals.Value.Show;

    public static Signal OnClose => signals.Value.Close;

    public required DropDown SectionsDropdown { get; init; }

    public required Label ResultText { get; init; }

    /// <summary>Keeps the button in the game's menu.</summary>
    public Toggle? ShowOnMenu { get; init; }

    protected override void OnCreate()
    {
        SectionsDropdown.Changed.Add(OnSectionDropdownChanged);
        ShowOnMenu?.SetSilently(CheatsManager.IsKeptInMenu);
        ShowOnMenu?.Changed.Add(OnMenuToggleChanged);
        sections = Owner.FindAll<CheatsUISection>(inactiveToo: true);
        foreach (var section in sections)
            section.OnResultChanged = OnSectionResultChanged;
    }

    protected override void OnEnable()
    {
        Log.Info("Open");
        OnShow.Raise();
    }

    protected override void OnFirstFrame()
    {
        SectionsDropdown.Options = [.. sections.Select(static section => section.Name)];
        if (lastOpenedSection is null)
            OnSectionDropdownChanged(0);
    }

    protected override void OnDisable()
    {
        Log.Info("Close");
        OnClose.Raise();
    }

    private void OnSectionDropdownChanged(int sectionIndex)
    {
        OnSectionResultChanged("");
        lastOpenedSection?.Disable();
        lastOpenedSection = sections[sectionIndex];
        lastOpenedSection.Enable();
    }

    private void OnSectionResultChanged(string result) => ResultText.Text = $"Cheat Result: {result}";

    private static void OnMenuToggleChanged(bool selection)
    {
        CheatsManager.IsKeptInMenu = selection;
        if (selection)
            Zell.CheatsManager.ShowButtonInMenu();
        else
            Zell.CheatsManager.HideButtonMenu();
    }
}
