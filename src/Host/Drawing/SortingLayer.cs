namespace Marivel.Host;

/// <summary>What is drawn before what, from back to front.</summary>
public enum SortingLayer
{
    UIBackground,
    Default,
    UI,
    CharacterUI,
    OverUI,

    /// <summary>Only for cameras that name it among their layers: things that are arranged for a photograph.</summary>
    Stage,
}
