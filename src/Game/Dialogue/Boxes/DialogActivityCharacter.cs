using Marivel.Game.Items;
using Marivel.Look.Kit;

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
        Portrait.Shown = ZellSayDialog.ZellCharacter switch
        {
            null => NarrativeAssets.LastFlowchart?.OwnerController is RandomStreetPetInteractionController ? stray ??= RandomStreetPetInteractionController.MakeFigure() : null,
            { Name: "Pet" } => Pet(WispCharacterInteractionController.ClickedPetData),
            var character => Person(character),
        };
        if (Portrait.Shown is Figure figure)
            figure.Expression = ZellSayDialog.Face;
    }

    /// <summary>The couple may have changed clothes since they spoke last.</summary>
    private Figure Person(ZellCharacter character)
    {
        if (!people.TryGetValue(character.Name, out var figure))
            people[character.Name] = figure = Make(character);
        figure.Get<NWispActorActivityController>()?.LoadVisualData();
        return figure;
    }

    private static Figure Make(ZellCharacter character) => character.Name switch
    {
        "MainCharacter" => (Figure)Couple.MainCharacter().Owner,
        "MainPartner" => (Figure)Couple.Partner().Owner,
        _ => new Figure(character.Resident!.Person, character.Name),
    };

    /// <summary>Without a pet that was tapped there is no portrait.</summary>
    private Puppet? Pet(PetStoredData? shown)
    {
        if (shown is null)
            return null;
        pet ??= NWispActorPetActivityController.Make();
        pet.SetTutorialData(shown.PetConfigName, shown.PetType);
        return (Puppet)pet.Owner;
    }
}
