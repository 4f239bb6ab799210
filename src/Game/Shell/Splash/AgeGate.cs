namespace Marivel.Game.Shell;

/// <summary>Asks for the player's age.</summary>
public sealed class AgeGate : Component
{
    private const int Oldest = 65;
    private const int OfAge = 16;
    private const int ShowsTerms = 5;
    private int ageInt;

    public required Label AgeTxt { get; init; }

    public required Slider AgeSlider { get; init; }

    public required SceneObject OkButton { get; init; }

    /// <summary>The terms of use, which one language has to show here.</summary>
    public required SceneObject Tos { get; init; }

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
        Device.Current.Preferences.Set("PlayerAge", ageInt);
        if (ageInt < OfAge)
            Attribution.Forget();
        Owner.Active = false;
    }

    protected override void OnCreate()
    {
        AgeSlider.Changed.Add(_ => SetAgeText());
        SetAgeText();
    }

    protected override void OnFirstFrame() => Tos.Active = Localization.Selected.Index == ShowsTerms;
}
