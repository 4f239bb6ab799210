using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Marivel.Game.Debug;

/// <summary>A list in a file with one member a line. Members that are written anew keep their lines, and the notes before them.</summary>
internal static partial class NotedList
{
    private static readonly JsonReaderOptions reading = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    /// <param name="indent">What stands before the list's own line.</param>
    public static string Write(string list, IReadOnlyList<string> members, string indent)
    {
        var (before, end) = Read(list);
        if (before.Select(static each => Tight(each.Text)).SequenceEqual(members.Select(Tight)))
            return list;
        var written = new StringBuilder("[");
        var next = 0;
        foreach (var member in members)
        {
            // What was put away is passed over; what is new comes last.
            var known = before.FindIndex(next, each => NameOf(each.Text) == NameOf(member));
            if (known >= 0)
                next = known + 1;
            written.Append(known >= 0 ? before[known].Notes : $"\n{indent}  ");
            written.Append(known >= 0 && Tight(before[known].Text) == Tight(member) ? before[known].Text : member).Append(',');
        }
        return written.Append(before.Count > 0 ? end : $"\n{indent}]").ToString();
    }

    /// <summary>The members with all that stands before each, and what follows the last.</summary>
    private static (List<(string Notes, string Text)> Members, string End) Read(string list)
    {
        var text = Encoding.UTF8.GetBytes(list);
        var members = new List<(string, string)>();
        var reader = new Utf8JsonReader(text, reading);
        reader.Read();
        var at = (int)reader.BytesConsumed;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
        {
            var begin = (int)reader.TokenStartIndex;
            reader.Skip();
            members.Add((Notes(at..begin), Encoding.UTF8.GetString(text.AsSpan(begin..(int)reader.BytesConsumed))));
            at = (int)reader.BytesConsumed;
        }
        return (members, Notes(at..));

        string Notes(Range part) => Comma.Replace(Encoding.UTF8.GetString(text.AsSpan(part)), "");
    }

    private static string Tight(string member) => Space.Replace(member, "");

    /// <summary>The first value, by which a piece or a person is known.</summary>
    private static string NameOf(string member) => member.Split('"')[3];

    [GeneratedRegex(@"^\s*,")]
    private static partial Regex Comma { get; }

    [GeneratedRegex(@"\s")]
    private static partial Regex Space { get; }
}
