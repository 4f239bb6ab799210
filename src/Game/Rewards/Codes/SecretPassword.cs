namespace Marivel.Game.Rewards;

/// <summary>A word with an answer of its own.</summary>
/// <param name="Answer">The key of its text.</param>
public sealed record SecretPassword(string Secret, string Answer);

/// <summary>What the field for codes knows by itself.</summary>
public sealed record KnownWords(IReadOnlyList<string> Cheats, IReadOnlyList<SecretPassword> Secrets)
{
    private const string File = "Data/Codes";

    public static KnownWords All => Assets.Load<KnownWords>(File)!;

    private sealed class Check() : DataCheck(static () =>
        from secret in KnownWords.All.Secrets
        where !Localization.KeyExist(secret.Answer)
        select $"{File}: there is no text {secret.Answer}.");
}
