using System.Text.Json.Serialization;

namespace Marivel.Tests.Core;

public sealed class TypeTests
{
    [Fact]
    public void Members_are_known_by_class_and_id_and_saved_by_id_alone()
    {
        Assert.Equal([Fruit.Pear, Fruit.Apple], Enumeration.GetMerbersOf<Fruit>());
        Assert.Equal("Fruit, ID: 2, Name: Apple", Fruit.Apple.ToString());
        Assert.False(Fruit.Apple == (Enumeration)Colour.Red);
        Assert.Equal("""[{"id":2},{"id":7}]""", Json.Write(new[] { Fruit.Apple, Fruit.Pear }));

        using var play = new Play();
        var read = play.Ask(() => Json.Read<Fruit[]>("""[{"id":2},"Pear",{"id":99}]""")!);
        Assert.Same(Fruit.Apple, read[0]);
        Assert.Same(Fruit.Pear, read[1]);
        Assert.Equal((99, ""), (read[2].ID, read[2].Name));
        Assert.Equal("""{"id":99}""", Json.Write(read[2]));
        Assert.Null(Enumeration.GetMemberByName<Fruit>("apple"));
    }

    [Fact]
    public void Ranges_hold_their_end_but_do_not_draw_it()
    {
        using var play = new Play();
        var drawn = play.Ask(() => Enumerable.Range(0, 100).Select(_ => new IntRange(2, 5).GetRandomValue()).Distinct().Order().ToArray());
        Assert.Equal([2, 3, 4], drawn);
        Assert.True(new IntRange(2, 5).InRange(5));
        Assert.Equal(3, play.Ask(() => new IntRange(3, 3).GetRandomValue()));
    }

    [Fact]
    public void Each_round_hands_out_everything_once_and_does_not_begin_as_the_last_one_ended()
    {
        using var play = new Play();
        play.Do(() =>
        {
            List<int> shared = [1, 2, 3];
            var shuffled = new ShuffledCollection<int>(shared, preventShuffleStartsWithLastElement: true);
            var last = 0;
            for (var round = 0; round < 50; round++)
            {
                var handed = Enumerable.Range(0, 3).Select(_ => shuffled.GetNextElement()).ToArray();
                Assert.Equal([1, 2, 3], handed.Order());
                Assert.NotEqual(last, handed[0]);
                last = handed[2];
            }
            shuffled.GetNextElement();
            shared.RemoveRange(0, 2);
            Assert.Equal(3, shuffled.GetNextElement());
            Assert.Equal(3, shuffled.GetNextElement());
        });
    }

    [Fact]
    public void Listeners_hear_from_the_last_to_the_first_and_may_leave_meanwhile()
    {
        using var play = new Play();
        var channel = new GameEvent();
        var heard = "";
        var first = new GameEventListener { Event = channel, Response = () => heard += "a" };
        var second = new GameEventListener { Event = channel, Response = () => heard += "b" };
        var third = new GameEventListener { Event = channel, Response = () => heard += "c" };
        play.Do(() => Scenes.Add(new SceneObject().With(first, second, third)));

        play.Do(channel.Raise);
        Assert.Equal("cba", heard);

        heard = "";
        third.Response = () => second.Enabled = false;
        play.Do(channel.Raise);
        Assert.Equal("a", heard);
    }

    [Fact]
    public void A_machine_leaves_one_state_before_it_enters_the_next()
    {
        var log = new List<string>();
        var (first, second) = (new Noted("1", log), new Noted("2", log));
        var machine = new StateMachine(first);
        machine.ChangeState(second);
        Assert.Equal(["exit 1", "enter 2"], log);
        Assert.Equal((first, second), (machine.PreviousState, machine.CurrentState));
    }

    [Theory]
    [InlineData("myValue2Test", "my Value2 Test", "My Value 2 Test", "MyValue2Test")]
    [InlineData("aB", "a B", "AB", "AB")]
    [InlineData("a  b", "a  b", "A  b", "A B")]
    [InlineData("", "", "", "")]
    public void Words_are_split_at_capitals(string text, string split, string title, string pascal)
    {
        Assert.Equal((split, title, pascal), (text.SplitByCapital(), text.ToTitleCase(), text.ToPascalCase()));
        Assert.Equal("level  1 2", "level12".ToTitleLowerCase());
    }

    [Theory]
    [InlineData("Chair", "Chair (4)", "Chair (3)", "Chair")]
    [InlineData("Chair", "Chair", "Table")]
    [InlineData("Sofa (big)", "Sofa (big) (1)", "Sofa (big)")]
    [InlineData(" ", "Unnamed", "Unnamed")]
    public void A_taken_name_gets_the_next_number(string name, string expected, params string[] taken)
    {
        var asset = new AssetCreationArgs(name);
        asset.ValidateName(taken);
        Assert.Equal(expected, asset.Name);
    }

    [Fact]
    public void Versions_compare_number_by_number()
    {
        Assert.Equal("1.10.5.0", new ZellVersion("v1.10-rc5").ToString());
        Assert.True(new ZellVersion("1.10") > new ZellVersion("1.9.9.9"));
        Assert.True(new ZellVersion("2") == new ZellVersion(2, 0, 0, 0));
        var version = new ZellVersion("1.2.3.4");
        version++;
        Assert.Equal(5, version.Revision);
    }

    [Fact]
    public void Part_of_a_list_can_stay_in_place_while_the_rest_is_shuffled()
    {
        using var play = new Play();
        play.Do(() =>
        {
            int[] list = [.. Enumerable.Range(0, 20)];
            list.Shuffle(keep: 2);
            Assert.Equal([0, 1], list[..2]);
            Assert.NotEqual(Enumerable.Range(0, 20), list);
            Assert.Equal(Enumerable.Range(0, 20), list.Order());
        });
    }

    [JsonConverter(typeof(EnumerationJson))]
    private sealed class Fruit(int id, string name) : Enumeration(id, name)
    {
        public static readonly Fruit Pear = new(7, nameof(Pear));
        public static readonly Fruit Apple = new(2, nameof(Apple));
    }

    private sealed class Colour(int id, string name) : Enumeration(id, name)
    {
        public static readonly Colour Red = new(2, nameof(Red));
    }

    private sealed class Noted(string name, List<string> log) : State
    {
        public override void Enter() => log.Add("enter " + name);

        public override void Exit() => log.Add("exit " + name);
    }
}
