using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Something on a visitor's counter, with its name and price below it.</summary>
internal sealed class EventCharacterPurchaseButton : Button
{
    private const float Lift = 14, LiftSeconds = 0.15f;

    private readonly Stack shown;
    private readonly Image light = new(StallPlates.Light) { Place = Place.Bottom(-10), Width = 300, Height = 300, Opacity = 0, BlocksTouches = false };
    private readonly Panel plate;

    public EventCharacterPurchaseButton(ProductObject ware)
        : base(ware.Name)
    {
        Ware = ware;
        Costs = VisitorTrade.IsForBreak(ware);
        Skin = Plates.Clear;
        Control cost = Costs ? new FreeSign() : Price.Of(ware.PaidWith, ClothesTrade.PriceOf(ware));
        cost.Place = Place.Middle();
        plate = new Panel { Skin = Plates.Cushion(Style.Plain), Width = 232, Height = 92, Aligned = Align.Middle, BlocksTouches = false, Children = { cost } };
        shown = Show(ware);
        Add(new Column
        {
            Spacing = 12,
            BlocksTouches = false,
            Children =
            {
                new Stack { Height = StallPlates.Counter - StallPlates.AwningHeight, BlocksTouches = false, Children = { light, shown } },
                new Label(style: Letters.Heading(30))
                {
                    Key = ware.NameKey == "" ? ware.Name : ware.NameKey,
                    TextAlign = Align.Middle,
                    TextUpright = Align.Middle,
                    Height = 76,
                    Margin = (14, 34, 14, 0),
                },
                plate,
            },
        });
    }

    public ProductObject Ware { get; }

    /// <summary>It stands out from the others while it is tried on.</summary>
    public bool IsTried
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            plate.Skin = Plates.Cushion(value ? Style.Sunny : Style.Plain);
            light.FadeTo(value ? 1 : 0, LiftSeconds);
            shown.MoveTo(new Vector2(0, value ? -Lift : 0), LiftSeconds);
        }
    }

    /// <summary>The purse is too small.</summary>
    public void Refuse()
    {
        Zell.AudioManager.PlaySoundOneShotByName("Fail");
        plate.FinishTweens();
        plate.Punch(new Vector2(0.08f, -0.08f), 0.4f);
    }

    /// <summary>On a hanger, on a wooden head, or standing there by itself.</summary>
    private static Stack Show(ProductObject ware)
    {
        var place = new Stack { Place = Place.Fill, BlocksTouches = false };
        if (ware.Inventory != eInventoryType.CharacterCloth)
        {
            place.Add(new Thing(WispItemsDatabase.GetItemByID(ware.InventoryId)!.Icon) { Place = Place.Fill, Margin = (12, 40, 12, 4) });
            return place;
        }
        var garment = Look.People.Wardrobe.Find(ware.Name);
        if (Portraits.NeedsWearer(garment))
        {
            place.Add(new Image(StallPlates.OnHead(garment)) { Place = Place.Bottom(), Width = StallPlates.HeadSize.Width, Height = StallPlates.HeadSize.Height });
            return place;
        }
        if (OutfitSlot.Of(ware.Name)?.Type != ClothSelectionType.Item)
            place.Add(StallPlates.MakeHanger(24));
        place.Add(new Image(SimpleItemDisplay.PictureOf(ware)) { Place = Place.Bottom(4), Width = 270, Height = 225, Fit = Fit.Inside });
        return place;
    }
}
