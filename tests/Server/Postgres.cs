using System.Diagnostics;

namespace Marivel.Tests.Server;

/// <summary>One PostgreSQL for all tests, with a database for whoever asks. It ends with the tests, however they end.</summary>
internal static class Postgres
{
    private static readonly Lazy<string> folder = new(Start);
    private static int databases;
    private static Process? process;

    /// <summary>How to connect to a database that does not exist yet.</summary>
    public static string NewDatabase() => $"Host={folder.Value};Username=postgres;Database=marivel{Interlocked.Increment(ref databases)}";

    /// <summary>Changes what no player could, such as how long ago something was.</summary>
    public static void Run(string database, string sql)
    {
        using var client = Process.Start("psql", [
            "--quiet",
            "--set=ON_ERROR_STOP=1",
            $"--dbname={database.Replace(';', ' ').Replace("Username", "user").Replace("Database", "dbname").Replace("Host", "host")}",
            $"--command={sql}",
        ]);
        client.WaitForExit();
        Assert.Equal(0, client.ExitCode);
    }

    private static string Start()
    {
        var script = Path.Combine(Play.Sources, "tests", "Server", "postgres");
        process = Process.Start(new ProcessStartInfo("bash", [script]) { RedirectStandardInput = true, RedirectStandardOutput = true })!;
        return process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("PostgreSQL did not start.");
    }
}
