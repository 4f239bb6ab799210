namespace Marivel.Core;

/// <summary>The places of a dialogue's stage.</summary>
public sealed class PositionNameTransform : ZellSerializableDictionary<ScreenAlign, SceneObject>;
