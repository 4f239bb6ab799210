using Marivel.Look.Interface;
using Marivel.Look.Kit;
using Marivel.Look.Scenery;

namespace Marivel.Game.Minigames;

/// <summary>Explains the parcels in three pictures. The clock in it runs through a whole match in a few seconds.</summary>
internal sealed class AmazingBoxTutorialPopup : ModalWithClosePopup
{
    public const string Name = "MinigameAmazingBoxTutorialPopup";

    private const float Seconds = 30, RealTime = 10;

    internal AmazingBoxTutorialPopup()
    {
        AcceptButton = new PushButton("Parcels_Go", icon: "parcel", size: 48) { Name = "Go", Height = 120, Width = 460, Aligned = Align.Middle, TakesEnter = true };
        var rules = new Row
        {
            Spacing = 32,
            Children = { Card("Parcels_Rule1", Palette.Teal, Keys()), Card("Parcels_Rule2", Palette.Coral, Faces()), Card("Parcels_Rule3", Palette.Sunny, Clock) },
        };
        var window = new Panel
        {
            Skin = Plates.Sheet,
            // So low that no toe of who waits behind it looks out.
            Place = Place.Middle(0, 40),
            Width = 1440,
            Padding = (56, 44, 56, 56),
            Children =
            {
                new Column
                {
                    Spacing = 32,
                    Children = { new Label(style: Letters.Heading(64)) { Key = "Minigame_BoxDelivery", TextAlign = Align.Middle }, rules, AcceptButton },
                },
            },
        };
        new Stack { Place = Place.Fill, Children = { window } }.With(this, PopupMotion.For(window));
    }

    public MinigamesTimerUIController Clock { get; } = new()
    {
        Seconds = Seconds,
        Pace = Seconds / RealTime,
        IsHeard = false,
        Place = Place.Middle(),
        Position = default,
    };

    public static void Show()
    {
        if (Zell.PopUp.GetPopup<AmazingBoxTutorialPopup>(Name) is not { } popup)
            return;
        popup.SetOnAccept(Zell.PopUp.PopNavigationItem);
        Zell.PopUp.PushNavigationItem(popup);
    }

    protected override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        Screen.Focus = AcceptButton;
        Clock.Done.Add(Clock.StartTimer);
        Clock.StartTimer();
    }

    private static Column Card(string key, SKColor colour, Control picture) => new()
    {
        Grow = 1,
        Width = 0,
        Spacing = 20,
        Children =
        {
            new Panel { Skin = Plates.Poster(colour), Height = 280, Children = { picture } },
            new Label(style: Letters.Heading(34)) { Key = key, TextAlign = Align.Middle, Height = 132 },
        },
    };

    /// <summary>The street runs to the right in every language, and so do its keys.</summary>
    private static Row Keys() => new()
    {
        Place = Place.Middle(),
        RightToLeft = false,
        Spacing = 24,
        Children = { new IconButton("back", size: 124) { Interactable = true, IsForPointers = true }, new IconButton("next", Style.Main, 124) { IsForPointers = true } },
    };

    private static Row Faces()
    {
        var row = new Row { Place = Place.Middle(), Spacing = 8 };
        foreach (var face in new[] { ParcelFace.Happy, ParcelFace.Tense, ParcelFace.Worried })
            row.Add(new Stack
            {
                Width = 128,
                Height = 96,
                Children = { new Image(Parcels.Box(0)) { Place = Place.Fill }, new Image(Parcels.Face(face)) { Place = Place.On(0.5f, 0.58f), Width = 78, Height = 58 } },
            });
        return row;
    }
}

internal sealed class AmazingBoxTutorialWindow() : NamedPopup(AmazingBoxTutorialPopup.Name, static () => new AmazingBoxTutorialPopup().Owner);
