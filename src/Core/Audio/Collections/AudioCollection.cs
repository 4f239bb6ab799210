namespace Marivel.Core;

/// <summary>Effects of one kind.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class AudioCollection : BaseAudioCollection;
