using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.People;

namespace Marivel.Game.Online;

/// <summary>The couple in today's clothes, one on each side of a window. Not seen before they were chosen.</summary>
internal sealed class ShowAvatarInCloudPopup : Stack
{
    private const float Wide = 380, High = 900, Zoom = 420, Middle = 0.94f, Tall = 1.9f, Beside = 0.66f, FadeSeconds = 0.15f;
    private readonly Figure[] people = [];

    /// <param name="window">How wide the window between them is.</param>
    public ShowAvatarInCloudPopup(float window)
        : base("Couple")
    {
        // They look at what is between them in every language.
        Place = Place.Fill;
        BlocksTouches = false;
        RightToLeft = false;
        if (!TutorialManager.Finished(TutorialKeys.CharacterSelection))
            return;
        var apart = (window + Wide) / 2 - 24;
        people = [Stand(Couple.MainCharacter(), -apart, Facing.FrontRight), Stand(Couple.Partner(), apart, Facing.FrontLeft)];
        Add(new Follow<NavigationItem?>(static () => Zell.PopUp.Top, StepAside));
    }

    /// <summary>What both do.</summary>
    public PoseSet Pose
    {
        set
        {
            foreach (var person in people)
                person.Pose = value;
        }
    }

    /// <summary>The two side by side.</summary>
    /// <param name="high">How high they are to be.</param>
    public static Diorama? Together(float high, PoseSet pose)
    {
        if (!TutorialManager.Finished(TutorialKeys.CharacterSelection))
            return null;
        var (left, right) = (Dress(Couple.MainCharacter(), Facing.FrontRight), Dress(Couple.Partner(), Facing.FrontLeft));
        left.Pose = pose;
        right.Pose = pose;
        left.Position = new Vector2(-Beside, 0);
        right.Position = new Vector2(Beside, 0);
        return new Diorama(left, right) { Place = Place.Fill, Zoom = high / Tall, Look = new Vector2(0, Tall / 2 - 0.04f), BlocksTouches = false };
    }

    /// <summary>Puts them on the ground behind a window, to come and go with it.</summary>
    /// <param name="screen">As <see cref="PopupScreen.Of"/> made it.</param>
    public void StandBehind(Control screen) => screen.Children[0].Add(this);

    /// <summary>They stand at the uppermost window only.</summary>
    private void StepAside(NavigationItem? top) =>
        this.FadeTo(top?.Owner.Find<ShowAvatarInCloudPopup>() is { } others && others != this ? 0 : 1, FadeSeconds).Ease(Ease.InQuad);

    private static Figure Dress(NWispActorActivityController person, Facing facing)
    {
        person.LoadVisualData();
        var figure = (Figure)person.Owner;
        figure.Facing = facing;
        return figure;
    }

    private Figure Stand(NWispActorActivityController person, float x, Facing facing)
    {
        var figure = Dress(person, facing);
        Add(new Diorama(figure) { Place = Place.Middle(x, 60), Width = Wide, Height = High, Zoom = Zoom, Look = new Vector2(0, Middle), BlocksTouches = false });
        return figure;
    }
}
