using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look;
using Marivel.Look.People;

namespace Marivel.Game.Online;

/// <summary>The couple in today's clothes, one on each side of a window. Not seen before they were chosen.</summary>
internal sealed class ShowAvatarInCloudPopup : Stack
{
    private const float Wide = 380, High = 900, Zoom = 420, Middle = 0.94f;
    private readonly Figure[] people = [];

    /// <param name="window">How wide the window between them is.</param>
    public ShowAvatarInCloudPopup(float window)
        : base("Couple")
    {
        (Place, BlocksTouches) = (Host.Place.Fill, false);
        if (!TutorialManager.Finished(TutorialKeys.CharacterSelection))
            return;
        var apart = (window + Wide) / 2 - 24;
        people = [Stand(Couple.MainCharacter(), -apart, Facing.FrontRight), Stand(Couple.Partner(), apart, Facing.FrontLeft)];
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

    private Figure Stand(NWispActorActivityController person, float x, Facing facing)
    {
        person.LoadVisualData();
        var figure = (Figure)person.Owner;
        figure.Facing = facing;
        Add(new Diorama(figure) { Place = Host.Place.Middle(x, 60), Width = Wide, Height = High, Zoom = Zoom, Look = new Vector2(0, Middle), BlocksTouches = false });
        return figure;
    }
}
