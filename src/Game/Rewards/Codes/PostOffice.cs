using Marivel.Game.People;
using Marivel.Look.Art;
using Marivel.Look.Kit;
using Marivel.Look.People;
using Marivel.Look.Pets;

namespace Marivel.Game.Rewards;

/// <summary>The post office with its parcel, on whose label a code is written. Whoever comes in, or back from a reveal, can type at once.</summary>
internal sealed class PostOffice : ModalWithClosePopup
{
    private const float CounterHigh = 224, Standing = CounterHigh - 30, PadHigh = 60, StampX = 620;

    private static readonly Vector2 fromPadToLabel = new(-316, -424);

    private readonly ZellNetInputField code;

    internal PostOffice()
    {
        Surroundings = new() { House = false, Bars = Bars.Currencies, Backdrop = "BG_Map" };
        CloseButton = new IconButton("close") { Name = "Close", Place = Place.TopRight(40, 40) };
        var mark = new Panel("Postmark") { Skin = PostPlates.Postmark, Width = 136, Height = 136, Angle = -14, BlocksTouches = false, Place = Place.TopRight(-12, -12) };
        var stamp = new PostStamp(fromPadToLabel, mark) { Place = Place.On(0.5f, 1, StampX, -Standing - PadHigh + 16 - PostStamp.High / 2) };
        var label = new Panel("Label") { Skin = PostPlates.Label };
        code = new ZellNetInputField { Card = label, Stamp = stamp };
        label.Add(Words(code.InputField));
        label.Add(mark);
        var screen = new Stack
        {
            Place = Place.Fill,
            Children =
            {
                Clerk(),
                new Panel { Skin = PostPlates.Counter, Height = CounterHigh, Place = Place.AlongBottom(), BlocksTouches = false },
                Parcel(label, code.Answer),
                Cat(),
                new Panel("InkPad") { Skin = PostPlates.InkPad, Place = Place.On(0.5f, 1, StampX, -Standing - PadHigh / 2), Width = 264, Height = PadHigh, BlocksTouches = false },
                stamp,
                code.SendButton,
                CloseButton,
            },
        };
        screen.With(this, code, PopupMotion.Fading(screen));
    }

    protected override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        code.InputField.Focus();
    }

    private static Column Words(TextField field) => new()
    {
        Spacing = 20,
        Children =
        {
            new Row
            {
                Items = Align.Middle,
                Children =
                {
                    new Label(style: Letters.Heading(56)) { Key = "Code_Title", OneLine = true, Grow = 1 },
                    new Panel("Postage")
                    {
                        Skin = PostPlates.Postage,
                        Width = 112,
                        Height = 124,
                        Margin = (0, -12, 0, 0),
                        Angle = 4,
                        Children = { Portrait(new PetFigure(Dog.Kind, Dog.Kind.Coats[0]) { Posture = "Sit" }) },
                    },
                },
            },
            field,
        },
    };

    private static Diorama Portrait(PetFigure pet) => new(pet) { Place = Place.Fill, Zoom = 105, Look = new Vector2(0, 0.42f), BlocksTouches = false };

    /// <summary>With a place for what is said to a code.</summary>
    private static Panel Parcel(Panel label, Label answer)
    {
        var said = new Panel("Said") { Skin = Plates.Plain(Palette.Sunny.Pale(0.55f)), Padding = (40, 18), Place = Place.Middle(), Children = { answer } };
        return new Panel("Parcel")
        {
            Skin = PostPlates.Parcel,
            Width = 900,
            Place = Place.Bottom(Standing),
            Children = { new Column { Spacing = 24, Children = { label, new Stack { Height = 108, Children = { said } } } } },
        };
    }

    /// <summary>Emil knows all words, and keeps most of them to himself.</summary>
    private static Diorama Clerk()
    {
        var emil = CharactersAssetRecord.GetZellAssets().First(static each => each.Speaker == "Emil").Resident!.Person;
        return new Diorama(new Figure(emil) { Pose = Poses.Wave, Facing = Facings.Onwards })
        {
            Place = Place.On(0.5f, 1, -690, -Standing - 330),
            Width = 480,
            Height = 720,
            Zoom = 420,
            Look = new Vector2(0, 1.02f),
            BlocksTouches = false,
        };
    }

    private static Diorama Cat() => new(new PetFigure(Look.Pets.Cat.Kind, Look.Pets.Cat.Kind.Coats[0]) { Posture = "Sit" })
    {
        Place = Place.On(0.5f, 1, 270, -Standing - 750),
        Width = 300,
        Height = 300,
        Zoom = 290,
        Look = new Vector2(0, 0.42f),
        BlocksTouches = false,
    };
}

internal sealed class CodeWindow() : NamedPopup("SafeCodePopup", static () => new PostOffice().Owner);
