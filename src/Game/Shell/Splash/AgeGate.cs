using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>Asks for the player's age.</summary>
public sealed class AgeGate : Component
{
    private const int Oldest = 65;
    private const int ShowsTerms = 5;
    private int ageInt;

    internal AgeGate()
    {
        AgeTxt = new SliderBubble(AgeSlider).Label;
        AgeSlider.Changed.Add(_ => SetAgeText());
        OkButton = new PushButton("Age_Accept", size: 48) { Height = 112, MinWidth = 480, Place = Place.Middle(), TakesEnter = true, OnClick = SetAge };
        SplashScene.Question(
            "Age",
            new Label(style: Letters.Heading(44)) { Key = "Age_Title", TextAlign = Align.Middle },
            new Row { Margin = (0, 60, 0, 0), Spacing = 24, Items = Align.Middle, Children = { Step("minus", -1), AgeSlider, Step("plus", 1) } },
            new Stack { Height = 112, Children = { OkButton } },
            Tos).Add(this);
    }

    public Label AgeTxt { get; }

    public Slider AgeSlider { get; } = new() { Max = Oldest, Interval = 1, Grow = 1, Height = 96 };

    public Control OkButton { get; }

    /// <summary>The terms of use, which one language has to show here.</summary>
    public Control Tos { get; } = new Label(style: Letters.Note(28)) { Key = "Age_Terms", TextAlign = Align.Middle, Active = false };

    public void SetAgeText()
    {
        ageInt = (int)AgeSlider.Value;
        AgeTxt.Text = ageInt switch
        {
            >= Oldest => "65+",
            < 1 => "- -",
            _ => $"{ageInt}",
        };
        OkButton.Active = ageInt != 0;
    }

    public void SetAge()
    {
        CCPA.Age.Value = ageInt;
        if (CCPA.IsMinor)
            Attribution.Forget();
        Owner.Active = false;
    }

    protected override void OnCreate() => SetAgeText();

    protected override void OnFirstFrame() => Tos.Active = Localization.Selected.Index == ShowsTerms;

    private IconButton Step(string icon, int years) => new(icon) { OnClick = () => AgeSlider.Value += years };
}
