namespace Marivel.Core;

public sealed partial class PopupNavigationController
{
    /// <summary>Runs an action as soon as nothing has been in the way for some seconds.</summary>
    public Routine WhenFree(float quiet, Action action)
    {
        return Start(Loop());

        IEnumerator<Wait> Loop()
        {
            do
            {
                yield return Wait.Until(() => !IsInTheWay);
                yield return Wait.Seconds(quiet);
            }
            while (IsInTheWay);
            action();
        }
    }
}
