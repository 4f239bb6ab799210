namespace Marivel.Core;

/// <summary>Names the chosen language in the settings.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class SettingsLanguageNameChanger : Component
{
    public required Label LanguageText { get; init; }

    protected override void OnEnable() => LanguageText.Source = () => Localization.LocalizedLanguageName;
}
