namespace Marivel.Host;

/// <summary>Finds out which parts of a text run from right to left, and in what order they stand in a line.</summary>
internal static class Bidi
{
    private const char LeftMark = '\u200E';
    private const char RightMark = '\u200F';

    private enum Kind
    {
        Left,
        Right,
        Digit,

        /// <summary>Belongs to a number when it stands inside one.</summary>
        InNumber,

        /// <summary>Belongs to the number that it stands before.</summary>
        Sign,

        /// <summary>Belongs to the number that it stands behind.</summary>
        Unit,
        Neutral,
    }

    /// <summary>Marks the ends of a text that runs against its line, if signs stand there: they would go with the line.</summary>
    public static string Hold(string text, bool isRightToLeft)
    {
        var own = Kind.Neutral;
        for (var i = 0; i < text.Length && own is not (Kind.Left or Kind.Right); i++)
            own = KindOf(text, i);
        var isForeign = own == (isRightToLeft ? Kind.Left : Kind.Right);
        if (!isForeign || (KindOf(text, 0) == own && KindOf(text, text.Length - 1) == own))
            return text;
        var mark = own == Kind.Left ? LeftMark : RightMark;
        return $"{mark}{text}{mark}";
    }

    /// <summary>A level for each character: even ones run from left to right, odd ones from right to left.</summary>
    /// <remarks>A text in a foreign script alone keeps its own order, such as "09:00 AM" in an Arabic screen.</remarks>
    public static byte[] Levels(string text, bool isRightToLeft)
    {
        var levels = new byte[text.Length];
        var around = (byte)(isRightToLeft ? 1 : 0);
        var kinds = new Kind[text.Length];
        var (hasLeft, hasRight) = (false, false);
        for (var i = 0; i < text.Length; i++)
        {
            // Letters such as 𝓛 take two characters.
            kinds[i] = i > 0 && char.IsSurrogatePair(text, i - 1) ? kinds[i - 1] : KindOf(text, i);
            hasLeft |= kinds[i] == Kind.Left;
            hasRight |= kinds[i] == Kind.Right;
        }
        if (!hasRight && (hasLeft || !isRightToLeft))
            return levels;
        JoinNumbers(kinds);
        KeepWithName(kinds);
        var line = isRightToLeft ? Kind.Right : Kind.Left;
        PairBrackets(text, kinds, line);
        ResolveNeutrals(kinds, line);
        for (var i = 0; i < text.Length; i++)
        {
            levels[i] = kinds[i] switch
            {
                Kind.Right => 1,
                Kind.Digit => (byte)(around == 1 || StrongBefore(kinds, i) == Kind.Right ? 2 : 0),
                _ => (byte)(around == 1 ? 2 : 0),
            };
        }
        return levels;
    }

    /// <summary>Puts parts of a line into the order in which they are seen.</summary>
    public static void Order<T>(List<T> parts, Func<T, int> level)
    {
        if (parts.Count < 2)
            return;
        for (var highest = parts.Max(level); highest > 0; highest--)
        {
            for (var i = 0; i < parts.Count; i++)
            {
                var from = i;
                while (i < parts.Count && level(parts[i]) >= highest)
                    i++;
                if (i > from)
                    parts.Reverse(from, i - from);
            }
        }
    }

    private static Kind KindOf(string text, int index)
    {
        var character = text[index];
        if (character is LeftMark or RightMark)
            return character == LeftMark ? Kind.Left : Kind.Right;
        if (character is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC')
        {
            if (character is >= '\u0660' and <= '\u0669' or >= '\u06F0' and <= '\u06F9')
                return Kind.Digit;
            return character is '\u066A' or '\u066B' or '\u066C' ? Kind.InNumber : Kind.Right;
        }
        if (char.IsAsciiDigit(character))
            return Kind.Digit;
        if (character is '.' or ',' or ':' or '/')
            return Kind.InNumber;
        if (character is '+' or '-' or '−')
            return Kind.Sign;
        if (character is '%' or '°')
            return Kind.Unit;
        return char.IsLetter(text, index) ? Kind.Left : Kind.Neutral;
    }

    private static void JoinNumbers(Kind[] kinds)
    {
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] is not (Kind.InNumber or Kind.Sign or Kind.Unit))
                continue;
            var (follows, leads) = (i > 0 && kinds[i - 1] == Kind.Digit, i + 1 < kinds.Length && kinds[i + 1] == Kind.Digit);
            var joins = kinds[i] switch { Kind.Sign => leads, Kind.Unit => follows, _ => follows && leads };
            kinds[i] = joins ? Kind.Digit : Kind.Neutral;
        }
    }

    /// <summary>A number belongs to the foreign words before it, as in "Room 12".</summary>
    private static void KeepWithName(Kind[] kinds)
    {
        var last = Kind.Neutral;
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] is Kind.Left or Kind.Right)
                last = kinds[i];
            else if (kinds[i] == Kind.Digit && last == Kind.Left)
                kinds[i] = Kind.Left;
        }
    }

    /// <summary>Both brackets go with the line, unless all in them and the word before them runs the other way.</summary>
    private static void PairBrackets(string text, Kind[] kinds, Kind line)
    {
        var other = line == Kind.Left ? Kind.Right : Kind.Left;
        var open = new Stack<int>();
        for (var i = 0; i < kinds.Length; i++)
        {
            if (text[i] is '(' or '[' or '{')
                open.Push(i);
            if (text[i] is not (')' or ']' or '}') || !open.TryPop(out var opening))
                continue;
            var before = Array.FindLastIndex(kinds, opening, static kind => kind is Kind.Left or Kind.Right);
            var isForeign = before >= 0 && kinds[before] == other && Holds(other) && !Holds(line) && !Holds(Kind.Digit);
            kinds[opening] = kinds[i] = isForeign ? other : line;

            bool Holds(Kind kind) => Array.IndexOf(kinds, kind, opening, i - opening) >= 0;
        }
    }

    /// <summary>Spaces and signs go with the text on both sides if that runs one way, otherwise with the line.</summary>
    private static void ResolveNeutrals(Kind[] kinds, Kind line)
    {
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] != Kind.Neutral)
                continue;
            var end = i;
            while (end < kinds.Length && kinds[end] == Kind.Neutral)
                end++;
            var before = i == 0 ? line : Strength(kinds[i - 1], line);
            var after = end == kinds.Length ? line : Strength(kinds[end], line);
            Array.Fill(kinds, before == after ? before : line, i, end - i);
            i = end;
        }
    }

    private static Kind Strength(Kind kind, Kind line) => kind == Kind.Digit ? line : kind;

    private static Kind StrongBefore(Kind[] kinds, int index)
    {
        while (index >= 0 && kinds[index] == Kind.Digit)
            index--;
        return index < 0 ? Kind.Neutral : kinds[index];
    }
}
