namespace Marivel.Game.Debug;

/// <summary>A call of a cheat in a form that can be sent.</summary>
public sealed record CheatMethodInvokeInfo(string ClassGUID, string MethodGUID, IReadOnlyList<CheatArgument>? Parameters)
{
    public static CheatMethodInvokeInfo Of(string classGUID, string methodGUID, params IEnumerable<object?> arguments) =>
        new(classGUID, methodGUID, [.. arguments.Select(CheatArgument.Of)]);

    public object?[] GetArgumentObjects() => [.. (Parameters ?? []).Select(static each => each.GetValue())];
}
