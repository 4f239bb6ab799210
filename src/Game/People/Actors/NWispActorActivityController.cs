namespace Marivel.Game.People;

/// <summary>Somebody whose outfit is saved and put on again wherever they are seen.</summary>
public class NWispActorActivityController : NActorActivityController
{
    private const string UsualCollection = "User";

    /// <summary>The order in which outfits are put on and saved.</summary>
    private static readonly OutfitSlot[] dressingOrder =
    [
        .. new[]
        {
            ClothSelectionType.SkinColor, ClothSelectionType.HairStyle, ClothSelectionType.HairColor, ClothSelectionType.Shirt, ClothSelectionType.Pants,
            ClothSelectionType.Hat, ClothSelectionType.Item, ClothSelectionType.FaceDeco, ClothSelectionType.FaceDecoColor,
        }.Select(OutfitSlot.Of),
    ];

    private readonly OrderedDictionary<string, CharacterVisualConfigurationData> equipedConfigurations = [];

    /// <summary>The save variable that holds the outfit.</summary>
    public string VisualConfigVariableName { get; private set; } = "";

    public string CollectionName { get; private set; } = "";

    /// <summary>The save variable that holds the name which the player gave; empty for all but the couple.</summary>
    public string CharacterName { get; init; } = "";

    /// <summary>Whether something else was put on since the actor appeared.</summary>
    public bool HasChanges { get; private set; }

    public bool HasVisualConfigVarsAssigned => !string.IsNullOrWhiteSpace(CollectionName) || !string.IsNullOrWhiteSpace(VisualConfigVariableName);

    private string SavedIn => CollectionName == "" ? UsualCollection : CollectionName;

    /// <summary>Everybody puts on what was saved last, also those who are hidden just now.</summary>
    public static void ReloadCharactersVisualData()
    {
        foreach (var actor in Scenes.FindAll<NWispActorActivityController>(inactiveToo: true))
            actor.LoadVisualData();
    }

    public void SetupCharacterVisualConfigurationVars(string collection, string configName)
    {
        CollectionName = collection;
        VisualConfigVariableName = configName;
    }

    /// <summary>Puts the actor before or behind furniture.</summary>
    public void SetCharacterSorting(int sortingValue) => Body.Order = sortingValue;

    public void SetCharacterOrientation(WispActorOrientation orientation) => Body.Facing = orientation;

    public void SetCharacterFaceExpression(WispCharacterFaceExpression faceExpression)
    {
        if (Owner is Figure figure)
            figure.Expression = faceExpression;
    }

    /// <summary>Nothing for an unknown name.</summary>
    public void SetCharacterFaceExpressionFromName(string faceExpression)
    {
        if (Enum.TryParse<WispCharacterFaceExpression>(faceExpression, out var face))
            SetCharacterFaceExpression(face);
    }

    /// <summary>What was put on that is no piece of an outfit, by what it changes.</summary>
    public CharacterVisualConfigurationData? GetEquipedConfigByLayer(BodyConfigMask influence) => equipedConfigurations.GetValueOrDefault($"{influence}");

    /// <summary>What is worn there; the default where nothing was ever put on.</summary>
    public CharacterVisualConfigurationData? GetEquipedConfiguration(ClothSelectionType clothType)
    {
        var slot = OutfitSlot.Of(clothType);
        return equipedConfigurations.GetValueOrDefault(slot.Prefix) ?? GetConfigById(slot.DefaultConfiguration);
    }

    /// <summary>Changes what is worn in one place. What is worn already stays, but a dress makes way for trousers and a scarf for hair, which nobody would see below it.</summary>
    public void LoadConfigurationByName(string configName, ClothSelectionType clothType)
    {
        if (CoverOf(clothType) is { } cover)
        {
            HasChanges = true;
            LoadVisualConfig(GetConfigById(OutfitSlot.Of(cover).DefaultConfiguration)!);
        }
        if (GetEquipedConfiguration(clothType)?.ConfigurationName == configName)
            return;
        HasChanges = true;
        LoadConfigurationByName(configName);
    }

    /// <summary>Puts it on where it belongs. A new hairstyle would look like the old one below most hats.</summary>
    public void TryOn(string configName)
    {
        if (OutfitSlot.Of(configName) is not { } slot)
            return;
        if (slot.Type == ClothSelectionType.HairStyle && (Owner as Figure)?.Person.Hat?.Hides is not null)
            LoadConfigurationByName(OutfitSlot.Of(ClothSelectionType.Hat).Bare!, ClothSelectionType.Hat);
        LoadConfigurationByName(configName, slot.Type);
    }

    public virtual void SaveVisualData() => SaveManager.SetPersistentVariable(
        SavedIn, VisualConfigVariableName, Json.Write(new SavedConfigsData { ConfigIds = [.. equipedConfigurations.Values.Select(static config => config.Id)] }));

    /// <summary>Puts the saved outfit on. Without one, the actor stays as it is.</summary>
    public virtual void LoadVisualData()
    {
        if (VisualConfigVariableName == "" && CharacterName == "")
            return;
        SetCharacterName("");
        if (SavedRecord.Read<SavedConfigsData>(SavedIn, VisualConfigVariableName) is not { ConfigIds: { } ids })
            return;
        var worn = ids.Select(GetConfigById).OfType<CharacterVisualConfigurationData>().ToList();
        LoadVisualConfig([.. dressingOrder
            .Select(slot => worn.Find(config => slot.Holds(config.ConfigurationName)) ?? (slot.IsLaterAddition ? GetConfigById(slot.DefaultConfiguration) : null))
            .OfType<CharacterVisualConfigurationData>()]);
    }

    /// <summary>The player has made up their mind on the first launch.</summary>
    public virtual void OnSelectedFromTutorial(string name) => SaveVisualData();

    /// <summary>Lets dialogues call the character by the name that the player gave.</summary>
    public virtual void SetCharacterName(string name)
    {
        if (CharacterName != "" && Character is { } character)
            character.Rename(GivenNames.Read(CharacterName));
    }

    /// <summary>Puts on what somebody always wears.</summary>
    public void SetVisualConfigurationFromDressData(ActorDressData dressData)
    {
        if (Owner is Figure figure)
            figure.Wear([.. dressData.VisualConfigNames]);
    }

    /// <summary>Where something is worn that would hide all of a new garment; null if nothing does.</summary>
    private ClothSelectionType? CoverOf(ClothSelectionType clothType) => (clothType, (Owner as Figure)?.Person) switch
    {
        (ClothSelectionType.Pants, { Shirt.CoversLegs: true }) => ClothSelectionType.Shirt,
        (ClothSelectionType.HairStyle or ClothSelectionType.HairColor, { Hat.HidesAllHair: true }) => ClothSelectionType.Hat,
        _ => null,
    };

    /// <summary>Whoever was dressed before keeps that on.</summary>
    protected override void OnCreate()
    {
        var undressed = dressingOrder.Where(slot => !equipedConfigurations.ContainsKey(slot.Prefix));
        LoadVisualConfig([.. undressed.Select(slot => GetConfigById(slot.DefaultConfiguration)).OfType<CharacterVisualConfigurationData>()]);
    }

    protected override void OnEnable() => HasChanges = false;

    protected override void EquipConfiguration(CharacterVisualConfigurationData configuration) =>
        equipedConfigurations[OutfitSlot.Of(configuration.ConfigurationName)?.Prefix ?? configuration.Influence.ToString()] = configuration;
}
