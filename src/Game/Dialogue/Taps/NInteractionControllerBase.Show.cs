using Marivel.Game.House;

namespace Marivel.Game.Dialogue;

/// <summary>What is seen of those who can be tapped.</summary>
public partial class NInteractionControllerBase
{
    /// <summary>For leaving, where no animation tells how.</summary>
    private const float FadeSeconds = 0.4f;

    /// <summary>Plays "Exit" when it leaves.</summary>
    public IReadOnlyList<Animator> ActivityAnimators { get; init; } = [];

    /// <summary>Plays where it was touched.</summary>
    public ParticleGroup? TapParticleGroup { get; init; }

    /// <summary>Shows it or hides it; hidden, it still lives and keeps its place, but not the pointer from what is behind it.</summary>
    public void SwitchGrpahicRepresentationToState(bool state)
    {
        var body = (Group)Owner;
        body.Opacity = state ? 1 : 0;
        body.Touchable = state;
    }

    public void PlayAnimationClipWithName(string name)
    {
        foreach (var animator in ActivityAnimators)
            animator.Play(name);
    }

    /// <summary>Leaves: nobody can tap it any more, and it hides when its animation is over, or at once while nobody sees the house.</summary>
    public virtual void ExitAnimation()
    {
        if (Owner.IsActive)
            Start(Exit());
        else
            Owner.Active = false;
    }

    /// <summary>Doesn't come back for as long as its row says, and is no longer saved in a room. It is still seen until it leaves.</summary>
    public void StayAway()
    {
        if (ActivityController?.Data is not { } activity)
            return;
        var rules = activity.ExclusionDependencies;
        rules.AppearDateRange = rules.AppearDateRange with { StartDate = NTimeManager.CurrentTime.AddMinutes(activity.Tap?.CooldownInMinutes ?? 0).AddSeconds(-1) };
        if (Owner.FindAbove<NRoomController>() is { } room)
        {
            room.FloorActivities.RemoveAll(saved => saved.ActivityId == activity.Id);
            foreach (var piece in room.FloorPlaceables)
                piece.AttachedActivities.RemoveAll(saved => saved.ActivityId == activity.Id);
            SavedRooms.SavePeople([room]);
        }
    }

    /// <param name="touchPosition">On the screen.</param>
    protected void PlayTapParticle(Vector2 touchPosition)
    {
        if (TapParticleGroup is null)
            return;
        TapParticleGroup.Owner.WorldPosition = Camera.Main.HousePoint(touchPosition);
        TapParticleGroup.Owner.Angle = Device.Current.Random.Next(180);
        TapParticleGroup.Play();
    }

    private IEnumerator<Wait> Exit()
    {
        try
        {
            SetInteractionState(false);
            yield return Wait.NextFrame;
            var seconds = ActivityAnimators.Count > 0 ? 1 : FadeSeconds;
            if (ActivityAnimators.Count == 0 && Owner is Group body)
                body.FadeTo(0, FadeSeconds);
            foreach (var animator in ActivityAnimators)
            {
                animator.Play("Exit");
                yield return Wait.EndOfFrame;
                seconds = animator.Length > 0 ? animator.Length : seconds;
            }
            yield return Wait.Seconds(seconds);
        }
        finally
        {
            // Also if the house is hidden meanwhile.
            Owner.Active = false;
        }
    }
}
