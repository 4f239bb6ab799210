using System.Text.Json;

namespace Marivel.Game.Debug;

/// <summary>Lists all cheats as JSON in the log, for those who write cheats, and tries one.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class TestCheatComponent : Component
{
    private static readonly JsonSerializerOptions indented = new(Json.Options) { WriteIndented = true };

    /// <summary>Earlier lists; with them nothing is logged.</summary>
    public string? ExportedJson { get; init; }

    public void GetMethodsInfo()
    {
        if (ExportedJson is null)
            Log.Error(JsonSerializer.Serialize(new ExportedCheatMethodsData(CheatMethodInvoker.GetAllCheatMethods()), indented));
    }

    public void InvokeMethod()
    {
        GetMethodsInfo();
        var method = CheatMethodInvoker.GetAllCheatMethods().Find(static method => method.MethodName == nameof(TestCheatsDefinition.DoSomethingWithParametersA))!;
        CheatMethodInvoker.Invoke(CheatMethodInvoker.GetInvokeInfo(method, 130, "first"));
        CheatMethodInvoker.Invoke(CheatMethodInvoker.GetInvokeInfo(method, 214341, "second"));
    }

    private sealed record ExportedCheatMethodsData(List<CheatMethodInfo> Methods);
}
