using Marivel.Game.House;
using Marivel.Game.People;
using Marivel.Look.People;

namespace Marivel.Game.Memories;

/// <summary>Those who are seen on memories: the couple in what they wear today, and a pet of the player's.</summary>
internal sealed class MomentActors(float scale, Sitter main, Sitter partner, PetStoredData? pet)
{
    /// <param name="dressingRoom">In the scene; nobody stays there.</param>
    public static MomentActors Today(SceneObject dressingRoom, NMomentLayout layout) =>
        new(
            MomentCapture.ScaleOf(layout),
            Dress(Couple.MainCharacter(), "Main", dressingRoom),
            Dress(Couple.Partner(), "Partner", dressingRoom),
            Choose(PetStoreHelper.GetPets(), layout.PreferredPetTypes));

    /// <summary>Somebody as the layout wants them; null where nobody fits.</summary>
    public Still? Make(CharacterActivityData activity) => activity.Who switch
    {
        "Pet" => Pet(activity),
        "Couple" => Pair(activity),
        "Partner" => Person(partner, activity),
        _ => Person(main, activity),
    };

    private Still? Person(Sitter sitter, CharacterActivityData activity) => PoseSet.Find(activity.How) is not { } pose ? null
        : Still.Of(scale, sitter with { Mood = activity.FaceExpression, Gaze = activity.Gaze }, pose, activity.CharacterOrientation, activity.AnimationFrame > 0);

    private Still? Pair(CharacterActivityData activity)
    {
        if (Array.Find(Pairs.All, pair => pair.Name == activity.How) is not { } pair)
            return null;
        var (left, right) = activity.CharacterOrientation == WispActorOrientation.FrontRight ? (main, partner) : (partner, main);
        return Still.Of(scale, left with { Mood = activity.FaceExpression, Gaze = activity.Gaze }, right with { Mood = activity.FaceExpression, Gaze = activity.Gaze }, pair);
    }

    private Still? Pet(CharacterActivityData activity)
    {
        if (pet is null || ActorConfigurationHelper.OfPets(pet.PetType).GetDataByName(pet.PetConfigName)?.Pet is not var (kind, coat))
            return null;
        return Still.Of(scale, kind, coat, activity.How, activity.CharacterOrientation);
    }

    private static PetStoredData? Choose(List<PetStoredData> pets, IReadOnlyList<PetType> preferred)
    {
        if (pets.Count == 0)
            return null;
        var liked = preferred is [var kind, ..] ? pets.FindLast(pet => pet.PetType == kind) : null;
        return liked ?? pets[Device.Current.Random.Next(pets.Count)];
    }

    /// <summary>On a date they look as they do there: somebody may have given them a hat.</summary>
    private static Sitter Dress(NWispActorActivityController actor, string who, SceneObject dressingRoom)
    {
        var figure = (Figure)actor.Owner;
        dressingRoom.Add(figure);
        actor.LoadVisualData();
        var sitter = new Sitter((EventRoomManager.Instance?.Find(who) ?? figure).Person, figure.Retouch);
        figure.DestroyNow();
        return sitter;
    }
}
