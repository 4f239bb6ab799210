using System.Text.RegularExpressions;

namespace Marivel.Game.Dialogue;

/// <summary>Something that the game does for a dialogue, called by its name.</summary>
internal sealed class GameCommand : Command
{
    private readonly GameCommands.Entry entry;

    private GameCommand(string name, string[] settings, GameCommands.Entry entry)
    {
        Name = name;
        Settings = settings;
        this.entry = entry;
    }

    public string Name { get; }

    public string[] Settings { get; }

    /// <inheritdoc cref="GameCommands.Entry.IsForGood"/>
    public bool IsForGood => entry.IsForGood;

    public override bool WaitsForReader => true;

    /// <summary>Null where there is no such command, or not with these settings. Parts of a play stand for the numbers of those who have them.</summary>
    public static GameCommand? Read(string[] words, int line)
    {
        if (GameCommands.Find(words[0]) is not { } entry)
            return null;
        var settings = string.Join(' ', words[1..].Select(static word => word[0] == ZellActorSay.Role ? "0" : word));
        return Regex.IsMatch(settings, $"^(?:{entry.Settings})$") ? new GameCommand(words[0], words[1..], entry) { Line = line } : null;
    }

    public override IEnumerator<Wait>? Enter(BlockRun run)
    {
        // A box that should stay does so during a pause; before a screen it would only be in the way.
        if (Name == "Wait")
            ZellSayDialog.MakeRoom();
        else
            ZellSayDialog.CloseAll();
        try
        {
            return entry.Do(new GameCommands.Call(run.Flowchart, [.. Settings.Select(word => word[0] == ZellActorSay.Role ? run.Flowchart.GetOwnVariable(word[1..])! : word)]));
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            return null;
        }
    }

    public override string ToString() => string.Join(' ', [Name, .. Settings]);
}
