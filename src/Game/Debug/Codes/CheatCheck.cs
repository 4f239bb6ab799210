namespace Marivel.Game.Debug;

/// <summary>Testers' words lie with the server, but call what is here.</summary>
internal sealed class CheatCheck() : DataCheck(static () =>
    from word in Assets.Load<Dictionary<string, CheatCheck.Authored>>(CheatCheck.File)!
    from call in word.Value.Cheat?.Methods ?? []
    where !CheatCheck.Fits(call)
    select $"{DataCheck.Place(CheatCheck.File, word.Key)}: {word.Key} calls something that doesn't exist, or with other parameters.")
{
    private const string File = "Server/Cheats";

    private static bool Fits(CheatMethodInvokeInfo call) =>
        CheatSystemUtility.GetClassByGuid(call.ClassGUID) is { } definition
        && CheatSystemUtility.GetMethodInfoByGuid(definition, call.MethodGUID) is { } method
        && CheatMethodInfo.Of(definition, method).Parameters.Select(static each => each.InternalType).SequenceEqual((call.Parameters ?? []).Select(static each => each.Type));

    private sealed record Authored(Calls? Cheat);

    private sealed record Calls(List<CheatMethodInvokeInfo>? Methods);
}
