namespace Marivel.Core;

/// <summary>A popup that is nothing but a curtain.</summary>
public sealed class CurtainObject : NavigationItem
{
    /// <summary>The first one below the popup unless named.</summary>
    public Animator? CurtainAnimator { get; set; }

    public Action? AnimationEndedCallback { get; init; }

    public void RunAnimation(string value)
    {
        CurtainAnimator ??= Owner.Children.Select(static child => child.Find<Animator>(inactiveToo: true)).FirstOrDefault(static found => found is not null);
        CurtainAnimator?.Play(value);
    }

    /// <summary>For a moment at the end of the curtain's states.</summary>
    public void AnimationEnded() => AnimationEndedCallback?.Invoke();

    /// <summary>Covers the screen for a while.</summary>
    public void EnterExitOnTime(float timeValue)
    {
        Start(Steps());

        IEnumerator<Wait> Steps()
        {
            RunAnimation("Enter");
            yield return Wait.Seconds(timeValue);
            RunAnimation("Exit");
        }
    }
}
