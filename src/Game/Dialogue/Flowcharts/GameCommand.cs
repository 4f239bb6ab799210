using System.Text.RegularExpressions;

namespace Marivel.Game.Dialogue;

/// <summary>Something that the game does for a dialogue, called by its name.</summary>
internal sealed partial class GameCommand : Command
{
    private static readonly Dictionary<string, Entry> all = new[] { Screens(), People(), Places(), Reports() }.SelectMany(static each => each).ToDictionary();

    private readonly Entry entry;

    private GameCommand(string name, string[] settings, Entry entry) => (Name, Settings, this.entry) = (name, settings, entry);

    public string Name { get; }

    public string[] Settings { get; }

    public override bool WaitsForReader => true;

    /// <summary>Null where there is no such command, or not with these settings.</summary>
    public static GameCommand? Read(string[] words, int line) =>
        all.TryGetValue(words[0], out var entry) && Regex.IsMatch(string.Join(' ', words[1..]), $"^(?:{entry.Settings})$")
            ? new GameCommand(words[0], words[1..], entry) { Line = line }
            : null;

    public override IEnumerator<Wait>? Enter(BlockRun run)
    {
        // A box that should stay does so during a pause; before a screen it would only be in the way.
        if (Name == "Wait")
            ZellSayDialog.MakeRoom();
        else
            ZellSayDialog.CloseAll();
        try
        {
            return entry.Do(new Call(run.Flowchart, Settings));
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            return null;
        }
    }

    public override string ToString() => string.Join(' ', [Name, .. Settings]);

    /// <summary>A command that is done at once.</summary>
    private static Entry AtOnce(string settings, Action<Call> act) => new(settings, call =>
    {
        act(call);
        return null;
    });

    /// <param name="Settings">The form of what may follow the name.</param>
    /// <param name="Do">The block goes on at once if null, or when the answer has run to its end.</param>
    private sealed record Entry(string Settings, Func<Call, IEnumerator<Wait>?> Do);

    private sealed record Call(ZellFlowchart Flowchart, string[] Settings)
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
