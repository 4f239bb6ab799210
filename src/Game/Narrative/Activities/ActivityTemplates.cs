using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Look.People;

namespace Marivel.Game.Narrative;

/// <summary>Builds the objects that stand for activities.</summary>
public static class ActivityTemplates
{
    /// <summary>Somebody in the pose of the activity, not yet in any scene.</summary>
    public static NActivityController Make(NActivityData activity)
    {
        var controller = activity switch
        {
            PetActivityData => NWispActorPetActivityController.Make(activity),
            NBackgroundActivityData => Embody(PlayStage.Canvas(activity.Pose), activity),
            NCharacterActivityData { Characters: [{ Resident: { } resident } character, ..] } => Resident(resident, character, activity),
            NCharacterActivityData character when character.HasZellCharacter("MainPartner") => Couple.Partner(activity),
            _ when TapAnswer.BodyOf(activity) is { } body => Embody(body, activity),
            _ => Couple.MainCharacter(activity),
        };
        controller.Owner.Name = activity.DataName;
        activity.ExclusionDependencies.ConsumeItems(InventoriesRecord.GetInventoryDictionary(eInventoryType.Items));
        if (controller.Owner is PetFigure pet)
            pet.Posture = activity.Pose;
        else if (controller.Owner is Figure figure)
            figure.Pose = PoseOf(activity);
        return controller;
    }

    /// <summary>In their favourite pose neighbours hold what is theirs.</summary>
    private static PoseSet PoseOf(NActivityData activity)
    {
        var pose = PoseSet.Find(activity.Pose) ?? Poses.Stand;
        return activity is NCharacterActivityData { Characters: [{ Resident.Pose: { } own }, ..] } && own.Name == pose.Name ? own : pose;
    }

    private static NActivityController Embody(Group body, NActivityData activity)
    {
        var controller = new NActivityController { Data = activity };
        body.Add(controller);
        return controller;
    }

    private static NWispActorActivityController Resident(Resident resident, ZellCharacter character, NActivityData activity)
    {
        var actor = new NWispActorActivityController { Data = activity, Character = character };
        new Figure(resident.Person) { Expression = resident.Expression }.Add(actor);
        if (activity.Costume is { } costume)
            actor.PutOn(costume);
        return actor;
    }
}
