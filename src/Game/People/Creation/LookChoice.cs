namespace Marivel.Game.People;

/// <summary>A button of the creation and the look that it gives.</summary>
public sealed record LookChoice(ClothSelectionType Type, string ConfigName, Toggle Button);
