using Marivel.Host;

namespace Marivel.Look.Kit;

/// <summary>Floats above a slider's knob and tells its value.</summary>
public sealed class SliderBubble : Panel
{
    private const float Above = 76;
    private readonly Slider slider;

    public SliderBubble(Slider slider)
    {
        this.slider = slider;
        Skin = Plates.Bubble;
        MinWidth = 96;
        Height = 76;
        BlocksTouches = false;
        Label = new Label(style: Letters.Number(40, Palette.Cream)) { OneLine = true, TextAlign = Align.Middle };
        Add(Label);
        slider.Add(this);
        slider.Changed.Add(_ => Follow());
        Follow();
    }

    public Label Label { get; }

    private void Follow()
    {
        var part = (slider.Value - slider.Min) / (slider.Max - slider.Min);
        Place = Place.On(part, 0.5f, Skins.Current.SliderKnob.Size.X * (0.5f - part), -Above);
    }
}
