namespace Marivel.Server.Codes;

/// <summary>What a word brings, and when.</summary>
internal sealed record GiftCode : IAuthored
{
    public static string File => "Codes.json";

    /// <summary>The sibling game that it belongs to, if it isn't this one's.</summary>
    public string? Game { get; init; }

    public IReadOnlyList<Gift> Gives { get; init; } = [];

    /// <summary>What the game says to it, by language.</summary>
    public IReadOnlyDictionary<string, string> Reply { get; init; } = new Dictionary<string, string>();

    /// <summary>The first and the last day of each year, such as 02-29; always, if there are none.</summary>
    public string? From { get; init; }

    public string? Until { get; init; }

    /// <summary>How many players can have it.</summary>
    public int? Limit { get; init; }

    public bool IsOpen(DateTimeOffset now)
    {
        var today = now.ToString("MM-dd", System.Globalization.CultureInfo.InvariantCulture);
        var (begun, goesOn) = (string.CompareOrdinal(today, From ?? "") >= 0, Until is null || string.CompareOrdinal(today, Until) <= 0);
        return string.CompareOrdinal(From, Until ?? From) <= 0 ? begun && goesOn : begun || goesOn;
    }
}

/// <param name="Type">As the game knows it: COINS, GEMS, WISPPET and so on.</param>
/// <param name="Quantity">How many, or which.</param>
internal sealed record Gift(string Type, int Quantity);
