using System.Data.Common;
using System.Runtime.InteropServices;
using Marivel.Server.Storage;
using Microsoft.AspNetCore.DataProtection;
using Microsoft.EntityFrameworkCore;
using Microsoft.EntityFrameworkCore.Infrastructure;
using Microsoft.Extensions.Logging.Console;
using Npgsql;

namespace Marivel.Server;

/// <summary>Puts the server together and runs it.</summary>
internal static partial class Start
{
    /// <summary>Any number that nobody else uses in the database.</summary>
    private const int Turn = 7443;

    public static async Task Run()
    {
        KeepFilesPrivate();
        var settings = SettingsFile.Read();
        KeepWaitingHomes(settings.Folder);
        // Nothing is taken from the command line, nor from where the program happens to be started.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        AddLogging(builder.Logging, settings);
        builder.Services.AddSingleton(settings).AddSingleton<PublicAddress>().AddSingleton(TimeProvider.System);
        Door.Add(builder, settings);
        Services.AddStorage(builder.Services, settings);
        Services.AddAccounts(builder.Services);
        Services.AddHomes(builder.Services);
        Services.AddCodes(builder.Services);

        await using var app = builder.Build();
        Door.Open(app, settings);
        SettingsFile.Warn(settings, app.Logger);
        await Prepare(app.Services, settings);
        await app.StartAsync();
        Announce(app.Services.GetRequiredService<PublicAddress>(), settings);
        if (settings.EndsWithInput)
            _ = Task.Run(() => EndWithInput(app.Lifetime));
        await app.WaitForShutdownAsync();
    }

    /// <summary>Keys, letters and homes are their owner's only.</summary>
    private static void KeepFilesPrivate()
    {
        if (!OperatingSystem.IsWindows())
            _ = umask(Convert.ToInt32("077", 8));
    }

    /// <summary>Long homes wait on the disk, and a killed server leaves them there: not among everybody's temporary files, and not for ever.</summary>
    private static void KeepWaitingHomes(string folder)
    {
        var waiting = Directory.CreateDirectory(Path.Combine(folder, "waiting"));
        foreach (var left in waiting.EnumerateFiles().Where(static file => file.LastWriteTimeUtc < DateTime.UtcNow.AddHours(-1)))
            left.Delete();
        Environment.SetEnvironmentVariable("ASPNETCORE_TEMP", waiting.FullName);
    }

    [LibraryImport("libc")]
    private static partial int umask(int mode);

    /// <summary>The output begins with the address; all else goes to the error stream.</summary>
    private static void AddLogging(ILoggingBuilder logging, ServerSettings settings)
    {
        // A game that reads along has a clock of its own.
        logging.AddSimpleConsole(options =>
        {
            options.SingleLine = true;
            options.TimestampFormat = settings.EndsWithInput ? null : "yyyy-MM-dd HH:mm:ss ";
        });
        logging.Services.Configure<ConsoleLoggerOptions>(static options => options.LogToStandardErrorThreshold = LogLevel.Trace);
        // The host's own lines hold whole paths, and with them the codes of letters.
        logging.SetMinimumLevel(LogLevel.Warning).AddFilter("Marivel", LogLevel.Information);
        // What the database refuses is often expected, as when two people want one address; the rest is logged by whoever asked.
        logging.AddFilter("Microsoft.EntityFrameworkCore", LogLevel.None);
    }

    private static async Task Prepare(IServiceProvider services, ServerSettings settings)
    {
        try
        {
            await using var scope = services.CreateAsyncScope();
            var database = scope.ServiceProvider.GetRequiredService<Database>().Database;
            if (settings.Database is not null)
                await WaitForOthers(database);
            await database.MigrateAsync();
            if (settings.Database is not null)
                SharedKeys.Check(services);
            // Makes the first key, unless another server has.
            services.GetDataProtector("first").Protect([]);
            if (settings.Database is not null)
                await database.ExecuteSqlAsync($"SELECT pg_advisory_unlock({Turn})");
        }
        catch (Exception failure) when (failure is DbException || failure.InnerException is DbException)
        {
            throw new Refusal($"The database can't be used: {(failure as DbException ?? failure.InnerException!).Message}");
        }
    }

    /// <summary>Servers that begin together would make the same tables, and keys that the other one doesn't know.</summary>
    private static async Task WaitForOthers(DatabaseFacade database)
    {
        var creator = database.GetService<Microsoft.EntityFrameworkCore.Storage.IRelationalDatabaseCreator>();
        try
        {
            if (!await creator.ExistsAsync())
                await creator.CreateAsync();
        }
        catch (PostgresException failure) when (failure.SqlState is PostgresErrorCodes.DuplicateDatabase or PostgresErrorCodes.UniqueViolation)
        {
            // Another one was faster.
        }
        await database.OpenConnectionAsync();
        await database.ExecuteSqlAsync($"SELECT pg_advisory_lock({Turn})");
    }

    private static void Announce(PublicAddress address, ServerSettings settings)
    {
        Console.WriteLine(address.Origin);
        if (settings.EndsWithInput)
            return;
        Console.WriteLine("Players write this into the settings.json of their data folder:");
        Console.WriteLine($"  \"webService\": \"{address.Origin}\",");
        if (Door.OwnFingerprint(settings) is { } fingerprint)
            Console.WriteLine($"  \"webServiceFingerprint\": \"{fingerprint}\"");
    }

    private static void EndWithInput(IHostApplicationLifetime lifetime)
    {
        var input = Console.OpenStandardInput();
        while (input.ReadByte() >= 0)
        {
            // Nobody speaks to it this way.
        }
        lifetime.StopApplication();
    }
}
