using Marivel.Server.Letters;

namespace Marivel.Server;

/// <summary>What whoever runs a server can set in its folder's settings.json or in the environment, as MARIVEL_Listen, MARIVEL_Mail__Host and so on.</summary>
internal sealed record ServerSettings
{
    /// <summary>Where everything lies that this server writes, and its settings.json.</summary>
    public required string Folder { get; init; }

    /// <summary>Where it listens: on this machine alone with http, beyond it only with https.</summary>
    public Uri Listen { get; init; } = new("https://0.0.0.0:7443");

    /// <summary>How players' machines reach it, if that differs.</summary>
    public Uri? Address { get; init; }

    /// <summary>A certificate as PEM, and its key unless that lies in the same file. Without one the server makes its own.</summary>
    public string? Certificate { get; init; }

    public string? CertificateKey { get; init; }

    /// <summary>How to connect to PostgreSQL, which several servers may share; without it all is kept in a file.</summary>
    public string? Database { get; init; }

    /// <summary>Wraps the keys in the database, so that who steals it can open no account. Servers that share a database share this file, too.</summary>
    public string? KeysCertificate { get; init; }

    /// <summary>Addresses or networks of balancers, whose word is taken for who asks.</summary>
    public string[] TrustedProxies { get; init; } = [];

    /// <summary>Without it letters lie in the outbox.</summary>
    public MailSettings? Mail { get; init; }

    /// <summary>Who else vouches for players, by the id that the game sends.</summary>
    public Dictionary<string, ProviderSettings> Providers { get; init; } = [];

    /// <summary>Addresses, or the domains of addresses, whose owners may use testers' tools. The server that a game has started for itself lets its player.</summary>
    public string[] Testers { get; init; } = [];

    /// <summary>How much a household may ask a minute.</summary>
    public int RequestsPerMinute { get; init; } = 600;

    /// <summary>How often it may try addresses and passwords.</summary>
    public int AttemptsPerMinute { get; init; } = 30;

    /// <summary>A server that a game has started for itself ends with it.</summary>
    public bool EndsWithInput { get; init; }
}

/// <summary>Somebody with accounts of their own.</summary>
internal sealed record ProviderSettings
{
    public required Uri Issuer { get; init; }

    /// <summary>What the provider calls this game.</summary>
    public required string ClientId { get; init; }
}
