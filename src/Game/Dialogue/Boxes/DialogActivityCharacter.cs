using Marivel.Game.People;
using Marivel.Look.Kit;
using Marivel.Look.People;

namespace Marivel.Game.Dialogue;

/// <summary>The portrait beside a speech box: dressed like whoever speaks, with the face that goes with the line.</summary>
public sealed class DialogActivityCharacter : Component
{
    private readonly Dictionary<string, Figure> people = [];
    private NWispActorPetActivityController? pet;
    private PetFigure? stray;

    public required ZellSayDialog ZellSayDialog { get; init; }

    public required Bust Portrait { get; init; }

    protected override void OnEnable()
    {
        ZellSayDialog.OnCharacterSetup.Add(SetupCharacter);
        SetupCharacter();
    }

    protected override void OnDisable() => ZellSayDialog.OnCharacterSetup.Remove(SetupCharacter);

    private void SetupCharacter()
    {
        var tapped = NarrativeAssets.LastFlowchart?.OwnerController;
        // On a date or in a play whoever speaks is seen there.
        Portrait.Shown = Zell.PopUp.Away is not null ? null : ZellSayDialog.ZellCharacter switch
        {
            null => Silent(tapped),
            { Name: "Pet" } => Pet((tapped?.Owner as PetFigure)?.Posture),
            var character => Person(character, ZellSayDialog.Face),
        };
        // What nobody says leaves the house sharp.
        ZellSayDialog.Background?.Active = Portrait.Shown is not null;
    }

    /// <summary>What nobody says is about whoever was tapped, and how they are just now.</summary>
    private Puppet? Silent(NInteractionControllerBase? tapped) => tapped switch
    {
        RandomStreetPetInteractionController => stray ??= RandomStreetPetInteractionController.MakeFigure(),
        { Owner: PetFigure pet } => Pet(pet.Posture),
        { Owner: Figure person, ActivityController: NActorActivityController { Character: { } character } } => Person(character, person.Pose.Expression),
        _ => null,
    };

    /// <summary>The couple may have changed clothes since they spoke last.</summary>
    private Figure Person(ZellCharacter character, WispCharacterFaceExpression face)
    {
        if (!people.TryGetValue(character.Name, out var figure))
            people[character.Name] = figure = Make(character);
        figure.Get<NWispActorActivityController>()?.LoadVisualData();
        figure.Expression = face;
        var bearing = NarrativeAssets.LastFlowchart?.Bearing is { } special && special.Who == character.Name ? special : null;
        figure.Pose = bearing?.Pose ?? Poses.Stand with { On = PlaceOf(character) };
        return figure;
    }

    /// <summary>Whoever was tapped in bed or in a bath is dressed for it beside their words, too.</summary>
    private static Rest PlaceOf(ZellCharacter character) =>
        NarrativeAssets.LastFlowchart?.OwnerController is { Owner: Figure tapped, ActivityController: NActorActivityController { Character: { } who } } && who == character
            ? tapped.Pose.On
            : Rest.Floor;

    /// <summary>Somebody as they look today.</summary>
    internal static Figure Make(ZellCharacter character) => character.Name switch
    {
        "MainCharacter" => (Figure)Couple.MainCharacter().Owner,
        "MainPartner" => (Figure)Couple.Partner().Owner,
        _ => new Figure(character.Resident!.Person, character.Name),
    };

    /// <summary>The pet that was tapped last, if there was one.</summary>
    private PetFigure? Pet(string? posture)
    {
        if (WispCharacterInteractionController.ClickedPetData is not { } shown)
            return null;
        pet ??= NWispActorPetActivityController.Make();
        pet.SetTutorialData(shown.PetConfigName, shown.PetType);
        var figure = (PetFigure)pet.Owner;
        figure.Posture = posture ?? "Sit";
        return figure;
    }
}
