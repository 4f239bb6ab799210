namespace Marivel.Core;

/// <summary>Lets a slider set the level of a group. It is heard at once and kept when the player lets go.</summary>
public sealed class AudioSliderControl : Component
{
    private Slider? slider;

    public ACollectionGroup AudioChannel { get; init; } = ACollectionGroup.MUSIC;

    /// <summary>Shows beside the slider whether anything can be heard.</summary>
    public Image? StatusImage { get; init; }

    public Picture? OnSprite { get; init; }

    public Picture? OffSprite { get; init; }

    public bool OverrideColors { get; init; }

    public SKColor OnColor { get; init; } = SKColors.White;

    public SKColor OffColor { get; init; } = SKColors.White;

    protected override void OnFirstFrame()
    {
        slider = Get<Slider>();
        if (slider is null)
            return;
        var level = ToolAudioManager.LevelOf(AudioChannel);
        if (!level.IsKept)
        {
            level.Value = 1;
            Log.Info("The value: 1");
        }
        slider.Changed.Add(OnSlideValueChange);
        slider.Released.Add(value =>
        {
            level.Value = value;
            // Music is heard while it is turned up or down; of effects nobody would know how loud they are now.
            if (AudioChannel == ACollectionGroup.SFX)
                Zell.AudioManager.PlaySoundOneShotByName("Tap");
        });
        slider.SetSilently(level.Value);
        OnSlideValueChange(slider.Value);
    }

    private void OnSlideValueChange(float value)
    {
        Zell.AudioManager.SetVolumeLevelForTrack(AudioChannel, ToolAudioManager.DecibelsOf(value), 0);
        UpdateStatusIcon(value != 0);
    }

    private void UpdateStatusIcon(bool isHeard)
    {
        if (StatusImage is null || OnSprite is null || OffSprite is null)
            return;
        StatusImage.Picture = isHeard ? OnSprite : OffSprite;
        if (OverrideColors)
            StatusImage.Color = isHeard ? OnColor : OffColor;
    }
}
