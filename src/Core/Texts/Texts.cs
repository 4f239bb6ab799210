namespace Marivel.Core;

/// <summary>Known everywhere in the game, so that a text is only a letter and its key away.</summary>
public static class Texts
{
    /// <inheritdoc cref="Localization.Get"/>
    public static string L(string key, params IReadOnlyList<string> parameters) => Localization.Get(key, parameters);
}
