using System.Diagnostics;
using System.Text.Json.Nodes;

namespace Marivel.Tests.Server;

/// <summary>What a server finds when it begins: others that begin, too, and what was left by one that was killed.</summary>
public sealed class StartTests
{
    [Fact]
    public async Task Servers_that_begin_together_agree_on_tables_and_keys()
    {
        var folder = Directory.CreateTempSubdirectory("marivel-keys-").FullName;
        for (var time = 0; time < 3; time++)
        {
            var (database, keys) = (Postgres.NewDatabase(), Path.Combine(folder, $"{time}.pfx"));
            Assert.All(await Visit(await Begin()), static status => Assert.Equal(200, status));
            Postgres.Run(database, """
                DO $$ BEGIN ASSERT (SELECT count(*) FROM "DataProtectionKeys") = 1; END $$;
                DROP TABLE "TestersDays";
                ALTER TABLE "TestersDevices" DROP COLUMN "KeySentTo";
                ALTER TABLE "AspNetUsers" DROP COLUMN "LetterAt", DROP COLUMN "SeenAt", DROP COLUMN "WasMailed";
                DELETE FROM "__EFMigrationsHistory" WHERE "MigrationId" LIKE '%_Guests';
                """);
            Assert.All(await Visit(await Begin()), static status => Assert.Equal(200, status));
            Postgres.Run(database, """DO $$ BEGIN ASSERT (SELECT count(*) FROM "DataProtectionKeys") = 1; END $$""");

            Task<TestServer[]> Begin() =>
                Task.WhenAll(Enumerable.Range(0, 3).Select(_ => Task.Run(() => new TestServer(("Database", database), ("KeysCertificate", keys)))));
        }
        Directory.Delete(folder, recursive: true);

        static async Task<int[]> Visit(TestServer[] servers)
        {
            var ada = await servers[0].SignUp();
            var answers = await Task.WhenAll(servers.Select(server => server.Post("/auth/me", new { }, ada.Token)));
            foreach (var server in servers)
                server.Dispose();
            return [.. answers.Select(static answer => answer.Status)];
        }
    }

    [Fact]
    public async Task A_server_waits_a_little_for_its_database_and_tells_what_is_wrong_with_it()
    {
        var folder = Directory.CreateTempSubdirectory("marivel-late-").FullName;
        var database = Postgres.NewDatabase();
        var socket = database.Split(';')[0]["Host=".Length..];
        var late = Path.Combine(folder, "here");
        var beginning = Task.Run(() => new TestServer(("Database", database.Replace(socket, late, StringComparison.Ordinal))));
        // Not with a timer: in a full run those ring late, and then the server has given up.
        Thread.Sleep(2000);
        Assert.False(beginning.IsCompleted);
        Directory.CreateSymbolicLink(late, socket);
        (await beginning).Dispose();
        Directory.Delete(folder, recursive: true);

        Postgres.Run(database, """ALTER TABLE "DataProtectionKeys" RENAME COLUMN "Xml" TO "Lost" """);
        var refusal = Assert.Throws<InvalidOperationException>(() => new TestServer(("Database", database)));
        Assert.Contains("The database can't be used: 42703", refusal.Message);
        refusal = Assert.Throws<InvalidOperationException>(static () => new TestServer(("Database", "postgres://marivel@db.example/marivel")));
        Assert.Contains("The database can't be used", Assert.Single(refusal.Message.Trim().Split('\n')));
    }

    [Fact]
    public void A_second_server_says_in_one_line_that_its_port_is_taken()
    {
        using var first = new TestServer();
        var refusal = Assert.Throws<InvalidOperationException>(() => new TestServer(("Listen", first.Address.OriginalString)));
        Assert.Contains("is taken already", Assert.Single(refusal.Message.Trim().Split('\n')));
    }

    /// <summary>Behind a balancer they see the certificate of that one, and accept no other if this server's is named.</summary>
    [Theory]
    [InlineData("MARIVEL_AttemptsPerMinute", "30", 64)]
    [InlineData("MARIVEL_TrustedProxies__0", "10.0.0.0/8", null)]
    public void What_players_are_to_write_into_their_settings_is_a_whole_file(string setting, string value, int? fingerprint)
    {
        var folder = Directory.CreateTempSubdirectory("marivel-told-").FullName;
        var start = new ProcessStartInfo(TestServer.Built) { RedirectStandardOutput = true };
        (start.Environment["MARIVEL_Folder"], start.Environment["MARIVEL_Listen"]) = (folder, "https://127.0.0.1:0");
        start.Environment[setting] = value;
        using var server = Process.Start(start)!;
        var address = server.StandardOutput.ReadLine();
        server.StandardOutput.ReadLine();
        var told = "";
        while (!told.EndsWith("}\n", StringComparison.Ordinal) && server.StandardOutput.ReadLine() is { } line)
            told += line + "\n";
        server.Kill();
        server.WaitForExit();
        Directory.Delete(folder, recursive: true);
        var settings = JsonNode.Parse(told)!;
        Assert.Equal((address, fingerprint), ((string?)settings["webService"], ((string?)settings["webServiceFingerprint"])?.Length));
    }

    [Fact]
    public void All_that_is_written_lies_in_the_folder_that_the_settings_name()
    {
        var home = Directory.CreateTempSubdirectory("marivel-disk-").FullName;
        var (usual, disk) = (Directory.CreateDirectory(Path.Combine(home, "Marivel Server")), Directory.CreateDirectory(Path.Combine(home, "disk")));
        File.WriteAllText(Path.Combine(usual.FullName, "settings.json"), $$"""{ "Folder": "{{disk}}", "Listen": "http://127.0.0.1:0", "EndsWithInput": true }""");
        var start = new ProcessStartInfo(TestServer.Built) { RedirectStandardInput = true, RedirectStandardOutput = true };
        start.Environment["XDG_DATA_HOME"] = home;
        using var server = Process.Start(start)!;
        Assert.NotNull(server.StandardOutput.ReadLine());
        server.StandardInput.Close();
        server.WaitForExit();
        Assert.Equal((true, "settings.json"), (File.Exists(Path.Combine(disk.FullName, "cloud.db")), Assert.Single(usual.GetFileSystemInfos()).Name));
        Directory.Delete(home, recursive: true);
    }

    /// <summary>As when a game is killed in its first seconds.</summary>
    [Fact]
    public async Task A_server_that_was_killed_while_it_made_its_tables_stops_no_later_one()
    {
        var folder = Directory.CreateTempSubdirectory("marivel-killed-").FullName;
        File.Copy(Path.Combine(Play.Sources, "tests", "Server", "killed.db"), Path.Combine(folder, "cloud.db"));
        using (var server = await Task.Run(() => new TestServer(("Folder", folder))).WaitAsync(TimeSpan.FromMinutes(1)))
            await server.SignUp();
        Directory.Delete(folder, recursive: true);
    }
}
