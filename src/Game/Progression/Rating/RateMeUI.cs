using Marivel.Game.Items;
using Marivel.Game.Rewards;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Progression;

/// <summary>Asks whether the player feels at home, and thanks for an answer with something to wear.</summary>
public sealed class RateMeUI : ModalWithClosePopup
{
    public const string Name = "RateUsPopup";

    private const float ButtonWide = 272, StarSeconds = 0.3f;
    private static readonly string[] rewards = ["Shirt_090", "Pants_091"];

    internal RateMeUI()
    {
        // The question comes by itself, and isn't asked again after this.
        var never = Answer("RateUs_Never", Style.Plain, holdsForGood: true);
        var later = Answer("RateUs_Later", Style.Plain);
        var rate = Answer("RateUs_Stars", Style.Main);
        never.Clicked.Add(static () => Leave(Zell.RateMe.DontShowAgainButtonPress));
        later.Clicked.Add(static () => Zell.RateMe.OnRemindMeLaterButtonPress());
        rate.Clicked.Add(static () => Leave(() =>
        {
            Zell.RateMe.OnRateItButtonPress();
            ClaimReward();
        }));
        CloseButton = later;
        var card = new Panel("RateUs")
        {
            Skin = Plates.Sheet,
            Width = 928,
            Padding = 0,
            Children =
            {
                new Column
                {
                    Spacing = 20,
                    Margin = (40, 128, 40, 44),
                    Items = Align.Middle,
                    Children =
                    {
                        new Label(style: Letters.Heading(72)) { Key = "RateUs_Title", TextAlign = Align.Middle },
                        new Label(style: Letters.Note(34)) { Key = "RateUs_Text", TextAlign = Align.Middle },
                        new Row { Spacing = 16, Margin = (0, 28, 0, 0), Children = { never, later, rate } },
                    },
                },
            },
        };
        foreach (var star in Stars)
            card.Add(star);
        var pet = PlayersPet.OfToday().Pet;
        pet.Posture = "Sleep";
        card.Add(new Diorama(pet) { Place = Place.TopRight(36, -118), Width = 190, Height = 130, Zoom = 224, Look = new Vector2(0, 0.26f), BlocksTouches = false });
        PopupScreen.Of(card, this);
    }

    public IReadOnlyList<Icon> Stars { get; } = [.. Enumerable.Range(0, 5).Select(Star)];

    public override void Open()
    {
        base.Open();
        foreach (var (i, star) in Stars.Index())
        {
            star.Scale = default;
            star.ScaleTo(1, StarSeconds).Ease(Ease.OutBack).After(0.15f + i * 0.07f);
        }
    }

    /// <summary>Gives what the player hasn't yet, and shows it if all of it is new.</summary>
    internal static void ClaimReward()
    {
        var products = rewards.Select(name => TradingManager.GetStore(TradingManager.AllClothesStore)!.GetProductByName(name)!).ToArray();
        var missing = products.Where(static each => !each.GetInventoryItem()!.IsUnlocked()).ToArray();
        foreach (var cloth in missing)
            cloth.GetInventoryItem()!.AddPersistent(1);
        if (missing.Length == products.Length)
            ItemBFD.Reveal(reveal => reveal.SetupCharacterItems(missing));
    }

    private static Icon Star(int place)
    {
        var aside = place - 2;
        return new Icon("golden-star", 112 - 12 * Math.Abs(aside)) { Floats = true, Place = Place.On(0.5f, 0, aside * 108, 12 + 16 * Math.Abs(aside)), Angle = aside * 12 };
    }

    private static PushButton Answer(string key, Style look, bool holdsForGood = false) =>
        new(key, look, size: 34) { Name = key, Width = ButtonWide, TakesEnter = look == Style.Main, Costs = holdsForGood };

    private static void Leave(Action answer)
    {
        Zell.PopUp.PopNavigationItem();
        answer();
    }
}

internal sealed class RatingWindow() : NamedPopup(RateMeUI.Name, static () => new RateMeUI().Owner);
