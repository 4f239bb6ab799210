namespace Marivel.Game.Narrative;

/// <summary>A step of the tutorial that its dialogues tell how far they are. They know it by the name of its class.</summary>
public interface ITutorialFunctions
{
    void Call(string function);
}
