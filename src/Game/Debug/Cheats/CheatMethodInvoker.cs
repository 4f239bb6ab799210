using System.Reflection;

namespace Marivel.Game.Debug;

/// <summary>Lists cheats and calls them.</summary>
public static class CheatMethodInvoker
{
    /// <summary>Those whose parameters can be given as text.</summary>
    public static List<CheatMethodInfo> GetAllCheatMethods() =>
    [
        .. from definition in CheatSystemUtility.GetAllCheatClasses()
           from method in definition.Methods
           let info = CheatMethodInfo.Of(definition, method)
           where info.Parameters.All(static each => CheatArgument.IsSupported(each.InternalType))
           select info,
    ];

    public static CheatMethodInvokeInfo GetInvokeInfo(CheatMethodInfo methodInfo, params IEnumerable<object?> arguments) =>
        CheatMethodInvokeInfo.Of(methodInfo.ClassGUID, methodInfo.MethodGUID, arguments);

    /// <summary>Does nothing when there is no such cheat.</summary>
    /// <exception cref="ArgumentException">The arguments are not those of the cheat.</exception>
    /// <exception cref="TargetParameterCountException">There are too many arguments, or too few.</exception>
    public static void Invoke(CheatMethodInvokeInfo call)
    {
        if (CheatSystemUtility.GetClassByGuid(call.ClassGUID) is not { } definition || CheatSystemUtility.GetMethodInfoByGuid(definition, call.MethodGUID) is not { } method)
            return;
        method.Call.Method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, call.GetArgumentObjects(), null);
    }
}
