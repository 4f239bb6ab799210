namespace Marivel.Host;

/// <summary>All tweens under way.</summary>
internal sealed class MotionList
{
    private readonly List<Tween> tweens = [];

    /// <summary>Whether something is on its way that will get there.</summary>
    public bool IsUnderWay => tweens.Exists(static tween => tween.IsUnderWay);

    public void Add(Tween tween) => tweens.Add(tween);

    public List<Tween> On(SceneObject target) => tweens.FindAll(tween => tween.IsOn(target));

    public void Step()
    {
        // What starts meanwhile shows its start in this very frame.
        for (var i = 0; i < tweens.Count; i++)
        {
            try
            {
                tweens[i].Step();
            }
            catch (Exception failure)
            {
                tweens[i].Stop();
                Log.Error(failure);
            }
        }
        tweens.RemoveAll(static tween => tween.IsOver);
    }
}
