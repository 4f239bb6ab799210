using System.Text.Encodings.Web;
using System.Text.Unicode;

namespace Marivel.Server.Letters;

/// <summary>Letters and the pages behind their links look alike.</summary>
internal static class Page
{
    private static readonly HtmlEncoder encoder = HtmlEncoder.Create(UnicodeRanges.All);
    private static readonly string template = Wording.Embedded("Page.html");

    /// <param name="content">HTML, in which all that others have written must be escaped.</param>
    public static string Write(Wording wording, string title, string content) => template
        .Replace("{language}", wording.Language)
        .Replace("{direction}", wording.Direction)
        .Replace("{title}", Escape(title))
        .Replace("{content}", content);

    /// <summary>It says to whom it is: several may lie in the outbox, where whoever runs the server or their game looks for one.</summary>
    /// <param name="name">Of its texts, which end in Title and Text.</param>
    /// <param name="key">What it brings.</param>
    /// <param name="shown">The same as HTML.</param>
    public static Letter Letter(Wording wording, string to, string name, string key, string shown)
    {
        var (title, text) = (wording[name + "Title"], wording[name + "Text"]);
        return new Letter(to, title, $"{text}\n\n{key}\n", Write(wording, title, $"<p><bdi>{Escape(to)}</bdi></p>\n<p>{Escape(text)}</p>\n{shown}"));
    }

    public static string Escape(string text) => encoder.Encode(text);
}
