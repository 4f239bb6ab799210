using System.Text.RegularExpressions;
using Marivel.Game.Narrative;

namespace Marivel.Game.Dialogue;

/// <summary>Looks through the dialogues for what the game would pass over in silence: ways that lead nowhere, texts that are missing or too long.</summary>
public sealed partial class TalkCheck() : DataCheck(Faults)
{
    private const int MostOfLine = 110, MostOfBox = 180, MostOfChoice = 36;

    /// <summary>Blocks of neighbours that the game itself begins.</summary>
    private static readonly string[] begunByGame = ["Init", "Start", "Goodbye", "Cancel"];

    private static readonly Dictionary<string, Type> steps =
        typeof(TalkCheck).Assembly.GetTypes()
            .Where(static type => type is { IsInterface: false } && type.IsAssignableTo(typeof(ITutorialFunctions)))
            .ToDictionary(static type => type.Name);

    private static IEnumerable<Language> Offered => Language.All.Where(static language => language.IsOffered);

    /// <summary>All faults, each with its file and line.</summary>
    public static IReadOnlyList<string> Faults()
    {
        var scripts = FlowchartAssetRecord.GetKeys().Select(static key => FlowchartAssetRecord.GetAssetByKey(key)!).ToList();
        return [.. scripts.SelectMany(FaultsOf).Distinct(), .. scripts.SelectMany(LostBlocks), .. ActivityFaults(), .. UnusedTexts(scripts)];
    }

    internal static IEnumerable<string> FaultsOf(FlowchartScript script)
    {
        var ways = new TalkWays(script);
        return
        [
            .. script.Faults,
            .. TargetFaults(script, ways),
            .. MenuFaults(script, ways),
            .. WayFaults(script, ways),
            .. VariableFaults(script, ways),
            .. StepFaults(script, ways),
            .. BoxFaults(script, ways),
            .. TextFaults(script),
        ];
    }

    private static IEnumerable<string> TargetFaults(FlowchartScript script, TalkWays ways)
    {
        foreach (var (line, target) in ways.All().SelectMany(Targets))
        {
            if (!script.Blocks.TryGetValue(target, out var block))
                yield return $"{script.Name}.talk:{line}: no block is called {target}.";
            else if (!TalkWays.IsCertain(block))
                yield return $"{script.Name}.talk:{line}: {target} needs a version without a condition.";
        }
        foreach (var also in script.Blocks.Values.SelectMany(static block => block.Also).Where(also => !script.Blocks.ContainsKey(also.Block)))
            yield return $"{script.Name}.talk:{also.Line}: no block is called {also.Block}.";
        foreach (var (line, word) in ActivitySettings(ways).Where(static each => int.TryParse(each.Word, out var id) && NActivityDatabase.GetActivityById(id) is null))
            yield return $"{script.Name}.talk:{line}: there is no activity {word}.";
    }

    private static IEnumerable<(int Line, string Block)> Targets(Command command) => command switch
    {
        GotoCommand goTo => [(goTo.Line, goTo.Block)],
        ZellMenu menu => menu.Options.Select(static option => (option.Line, option.Block)),
        _ => [],
    };

    /// <summary>What people and pets would never say, since no activity and no line leads there. Steps and dates are begun by the game.</summary>
    private static IEnumerable<string> LostBlocks(FlowchartScript script)
    {
        var activities = NActivityDatabase.GetAllActivities().OfType<NCharacterActivityData>().Where(activity => activity.FlowchartId == script.Name).ToList();
        if (activities.Count == 0)
            return [];
        var blocks = script.Blocks.Values.Distinct().ToList();
        HashSet<string> known =
        [
            .. begunByGame,
            .. activities.Select(static activity => activity.DataName),
            .. new TalkWays(script).All().SelectMany(Targets).Select(static target => target.Block),
            .. blocks.SelectMany(static block => block.Also).Select(static also => also.Block),
        ];
        return blocks.Where(block => !block.Names.Any(known.Contains)).Select(block => $"{script.Name}.talk:{block.Line}: nothing leads to {block.Name}.");
    }

    /// <summary>A step would wait for ever for a call that doesn't reach it.</summary>
    private static IEnumerable<string> StepFaults(FlowchartScript script, TalkWays ways) =>
        from command in ways.All().OfType<GameCommand>()
        where command.Name == "CallTutorialBlockFunction"
        let step = steps.GetValueOrDefault(command.Settings[0])
        where step is not null && ITutorialFunctions.Find(step, command.Settings[1]) is null
        select $"{script.Name}.talk:{command.Line}: {command.Settings[0]} has no function {command.Settings[1]}.";

    /// <summary>What stands behind commands about activities: their numbers, and variables that hold what is known of them.</summary>
    private static IEnumerable<(int Line, string Word)> ActivitySettings(TalkWays ways) =>
        from command in ways.All().OfType<GameCommand>()
        where command.Name.EndsWith("AppearDate", StringComparison.Ordinal) || command.Name == "CheckIfExistActivity"
        from word in command.Settings
        where word is not ("Always" or "NeverAgain" or "Now")
        select (command.Line, word.TrimStart(ZellActorSay.Role));

    private static IEnumerable<string> MenuFaults(FlowchartScript script, TalkWays ways)
    {
        foreach (var menu in ways.All().OfType<ZellMenu>())
        {
            if (!menu.Options.Exists(static option => option is { If: null, Needs: null, Offer: null }))
                yield return $"{script.Name}.talk:{menu.Line}: one choice must always be there.";
            foreach (var option in menu.Options.Where(NamesNoWare))
                yield return $"{script.Name}.talk:{option.Line}: what is sold here has no such text.";
        }

        bool NamesNoWare(MenuOption option) => Ware.Matches(script.Texts[option.Text].Text).Any(ware => option.Offer?.Describe(ware.Value) is null or "" or ['[', ..]);
    }

    /// <summary>Steps of the tutorial and dates wait for certain commands, so no way may miss them.</summary>
    private static IEnumerable<string> WayFaults(FlowchartScript script, TalkWays ways)
    {
        foreach (var name in script.Blocks.Keys)
        {
            var calls = new HashSet<string>();
            foreach (var way in ways.Through(name))
            {
                if (way.Count == 0)
                    yield return $"{script.Name}.talk: a way through {name} does nothing.";
                var commands = way.OfType<GameCommand>().ToList();
                calls.Add(string.Join(", ", commands.Where(static command => command.Name == "CallTutorialBlockFunction")));
                if (name == "DatePartner" && (way[^1] is not GameCommand { Name: "FinishEventCommand" } || way[^2] is not GameCommand { Name: "UnlockEventRoomMomentCommand" }
                    || commands.Count(static command => command.Name == "BeginEventCommand") != 1))
                    yield return $"{script.Name}.talk: every way must begin the date, and end with the picture and the finish.";
            }
            // What depends on how far the player is differs on purpose.
            if (calls.Count > 1 && !script.Blocks[name].Versions[0].Commands.Exists(static command => command is IfCommand))
                yield return $"{script.Name}.talk: not every way through {name} calls the same functions of the tutorial.";
        }
    }

    private static IEnumerable<string> VariableFaults(FlowchartScript script, TalkWays ways) =>
        from name in ways.All().OfType<SetCommand>().Select(static set => set.Variable).Concat(ways.Conditions().SelectMany(static condition => condition.VariableNames))
            .Concat(ActivitySettings(ways).Select(static each => each.Word).Where(static word => !int.TryParse(word, out _))).Distinct()
        where !script.Variables.ContainsKey(name) && !(name.Contains(':') && SaveManager.ExistPersistentVariable(name))
        select $"{script.Name}.talk: there is no variable {name}.";

    /// <summary>Lines that go on where another one ended must find that one, and room behind it.</summary>
    private static IEnumerable<string> BoxFaults(FlowchartScript script, TalkWays ways)
    {
        foreach (var way in script.Blocks.Keys.SelectMany(ways.Through))
        {
            var box = new List<ZellSay>();
            foreach (var say in way.OfType<ZellSay>())
            {
                if (!say.Manner.ExtendPrevious)
                    box.Clear();
                else if (box is not [{ Manner.ShowCount: null } first, ..] || first.Speaker != say.Speaker)
                    yield return $"{script.Name}.talk:{say.Line}: goes on where nothing is certain to stand.";
                box.Add(say);
                foreach (var language in Offered.Where(language => box.Count > 1 && box.Sum(each => each.Wordings.Max(key => LengthOf(key, language))) > MostOfBox))
                    yield return $"{script.Name}.talk:{say.Line}: the box is too full in {language.Code}.";
            }
        }
    }

    private static IEnumerable<string> TextFaults(FlowchartScript script)
    {
        foreach (var (key, (text, isChoice)) in script.Texts)
        {
            foreach (var language in Offered)
            {
                if (Localization.Written(key, language) is not { Length: > 0 } written)
                    yield return $"texts/Dialogues.json: {key} has no text in {language.Code}.";
                else if (language.Code == "en" && written != text)
                    yield return $"texts/Dialogues.json: {key} is not what the dialogue says.";
                else if (!Tags(written).SequenceEqual(Tags(text)))
                    yield return $"texts/Dialogues.json: {key} has other placeholders in {language.Code}.";
                else if (LengthOf(key, language) is var length && length > (isChoice ? MostOfChoice : MostOfLine))
                    yield return $"texts/Dialogues.json: {key} has {length} characters in {language.Code}.";
            }
        }

        static IEnumerable<string> Tags(string text) => Tag.Matches(text).Select(static match => match.Value).Order(StringComparer.Ordinal);
    }

    private static int LengthOf(string key, Language language) =>
        Markup.Strip(TextTag.ReplaceAll(Tag.Replace(Localization.Written(key, language) ?? "", "A longer name"))).Length;

    /// <summary>Whoever is tapped must have something to say.</summary>
    private static IEnumerable<string> ActivityFaults()
    {
        foreach (var activity in NActivityDatabase.GetAllActivities().OfType<NCharacterActivityData>())
        {
            if (activity is { FlowchartId: "", Tap.Bits: not null })
                continue;
            var script = FlowchartAssetRecord.GetAssetByKey(activity.FlowchartId);
            if (script?.Blocks.ContainsKey(activity.DataName) != true)
                yield return $"{Place(NActivityDatabase.Asset, activity.DataName)}: no block of '{activity.FlowchartId}' bears the name {activity.DataName}.";
        }
    }

    private static IEnumerable<string> UnusedTexts(IReadOnlyCollection<FlowchartScript> scripts) =>
        from key in Localization.Keys
        where key.Split('.') is [var name, var number] && int.TryParse(number, out _) && scripts.Any(script => script.Name == name && !script.Texts.ContainsKey(key))
        select $"texts/Dialogues.json: nobody says {key}.";

    [GeneratedRegex("{.*?}|<Name>|<Description>")]
    private static partial Regex Tag { get; }

    [GeneratedRegex("<Name>|<Description>")]
    private static partial Regex Ware { get; }
}
