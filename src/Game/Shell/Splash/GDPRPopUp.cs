namespace Marivel.Game.Shell;

/// <summary>Tells a player once what is counted.</summary>
public sealed class GDPRPopUp : Component
{
    public required SceneObject GDPRChild { get; init; }

    public bool IsGDPROn() => GDPRChild.Active;

    public void SetGDPRStatus(bool status) => GDPRChild.Active = status;

    public void AcceptAndKill()
    {
        CCPA.HasShownGDPR.Value = true;
        SetGDPRStatus(false);
    }
}
