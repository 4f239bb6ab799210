using System.Globalization;
using System.Text;

namespace Marivel.Host;

/// <summary>A line of text that is being written: where the caret stands, what is selected, and what typing does to it.</summary>
internal sealed class TextEdit
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The other end of the selection; where the caret is if nothing is selected.</summary>
    public int Anchor { get; private set; }

    public int From => Math.Min(Caret, Anchor);

    public int To => Math.Max(Caret, Anchor);

    public string Selected => Text[From..To];

    public void Set(string text)
    {
        Text = text;
        Caret = Anchor = text.Length;
    }

    public void Select(int anchor, int caret) => (Anchor, Caret) = (Math.Clamp(anchor, 0, Text.Length), Math.Clamp(caret, 0, Text.Length));

    public void MoveTo(int index, bool selects) => Select(selects ? Anchor : index, index);

    /// <summary>Selects the word at the caret, without the space that parts it from the next.</summary>
    public void SelectWord()
    {
        MoveTo(Next(word: true), selects: false);
        var from = Previous(word: true);
        Select(from, from + Text[from..Caret].TrimEnd().Length);
    }

    /// <summary>Puts letters in place of the selection, leaving out those after which the text would not be fine. A flag or a family is one letter.</summary>
    public void Insert(string typed, Predicate<string> isFine)
    {
        Erase();
        var letters = StringInfo.GetTextElementEnumerator(string.Concat(typed.EnumerateRunes().Where(static rune => !Rune.IsControl(rune))));
        while (letters.MoveNext())
        {
            var text = Text.Insert(Caret, letters.GetTextElement());
            if (!isFine(text))
                continue;
            Caret = Anchor = Caret + text.Length - Text.Length;
            Text = text;
        }
    }

    /// <summary>Takes out the selection, or what lies between the caret and another place.</summary>
    public void Erase(int? to = null)
    {
        if (Caret == Anchor && to is { } other)
            Anchor = other;
        var from = From;
        Text = Text.Remove(from, To - from);
        Caret = Anchor = from;
    }

    /// <summary>Where the next letter as one sees it ends, or the next word.</summary>
    public int Next(bool word = false)
    {
        var at = Caret;
        do
        {
            if (at >= Text.Length)
                return Text.Length;
            at += StringInfo.GetNextTextElementLength(Text, at);
        }
        while (word && !IsStartOfWord(at));
        return at;
    }

    public int Previous(bool word = false)
    {
        var (at, last) = (0, 0);
        while (at < Caret)
        {
            if (!word || at == 0 || IsStartOfWord(at))
                last = at;
            at += StringInfo.GetNextTextElementLength(Text, at);
        }
        return last;
    }

    private bool IsStartOfWord(int at) => at >= Text.Length || (!char.IsWhiteSpace(Text[at]) && at > 0 && char.IsWhiteSpace(Text[at - 1]));
}
