namespace Marivel.Game.Minigames;

/// <summary>Looks after the controls of a minigame, on the root of what <see cref="BaseMinigameData.MakeInterface"/> makes.</summary>
public abstract class BaseMinigameUIController : Component
{
    /// <summary>Comes right after the game's own <see cref="BaseMinigame.Config"/>.</summary>
    public virtual void Init(BaseMinigame minigame, BaseMinigameData data)
    {
    }
}
