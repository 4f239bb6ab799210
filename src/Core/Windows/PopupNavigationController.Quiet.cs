namespace Marivel.Core;

public sealed partial class PopupNavigationController
{
    /// <summary>Who has touched nothing for so many seconds only watches, or has gone.</summary>
    private const float Absent = 120;

    /// <summary>What opens by itself waits for the player: nobody answers it before, and life at home would stand still behind it.</summary>
    public static bool IsPlayerThere => Pointer.IdleSeconds < Absent;

    /// <summary>Opens something over a window in some seconds. Whoever has left it by then, such as to furnish a room, sees it when nothing is in the way any more.</summary>
    /// <param name="window">Null if it has been left already.</param>
    public void OpenOver(NavigationItem? window, float seconds, Action open) => After(seconds, () =>
    {
        if (window is not null && Top == window)
            open();
        else
            WhenFree(0, open);
    });

    /// <summary>Runs an action as soon as nothing has been in the way for some seconds, and somebody is there to see it.</summary>
    /// <param name="isTime">What else must hold by then.</param>
    public Routine WhenFree(float quiet, Action action, Func<bool>? isTime = null)
    {
        return Start(Loop());

        bool IsFree() => IsPlayerThere && !IsInTheWay && isTime?.Invoke() != false;

        IEnumerator<Wait> Loop()
        {
            do
            {
                yield return Wait.Until(IsFree);
                yield return Wait.Seconds(quiet);
            }
            while (!IsFree());
            action();
        }
    }
}
