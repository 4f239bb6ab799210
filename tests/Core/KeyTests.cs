using System.Reflection;

namespace Marivel.Tests.Core;

public sealed class KeyTests
{
    /// <summary>A key that is missing in the settings would pass for a service that the game does without.</summary>
    [Theory]
    [InlineData(typeof(KeysFile))]
    [InlineData(typeof(AttributionKeys))]
    public void Every_key_has_its_row_in_the_settings(Type keys)
    {
        using var play = new Play();
        var settings = play.Ask(() => Assets.Load<Dictionary<string, string>>("Settings/Keys")!);
        Assert.Equal([], keys.GetProperties(BindingFlags.Public | BindingFlags.Static).Select(key => key.Name).Except(settings.Keys));
        Assert.Equal("Marivel", play.Ask(() => KeysFile.ProjectName));
    }

    [Fact]
    public void Keys_become_source_text()
    {
        using var play = new Play();
        var own = new VarCheckerData(new() { [""] = new() { ["RateURL_Android"] = "a\"b" }, ["Own"] = [] });
        Assert.Equal(VarCheckerData.Comment + "public static class KeysFile\n{\n\tpublic const string RateURL_Android = \"a\\\"b\";\n}\n\n", own.GenerateVarsFile());

        play.Do(() => VarCheckerData.UpdateJSON(own));
        Assert.Equal(["", "VaruVederadaz", "Firebase", "AdjustKeys", "Own"], own.Collections.Keys);
        Assert.Equal(["RateURL_IOS", "RateURL_Android"], own.Collections[""].Keys);
        Assert.Contains("namespace VaruVederadaz\n{\n\tpublic static class KeysFile\n\t{\n\t\tpublic const string ProjectName = \"Marivel\";", own.GenerateVarsFile());
    }
}
