namespace Marivel.Host;

/// <summary>What is drawn before what, from back to front.</summary>
public enum SortingLayer
{
    UIBackground,
    Default,
    UI,
    CharacterUI,
    OverUI,
}
