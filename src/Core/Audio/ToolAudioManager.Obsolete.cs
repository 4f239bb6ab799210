namespace Marivel.Core;

/// <content>Old names of what is above, for those who still use them.</content>
public sealed partial class ToolAudioManager
{
    public void PlaySFXByName(ACollectionType collection, string name) =>
        Instead("PlaySFXByName(ACollectionType, string)", "PlaySoundOneShotByName").PlaySoundOneShotByName(name);

    public void PlaySoundFromCollection(string collection, string name) =>
        Instead("PlaySoundFromCollection(string, string)", "PlaySoundOneShotByName").PlaySoundOneShotByName(name);

    public void PlaySoundFromCollection(ACollectionType collection, string name) =>
        Instead("PlaySoundFromCollection(ACollectionType, string)", "PlaySoundOneShotByName").PlaySoundOneShotByName(name);

    public ulong PlayMusic(string name) => Instead("PlayMusic(string)", "PlaySoundWithLoopByName").PlaySoundWithLoopByName(name);

    public ulong PlayLoopedSoundFromCollection(string collection, string name) =>
        Instead("PlayLoopedSoundFromCollection(string, string)", "PlaySoundWithLoopByName").PlaySoundWithLoopByName(name);

    public ulong PlayLoopedSoundFromCollection(ACollectionType collection, string name) =>
        Instead("PlayLoopedSoundFromCollection(ACollectionType, string)", "PlaySoundWithLoopByName").PlaySoundWithLoopByName(name);

    public void StopLoopedSound(ulong id, float delayed) =>
        Instead("StopLoopedSound(ulong, float)", "StopAdaptiveSound").StopAdaptiveSound(id, delayed);

    private ToolAudioManager Instead(string old, string use)
    {
        Log.Error($"'ToolAudioManager.{old}' is obsolete: 'Use {use} instead.'");
        return this;
    }
}
