namespace Marivel.Core;

/// <summary>Sets up every tool manager of the loaded scenes, for scenes without a <see cref="Zell"/>.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class ZellManager : Component
{
    private List<ZellToolManager> managers = [];

    public static ZellManager? Instance => One.Of<ZellManager>();

    public static T? GetManager<T>()
        where T : ZellToolManager => Instance?.managers.OfType<T>().FirstOrDefault();

    protected override void OnCreate()
    {
        managers = Scenes.FindAll<ZellToolManager>(inactiveToo: true);
        foreach (var manager in managers)
        {
            Log.Info($"{manager.Owner.Name} ({manager.GetType().Name})");
            Guard.Call(manager.Init);
        }
        Scenes.Keep(Owner);
    }
}
