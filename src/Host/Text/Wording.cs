using System.Globalization;

namespace Marivel.Host;

/// <summary>Where labels get the text of their key. The game says what it is, and when all have to ask anew.</summary>
public static class Wording
{
    private static readonly PerRun<Source> source = new(() => new Source());

    public static Func<string, string> Of
    {
        get => source.Value.Of;
        set => source.Value.Of = value;
    }

    /// <summary>How the language writes numbers.</summary>
    public static NumberFormatInfo Numbers
    {
        get => source.Value.Numbers;
        set => source.Value.Numbers = value;
    }

    /// <summary>A sum of money or the like.</summary>
    public static string Amount(int value) => value.ToString("N0", Numbers);

    /// <summary>The texts have changed, such as to another language.</summary>
    public static void Renew()
    {
        foreach (var label in Scenes.FindAll<Label>(inactiveToo: true))
            label.Renew();
        foreach (var text in Scenes.FindAll<WorldText>(inactiveToo: true))
            text.Label.Renew();
    }

    private sealed class Source
    {
        public Func<string, string> Of { get; set; } = static key => key;

        public NumberFormatInfo Numbers { get; set; } = NumberFormatInfo.InvariantInfo;
    }
}
