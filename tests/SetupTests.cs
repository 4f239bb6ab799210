using System.Diagnostics;

namespace Marivel.Tests;

/// <summary>The first start on a machine, with a compiler that is made up.</summary>
public sealed class SetupTests
{
    /// <summary>Keeps what is newer than its sources, as the real one does, and can break off in the middle.</summary>
    private const string Compiler = """
        #!/bin/bash
        [[ $1 == publish ]] || exec echo 10.0.100
        [[ $2 == src/Server ]] && made=out/server/Marivel.Server || made=out/game/Marivel.Desktop
        for file in "$2/obj/Release/part" "$made"; do
            mkdir -p "$(dirname "$file")"
            [[ -e $file ]] || echo "echo $STATE" >"$file"
            chmod +x "$file"
        done
        [[ $STATE == whole ]]
        """;

    [Fact]
    public void What_a_broken_off_start_has_left_is_made_anew()
    {
        if (OperatingSystem.IsWindows())
            return;
        var top = Directory.CreateTempSubdirectory("marivel it's a \"home\" ").FullName;
        Directory.CreateDirectory(Path.Combine(top, "tools"));
        File.Copy(Path.Combine(Play.Sources, "tools", "setup.sh"), Path.Combine(top, "tools", "setup.sh"));
        var compiler = Path.Combine(top, "dotnet");
        File.WriteAllText(compiler, Compiler);
        File.SetUnixFileMode(compiler, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        Assert.Equal("", Start("half"));
        Assert.Equal("whole whole whole", Start("whole"));
        Directory.Delete(top, recursive: true);

        string Start(string state)
        {
            var start = new ProcessStartInfo("bash", ["-c", """. tools/setup.sh; build_game; echo $(bash "$game") $(bash "$server") $(bash src/Desktop/obj/Release/part)"""])
            {
                WorkingDirectory = top,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            };
            start.Environment["PATH"] = $"{top}:{start.Environment["PATH"]}";
            start.Environment["STATE"] = state;
            using var script = Process.Start(start)!;
            return script.StandardOutput.ReadToEnd().Trim();
        }
    }
}
