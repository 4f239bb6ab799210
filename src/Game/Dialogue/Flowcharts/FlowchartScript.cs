/*
 * Reads a dialogue's text in one pass, line by line, into blocks of versions and commands. The
 * constructor hands each line that is neither empty nor a comment to Read, which sorts it by its
 * first word: numbered texts go to Speak, the rest of a block to Direct. Three fields carry the
 * place from line to line: the block under way, the list that takes the next command, and the ifs
 * still open. What makes no sense is noted as a fault, and reading goes on.
 */
using System.Text.RegularExpressions;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.Interface;

namespace Marivel.Game.Dialogue;

/// <summary>A dialogue as it is written: see FORMAT.md beside the files. Lines that make no sense are noted and left out.</summary>
public sealed partial class FlowchartScript
{
    private const string News = "first ", Once = "once ", Next = "next ";

    private readonly Stack<IfCommand> openIfs = new();

    /// <summary>How many parts of each story have been read.</summary>
    private readonly Dictionary<string, int> parts = [];
    private Block? block;
    /// <summary>
    /// The same list that a version, a branch or the tail holds, not a copy: whatever is added here
    /// lands there, and moving on means pointing this at another list.
    /// </summary>
    private List<Command> here = [];
    private int line;

    public FlowchartScript(string name, string text)
    {
        Name = name;
        foreach (var written in text.Split('\n'))
        {
            // Counted before empty lines and comments are left out, so faults and commands carry
            // the number seen in an editor, from 1.
            line++;
            var words = written.Trim();
            if (words.Length > 0 && words[0] != '#')
                Read(words);
        }
        if (openIfs.Count > 0)
            Fault("the last if has no end");
    }

    public string Name { get; }

    public Dictionary<string, Block> Blocks { get; } = [];

    /// <summary>The flowchart's own variables as they are at first.</summary>
    public Dictionary<string, string> Variables { get; } = [];

    /// <summary>What makes no sense, by line.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>The English texts by their keys, and whether they stand on a button or above some.</summary>
    internal Dictionary<string, (string Text, bool IsChoice)> Texts { get; } = [];

    /// <summary>Whether all of it is said on a stage.</summary>
    private bool IsPlay => Name.StartsWith("Play_", StringComparison.Ordinal);

    private bool IsDate => Name.StartsWith("Date_", StringComparison.Ordinal);

    /// <summary>At both sides of a stage sits the couple, and on a date in its middle.</summary>
    private string UsualMenu => IsPlay ? TalkScreens.InTheMiddle : IsDate ? TalkScreens.BesideTheTwo : "";

    private void Read(string words)
    {
        var (word, rest) = words.Split(' ', 2) is [var first, var others] ? (first, others.Trim()) : (words, "");
        if (word == "==")
            Begin(rest.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        else if (word == "var" && rest.Split(' ', 2) is [var name, var value])
            Variables[name] = value;
        else if (block is null)
            Fault("stands before the first block");
        else if (int.TryParse(word, out var number))
            Speak($"{Name}.{number}", rest);
        else if (word is "or" or "then" && openIfs.Count > 0)
            Fault($"\"{word}\" inside an if");
        else
            Direct(block, word, rest, words);
    }

    /// <summary>What leads through the talk, or acts.</summary>
    private void Direct(Block block, string word, string rest, string words)
    {
        // An else or end without an open if, a set of the wrong form and a deed that GameCommand
        // cannot read fail their guards and fall to the default.
        switch (word)
        {
            case "or":
                // Drops a version without commands, such as the one Begin adds when a heading is
                // followed at once by an or. Left in, that one would join the draw without a
                // condition and say nothing, and its Key would fail on Commands[0].
                if (block.Versions[^1].Commands.Count == 0)
                    block.Versions.RemoveAt(block.Versions.Count - 1);
                if (rest.StartsWith(Next, StringComparison.Ordinal))
                {
                    GoOn(block, rest[Next.Length..]);
                    break;
                }
                var isOnce = rest.StartsWith(Once, StringComparison.Ordinal);
                var isNews = isOnce || rest.StartsWith(News, StringComparison.Ordinal);
                // "or once day = 2" gives the condition "day = 2" with both marks set; a bare or
                // has no condition and always takes part. Index 1 exists, since rest is trimmed
                // and the mark ends in a space.
                block.Versions.Add(new BlockVersion(Wonder(isNews ? rest.Split(' ', 2)[1] : rest), here = []) { ComesFirst = isNews, IsOnce = isOnce });
                break;
            case "also":
                var target = rest.Split(' ', 2);
                block.Also.Add((target[0], Wonder(target.Length > 1 ? target[1] : ""), line));
                break;
            case "then":
                // What follows joins the tail, which all versions share and BlockRun runs after
                // the drawn one.
                here = block.Tail;
                break;
            case "if":
                var branches = new IfCommand { Line = line };
                // The if joins the current list before here moves into its first branch; the other
                // way round it would stand inside itself.
                here.Add(branches);
                openIfs.Push(branches);
                branches.Branches.Add((Ask(words), here = []));
                break;
            case "else" when openIfs.TryPeek(out var open):
                // "else if x = 1" adds a branch with a condition, a bare else one with null, which
                // IfCommand takes as true; branches after that are not reached.
                open.Branches.Add((rest == "" ? null : Ask(rest), here = []));
                break;
            case "end" when openIfs.TryPop(out var ended):
                here = Around(ended);
                break;
            case "goto":
                here.Add(new GotoCommand(rest) { Line = line });
                break;
            case "set" when SetForm.Match(rest) is { Success: true, Groups: var parts }:
                here.Add(new SetCommand(parts[1].Value, parts[2].Value[0], parts[3].Value) { Line = line });
                break;
            case "do" when GameCommand.Read(rest.Split(' '), line) is { } command:
                here.Add(command);
                break;
            default:
                Fault($"not understood: {words}");
                break;
        }
    }

    /// <summary>
    /// The next part of a story, for a day on which none was told yet.
    /// It counts from its first word, so that no story stands still after a talk that was broken off.
    /// </summary>
    private void GoOn(Block block, string rest)
    {
        var (story, further) = rest.Split(" if ", 2) is [var name, var more] ? (name, $" and {more}") : (rest, "");
        var day = $"{story}Day";
        // The first "next garden if x = 1" of the script asks for garden = 0, a gardenDay other
        // than today and x = 1, then sets garden to 1 and gardenDay to today; the second asks for
        // garden = 1 and sets 2. The count runs across blocks, so swapping two parts in the file
        // swaps their numbers.
        var part = parts.GetValueOrDefault(story);
        parts[story] = part + 1;
        here = [new SetCommand(story, '=', $"{part + 1}") { Line = line }, new SetCommand(day, '=', ZellFlowchart.Today) { Line = line }];
        block.Versions.Add(new BlockVersion(Wonder($"{story} = {part} and {day} != {ZellFlowchart.Today}{further}"), here) { GoesOn = true });
    }

    private void Begin(string[] names)
    {
        if (openIfs.Count > 0)
            Fault("an if of the block before has no end");
        openIfs.Clear();
        if (names.Length == 0)
        {
            Fault("a block needs a name");
            return;
        }
        block = new Block(names) { Line = line };
        block.Versions.Add(new BlockVersion(null, here = []));
        foreach (var name in names)
        {
            // All names lead to the same Block. A name already taken keeps its first block; this
            // one is still read to the end, so its own faults show.
            if (!Blocks.TryAdd(name, block))
                Fault($"a second block called {name}");
        }
    }

    /// <summary>A line, another wording of it, a title over choices, or a choice.</summary>
    private void Speak(string key, string words)
    {
        if (ChoiceForm.Match(words) is { Success: true, Groups: var choice })
        {
            Menu().Options.Add(Choice(key, choice));
        }
        else if (TitleForm.Match(words) is { Success: true, Groups: var title })
        {
            Note(key, title[2].Value, isChoice: true);
            if (title[1].Value is not "" and var menu && !TalkScreens.Menus.ContainsKey(menu))
                Fault($"no menu is called {menu}");
            here.Add(new ZellMenu { Line = line, MenuTitle = key, SelectedDialog = title[1].Value is "" ? UsualMenu : title[1].Value });
        }
        else if (words.StartsWith("/ ", StringComparison.Ordinal))
        {
            Note(key, words[2..], isChoice: false);
            if (here is [.., ZellSay before])
                before.Wordings.Add(key);
            else
                Fault("another wording of what?");
        }
        else if (SayForm.Match(words) is { Success: true, Groups: var said })
        {
            Note(key, said[3].Value, isChoice: false);
            here.Add(Say(key, said[1].Value, said[2].Value));
        }
        else
        {
            Fault("expected: number Speaker (Face): text");
        }
    }

    private MenuOption Choice(string key, GroupCollection choice)
    {
        var (icon, text, price) = (choice[1].Value, choice[2].Value, choice[3].Value);
        Note(key, text, isChoice: true);
        var offer = StoreOffer.Read(price);
        // Digits are a price in coins; other words must name an offer that exists, and coins is
        // then 0. A choice may also have no price.
        if (!int.TryParse(price, out var coins) && price != "" && offer is not { Exists: true })
            Fault($"nobody sells {price}");
        if (icon != "" && !Icons.All.ContainsKey(icon))
            Fault($"no icon is called {icon}");
        return new MenuOption(key, icon, coins, offer, choice[4].Value, Wonder(choice[5].Value), Wonder(choice[6].Value), line);
    }

    private ZellSay Say(string key, string speaker, string words)
    {
        if (!IsKnown(speaker))
            Fault($"nobody is called {speaker}");
        var manner = Manner.Read(words, IsPlay, Fault);
        return IsPlay ? new ZellActorSay(speaker, manner) { Line = line, Wordings = { key } } : new ZellSay(speaker, manner) { Line = line, Wordings = { key } };
    }

    /// <summary>
    /// A role is known by its variable, without the mark in front, so that var must stand above the
    /// first line spoken in that role.
    /// </summary>
    private bool IsKnown(string speaker) => speaker[0] == ZellActorSay.Role
        ? Variables.ContainsKey(speaker[1..])
        : speaker == ZellSay.Narrator || CharactersAssetRecord.GetZellAssets().Any(each => each.Speaker == speaker);

    /// <summary>The menu under way, or a new one without a title.</summary>
    private ZellMenu Menu()
    {
        // Choices in a row gather in one menu, under the title if one stands right before them; a
        // command in between starts a new one.
        if (here is [.., ZellMenu open])
            return open;
        var menu = new ZellMenu { Line = line, SelectedDialog = UsualMenu };
        here.Add(menu);
        return menu;
    }

    private void Note(string key, string text, bool isChoice)
    {
        if (!Texts.TryAdd(key, (text, isChoice)))
            Fault($"{key} is used twice");
    }

    /// <summary>The list in which an if stands.</summary>
    private List<Command> Around(IfCommand ended)
    {
        if (openIfs.TryPeek(out var outer))
            return outer.Branches[^1].Commands;
        // Without an outer if, it stands either in the tail or in the last version: Read refuses
        // or and then inside an if, so no other version can have begun since.
        return block!.Tail.Contains(ended) ? block.Tail : block.Versions[^1].Commands;
    }

    private Condition Ask(string words) => new(words.StartsWith("if ", StringComparison.Ordinal) ? words[3..] : words, Fault);

    /// <summary>What must hold for something to be offered, if anything. Nobody pays for that.</summary>
    private Condition? Wonder(string words)
    {
        if (words == "")
            return null;
        var condition = Ask(words);
        if (condition.Pays)
            Fault("TryBuy pays as soon as it is asked; CanBuy only looks into the purse");
        return condition;
    }

    private void Fault(string what) => Faults.Add($"{Name}.talk:{line}: {what}");

    /// <summary>
    /// "*sun Buy it [50] -&gt; Bought if x = 1 needs y = 2" gives sun, Buy it, 50, Bought, x = 1
    /// and y = 2. Only the text and the block are required, and if must come before needs.
    /// </summary>
    [GeneratedRegex(@"^\*(\w*) (.+?)(?: \[([\w ]+)\])? -> (\w+)(?: if (.+?))?(?: needs (.+))?$")]
    private static partial Regex ChoiceForm { get; }

    [GeneratedRegex(@"^\?(\w*) (.+)$")]
    private static partial Regex TitleForm { get; }

    /// <summary>
    /// "You (Happy): Look: rain" gives You, Happy and "Look: rain"; the text may hold colons of its
    /// own.
    /// </summary>
    [GeneratedRegex(@"^(\$?\w+)(?: \(([^)]+)\))?: (.+)$")]
    private static partial Regex SayForm { get; }

    [GeneratedRegex(@"^(\S+) ([=+*/-]) (.+)$")]
    private static partial Regex SetForm { get; }
}
