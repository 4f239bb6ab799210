using Marivel.Game.Narrative;
using Marivel.Look.People;

namespace Marivel.Game.People;

/// <summary>Somebody who can be dressed from a wardrobe. Belongs to a <see cref="Figure"/> or <see cref="PetFigure"/>.</summary>
public class NActorActivityController : NActivityController
{
    private readonly LayeredLook layers = new();

    /// <summary>Whose body it is; decides about the wardrobe.</summary>
    public ZellCharacter? Character { get; init; }

    /// <summary>Lies behind the name while the actor speaks.</summary>
    public SKColor CharacterNarrativeColor => Character?.Color ?? new(255, 127, 78);

    /// <summary>The wardrobe.</summary>
    public virtual ActorVisualConfiguration? VisualConfiguration => Character is null ? null : ActorConfigurationHelper.GetConfigurationForActor(Character);

    protected Puppet Body => (Puppet)Owner;

    /// <summary>Puts on what the wardrobe has under this name, if anything.</summary>
    public void LoadConfigurationByName(string configName)
    {
        if (VisualConfiguration?.GetDataByName(configName) is { } config)
            LoadVisualConfig(config);
    }

    /// <summary>Something of cardboard over the clothes.</summary>
    public void PutOn(string costume)
    {
        if (Costumes.Find(costume) is { } found)
            LoadVisualConfig(CharacterVisualConfigurationData.Of(found));
    }

    public CharacterVisualConfigurationData? GetConfigById(int configId) => VisualConfiguration?.GetDataById(configId);

    /// <summary>Puts all of these on at once.</summary>
    public void LoadVisualConfig(params IReadOnlyList<CharacterVisualConfigurationData> configs)
    {
        foreach (var config in configs)
            EquipConfiguration(config);
        if (Owner is Figure figure)
        {
            var looks = configs.ToLookup(static config => config.IsLayered);
            figure.Person = looks[false].Aggregate(figure.Person, Dress);
            foreach (var look in looks[true])
            {
                layers.Apply(look);
                figure.Retouch = layers.Over();
            }
        }
        else if (Owner is PetFigure pet && configs.LastOrDefault()?.Pet is var (kind, coat))
            pet.Become(kind, coat);
    }

    /// <summary>Takes off all that looks have put on top of layers.</summary>
    public void CleanRenderersChilds()
    {
        layers.RemoveExtraObjects();
        if (Owner is Figure figure)
            figure.Retouch = layers.Over();
    }

    /// <summary>Takes on a pose; stays as it is for an unknown one.</summary>
    public void TriggerAnimation(string triggerName)
    {
        if (Owner is Figure figure && PoseSet.Find(triggerName) is { } pose)
            figure.Pose = pose;
    }

    /// <summary>Shows the actor, or hides it for any other state than that of coming.</summary>
    public void DoFadeAnimation(string stateName) => Owner.Active = stateName == "Move_In";

    /// <summary>Remembers what is worn.</summary>
    protected virtual void EquipConfiguration(CharacterVisualConfigurationData configuration)
    {
    }

    private static Person Dress(Person person, CharacterVisualConfigurationData config) =>
        config.ConfigurationName == OutfitSlot.Of(ClothSelectionType.FaceDecoColor).Bare ? person with { DecoColor = null } : person.Wear(config.ConfigurationName);
}
