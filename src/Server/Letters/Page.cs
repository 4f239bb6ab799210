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

    public static string Escape(string text) => encoder.Encode(text);
}
