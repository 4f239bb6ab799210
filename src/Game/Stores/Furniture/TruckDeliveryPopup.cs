using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>A van brings what was bought. Anybody in a hurry clicks it away.</summary>
public sealed class TruckDeliveryPopup : ModalWithClosePopup
{
    public const string Name = "TruckDeliveryBFDPopup";

    private const float FirstDrive = 2.5f, LaterDrive = 1;

    private static readonly PerRun<Visit> visit = new(static () => new Visit());

    public override Surroundings? Surroundings { get; init; } = new() { House = false, Bars = Bars.None };

    public required Control Van { get; init; }

    /// <summary>What was bought, on the bed of the van.</summary>
    public required Sprite Cargo { get; init; }

    /// <summary>Drives up and tells when it has gone, whichever way.</summary>
    public static void Drive(WispItemData item, Action arrived)
    {
        if (Zell.PopUp.GetPopup<TruckDeliveryPopup>(Name) is not { } road)
        {
            arrived();
            return;
        }
        road.Cargo.Picture = Pictures.Find($"{item.DataName}-0");
        road.SetOpenCloseCallbacks(null, arrived);
        Zell.PopUp.PushNavigationItem(road);
    }

    public override void Open()
    {
        base.Open();
        var seconds = visit.Value.HasDriven ? LaterDrive : FirstDrive;
        visit.Value.HasDriven = true;
        Zell.AudioManager.PlaySoundOneShotByName("Success");
        Van.Count(1, 0, seconds * 0.7f, way => Van.Position = new Vector2(1500 * way, 740 * way)).Ease(Ease.OutCubic).Then(() => Van.Punch(new Vector2(0.02f, -0.03f), 0.3f));
        After(seconds, Leave);
    }

    /// <summary>It has arrived while something else was in the way.</summary>
    public override void ReOpen()
    {
        base.ReOpen();
        After(LaterDrive, Leave);
    }

    internal static Control Make()
    {
        var cargo = new Sprite { Position = new Vector2(-1.3f, 1.35f), Order = 1, Scale = new Vector2(0.75f) };
        var van = new Stack("Van")
        {
            Place = Place.On(0.5f, 0.5f, -40, 120),
            Width = 900,
            Height = 700,
            BlocksTouches = false,
            Children = { new Diorama(new Sprite(Pictures.Find("lorry-back-0")), cargo, new Sprite(Pictures.Find("lorry-cab-0")) { Order = 2 }) { Place = Place.Fill, Zoom = 216, Look = new Vector2(0, 1.4f) } },
        };
        var skip = new Button("Skip") { Skin = Plates.Plain(SKColors.Transparent), Sound = null, IsForPointers = true, Place = Place.Fill };
        var screen = new Stack { Place = Place.Fill, Children = { new Image(Pictures.Find("roadside")) { Fit = Fit.Cover, Place = Place.Fill }, van, skip } };
        var popup = new TruckDeliveryPopup { Van = van, Cargo = cargo, OpenSFX = "", CloseSFX = "" };
        skip.Clicked.Add(popup.Leave);
        return new Stack { Place = Place.Fill, Children = { screen } }.With(popup, PopupMotion.Fading(screen));
    }

    private void Leave()
    {
        if (Controller?.GetPopupIfIsOnTop(Owner.Name) == this)
            Controller.PopNavigationItem();
    }

    private sealed class Visit
    {
        public bool HasDriven { get; set; }
    }
}

internal sealed class TruckWindow() : NamedPopup(TruckDeliveryPopup.Name, TruckDeliveryPopup.Make);
