using Marivel.Game.People;
using Marivel.Look.Kit;

namespace Marivel.Game.Memories;

/// <summary>What friends get to see: the photo with its caption, who lives there, the day, and the game's name.</summary>
public sealed class ShareCard : Panel
{
    private const int Side = 1024;
    private const float PictureHeight = 612;

    /// <summary>What the photo leaves free above the day: a line, or two of smaller letters.</summary>
    private const float NamesHeight = 88;

    /// <param name="picture">Belongs to the card from now on; null leaves blank paper.</param>
    public ShareCard(Memory memory, string caption, SKImage? picture)
        : base("ShareCard")
    {
        Skin = Plates.ShareCard;
        Width = Side;
        Height = Side;
        var photo = new Photo(memory.Shape, PictureHeight) { Place = Place.Top(48) }.Taped(MemoryStage.Of(memory));
        photo.Print.Show(picture);
        photo.Write(caption);
        Add(photo);
        Add(new Column
        {
            Place = Place.BottomLeft(64, 48),
            Width = 520,
            Spacing = 4,
            Children =
            {
                new Label(Names(), Letters.Heading(44)) { IsLiteral = true, Height = NamesHeight, TextUpright = Align.End },
                new Label(DayText.Of(memory.Date), Letters.Heading(36)) { OneLine = true },
            },
        });
        Add(new Image(Pictures.Find("splash-logo")) { Place = Place.BottomRight(48, 40), Width = 360, Height = 150 });
        this.With(new Wipe(photo.Print));
    }

    /// <summary>The card as a picture of its own.</summary>
    public SKImage Photograph()
    {
        var stage = new Group("ShareStage") { Layer = SortingLayer.Stage, Scale = new Vector2(1, -1), Children = { this } };
        Scenes.Add(stage);
        LayoutNow();
        // The card's corners are round, its file is square.
        var taken = new Camera { Size = Side / 2f, Layers = new HashSet<SortingLayer> { SortingLayer.Stage }, Background = Palette.Blush }.Photograph(new SKSizeI(Side, Side));
        stage.DestroyNow();
        return taken;
    }

    /// <summary>Of several pets nobody knows which one is on the photo, so none is called by another's name.</summary>
    private static string Names()
    {
        var (main, partner) = (GivenNames.Called(GivenNames.MainCharacter, "Name_You"), GivenNames.Called(GivenNames.Partner, "Name_Partner"));
        return PetStoreHelper.GetPets() is [var pet] && GivenNames.IsName(pet.PetName)
            ? L("Memories_NamesWithPet", main, partner, GivenNames.Shown(pet.PetName))
            : L("Memories_Names", main, partner);
    }

    /// <summary>The picture goes with the card.</summary>
    private sealed class Wipe(Print print) : Component
    {
        protected override void OnDestroy() => print.Show(null);
    }
}
