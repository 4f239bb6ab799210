namespace Marivel.Game.Dialogue;

/// <summary>The answers that a player can choose from in a conversation.</summary>
public class ZellMenuDialog : Component
{
}
