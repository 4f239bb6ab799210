using System.Diagnostics;

namespace Marivel.Tests;

/// <summary>The first start on a machine, with a compiler and packages that are made up.</summary>
public sealed class SetupTests : IDisposable
{
    private readonly string top = Directory.CreateTempSubdirectory("marivel it's a \"home\" ").FullName;

    public SetupTests()
    {
        Directory.CreateDirectory(Path.Combine(top, "tools"));
        File.Copy(Path.Combine(Play.Sources, "tools", "setup.sh"), Path.Combine(top, "tools", "setup.sh"));
    }

    [Fact]
    public void What_a_broken_off_start_has_left_is_made_anew()
    {
        // Keeps what is there, as the real one does with what is newer than its sources.
        Write("dotnet", """
            [[ $1 == publish ]] || exec echo 10.0.100
            [[ $2 == src/Server ]] && made=out/server/Marivel.Server || made=out/game/Marivel.Desktop
            for file in "$2/obj/Release/part" "$made"; do
                mkdir -p "$(dirname "$file")"
                [[ -e $file ]] || echo "echo $STATE" >"$file"
                chmod +x "$file"
            done
            [[ $STATE == whole ]]
            """);
        const string start = """build_game; echo $(bash "$game") $(bash "$server") $(bash src/Desktop/obj/Release/part)""";
        Assert.Equal("", Run("STATE=half; " + start));
        Assert.Equal("whole whole whole", Run("STATE=whole; " + start));
    }

    [Fact]
    public void Packages_come_although_one_of_their_sources_is_gone()
    {
        Write("sudo", """exec "$@" """);
        Write("apt-get", """[[ $1 == install ]] && echo "${@: -1}" >&3 || exit 100""");
        Assert.Equal("libxss1", Run("install libxss1 3>&1"));
    }

    [Fact]
    public void Where_its_own_installer_has_put_the_compiler_it_is_found()
    {
        Directory.CreateDirectory(Path.Combine(top, ".dotnet"));
        Write(".dotnet/dotnet", "echo 10.0.100");
        Assert.Equal("found", Run("""ln -s $(command -v bash dirname readlink) .; HOME=$PWD PATH=$PWD; . tools/setup.sh; need_dotnet; echo found"""));
    }

    public void Dispose() => Directory.Delete(top, recursive: true);

    private void Write(string program, string script)
    {
        var file = Path.Combine(top, program);
        File.WriteAllText(file, "#!/bin/bash\n" + script);
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    private string Run(string script)
    {
        var start = new ProcessStartInfo("bash", ["-c", "set -euo pipefail; export STATE; . tools/setup.sh; " + script])
        {
            WorkingDirectory = top,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        start.Environment["PATH"] = $"{top}:{start.Environment["PATH"]}";
        using var shell = Process.Start(start)!;
        return shell.StandardOutput.ReadToEnd().Trim();
    }
}
