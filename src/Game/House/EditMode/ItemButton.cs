using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>A piece of furniture, a wallpaper or a floor on the shelf. A click puts it into the room; pieces can also be dragged there.</summary>
public class ItemButton : Button, IDragHandler
{
    private const float DragDistance = 1;
    private const float Paler = 0.5f;

    private readonly TapGuard waitToClick = new(0.5f);
    private readonly Thing iconImage = new() { Margin = 8 };
    private readonly Badge newItem = new("!") { Place = Place.On(1, 0, -12, 10) };
    private readonly Label placedText = new(style: Letters.Heading(24)) { OneLine = true };
    private readonly Panel inRoom;
    private float startDragX;
    private bool isBeingDragged, hasToldWhere;

    public ItemButton()
        : base("Item")
    {
        Skin = Plates.Card;
        Padding = (10, 10, 10, 16);
        Sound = null;
        Add(new Well(Palette.Sky, iconImage));
        Add(ItemAmount);
        Add(newItem);
        Add(inRoom = new Panel
        {
            Skin = Plates.Plain(Palette.Ivory, 16),
            Padding = (6, 2, 10, 2),
            Place = Place.TopLeft(-4, -4),
            BlocksTouches = false,
            Children = { new Row { Spacing = 4, Items = Align.Middle, Children = { new Icon("house", 28), placedText } } },
        });
        Clicked.Add(Click);
    }

    /// <summary>The room that is being furnished.</summary>
    public virtual NRoomEditable? CurrentRoom { get; set; }

    /// <summary>Hides without one.</summary>
    public WispItemData? Item
    {
        get;
        set
        {
            field = value;
            Active = value is not null;
            ShowCounts();
        }
    }

    /// <summary>How many are left.</summary>
    protected Badge ItemAmount { get; } = new("", Palette.Plum.Pale(0.2f)) { Place = Place.On(1, 1, -16, -12) };

    /// <summary>Whether this drag has already put a piece into the player's hand.</summary>
    protected bool ObjectSpawned { get; private set; }

    private int Left => Item is null ? 0 : UserInventoryController.GetEditItem(Item.Guid)?.Left ?? 0;

    public virtual void OnBeginDrag(PointerEvent touch)
    {
        startDragX = Camera.Main.HousePoint(touch.Start).X;
        isBeingDragged = true;
        ObjectSpawned = hasToldWhere = false;
    }

    public virtual void OnDrag(PointerEvent touch)
    {
        if (ObjectSpawned || hasToldWhere || !TutorialManager.Finished(TutorialKeys.TutorialEnded))
            return;
        if ((touch.World.X - startDragX) * (IsMirrored ? -1 : 1) <= DragDistance)
            return;
        if (Left == 0)
        {
            hasToldWhere = true;
            TellWhere();
            return;
        }
        ObjectSpawned = true;
        Use(piece => CurrentRoom!.SpawnPlaceableOnDrag(piece));
    }

    public virtual void OnEndDrag(PointerEvent touch)
    {
        isBeingDragged = ObjectSpawned = false;
        ShowCounts();
    }

    /// <summary>Shows how many are left. Lit are the piece in the player's hand and the wallpaper and floor of the room.</summary>
    public void ShowCounts()
    {
        if (Item is null)
            return;
        var left = Left;
        var placed = (UserInventoryController.GetEditItem(Item.Guid)?.Total ?? 0) - left;
        Selected = ObjectSpawned || Item == CurrentRoom?.Wallpaper || Item == CurrentRoom?.Floor;
        iconImage.Picture = Item.Icon;
        iconImage.Border = Item.IconBorder;
        iconImage.Fit = Item is MaterialItemData ? Fit.Cover : Fit.Inside;
        iconImage.Opacity = left > 0 || Selected ? 1 : Paler;
        ItemAmount.Label.Text = $"{left}";
        ItemAmount.Opacity = left > 0 ? 1 : 0.5f;
        inRoom.Active = placed > 0;
        placedText.Text = $"{placed}";
        newItem.Active = left > 0 && Item.IsNew && TutorialManager.Finished(TutorialKeys.TutorialEnded);
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (IsActive)
            NRoomController.OnItemRemoved.Add(OnItemRemoved);
        else
            NRoomController.OnItemRemoved.Remove(OnItemRemoved);
    }

    protected virtual void Click()
    {
        if (!waitToClick.Accepts() || isBeingDragged || CurrentRoom is null or { PlaceableGrabbed: true })
            return;
        TellWhere();
        Use(piece => CurrentRoom.SpawnPlaceableOnGrid(piece));
    }

    /// <summary>Puts a wallpaper or floor on, or a piece where it is to go.</summary>
    protected void Use(Action<PlaceableItemData> spawn)
    {
        // Between two floors no room is being furnished.
        if (Left == 0 || CurrentRoom is not { EditingMode: true })
            return;
        if (Item is MaterialItemData material)
        {
            Zell.AudioManager.PlaySoundOneShotByName("AddFurniture");
            CurrentRoom.ChangeMaterial(material);
        }
        else if (Item is PlaceableItemData piece)
        {
            spawn(piece);
        }
        ShowCounts();
    }

    /// <summary>Nobody reaches in vain for what is used up.</summary>
    private void TellWhere()
    {
        if (Left == 0 && Item is not null && CurrentRoom is not null)
            Whereabouts.Tell(Item, CurrentRoom);
    }

    private void OnItemRemoved(WispItemData item)
    {
        if (item == Item)
            ShowCounts();
    }
}
