namespace Marivel.Game.Narrative;

/// <summary>Finds plays with a song that ends, such as those to play along with, which are also louder than all else.</summary>
internal sealed class StageMusicCheck() : DataCheck(static () =>
    from scene in NActivityDatabase.Scenes
    where scene.Music is { } music && AudioDatabase.GetAudioByAudioName(music) is not { IsLoop: true }
    select $"{Place(NActivityDatabase.Asset, scene.DataName)}: '{scene.Music}' is no music that goes round.");
