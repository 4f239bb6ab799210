namespace Marivel.Game.Dialogue;

/// <summary>What a part of the game does for dialogues, by the names that they call it by. Deriving one in its folder is all it takes.</summary>
internal abstract class GameCommands(Dictionary<string, GameCommands.Entry> entries)
{
    private static readonly Dictionary<string, Entry> all = Found.Each<GameCommands>().SelectMany(static each => each.entries).ToDictionary();

    private readonly Dictionary<string, Entry> entries = entries;

    public static Entry? Find(string name) => all.GetValueOrDefault(name);

    /// <summary>A command that is done at once.</summary>
    protected static Entry AtOnce(string settings, Action<Call> act) => new(settings, call =>
    {
        act(call);
        return null;
    });

    /// <summary>Opens a window in place of all others.</summary>
    protected static void Open(string name)
    {
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        Zell.PopUp.Open(name);
    }

    /// <param name="Settings">The form of what may follow the name.</param>
    /// <param name="Do">The block goes on at once if null, or when the answer has run to its end.</param>
    internal sealed record Entry(string Settings, Func<Call, IEnumerator<Wait>?> Do)
    {
        /// <summary>Whether nobody can take it back, as what a visitor came for: a hurried tap must not lead to it.</summary>
        public bool IsForGood { get; init; }
    }

    internal sealed record Call(ZellFlowchart Flowchart, string[] Settings)
    {
        /// <summary>What a variable holds, or the word itself where there is none of that name.</summary>
        public string Value(string word) => Flowchart.GetVariable(word) ?? word;

        /// <summary>What belongs to whoever was tapped.</summary>
        public T? Owner<T>()
            where T : class => Flowchart.OwnerController is { IsAlive: true } owner ? owner.Get<T>() : null;

        /// <inheritdoc cref="Owner{T}"/>
        public void Ask<T>(Action<T> act)
            where T : class
        {
            if (Owner<T>() is { } found)
                act(found);
            else
                Log.Error($"{Flowchart.Name}: whoever was tapped is no {typeof(T).Name}.");
        }
    }
}
