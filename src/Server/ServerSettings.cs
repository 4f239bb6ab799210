namespace Marivel.Server;

/// <summary>What whoever runs a server can set in its folder's settings.json or in the environment, as MARIVEL_Listen and so on.</summary>
internal sealed record ServerSettings
{
    /// <summary>Where everything lies that this server writes, and its settings.json.</summary>
    public required string Folder { get; init; }

    /// <summary>Where it listens: on this machine alone with http, on others only with https.</summary>
    public Uri Listen { get; init; } = new("http://127.0.0.1:0");

    /// <summary>How players' machines reach it, if that differs.</summary>
    public Uri? Address { get; init; }

    /// <summary>A server that a game has started for itself ends with it.</summary>
    public bool EndsWithInput { get; init; }

    /// <summary>How often a minute somebody may try to get to an account, and how often ask for or send a home.</summary>
    public int AttemptsPerMinute { get; init; } = 30;

    public int SavesPerMinute { get; init; } = 600;

    public Dictionary<string, ProviderSettings> Providers { get; init; } = [];
}

/// <summary>Somebody with accounts of their own who vouches for players.</summary>
internal sealed record ProviderSettings
{
    public required Uri Issuer { get; init; }

    /// <summary>What the provider calls this game.</summary>
    public required string ClientId { get; init; }
}
