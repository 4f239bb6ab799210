using System.Reflection;
using System.Runtime.CompilerServices;

namespace Marivel.Tests.Host;

public sealed class RunTests
{
    private static readonly PerRun<List<string>> perRun = new(static () => ["made"]);
    private static readonly PerSave<string> perSave = new(static () => Device.Current.Preferences.GetText("coins"));

    private static readonly Type[] changing = [typeof(List<>), typeof(HashSet<>), typeof(Queue<>), typeof(Signal<>)];

    [Fact]
    public void A_restart_begins_afresh_and_hands_over_what_must_come_along()
    {
        var starts = 0;
        using var play = new Play(() =>
        {
            starts++;
            Scenes.Add(new SceneObject("start " + starts));
        });
        play.Pass(1);
        var (before, seconds) = play.Ask(() => (perRun.Value, Time.Seconds));
        var ended = "";
        play.Do(() => Run.Current.Ending.Add(() => ended += "saved "));
        play.Do(() => Run.Restart(carry: "a letter", between: () => ended += "wiped"));
        Assert.Equal("", ended);
        play.Frame();

        Assert.Equal("saved wiped", ended);
        Assert.NotSame(before, play.Ask(static () => perRun.Value));
        Assert.Equal("a letter", play.Ask(Run.Carried<string>));
        Assert.Null(play.Ask(static () => Scenes.FindByName("start 1")));
        Assert.NotNull(play.Ask(static () => Scenes.FindByName("start 2")));
        Assert.True(play.Ask(static () => Time.Seconds) > seconds);
    }

    [Fact]
    public void Two_restarts_in_one_frame_are_one_that_does_what_both_wanted()
    {
        using var play = new Play();
        var done = new List<string>();
        play.Do(() => Run.Restart(carry: "an old letter", between: () => done.Add("wiped")));
        play.Do(() => Run.Restart(carry: "a letter", between: () => done.Add("restored")));
        play.Do(() => Run.Restart());
        play.Frame();
        Assert.Equal(["wiped", "restored"], done);
        Assert.Equal("a letter", play.Ask(Run.Carried<string>));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Work_that_fails_comes_back_with_nothing(bool atOnce)
    {
        using var play = new Play();
        play.Device.Atlas.LoadsAtOnce = atOnce;
        string? result = "waiting";
        play.Do(() => Background.Run<string>(static () => throw new InvalidOperationException("The disk is full."), found => result = found));
        play.WaitForOthers(() => result is null);
        Assert.Single(play.Errors);
    }

    /// <summary>Values are kept in a list that grows; one must not be lost when that happens while it is made.</summary>
    [Fact]
    public void A_value_is_made_once_however_many_others_it_asks_for()
    {
        using var play = new Play();
        var made = 0;
        var others = new List<PerRun<object>>();
        var value = new PerRun<string>(() =>
        {
            others.ForEach(other => _ = other.Value);
            return $"{++made}";
        });
        others.AddRange(Enumerable.Range(0, 2000).Select(_ => new PerRun<object>(() => new object())));
        Assert.Equal("1 1", play.Ask(() => $"{value.Value} {value.Value}"));
    }

    [Fact]
    public async Task Whoever_asks_first_from_whichever_thread_all_get_the_same_asset()
    {
        using var play = new Play();
        var paths = Directory.EnumerateFiles(Path.Combine(Play.AuthoredData, "texts")).Select(static file => "texts/" + Path.GetFileNameWithoutExtension(file)).ToArray();
        var found = play.Ask(() => Enumerable.Range(0, 4)
            .Select(_ => Task.Run(() => Array.ConvertAll(paths, static path => Assets.Load<Dictionary<string, Dictionary<string, string>>>(path))))
            .ToArray());
        foreach (var each in found)
            Assert.Equal(await found[0], await each, ReferenceEqualityComparer.Instance);
    }

    [Fact]
    public void What_happens_once_a_launch_does_not_happen_again_after_a_restart()
    {
        using var play = new Play();
        Assert.True(play.Ask(() => Device.Current.IsFirst("greeting")));
        play.Leave("restart");
        Assert.False(play.Ask(() => Device.Current.IsFirst("greeting")));
    }

    [Fact]
    public void A_replaced_save_is_read_afresh()
    {
        using var play = new Play();
        play.Device.Preferences.Set("coins", "5");
        Assert.Equal("5", play.Ask(static () => perSave.Value));
        play.Device.Preferences.Set("coins", "9");
        Assert.Equal("5", play.Ask(static () => perSave.Value));
        play.Do(Run.SaveReplaced);
        Assert.Equal("9", play.Ask(static () => perSave.Value));
    }

    [Fact]
    public void Runs_beside_each_other_share_nothing()
    {
        Parallel.For(0, 4, number =>
        {
            using var play = new Play();
            for (var i = 0; i < 50; i++)
            {
                play.Do(() => perRun.Value.Add($"{number}"));
                play.Frame();
            }
            Assert.Equal(51, play.Ask(static () => perRun.Value.Count));
            Assert.DoesNotContain(play.Ask(static () => perRun.Value), line => line != "made" && line != $"{number}");
        });
    }

    [Fact]
    public void What_finishes_elsewhere_comes_back_into_the_frame_and_is_awaited_when_quitting()
    {
        using var play = new Play();
        var told = new TaskCompletionSource();
        var heard = "";
        play.Do(() => Scenes.Add(new SceneObject().With(new Sender(told.Task, () => heard += Time.Frame))));
        play.Frame();
        told.SetResult();
        Assert.Equal("", heard);
        play.Frame();
        Assert.Equal("2", heard);
        play.Leave("quit");
        Assert.Equal(1, play.Device.Preferences.GetInt("uploaded"));
    }

    [Fact]
    public void Time_scales_and_a_long_frame_catches_up_only_so_far()
    {
        using var play = new Play();
        var steps = 0;
        play.Do(() => Scenes.Add(new SceneObject().With(new Stepper(() => steps++))));
        play.Frame(0.1);
        Assert.Equal(5, steps);
        play.Frame(3);
        Assert.Equal(10, steps);
        play.Frame(0.02);
        Assert.Equal(11, steps);
        play.Do(() => Time.Scale = 0);
        play.Frame(0.1);
        Assert.Equal((11, 0f, 0.1f), play.Ask(() => (steps, Time.Delta, Time.UnscaledDelta)));
        Assert.Equal((4, 3.22, 3.12), play.Ask(() => (Time.Frame, Math.Round(Time.Seconds, 5), Math.Round(Time.Game, 5))));
    }

    /// <summary>They would outlive a restart and leak one test into the next.</summary>
    [Theory]
    [InlineData("Marivel.Game")]
    [InlineData("Marivel.Look")]
    public void Nothing_outside_the_host_keeps_state_in_static_fields(string assembly)
    {
        const BindingFlags statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var found =
            from type in Assembly.Load(assembly).GetTypes()
            where !type.IsDefined(typeof(CompilerGeneratedAttribute)) && !type.Name.StartsWith('<')
            from field in type.GetFields(statics)
            where !field.IsLiteral && !field.Name.StartsWith("<>")
            where !field.IsInitOnly || IsChanged(field.FieldType)
            select $"{type.Name}.{field.Name}";
        Assert.Empty(found);

        // Concurrent dictionaries remember what was painted, which is the same in every run.
        static bool IsChanged(Type type) => type == typeof(Signal) || type == typeof(Random)
            || (type.IsGenericType && changing.Contains(type.GetGenericTypeDefinition()));
    }

    private sealed class Stepper(Action step) : Component
    {
        protected override void OnFixedStep() => step();
    }

    private sealed class Sender(Task answer, Action hear) : Component
    {
        protected override async void OnCreate()
        {
            await answer;
            hear();
        }

        protected override async void OnQuit()
        {
            await Task.Delay(20);
            Device.Current.Preferences.Set("uploaded", 1);
        }
    }
}
