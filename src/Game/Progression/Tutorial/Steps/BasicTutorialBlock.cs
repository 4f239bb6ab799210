using Marivel.Game.Narrative;

namespace Marivel.Game.Progression;

/// <summary>A step that only shows something, until its button is clicked if it has one.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class BasicTutorialBlock(TutorialKeys key) : TutorialBlockBase(key)
{
    public Button? OkButton { get; init; }

    public IReadOnlyList<SceneObject> ObjectsToShow { get; init; } = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        OkButton?.Clicked.Add(() => TutorialManager.Finish(Key));
    }

    protected override void OnTrigger() => Show(true);

    protected override void OnFinish() => Show(false);

    private void Show(bool isShown)
    {
        foreach (var each in ObjectsToShow)
            each.Active = isShown;
    }
}
