using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Game.Progression;

/// <summary>A moving box that can be opened.</summary>
internal sealed class TutorialItemBox(WispItemData? piece, Action<TutorialItemBox> open) : Component, IClickHandler, IHoverHandler
{
    private const float Dust = 0.45f;

    private static readonly Vector2 hop = new(-0.06f, 0.12f);

    /// <summary>What is in it; null for those that only stand there.</summary>
    public WispItemData? Piece => piece;

    private Furnishing Box => (Furnishing)Owner;

    bool IClickHandler.Invites => Box.Body.Touchable;

    public static TutorialItemBox Put(MovingBox box, NRoomController room, Action<TutorialItemBox> open)
    {
        var figure = new Furnishing(box.Id, box.View);
        figure.Body.Touchable = false;
        figure.Put(box.At[0], box.At[1]);
        room.ParentOf(default).Add(figure);
        return figure.Add(new TutorialItemBox(box.Holds is null ? null : FirstDay.Piece(box.Holds), open));
    }

    /// <summary>Lets it be opened.</summary>
    public void Show() => Box.Body.Touchable = true;

    public void Close() => Box.Body.Touchable = false;

    /// <summary>Goes in a cloud of dust.</summary>
    public void Vanish()
    {
        Throw(
            new Burst(Pictures.Icon("cloud"), "Dust") { Count = 9, Life = Dust, Speed = 1.6f, Fall = 0, Size = (0.35f, 0.7f), Color = new SKColor(0xF3, 0xE6, 0xD2, 0xC0) },
            0.3f);
        After(0, Owner.Destroy);
        Zell.AudioManager.PlaySoundOneShotByName("Puff");
    }

    void IClickHandler.OnClick(PointerEvent touch)
    {
        var top = Box.Bounds.MidY + Box.Bounds.Height / 4;
        Zell.AudioManager.PlaySoundOneShotByName("Cardboard_Hit");
        Owner.Punch(new Vector2(0.12f, -0.2f), 0.5f);
        Throw(new Burst(Pictures.Icon("sparkle", Palette.Sunny), "Glitter") { Count = 16, Speed = 4, Spread = 140, Fall = 5, Size = (0.45f, 0.1f) }, top);
        Throw(new Burst(Pictures.Icon("lid"), "Lid") { Count = 1, Life = 1.2f, Speed = 6.5f, Spread = 30, Fall = 9, Size = (1.3f, 1.3f) }, top);
        open(this);
    }

    private void Throw(Burst burst, float height)
    {
        burst.Order = RoomOrder.AboveAll;
        burst.Position = Owner.Position + new Vector2(Box.Bounds.MidX, height);
        Owner.Parent!.Add(burst);
        burst.Play();
    }

    void IHoverHandler.OnEnter(PointerEvent touch) => Owner.Punch(hop, 0.35f);

    void IHoverHandler.OnLeave(PointerEvent touch)
    {
    }
}
