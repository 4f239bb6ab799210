using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>The testers' window. Shows one page at a time, and what the last action brought. It speaks English only.</summary>
public sealed class CheatsController : Component
{
    /// <summary>Where pages begin: below the title and beside the choice of pages.</summary>
    private const float Bar = 88;

    private static readonly PerRun<(Signal Show, Signal Close)> signals = new(static () => (new Signal(), new Signal()));

    private readonly List<CheatsUISection> sections =
    [
        .. Found.Each<CheatsUISection>()
            .OrderBy(static section => section is not WispCheatUISection)
            .ThenBy(static section => section.Name, StringComparer.Ordinal),
    ];

    private CheatsUISection? lastOpenedSection;

    internal CheatsController()
    {
        ResultText.Name = "Result";
        ResultText.OneLine = false;
        ResultText.Height = Bar;
        ResultText.Place = Place.AlongBottom(16);
        ResultText.Margin = (40, 0, 640, 0);
        var close = new Button("Close")
        {
            Skin = Plates.Bare,
            Width = Bar,
            Height = Bar,
            Place = Place.TopRight(),
            Children = { new Icon("close", 48, Style.Main) { Place = Place.Middle() } },
        };
        var window = new Panel("Cheats")
        {
            Skin = Workshop.Window,
            Width = 1520,
            Height = 968,
            RightToLeft = false,
            Children =
            {
                new Label("Cheats", Letters.Heading(40, Palette.Cream)) { Place = Place.TopLeft(40, 20) },
                new Label("Testers only", Letters.Body(26, Palette.Cream.Fade(0.7f))) { Place = Place.TopRight(120, 26) },
                close,
                SectionsDropdown,
                new Row { Place = Place.TopRight(40, Bar + 36), Spacing = 16, Items = Align.Middle, Children = { Tool.Say("Keep button in menu", 26), ShowOnMenu } },
                ResultText,
            },
        };
        foreach (var section in sections)
            window.Insert(SectionsDropdown.SiblingIndex, Page(section));
        PopupScreen.Of(window, new ModalWithClosePopup { CloseButton = close }).Add(this);
    }

    /// <summary>Raised each time the window is shown.</summary>
    public static Signal OnShow => signals.Value.Show;

    public static Signal OnClose => signals.Value.Close;

    public DropDown SectionsDropdown { get; } = new("Pages") { Skin = Workshop.DropDown, Width = 320, Height = 72, Place = Place.TopLeft(32, Bar + 24) };

    public Label ResultText { get; } = Tool.Say();

    /// <summary>Keeps the button in the game's menu.</summary>
    public Toggle ShowOnMenu { get; } = Tool.Tick("Keep");

    protected override void OnCreate()
    {
        SectionsDropdown.Changed.Add(OnSectionDropdownChanged);
        ShowOnMenu.SetSilently(CheatsManager.IsKeptInMenu);
        ShowOnMenu.Changed.Add(OnMenuToggleChanged);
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

    private static Stack Page(CheatsUISection section) =>
        new Stack(section.Name) { Place = Place.Fill, Margin = (32, Bar + 24, 32, 24), Active = false }.With(section);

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

internal sealed class CheatsWindow() : TestersPopup("CheatsPopup", static () => new CheatsController().Owner);
