namespace Marivel.Core;

/// <summary>Finds sounds without a file.</summary>
internal sealed class SoundCheck() : DataCheck(static () =>
    from audio in AudioDatabase.GetAllAudios()
    where audio.AudioClip is null
    select $"{Place("AudioManager/AudioDatabase", audio.DataName!)}: there is no file 'sounds/{audio.File ?? audio.DataName}'.");
