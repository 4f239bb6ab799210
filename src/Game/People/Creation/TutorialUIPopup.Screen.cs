using Marivel.Look.Kit;
using static Marivel.Game.People.CharacterSelectionState;

namespace Marivel.Game.People;

/// <summary>The pages on which a new player creates the couple and their pet.</summary>
public sealed partial class TutorialUIPopup
{
    private const float SheetWidth = 920;

    internal TutorialUIPopup()
    {
        var people = new ShownOn(CharacterCustomization, PartnerCustomization);
        var wall = new ShownOn(CharacterCustomization, PartnerCustomization);
        var cushion = new ShownOn(PetCustomization);
        var looks = new SkinHairColorSelectorController(Heart);
        var pets = new PetSelectorUIController(Heart);
        UiControllers = [Heart, wall, people, cushion, looks, pets];
        BackButton = new IconButton("back") { Name = "Back", Place = Place.TopLeft(40, 40), OnClick = OnBack };
        SettingsButton = new IconButton("settings") { Name = "Settings", Place = Place.TopRight(40, 40), OnClick = OpenSettings };
        AcceptButton = ContinueButton;
        InputName.Changed.Add(_ => NameButton());
        Title = new Label(style: Letters.Heading(50)) { OneLine = true, TextAlign = Align.Middle, Height = 64 };
        Foot = new Grid { Columns = 2, Spacing = new(24, 16), Children = { InputName, ContinueButton } };
        Sheet = new Panel("Sheet")
        {
            Skin = Plates.Sheet,
            Place = new Place(new(1, 0.5f), new(1, 0.5f), new(1, 0.5f), new(-40, 64)),
            Width = SheetWidth,
            Height = 872,
            Children =
            {
                new Column
                {
                    Spacing = 24,
                    Children = { Title, new Stack { Grow = 1, Children = { (Control)looks.Owner, (Control)pets.Owner } }, Foot },
                },
            },
        };
        new Stack
        {
            Place = Place.Fill,
            Children =
            {
                UIBackgroundData.Cloth("BG_NewPetBFD"),
                new DressingRoomWall().With(wall),
                Gathering(),
                (Control)Heart.Owner,
                new Stack
                {
                    Place = Place.Fill,
                    Margin = (0, 0, SheetWidth + 40, 0),
                    BlocksTouches = false,
                    Children =
                    {
                        new MirrorStage(Heart.MainActivity.Owner, Heart.PartnerActivity.Owner) { Place = Place.Middle(0, 22) }.With(people),
                        new CushionStage(Heart.PetActivity.Owner) { Place = Place.Middle(56, 48) }.With(cushion),
                    },
                },
                Sheet,
                Progress,
                BackButton,
                SettingsButton,
            },
        }.With(this, new Follow<Language>(static () => Localization.Selected, _ => Suggest()));
    }

    public HeartController Heart { get; } = new();

    public IReadOnlyList<CharacterSelectionControllerBase> UiControllers { get; }

    public Button BackButton { get; }

    public Button SettingsButton { get; }

    public PushButton ContinueButton { get; } = new("Creation_Next", size: 44) { Name = "Continue", Height = 104, TakesEnter = true };

    public NameField InputName { get; } = new() { Height = 104 };

    /// <summary>The sheet with the title, the choices and the name.</summary>
    public Control Sheet { get; }

    /// <summary>The name and the button that goes on.</summary>
    public Grid Foot { get; }

    public Steps Progress { get; } = new("person", "heart", "paw") { Place = Place.Top(40) };

    public ParticleGroup Confetti { get; } = new();

    private Diorama Gathering()
    {
        var confetti = new Diorama { Place = Place.Fill, BlocksTouches = false, Look = new(0, 0) };
        foreach (var (icon, colour) in new[] { ("star", SKColors.White), ("heart", SKColors.White), ("paw", Palette.Sunny) })
            confetti.Ground.Add(new Burst(Icon.Picture(icon)) { Count = 16, Color = colour, Speed = 9, Fall = 8, Life = 1.7f, Size = (0.8f, 0.5f) });
        return confetti.With(Confetti);
    }
}

internal sealed class CreationWindow() : NamedPopup("TutorialUIPopup", static () => new TutorialUIPopup().Owner);
