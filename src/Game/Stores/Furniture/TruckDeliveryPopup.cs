using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Rewards;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>A van brings what was bought. Anybody in a hurry clicks it away.</summary>
public sealed class TruckDeliveryPopup : ModalWithClosePopup
{
    public const string Name = "TruckDeliveryBFDPopup";

    private const string Sound = "Van";
    private const float FirstDrive = 2.5f, LaterDrive = 1;

    /// <summary>The key that bought something doesn't send the van away.</summary>
    private bool hasJustOpened;

    private bool isRoadSeen;
    private Action? arrived;

    /// <summary>0 once it has died away.</summary>
    private ulong sound;

    internal TruckDeliveryPopup()
    {
        OpenSFX = "";
        CloseSFX = "";
        // It comes down the road the way one reads.
        var (view, side) = Screen.RightToLeft ? (0, -1) : (3, 1);
        Cargo = new Sprite { Position = new Vector2(1.3f * side, 1.35f), Order = 1 };
        var lorry = new Group
        {
            Children = { Part("back-", "-shadow", -1), Part("cab-", "-shadow", -1), Part("back-", "", 0), Cargo, Part("cab-", "", 2), new Headlights(Screen.RightToLeft) },
        };
        Van.Add(new Diorama(lorry.With(new RoadsideLight())) { Place = Place.Fill, Zoom = 216, Look = new Vector2(0, 1.4f) });
        var road = new Image(TodaysRoadside.Picture) { Fit = Fit.Cover, Mirrors = true, Place = Place.Fill };
        var skip = new Button("Skip") { Skin = Plates.Plain(SKColors.Transparent), Sound = null, IsForPointers = true, Place = Place.Fill, OnClick = Hurry };
        var screen = new Stack { Place = Place.Fill, Children = { road.With(new RoadsideLight()), Van, skip } };
        new Stack { Place = Place.Fill, Children = { screen } }.With(this, PopupMotion.Fading(screen));

        Sprite Part(string part, string layer, int order) => new(Pictures.Find($"lorry-{part}{view}{layer}")) { Order = order };
    }

    /// <summary>As soon as the road hides it, the backdrop of what follows is there.</summary>
    public override Surroundings? Surroundings => new() { House = false, Bars = Bars.None, Backdrop = isRoadSeen ? ItemBFD.UsualBackdrop : null };

    public Control Van { get; } = new Stack("Van") { Place = Place.On(0.5f, 0.5f, 150, 190), Width = 900, Height = 700, BlocksTouches = false };

    /// <summary>What was bought, on the bed of the van.</summary>
    public Sprite Cargo { get; }

    /// <summary>Drives up and tells as it goes, whichever way.</summary>
    public static void Drive(WispItemData item, Action arrived)
    {
        if (Zell.PopUp.GetPopup<TruckDeliveryPopup>(Name) is not { } road)
        {
            arrived();
            return;
        }
        road.Load(item);
        road.arrived = arrived;
        Zell.PopUp.PushNavigationItem(road);
    }

    public override void Open()
    {
        base.Open();
        hasJustOpened = true;
        var shop = Scenes.Find<IAPStorePopup>(inactiveToo: true);
        var seconds = shop is { KnowsVan: true } ? LaterDrive : FirstDrive;
        shop?.KnowsVan = true;
        sound = Zell.AudioManager.PlaySoundWithCallback(Sound, () => sound = 0);
        Van.Count(1, 0, seconds * 0.7f, way => Van.Position = new Vector2(1500 * way, -750 * way)).Ease(Ease.OutCubic).Then(() => Van.Punch(new Vector2(0.02f, -0.03f), 0.3f));
        LeaveAfter(seconds);
    }

    public override void Close()
    {
        if (sound != 0)
            Zell.AudioManager.StopAdaptiveSound(sound, 0);
        base.Close();
        var next = arrived;
        arrived = null;
        next?.Invoke();
    }

    /// <summary>It has arrived while something else was in the way.</summary>
    public override void ReOpen()
    {
        base.ReOpen();
        LeaveAfter(LaterDrive);
    }

    protected override void OnFrame()
    {
        if (Pointer.KeyWentDown && !hasJustOpened)
            Hurry();
        hasJustOpened = false;
    }

    protected override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        isRoadSeen = true;
        Controller?.Surround();
    }

    /// <summary>Papers and floors lie there as their sample.</summary>
    private void Load(WispItemData item)
    {
        Cargo.Picture = item is MaterialItemData ? item.Icon : Pictures.Find($"{item.DataName}-0");
        Cargo.Scale = new Vector2(item is MaterialItemData ? 0.24f : 0.75f);
    }

    private void Hurry() => Leave(patience: 0);
}

internal sealed class TruckWindow() : NamedPopup(TruckDeliveryPopup.Name, static () => new TruckDeliveryPopup().Owner);
