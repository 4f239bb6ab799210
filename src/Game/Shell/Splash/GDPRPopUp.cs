using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>Tells a player once what is counted.</summary>
public sealed class GDPRPopUp : Component
{
    internal GDPRPopUp()
    {
        GDPRChild = SplashScene.Question(
            "Privacy",
            new Label(style: Letters.Heading(44)) { Key = "Privacy_Title", TextAlign = Align.Middle },
            new Label(style: Letters.Body(32)) { Key = "Privacy_Text", TextAlign = Align.Middle },
            new PushButton("Privacy_Accept", size: 48) { Height = 112, MinWidth = 480, Aligned = Align.Middle, TakesEnter = true, OnClick = AcceptAndKill });
        GDPRChild.Add(this);
    }

    public SceneObject GDPRChild { get; }

    public bool IsGDPROn() => GDPRChild.Active;

    public void SetGDPRStatus(bool status) => GDPRChild.Active = status;

    public void AcceptAndKill()
    {
        CCPA.HasShownGDPR.Value = true;
        SetGDPRStatus(false);
    }
}
