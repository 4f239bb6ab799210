using Marivel.Game.People;
using Marivel.Look.Kit;

namespace Marivel.Game.Dialogue;

/// <summary>
/// The couple sits before both ends of the curtain and calls out how it should go on:
/// they rise a little when they speak, and sink into their seats while nobody does.
/// </summary>
internal sealed class DialogCharacterController : Component
{
    private const float Width = 270, Height = 290, Aside = 46, Size = 0.54f;

    /// <summary>How high the speech box hides them, and how far they rise.</summary>
    private const float Box = 300, Rise = 30, Quickness = 14;

    private DialogCharacter? speaking;

    /// <summary>The stage doesn't turn round with the language.</summary>
    private DialogCharacterController() => new Canvas("FrontRow")
    {
        Layer = SortingLayer.OverUI,
        Order = 9,
        RightToLeft = false,
        Children = { In(Place.BottomLeft(Aside), Left), In(Place.BottomRight(Aside), Right) },
    }.Add(this);

    public DialogCharacter Left { get; } = Seat(Couple.MainCharacter(), looksLeft: false);

    public DialogCharacter Right { get; } = Seat(Couple.Partner(), looksLeft: true);

    private DialogCharacter[] Both => [Left, Right];

    internal static Canvas Make() => (Canvas)new DialogCharacterController().Owner;

    /// <summary>Null for somebody who doesn't sit here.</summary>
    public StageSpeaker? Speak(string speaker, WispCharacterFaceExpression face)
    {
        speaking = Array.Find(Both, each => each.Actor.Character?.Speaker == speaker);
        foreach (var each in Both)
            each.Actor.SetCharacterFaceExpression(each == speaking ? face : WispCharacterFaceExpression.Normal);
        return speaking is { Portrait: var portrait, Actor: var actor }
            ? new StageSpeaker(actor, speaking == Left ? ScreenAlign.Left : ScreenAlign.Right, () => portrait.OnScreen.MidX)
            : null;
    }

    protected override void OnFrame()
    {
        var isSaid = NarrativeAssets.SayDialogs.Any(static dialog => dialog.Owner.IsActive);
        foreach (var each in Both)
        {
            var goal = isSaid ? -Box - (each == speaking ? Rise : 0) : 0;
            var now = each.Portrait.Position.Y;
            each.Portrait.Position = new Vector2(0, now + (goal - now) * Math.Min(1, Time.Delta * Quickness));
        }
    }

    private static DialogCharacter Seat(NWispActorActivityController actor, bool looksLeft) => new()
    {
        Actor = actor,
        Portrait = new Bust { Width = Width / Size, Height = Height / Size, Scale = new Vector2(Size), Place = Place.Middle(), RightToLeft = looksLeft },
    };

    private static Stack In(Place place, DialogCharacter seat)
    {
        seat.Portrait.Add(seat);
        return new Stack { Width = Width, Height = Height, Place = place, BlocksTouches = false, Children = { seat.Portrait } };
    }
}
