namespace Marivel.Tests.Host;

public sealed class SceneTests : IDisposable
{
    private readonly Play play = new();
    private readonly List<string> lines = [];

    [Fact]
    public void Hooks_run_inside_the_call_that_causes_them_and_in_the_order_of_the_tree()
    {
        var parent = Noted("parent");
        var child = Noted("child");
        child.Active = false;
        parent.Add(child);
        Assert.Empty(lines);

        play.Do(() => Scenes.Add(parent));
        Assert.Equal(["parent create", "parent enable"], Read());
        play.Do(() => child.Active = true);
        Assert.Equal(["child create", "child enable"], Read());
        play.Frame();
        Assert.Equal(["parent first", "child first", "parent frame", "child frame"], Read());
        play.Do(() => parent.Active = false);
        play.Do(() => parent.Active = true);
        Assert.Equal(["parent disable", "child disable", "parent enable", "child enable"], Read());

        play.Do(parent.Destroy);
        Assert.Null(play.Ask(() => Scenes.Find<Diary>()));
        Assert.Empty(lines);
        play.Frame();
        Assert.Equal(["parent disable", "child disable", "parent destroy", "child destroy"], Read());
    }

    [Fact]
    public void A_component_can_state_an_earlier_or_later_place()
    {
        play.Do(() => Scenes.Add(new SceneObject { Children = { Noted("hub"), Noted("services", order: -1, leaveOrder: 1) } }));
        play.Frame();
        Assert.Equal(["services create", "services enable", "hub create", "hub enable", "services first", "hub first", "services frame", "hub frame"], Read());
        play.Leave("focus");
        play.Leave("pause");
        Assert.Equal(["hub focus False", "services focus False", "hub pause True", "services pause True"], Read());
        play.Leave("quit");
        Assert.Equal(["hub quit", "services quit", "hub disable", "services disable", "hub destroy", "services destroy"], Read());
    }

    [Fact]
    public void What_is_destroyed_is_absent_at_once_but_still_answers()
    {
        var parent = new SceneObject("parent");
        var (one, two) = (Noted("one"), Noted("two"));
        parent.Add(one);
        parent.Add(two);
        play.Do(() => Scenes.Add(parent));
        var diary = one.Get<Diary>()!;
        play.Do(one.Destroy);

        Assert.False(one.IsAlive || diary.IsAlive);
        Assert.Null(one.Get<Diary>());
        Assert.Same(two, Assert.Single(parent.Children));
        Assert.Equal((1, 0), (parent.Children.Count, two.SiblingIndex));
        Assert.Null(play.Ask(() => Scenes.FindByName("one")));
        Assert.Equal("one", diary.Owner.Name);
        play.Do(() => parent.Insert(0, Noted("new")));
        Assert.Equal(["new", "two"], parent.Children.Select(static child => child.Name));

        Read();
        play.Do(two.DestroyNow);
        Assert.Equal(["two disable", "two destroy"], Read());
    }

    [Fact]
    public void Children_may_go_while_one_walks_through_them()
    {
        var parent = new SceneObject { Children = { new SceneObject("a"), new SceneObject("b"), new SceneObject("c") } };
        play.Do(() => Scenes.Add(parent));
        var seen = "";
        play.Do(() =>
        {
            foreach (var child in parent.Children)
            {
                seen += child;
                if (child.Name == "a")
                    child.DestroyNow();
                else
                    child.Destroy();
            }
        });
        Assert.Equal("abc", seen);
        Assert.Empty(parent.Children);
    }

    [Fact]
    public void Searches_go_depth_first_and_take_subclasses()
    {
        var hidden = new SceneObject("hidden") { Active = false, Children = { Noted("below hidden") } };
        play.Do(() => Scenes.Add(new SceneObject("top") { Tag = "Player", Children = { hidden, new SceneObject("deep") { Children = { Noted("x") } }, Noted("y") } }));
        Assert.Equal(["x", "y"], play.Ask(() => Scenes.FindAll<Component>().Select(static each => each.Owner.Name)));
        Assert.Equal("below hidden", play.Ask(() => Scenes.Find<Diary>(inactiveToo: true)!.Owner.Name));
        Assert.Null(play.Ask(() => Scenes.FindByName("below hidden")));
        Assert.Equal("top", play.Ask(() => Scenes.FindByTag("Player")!.Name));
        Assert.True(play.Ask(() => hidden.Children[0] is { Active: true, IsActive: false }));
    }

    [Fact]
    public void A_parent_can_change_with_or_without_the_place_in_the_world()
    {
        var (here, there) = (new SceneObject { Position = new(1, 2), Scale = new(2) }, new SceneObject { Position = new(-3, 0), Angle = 90 });
        var (kept, moved) = (new SceneObject { Position = new(1, 1) }, new SceneObject { Position = new(1, 1) });
        here.Add(kept);
        here.Add(moved);
        there.Add(kept, keepPlace: true);
        there.Add(moved);
        Assert.True(Vector2.Distance(new(3, 4), kept.WorldPosition) < 1e-5f);
        Assert.True(Vector2.Distance(new(-4, 1), moved.WorldPosition) < 1e-5f);
        moved.SiblingIndex = 0;
        Assert.Equal([moved, kept], there.Children);
        Assert.Throws<InvalidOperationException>(() => kept.Add(there));
    }

    [Fact]
    public void A_scene_is_whole_before_its_first_hook_and_replaces_all_but_what_is_kept()
    {
        play.Do(() =>
        {
            Scenes.Define(
                new SceneDefinition("Splash", () => [Noted("splash")]),
                new SceneDefinition("House", () => [new SceneObject("first").With(new Greeter()), new SceneObject("last")]));
            Scenes.Keep(Noted("kept"));
            Scenes.Loaded.Add(scene => lines.Add(scene.Name + " loaded"));
            Scenes.Load(0);
        });
        play.Frame();
        Assert.Equal(["kept create", "kept enable", "kept first", "kept frame", "splash create", "splash enable", "Splash loaded"], Read());

        var load = play.Ask(() => Scenes.Load("House", hold: true));
        play.Pass(1);
        Assert.Equal(0.9f, load.Progress);
        Assert.Equal("Splash", play.Ask(() => Scenes.Active.Name));
        Read();
        load.Release();
        play.Frame();
        Assert.Equal(["kept frame", "splash frame", "splash disable", "splash destroy", "House loaded"], Read());
        Assert.True(load is { IsDone: true, Progress: 1 });
        Assert.Equal(
            (1, "House", "last"),
            play.Ask(() => (Scenes.Active.BuildIndex, Scenes.FindByName("made by first")!.Parent!.Name, Scenes.FindByName("first")!.Get<Greeter>()!.Met!.Name)));
    }

    [Fact]
    public void Scenes_can_stand_beside_each_other_and_merge()
    {
        play.Do(() =>
        {
            Scenes.Define(new SceneDefinition("House", () => [Noted("house")]), new SceneDefinition("Minigames", () => [Noted("game")]));
            Scenes.Load("House");
        });
        play.Frame();
        play.Do(() => Scenes.LoadBeside("Minigames"));
        play.Frame();
        Assert.Equal("House", play.Ask(() => Scenes.Active.Name));
        Read();
        play.Do(() => Scenes.Merge(Scenes.Get("Minigames")!, Scenes.Active));
        Assert.Empty(lines);
        Assert.Null(play.Ask(() => Scenes.Get("Minigames")));
        play.Do(() => Scenes.Unload("House"));
        Assert.Equal(["house disable", "game disable", "house destroy", "game destroy"], Read());
    }

    [Theory]
    [InlineData("quit")]
    [InlineData("restart")]
    public void Disable_hooks_find_their_services_when_all_is_taken_down(string how)
    {
        var heard = "";
        play.Do(() =>
        {
            Scenes.Keep(new SceneObject("services").With(new Service()));
            Scenes.Add(new SceneObject("popup").With(new Farewell(() => heard += Scenes.Find<Service>() is { IsRunning: true } ? "puff" : "nothing")));
        });
        play.Frame();
        play.Leave(how);
        Assert.Equal("puff", heard);
    }

    [Fact]
    public void Templates_are_copied_with_a_name_of_their_own()
    {
        play.Do(() => Templates.Add("Popups/Gift", () => new SceneObject { Children = { new SceneObject("box") } }));
        var (one, two) = play.Ask(() => (Templates.Make("Popups/Gift")!, Templates.Make("Popups/Gift")!));
        Assert.Equal(("Gift(Clone)", "box"), (one.Name, one.Children[0].Name));
        Assert.NotSame(one.Children[0], two.Children[0]);
        Assert.Same(play.Ask(() => Templates.Find("Popups/Gift")!.Sample), play.Ask(() => Templates.Find("Popups/Gift")!.Sample));
        Assert.Null(play.Ask(() => Templates.Make("Popups/None")));
        Assert.Contains(play.Log, static line => line.Text.Contains("Popups/None"));
    }

    [Fact]
    public void One_failing_hook_stops_nobody()
    {
        play.Do(() => Scenes.Add(new SceneObject { Children = { new SceneObject().With(new Broken()), Noted("next") } }));
        play.Frame();
        Assert.Contains("next frame", lines);
        Assert.Contains(play.Errors, static text => text.Contains("a broken frame"));
    }

    public void Dispose() => play.Dispose();

    private SceneObject Noted(string name, int order = 0, int leaveOrder = 0) => new SceneObject(name).With(new Diary(lines, order, leaveOrder));

    private string[] Read()
    {
        string[] read = [.. lines];
        lines.Clear();
        return read;
    }

    private sealed class Diary(List<string> lines, int order, int leaveOrder) : Component
    {
        protected internal override int Order => order;

        protected internal override int LeaveOrder => leaveOrder;

        protected override void OnCreate() => Write("create");

        protected override void OnEnable() => Write("enable");

        protected override void OnFirstFrame() => Write("first");

        protected override void OnFrame() => Write("frame");

        protected override void OnDisable() => Write("disable");

        protected override void OnDestroy() => Write("destroy");

        protected override void OnPause(bool paused) => Write($"pause {paused}");

        protected override void OnFocus(bool focused) => Write($"focus {focused}");

        protected override void OnQuit() => Write("quit");

        private void Write(string what) => lines.Add($"{Owner.Name} {what}");
    }

    /// <summary>Looks for a later object of its scene in its first hook, and makes another.</summary>
    private sealed class Greeter : Component
    {
        public SceneObject? Met { get; private set; }

        protected override void OnCreate()
        {
            Met = Scenes.FindByName("last");
            Scenes.Add(new SceneObject("made by first"));
        }
    }

    private sealed class Service : Component;

    private sealed class Farewell(Action say) : Component
    {
        protected override void OnDisable() => say();
    }

    private sealed class Broken : Component
    {
        protected override void OnFrame() => throw new InvalidOperationException("a broken frame");
    }
}
