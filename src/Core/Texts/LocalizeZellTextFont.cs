namespace Marivel.Core;

/// <summary>Gives a label a style by its number each time it is shown; its text comes from elsewhere.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class LocalizeZellTextFont : Component
{
    public required Label Text { get; init; }

    /// <inheritdoc cref="LocalizeZellLetterformLabel.MaterialId"/>
    public int MaterialId { get; init; }

    public void SetFont() => Text.Style = FontMaterialPack.Usual.GetMaterial(MaterialId);

    protected override void OnEnable() => SetFont();
}
