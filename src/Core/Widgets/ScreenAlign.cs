namespace Marivel.Core;

/// <summary>Where somebody stands on the stage of a dialogue.</summary>
public enum ScreenAlign
{
    Left = 0,
    Center = 1,
    Right = 2,
    None = 3,
}
