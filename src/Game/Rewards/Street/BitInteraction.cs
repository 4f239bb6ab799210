namespace Marivel.Game.Rewards;

/// <summary>Lets one bit on the lawn be clicked.</summary>
internal sealed class BitInteraction(MultiInteractionSceneObject controller, Bit bit, int index) : Component, IClickHandler
{
    private int clicks;

    public int Index => index;

    public Bit Bit => bit;

    /// <summary>Where it lies, or runs to.</summary>
    public Vector2 Place { get; private set; } = bit.Position;

    private bool IsGone { get; set; }

    bool IClickHandler.Invites => !IsGone;

    void IClickHandler.OnClick(PointerEvent touch)
    {
        if (!IsGone && touch.IsTap)
            controller.OnPress(this);
    }

    /// <summary>Whether that was one click too many for it.</summary>
    public bool GiveWay()
    {
        if (++clicks < controller.Row.InteractionsNumber)
        {
            bit.Squash();
            Flee();
            return false;
        }
        IsGone = true;
        bit.Vanish();
        return true;
    }

    private void Flee()
    {
        const float secondsAUnit = 0.35f;
        if (!controller.Row.RunsAway || controller.FreePlace(Place) is not { } place)
            return;
        bit.MoveTo(place, secondsAUnit * Vector2.Distance(Place, place));
        Place = place;
    }
}
