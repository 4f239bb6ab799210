using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Marivel.Tests.Core;

/// <summary>A variable that is used but not defined would be progress that never saves.</summary>
public sealed partial class SaveDefinitionTests
{
    private const BindingFlags any = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private static readonly Type[] types = [.. typeof(SaveManager).Assembly.GetTypes()
        .Where(type => !type.ContainsGenericParameters && !type.IsDefined(typeof(CompilerGeneratedAttribute)))];

    [Fact]
    public void Every_variable_that_the_code_names_is_defined_with_its_type()
    {
        using var play = new Play(SaveManager.Initialize);
        Assert.DoesNotContain(play.Log, line => line.Level == LogLevel.Error);
        var handles = types.SelectMany(type => type.GetFields(any)).Where(IsHandle).ToArray();
        AssertNone(play.Ask(() => handles.Select(Fault).Concat(Sources().SelectMany(Faults)).OfType<string>().ToArray()));
    }

    [Fact]
    public void Variables_that_follow_from_data_join_those_listed_by_hand()
    {
        using var play = new Play();
        Assert.True(play.Ask(() => SaveManager.ExistPersistentVariable("EventCharacters:ClothingReloadTime")));
    }

    [Fact]
    public void A_bad_row_is_left_out_and_the_others_hold()
    {
        var data = Directory.CreateTempSubdirectory("marivel-").FullName;
        Directory.CreateDirectory(Path.Combine(data, "SaveManager"));
        File.WriteAllText(
            Path.Combine(data, "SaveManager", "CollectionsNew.json"),
            """[{ "path": "A:Odd", "type": "Colour" }, { "path": "A:NoId", "type": "Int", "id": "12" }, { "path": "A:Good", "type": "Int", "default": "3" }]""");
        using var play = new Play(data: data);
        Assert.Equal((false, false, 3), play.Ask(() =>
            (SaveManager.ExistPersistentVariable("A:Odd"), SaveManager.ExistPersistentVariable("A:NoId"), SaveManager.GetPersistentVariable("A:Good", 0))));
        Assert.Equal(2, play.Errors.Count(static text => text.Contains("JsonException")));
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void Every_variable_that_the_data_names_is_defined()
    {
        using var play = new Play(SaveManager.Initialize);
        var marked = types.SelectMany(Marked).ToHashSet(StringComparer.OrdinalIgnoreCase);
        var files = Directory.EnumerateFiles(Play.AuthoredData, "*.json", SearchOption.AllDirectories);
        AssertNone(play.Ask(() => files.SelectMany(file => Unknown(file, marked)).ToArray()));
    }

    private static void AssertNone(string[] faults) => Assert.True(faults.Length == 0, string.Join('\n', faults));

    /// <summary>What a lambda holds on to was given to it.</summary>
    private static bool IsHandle(FieldInfo field) =>
        !field.DeclaringType!.IsDefined(typeof(CompilerGeneratedAttribute))
            && field.FieldType.IsGenericType
            && field.FieldType.GetGenericTypeDefinition() == typeof(PersistentVariable<>);

    private static string? Fault(FieldInfo field)
    {
        if (!field.IsStatic)
            return $"{field.DeclaringType}.{field.Name} must be static to be checked.";
        dynamic handle = field.GetValue(null)!;
        return Fault($"{field.DeclaringType}.{field.Name}", (VariableBase?)handle.Body(), field.FieldType.GetGenericArguments()[0])
            ?? WrongDefault(field, handle);
    }

    /// <summary>What the code expects of a new save must be what it finds there.</summary>
    private static string? WrongDefault<T>(FieldInfo field, PersistentVariable<T> handle) =>
        EqualityComparer<T>.Default.Equals(handle.DefaultValue, default) || handle.Body()!.DefaultValue == SaveText.Of(handle.DefaultValue)
            ? null
            : $"{field.DeclaringType}.{field.Name} expects {handle.DefaultValue} of a new save, but the definition says {handle.Body()!.DefaultValue}.";

    private static string? Fault(string where, VariableBase? variable, Type type)
    {
        if (variable is null)
            return $"{where} is not defined.";
        var plain = variable.IdType == PersistentTypeData.TypeData.Null ? null : variable.DataType;
        var isPlain = type == typeof(string) || type == typeof(DateTime) || type.IsPrimitive;
        return plain == (isPlain ? type : null) ? null : $"{where} is used as {type.Name} but defined as {variable.IdType}.";
    }

    private static IEnumerable<string> Sources() =>
        Directory.EnumerateFiles(Path.Combine(Play.AuthoredData, "..", "src", "Game"), "*.cs", SearchOption.AllDirectories).Where(file => !file.Contains("/obj/"));

    /// <summary>Names that are written out in a call to the save.</summary>
    private static IEnumerable<string?> Faults(string file) =>
        from Match call in NamedCall.Matches(File.ReadAllText(file))
        let variable = SaveManager.GetPersistentVariableBase(call.Groups[1].Value, call.Groups[2].Value)
        where variable is null
        select $"{Path.GetFileName(file)}: {call.Value} is not defined.";

    [GeneratedRegex("""PersistentVariable\w*(?:<[^>(]+>)?(?:\.Of)?\(\s*"(?![0-9a-fA-F]{8}-)([^":]+)",\s*"([^"]+)"\s*[,)]""")]
    private static partial Regex NamedCall { get; }

    private static IEnumerable<string> Marked(Type type) =>
        type.GetMembers(any).Where(member => member.IsDefined(typeof(VariableBasePropertyAttribute))).Select(member => member.Name)
            .Concat(type.GetConstructors()
                .SelectMany(made => made.GetParameters())
                .Where(each => each.IsDefined(typeof(VariableBasePropertyAttribute)))
                .Select(each => each.Name!));

    private static IEnumerable<string> Unknown(string file, HashSet<string> marked)
    {
        using var json = JsonDocument.Parse(File.ReadAllBytes(file), new JsonDocumentOptions { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip });
        return [.. Unknown(json.RootElement, marked).Select(name => $"{Path.GetFileName(file)}: there is no save variable '{name}'.")];
    }

    private static IEnumerable<string> Unknown(JsonElement element, HashSet<string> marked) => element.ValueKind switch
    {
        JsonValueKind.Array => element.EnumerateArray().SelectMany(each => Unknown(each, marked)),
        JsonValueKind.Object => element.EnumerateObject().SelectMany(member =>
            marked.Contains(member.Name) && member.Value.ValueKind == JsonValueKind.String && member.Value.GetString() is { Length: > 0 } name
                ? SaveManager.ExistPersistentVariable(name) ? [] : [name]
                : Unknown(member.Value, marked)),
        _ => [],
    };
}
