using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>One of the couple tries on what is on offer. A click lets the other one do so.</summary>
internal class FittingMirror : Button
{
    private readonly NWispActorActivityController main = Couple.MainCharacter(), partner = Couple.Partner();
    private ProductObject? triedOn;

    public FittingMirror()
        : base("Mirror")
    {
        Skin = Plates.Clear;
        partner.Owner.Active = false;
        Stage = new MirrorStage(main.Owner, partner.Owner) { Place = Place.Middle() };
        Add(Stage);
        Clicked.Add(Change);
    }

    protected MirrorStage Stage { get; }

    private NWispActorActivityController Shown => main.Owner.Active ? main : partner;

    /// <summary>Each thing is worn with those that were tried on before it.</summary>
    public void TryOn(ProductObject cloth)
    {
        triedOn = cloth;
        Shown.TryOn(cloth.Name);
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (IsActive)
            Shown.LoadVisualData();
    }

    /// <summary>The other one comes in their own clothes, but for what was tried on last.</summary>
    private void Change()
    {
        (main.Owner.Active, partner.Owner.Active) = (partner.Owner.Active, main.Owner.Active);
        Shown.LoadVisualData();
        if (triedOn is not null)
            TryOn(triedOn);
        // The next click would take it back.
        Pointer.EndDoubleClick();
    }
}

/// <summary>The same on a card, beside others.</summary>
internal sealed class MirrorCard : FittingMirror
{
    private const float Smaller = 0.66f;

    public MirrorCard()
    {
        Skin = Plates.Card;
        Padding = (12, 12, 12, 20);
        Stage.Scale = new Vector2(Smaller);
        Stage.Place = Place.Middle(0, MirrorStage.Overhead * Smaller / 2);
        Add(new Well(Palette.Blush, Stage) { Place = Place.Fill });
    }
}
