/*
 * Builds a single tree for the whole creation of the couple and the pet, in which parts are shown
 * or hidden by CharacterSelectionState instead of being built anew for each page. Make gets the
 * three actors, sets them on the heart page, the mirror and the cushion, and fills the sheet with
 * the choices from Looks and Pets. The choice buttons are shared between the layout and the
 * controllers that answer to them. At the end a TutorialUIPopup on the root receives the controls
 * and the list of controllers that follow the pages.
 */
using Marivel.Look.Kit;
using static Marivel.Game.People.CharacterSelectionState;

namespace Marivel.Game.People;

/// <summary>Builds the pages on which a new player creates the couple and their pet.</summary>
internal static class CreationScreen
{
    private const float SheetWidth = 920;

    /// <summary>
    /// The order is that of the grid, three to a row: cats above, dogs below. Make reads the kind
    /// from the start of the name, and Pets looks the name up in that kind's configuration, so it
    /// must exist there.
    /// </summary>
    private static readonly string[] pets = ["Cat000", "Cat001", "Cat002", "Dog000", "Dog001", "Dog002"];

    public static Control Make()
    {
        var (main, partner, pet) = (Couple.MainCharacter(), Couple.Partner(), NWispActorPetActivityController.Make());
        // Called once and passed to both the layout and the controller. A second call would make
        // new buttons, and the controller would then hold ones that are not on the screen.
        var looks = FreeLooks();
        var (heartPage, heart) = Heart(main, partner, pet);
        var wall = new DressingRoomWall().With(new ShownOn(CharacterCustomization, PartnerCustomization));
        var mirror = new MirrorStage(main.Owner, partner.Owner) { Place = Place.Middle(0, 22) }.With(new ShownOn(CharacterCustomization, PartnerCustomization));
        var cushion = new CushionStage(pet.Owner) { Place = Place.Middle(56, 48) }.With(new ShownOn(PetCustomization));

        var people = Looks(looks).With(new SkinHairColorSelectorController { HeartController = heart, Looks = looks });
        // "Dog001" becomes a Dog, and a name with any other beginning a Cat, so a third kind of
        // pet needs a case here. ToArray matters: a lazy sequence would make new buttons for the
        // grid and again for the controller.
        var coats = pets.Select((name, i) => new PetUISelectorButton(name.StartsWith("Dog", StringComparison.Ordinal) ? PetType.Dog : PetType.Cat, name, new PictureCard(i, name))).ToArray();
        var animals = Pets(coats).With(new PetSelectorUIController { HeartController = heart, Buttons = coats });

        var title = new Label(style: Letters.Heading(50)) { OneLine = true, TextAlign = Align.Middle, Height = 64 };
        // This one button is given to the popup both as ContinueButton and as AcceptButton.
        var (name, next) = (new NameField { Height = 104 }, new PushButton("Creation_Next", size: 44) { Name = "Continue", Height = 104, TakesEnter = true });
        var foot = new Grid { Columns = 2, Spacing = new(24, 16), Children = { name, next } };
        var sheet = new Panel("Sheet")
        {
            Skin = Plates.Sheet,
            Place = new Place(new(1, 0.5f), new(1, 0.5f), new(1, 0.5f), new(-40, 64)),
            Width = SheetWidth,
            Height = 872,
            Children =
            {
                new Column
                {
                    // People and animals lie in the same growing space, so title and foot keep
                    // their places while the choices change.
                    Spacing = 24,
                    Children = { title, new Stack { Grow = 1, Children = { people, animals } }, foot },
                },
            },
        };
        var steps = new Steps("person", "heart", "paw") { Place = Place.Top(40) };
        var back = new IconButton("back") { Name = "Back", Place = Place.TopLeft(40, 40) };
        var settings = new IconButton("settings") { Name = "Settings", Place = Place.TopRight(40, 40) };
        var confetti = Confetti();
        // Whatever follows the pages must be listed in UiControllers as well as attached to its
        // control. The Get calls fetch what With attached above; without that With they would put
        // a null into the list. The stage ends 920 + 40 = 960 before the right edge, clear of the
        // sheet.
        return new Stack
        {
            Place = Place.Fill,
            Children =
            {
                Backcloth(), wall, confetti, heartPage, new Stack { Place = Place.Fill, Margin = (0, 0, SheetWidth + 40, 0), BlocksTouches = false, Children = { mirror, cushion } },
                sheet, steps, back, settings,
            },
        }.With(new TutorialUIPopup
        {
            Heart = heart,
            UiControllers = [heart, wall.Get<ShownOn>()!, mirror.Get<ShownOn>()!, cushion.Get<ShownOn>()!, people.Get<SkinHairColorSelectorController>()!, animals.Get<PetSelectorUIController>()!],
            BackButton = back,
            SettingsButton = settings,
            ContinueButton = next,
            AcceptButton = next,
            InputName = name,
            Sheet = sheet,
            Foot = foot,
            Title = title,
            Progress = steps,
            Confetti = confetti.Get<ParticleGroup>()!,
        });
    }

    /// <summary>The looks that cost nothing.</summary>
    internal static LookChoice[] FreeLooks()
    {
        var wardrobe = ActorConfigurationHelper.GetConfigurationForActor(ActorConfigurationHelper.People)!;
        // Goes through the wardrobe in its own order, which becomes the order on the screen. The
        // slot is found from the name, and free clothes such as shirts fall out at the last
        // condition. The array keeps the buttons from being made again with each reading.
        return
        [
            .. from row in Wardrobe.Rows
               where row.IsFree
               let slot = OutfitSlot.Of(row.Name)
               where slot.Type is ClothSelectionType.HairStyle or ClothSelectionType.HairColor or ClothSelectionType.SkinColor
               select new LookChoice(slot.Type, row.Name, slot.Type switch
               {
                   // Styles show a picture; colours show the dye itself, read from one part of the
                   // configured look. The last arm stands for skin only because the condition
                   // above lets three types through: a fourth added there would be looked up as
                   // skin. A free colour without an entry in the configuration fails here, while
                   // the screen is built.
                   ClothSelectionType.HairStyle => new PictureCard(row.Id, row.Name),
                   ClothSelectionType.HairColor => new Dye(wardrobe.GetDataByName(row.Name)!.ColorOf("Hair_c_back"), row.Name),
                   _ => new Dye(wardrobe.GetDataByName(row.Name)!.ColorOf("Skin_head_c"), row.Name),
               }),
        ];
    }

    private static Column Looks(IReadOnlyList<LookChoice> looks)
    {
        // Four cells of 202 and three gaps of 16 make 856, which fits into the sheet's 920 with 32
        // left on both sides. Change these numbers together with SheetWidth.
        var styles = new Grid { Columns = 4, Cell = new(202, 192), Spacing = new(16, 16) };
        foreach (var look in looks.Where(static look => look.Type == ClothSelectionType.HairStyle))
            styles.Add(look.Button);
        return new Column { Spacing = 20, Children = { styles, Colours("hair", ClothSelectionType.HairColor), Colours("face", ClothSelectionType.SkinColor) } };

        Row Colours(string icon, ClothSelectionType type)
        {
            var row = new Row { Items = Align.Middle, Children = { new Icon(icon, 56) { Margin = (0, 0, 8, 0) } } };
            foreach (var look in looks.Where(look => look.Type == type))
            {
                // Styles get their size from the grid's cells, but a row has none, so the dyes are
                // sized here.
                look.Button.Width = look.Button.Height = 79;
                row.Add(look.Button);
            }
            return row;
        }
    }

    private static Grid Pets(IReadOnlyList<PetUISelectorButton> pets)
    {
        // Three cells of 274 and two gaps of 16 make 854, nearly the width of the hair styles, so
        // both pages fill the sheet alike.
        var grid = new Grid { Columns = 3, Cell = new(274, 222), Spacing = new(16, 16) };
        foreach (var (type, name, button) in pets)
        {
            // The picture is set here and not where the card is made, because kind and coat have
            // to be looked up first. A name without an entry, or an entry without a Pet, throws.
            // The cast below relies on Make having put a PictureCard into each of these buttons.
            var (kind, coat) = ActorConfigurationHelper.OfPets(type).GetDataByName(name)!.Pet!.Value;
            ((PictureCard)button).Picture = Portraits.Of(kind, coat);
            grid.Add(button);
        }
        return grid;
    }

    /// <summary>
    /// Gives back the page for the tree and the controller for the popup and the two selectors,
    /// which need it to reach whoever is being dressed.
    /// </summary>
    private static (Control Page, HeartController Heart) Heart(NWispActorActivityController main, NWispActorActivityController partner, NWispActorPetActivityController pet)
    {
        var picture = new Icon("heart", 440) { Place = Place.Middle(), Floats = true };
        var button = new Button("Heart") { Skin = Plates.Clear, Width = 440, Height = 440, Sound = null, Children = { picture } };
        var caption = new Label(style: Letters.Title(64)) { Key = "heartTapFirst", OneLine = true, TextAlign = Align.Middle };
        var sparks = new Diorama(Sparks("heart", 16), Sparks("star", 8)) { Place = Place.Fill, BlocksTouches = false, Look = new(0, -0.2f) };
        var family = new Diorama { Zoom = 400, Look = new(0, 0.86f), Place = Place.Fill, BlocksTouches = false };
        var controller = new HeartController
        {
            Heart = button,
            Picture = picture,
            Title = caption,
            HeartAnimator = HeartBeat(button, caption),
            TapParticles = new ParticleGroup(),
            InitialPets = pets,
            MainActivity = main,
            PartnerActivity = partner,
            PetActivity = pet,
            Family = family,
        };
        // The group that the controller plays with each counted tap sits on the diorama with the
        // bursts.
        sparks.With(controller.TapParticles);
        var column = new Column { Place = Place.Middle(), Spacing = 40, Items = Align.Middle, Children = { button, caption } };
        return (new Stack("Heart") { Place = Place.Fill, Children = { sparks, column, family } }.With(controller, controller.HeartAnimator), controller);
    }

    /// <summary>They fly out from behind the heart.</summary>
    private static Burst Sparks(string icon, int count) => new(Icon.Picture(icon)) { Count = count, Speed = 11, Fall = 9, Life = 1.1f, Size = (0.9f, 0.5f) };

    private static Animator HeartBeat(Control heart, Control caption)
    {
        // Beat and HeartBump begin and end at size 1, so one passes into the other without a jump.
        // The fourth power makes the beat short with a long rest: 1.05 in the middle of the clip,
        // but only about 1.01 at a quarter of it. HeartCloseAnimation neither loops nor names a
        // next clip, so it comes to an end.
        return new Animator
        {
            Clips =
            [
                new("Beat", 1.1f, t => Size(1 + 0.05f * MathF.Pow(MathF.Sin(t * MathF.PI), 4))) { Loops = true },
                new("HeartBump", 0.4f, t => Size(1 + 0.22f * MathF.Sin(t * MathF.PI))) { Next = "Beat" },
                new("HeartCloseAnimation", 0.9f, t =>
                {
                    Size(1 + 0.5f * Ease.InBack(t));
                    heart.Opacity = caption.Opacity = 1 - Ease.InQuad(t);
                }),
            ],
        };

        void Size(float size) => heart.Scale = new Vector2(size);
    }

    private static Diorama Confetti()
    {
        // Three bursts of 16, so 48 pieces together. The ParticleGroup attached at the end is what
        // Make fetches for the popup to play.
        var confetti = new Diorama { Place = Place.Fill, BlocksTouches = false, Look = new(0, 0) };
        foreach (var (icon, colour) in new[] { ("star", SKColors.White), ("heart", SKColors.White), ("paw", Palette.Sunny) })
            confetti.Ground.Add(Burst(icon, 16, colour));
        return confetti.With(new ParticleGroup());
    }

    /// <summary>
    /// Slower than the sparks of the heart, 9 against 11, and longer in the air, 1.7 against 1.1.
    /// </summary>
    private static Burst Burst(string icon, int count, SKColor colour) => new(Icon.Picture(icon))
    {
        Count = count,
        Color = colour,
        Speed = 9,
        Fall = 8,
        Life = 1.7f,
        Size = (0.8f, 0.5f),
    };

    /// <summary>The pattern behind the heart and the pets.</summary>
    private static Stack Backcloth()
    {
        // Find gives null when the list has no such ID, and the next use of look would then throw,
        // so this entry must stay in the data.
        var look = Assets.Load<List<UIBackgroundData>>("Data/UIBackgrounds")!.Find(static each => each.ID == "BG_NewPetBFD")!;
        return new Stack
        {
            Place = Place.Fill,
            Children =
            {
                new ColorPlane(look.GradientColor, look.BackgroundColor),
                new Image(Pictures.Find(look.TilingTexture)) { Fit = Fit.Tile, Tiles = look.TilingValues, Color = look.TilingTextureColor },
            },
        };
    }
}

/// <summary>
/// The name is written out here, so it has to be changed together with the places that open the
/// window by it.
/// </summary>
internal sealed class CreationWindow() : NamedPopup("TutorialUIPopup", CreationScreen.Make);
