namespace Marivel.Core;

/// <summary>A flag that chooses its language and shows whether that is spoken.</summary>
public sealed class LanguageButton : Component
{
    private Image? flag;

    /// <summary>The code of the language.</summary>
    public required string Language { get; init; }

    /// <summary>Its own image unless set.</summary>
    public Image? Flag { get => flag ??= Get<Image>(); init => flag = value; }

    /// <summary>Seen on the language that is spoken.</summary>
    public SceneObject? Mark { get; init; }

    public SKColor NotActive { get; init; } = SKColors.Gray;

    public SKColor IsActive { get; init; } = SKColors.White;

    public void OnTap() => Localization.SelectLanguage(Language);

    public void OnLocalize()
    {
        var isSpoken = Localization.Selected.Code == Language;
        Flag?.Color = isSpoken ? IsActive : NotActive;
        Mark?.Active = isSpoken;
        Get<Button>()?.Selected = isSpoken;
    }

    protected override void OnEnable() => OnLocalize();

    protected override void OnFirstFrame()
    {
        Localization.OnLanguageChanged.Add(OnLocalize);
        Get<Button>()?.Clicked.Add(OnTap);
    }
}
