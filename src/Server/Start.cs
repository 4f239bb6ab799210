using System.Runtime.InteropServices;
using System.Text.Encodings.Web;
using GraphQL;
using Marivel.Server.Accounts;
using Marivel.Server.Homes;
using Marivel.Server.Safety;
using Marivel.Server.Storage;
using Microsoft.AspNetCore.DataProtection;
using Microsoft.AspNetCore.Identity;
using Microsoft.EntityFrameworkCore;

namespace Marivel.Server;

/// <summary>Puts the server together and runs it.</summary>
internal static partial class Start
{
    private const long LargestBody = 8_000_000;

    public static async Task Run()
    {
        KeepFilesPrivate();
        // Nothing is taken from the command line, nor from where the program happens to be started.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        var settings = ReadSettings();
        builder.Services.AddSingleton(settings).AddSingleton<PublicAddress>().AddSingleton(TimeProvider.System);
        AddLogging(builder);
        AddDoor(builder, settings);
        AddStorage(builder.Services, settings);
        AddAccounts(builder.Services);
        AddHomes(builder.Services);

        await using var app = builder.Build();
        app.UseMiddleware<RequestLog>();
        app.UseMiddleware<OwnOrigin>();
        app.UseRouting();
        app.UseRateLimiter();
        app.UseRequestDecompression();
        app.UseAuthentication();
        foreach (var paths in typeof(IPaths).Assembly.GetTypes().Where(static type => type.IsClass && type.IsAssignableTo(typeof(IPaths))))
            ((IPaths)Activator.CreateInstance(paths)!).Map(app);

        await using (var scope = app.Services.CreateAsyncScope())
            await scope.ServiceProvider.GetRequiredService<Database>().Database.MigrateAsync();
        await app.StartAsync();
        Console.WriteLine(app.Services.GetRequiredService<PublicAddress>().Value.GetLeftPart(UriPartial.Authority));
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

    [LibraryImport("libc")]
    private static partial int umask(int mode);

    private static ServerSettings ReadSettings()
    {
        var environment = new ConfigurationBuilder().AddEnvironmentVariables("MARIVEL_").Build();
        var folder = environment["Folder"] ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Marivel Server");
        Directory.CreateDirectory(folder);
        return new ConfigurationBuilder()
            .AddInMemoryCollection([new("Folder", folder)])
            .AddJsonFile(Path.Combine(folder, "settings.json"), optional: true)
            .AddEnvironmentVariables("MARIVEL_")
            .Build()
            .Get<ServerSettings>()!;
    }

    /// <summary>The first line of the output is the address; all else goes to the error stream.</summary>
    private static void AddLogging(WebApplicationBuilder builder)
    {
        builder.Logging.AddSimpleConsole(static options => (options.SingleLine, options.TimestampFormat) = (true, "HH:mm:ss.fff "));
        builder.Services.Configure<Microsoft.Extensions.Logging.Console.ConsoleLoggerOptions>(static options => options.LogToStandardErrorThreshold = LogLevel.Trace);
        // The host's own lines hold whole paths, and with them the codes of letters.
        builder.Logging.SetMinimumLevel(LogLevel.Warning).AddFilter("Marivel", LogLevel.Information);
    }

    private static void AddDoor(WebApplicationBuilder builder, ServerSettings settings)
    {
        builder.WebHost.UseKestrelCore().UseUrls(settings.Listen.OriginalString).ConfigureKestrel(static options =>
        {
            options.AddServerHeader = false;
            options.Limits.MaxRequestBodySize = LargestBody;
        });
        builder.Services.AddRouting().AddRequestDecompression().AddRateLimiter(options => RateLimits.Configure(options, settings));
        builder.Services.AddSingleton<RequestLog>().AddSingleton<OwnOrigin>();
    }

    private static void AddStorage(IServiceCollection services, ServerSettings settings)
    {
        services.AddDbContextPool<Database, SqliteDatabase>(options => options.UseSqlite($"Data Source={Path.Combine(settings.Folder, "cloud.db")}"));
        services.AddDataProtection().SetApplicationName("Marivel").PersistKeysToDbContext<Database>();
        services.AddHealthChecks().AddDbContextCheck<Database>();
    }

    private static void AddAccounts(IServiceCollection services)
    {
        services.AddAuthentication(IdentityConstants.BearerScheme).AddBearerToken(IdentityConstants.BearerScheme, static options =>
        {
            // Who plays once a year is still at home.
            options.RefreshTokenExpiration = TimeSpan.FromDays(400);
        });
        services.AddIdentityCore<Account>(static options =>
        {
            options.Password = new PasswordOptions { RequiredLength = 8, RequireDigit = false, RequireLowercase = false, RequireUppercase = false, RequireNonAlphanumeric = false };
            options.Lockout = new LockoutOptions { MaxFailedAccessAttempts = 10, DefaultLockoutTimeSpan = TimeSpan.FromMinutes(5) };
        }).AddEntityFrameworkStores<Database>().AddSignInManager().AddDefaultTokenProviders();
        services.Configure<PasswordHasherOptions>(static options => options.IterationCount = 210_000);
        services.AddScoped<Caller>().AddScoped<AccountBook>().AddSingleton<Providers>();
    }

    private static void AddHomes(IServiceCollection services)
    {
        services.AddGraphQL(static graph => graph
            // A save is JSON in JSON: escaping each quotation mark for web pages would make it several times as long.
            .AddSystemTextJson(static options => options.Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping)
            .AddAutoSchema<Query>(static schema => schema.WithMutation<Mutation>())
            .AddComplexityAnalyzer(static limits => limits.MaxComplexity = 100));
        services.AddScoped<HomeShelf>().AddHostedService<HomeRounds>();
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
