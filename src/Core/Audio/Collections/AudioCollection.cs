namespace Marivel.Core;

/// <summary>Effects of one kind.</summary>
public sealed class AudioCollection : BaseAudioCollection;
