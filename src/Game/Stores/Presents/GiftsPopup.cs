using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Game.Rewards;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Shows gifts one after the other. They are the player's already, and are unwrapped when the window is left.</summary>
public abstract class GiftsPopup : ModalWithClosePopup
{
    private const float EachSeconds = 1.5f, ChangeSeconds = 0.25f, PersonZoom = 272, PersonMiddle = 0.98f;

    private readonly NWispActorActivityController wearer = Couple.MainCharacter();
    private readonly Diorama person;
    private readonly Thing thing = new() { Place = Place.Fill, Margin = (40, 32, 40, 32), MostEnlarged = 2 };
    private readonly Stack stage;
    private readonly Window window;

    /// <param name="title">The key of the window's title.</param>
    /// <param name="text">The key of what is said about the gifts.</param>
    private protected GiftsPopup(string title, string text, SKColor header, SKColor block)
    {
        person = new Diorama(wearer.Owner) { Place = Place.Fill, Zoom = PersonZoom, Look = new Vector2(0, PersonMiddle), BlocksTouches = false };
        stage = new Stack { Place = Place.Fill, Children = { person, thing } };
        AcceptButton = new PushButton("Present_Take", icon: "gift", size: 44) { Name = "Unwrap", Height = 112, Width = 440, Aligned = Align.Middle, TakesEnter = true };
        window = new Window(title, header, width: 1040)
        {
            Content = new Column
            {
                Place = Place.Fill,
                Spacing = 24,
                Children =
                {
                    new Well(block, stage) { Grow = 1 },
                    new Label(style: Letters.Heading(36)) { Key = text, TextAlign = Align.Middle, Aligned = Align.Middle, MaxWidth = 900 },
                    AcceptButton,
                },
            },
        };
        CloseButton = window.CloseButton;
    }

    /// <summary>What the window shows.</summary>
    internal abstract IReadOnlyList<ProductObject> Shown { get; }

    /// <summary>What is unwrapped afterwards.</summary>
    internal abstract IReadOnlyList<ProductObject> Given { get; }

    public override void Open()
    {
        base.Open();
        wearer.LoadVisualData();
        Start(CycleThroughRewards());
    }

    public override void Close()
    {
        base.Close();
        if (Given.Count == 0)
            return;
        List<ProductObject> clothes = [.. Given.Where(IsCloth)];
        List<WispItemData> pieces = [.. Given.Except(clothes).Select(static gift => WispItemsDatabase.GetItemByID(gift.InventoryId)!)];
        ItemBFD.Reveal(reveal =>
        {
            reveal.IsCounted = true;
            reveal.SetupSpecialDeal(pieces, clothes);
        });
    }

    internal static Control Make(GiftsPopup popup) => PopupScreen.Of(popup.window, popup);

    private static bool IsCloth(ProductObject gift) => gift.Inventory == eInventoryType.CharacterCloth;

    private IEnumerator<Wait> CycleThroughRewards()
    {
        for (var i = 0; Shown.Count > 0; i = (i + 1) % Shown.Count)
        {
            Show(Shown[i]);
            yield return Wait.RealSeconds(EachSeconds);
        }
    }

    /// <summary>Clothes are worn by the player's character, together with those before them.</summary>
    private void Show(ProductObject gift)
    {
        person.Active = IsCloth(gift);
        thing.Active = !IsCloth(gift);
        if (IsCloth(gift))
            wearer.TryOn(gift.Name);
        else if (WispItemsDatabase.GetItemByID(gift.InventoryId) is { } piece)
        {
            thing.Picture = piece.Icon;
            thing.Border = piece.IconBorder;
        }
        stage.FinishTweens();
        stage.Punch(0.08f, ChangeSeconds);
    }
}
