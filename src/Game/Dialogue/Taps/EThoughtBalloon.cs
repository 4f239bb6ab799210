namespace Marivel.Game.Dialogue;

/// <summary>What somebody thinks of.</summary>
public enum EThoughtBalloon
{
    Dialog = 0,
    Date = 1,
    MiniGame = 2,
}
