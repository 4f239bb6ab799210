using System.Runtime.InteropServices;
using Marivel.Server.Storage;
using Microsoft.AspNetCore.Connections;
using Microsoft.Extensions.Logging.Console;

namespace Marivel.Server;

/// <summary>Puts the server together and runs it.</summary>
internal static partial class Start
{
    public static async Task Run()
    {
        KeepFilesPrivate();
        var settings = SettingsFile.Read();
        // Nothing is taken from the command line, nor from where the program happens to be started.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        AddLogging(builder.Logging, settings);
        // What keeps it from beginning is told in one sentence, not with all that was under way.
        var hasBegun = false;
        builder.Logging.AddFilter("Microsoft.Extensions.Hosting", level => hasBegun && level >= LogLevel.Warning);
        builder.Services.AddSingleton(settings).AddSingleton<PublicAddress>().AddSingleton(TimeProvider.System);
        Door.Add(builder, settings);
        Services.AddStorage(builder.Services, settings);
        Services.AddAccounts(builder.Services);
        Services.AddHomes(builder.Services);
        Services.AddCodes(builder.Services);

        await using var app = builder.Build();
        Door.Open(app, settings);
        SettingsFile.Warn(settings, app.Logger);
        await Preparation.Run(app.Services, settings);
        await Begin(app, settings);
        hasBegun = true;
        Announce(app.Services.GetRequiredService<PublicAddress>(), settings);
        if (settings.EndsWithInput)
            _ = Task.Run(() => EndWithInput(app.Lifetime));
        await app.WaitForShutdownAsync();
    }

    private static async Task Begin(WebApplication app, ServerSettings settings)
    {
        try
        {
            await app.StartAsync();
        }
        catch (IOException failure) when (failure.InnerException is AddressInUseException)
        {
            throw new Refusal($"{settings.Listen} is taken already, perhaps by another server that runs here. 'Listen' in settings.json can name another port.");
        }
    }

    /// <summary>Keys, letters and homes are their owner's only.</summary>
    private static void KeepFilesPrivate()
    {
        if (!OperatingSystem.IsWindows())
            _ = umask(Convert.ToInt32("077", 8));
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

    private static void Announce(PublicAddress address, ServerSettings settings)
    {
        var origin = PublicAddress.Origin(address.Value);
        Console.WriteLine(origin);
        if (settings.EndsWithInput)
            return;
        Console.WriteLine("Players write this into the settings.json of their data folder:");
        Console.WriteLine(ForPlayers(origin, Door.OwnFingerprint(settings)));
    }

    /// <summary>A whole file, since most players have none yet.</summary>
    private static string ForPlayers(string origin, string? fingerprint)
    {
        var pinned = fingerprint is null ? "" : $",\n  \"webServiceFingerprint\": \"{fingerprint}\"";
        return $"{{\n  \"webService\": \"{origin}\"{pinned}\n}}";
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
