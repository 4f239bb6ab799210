namespace Marivel.Tests.Host;

public sealed class SceneTests
{
    private sealed class Diary(List<string> lines, string name) : Component
    {
        protected override void OnCreate() => lines.Add(name + " create");

        protected override void OnEnable() => lines.Add(name + " enable");

        protected override void OnFirstFrame() => lines.Add(name + " first");

        protected override void OnFrame() => lines.Add(name + " frame");

        protected override void OnDisable() => lines.Add(name + " disable");

        protected override void OnDestroy() => lines.Add(name + " destroy");
    }

    [Fact]
    public void Hooks_run_inside_the_call_that_causes_them_and_in_the_order_of_the_tree()
    {
        using var play = new Play();
        var lines = new List<string>();
        var parent = new SceneObject("parent").With(new Diary(lines, "parent"));
        var child = new SceneObject("child") { Active = false }.With(new Diary(lines, "child"));
        parent.Add(child);
        Assert.Empty(lines);

        play.Do(() => Scenes.Add(parent));
        Assert.Equal(["parent create", "parent enable"], lines);
        play.Do(() => child.Active = true);
        Assert.Equal(["child create", "child enable"], lines[2..]);

        lines.Clear();
        play.Frame();
        Assert.Equal(["parent first", "child first", "parent frame", "child frame"], lines);

        lines.Clear();
        play.Do(parent.Destroy);
        Assert.Null(play.Ask(() => Scenes.Find<Diary>()));
        Assert.Empty(lines);
        play.Frame();
        Assert.Equal(["parent disable", "child disable", "parent destroy", "child destroy"], lines);
    }
}
