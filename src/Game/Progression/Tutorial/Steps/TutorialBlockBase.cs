using Marivel.Game.Narrative;

namespace Marivel.Game.Progression;

/// <summary>Plays one step of the tutorial. Its object goes once the step is finished.</summary>
public abstract class TutorialBlockBase(TutorialKeys key) : Component
{
    public TutorialKeys Key => key;

    public TutorialBlock Block => TutorialManager.Blocks[key];

    protected override void OnCreate()
    {
        if (Block.Finished)
        {
            Owner.Destroy();
            return;
        }
        Block.OnTrigger.Add(OnTrigger);
        Block.OnFinish.Add(OnFinish);
    }

    protected override void OnDestroy()
    {
        Block.OnTrigger.Remove(OnTrigger);
        Block.OnFinish.Remove(OnFinish);
    }

    protected virtual void OnTrigger()
    {
    }

    protected virtual void OnFinish()
    {
    }
}
