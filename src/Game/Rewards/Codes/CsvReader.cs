using System.Text;

namespace Marivel.Game.Rewards;

/// <summary>Reads comma-separated text. Quotes may enclose commas and line breaks; blanks at the start of a line are skipped.</summary>
public static class CsvReader
{
    public static List<List<string>> Parse(string src)
    {
        var rows = new List<List<string>>();
        var row = new List<string>();
        var field = new StringBuilder();
        var (quoted, skipsBlank) = (false, false);
        for (var i = 0; i < src.Length; i++)
        {
            var letter = src[i];
            if (skipsBlank && char.IsWhiteSpace(letter))
                continue;
            skipsBlank = false;
            if (i == src.Length - 1)
            {
                EndText(letter);
                return rows;
            }
            if (letter == '"')
            {
                var isDoubled = quoted && src[i + 1] == '"';
                if (isDoubled)
                    field.Append(src[i++]);
                else
                    quoted = !quoted;
            }
            else if (quoted || letter is not (',' or '\r' or '\n'))
            {
                field.Append(letter);
            }
            else
            {
                EndField();
                if (letter == ',')
                    continue;
                EndRow();
                skipsBlank = true;
            }
        }
        return rows;

        void EndField()
        {
            row.Add(field.ToString());
            field.Clear();
        }

        void EndRow()
        {
            rows.Add(row);
            row = [];
        }

        void EndText(char last)
        {
            if (!quoted && row.Count == 0 && field.Length == 0 && char.IsWhiteSpace(last))
                return;
            if (!quoted && last == ',')
                EndField();
            else if (!quoted || last != '"')
                field.Append(last);
            EndField();
            EndRow();
        }
    }
}
