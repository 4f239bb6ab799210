namespace Marivel.Core;

public sealed partial class PopupNavigationController
{
    /// <summary>Runs an action as soon as nothing has been in the way for some seconds.</summary>
    /// <param name="isTime">What else must hold by then.</param>
    public Routine WhenFree(float quiet, Action action, Func<bool>? isTime = null)
    {
        return Start(Loop());

        bool IsFree() => !IsInTheWay && isTime?.Invoke() != false;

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
