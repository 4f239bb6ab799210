using System.Text.Encodings.Web;
using GraphQL;
using Marivel.Server.Accounts;
using Marivel.Server.Codes;
using Marivel.Server.Homes;
using Marivel.Server.Letters;
using Marivel.Server.Safety;
using Marivel.Server.Storage;
using Marivel.Server.Testers;
using Microsoft.AspNetCore.DataProtection;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Identity;
using Microsoft.Data.Sqlite;
using Microsoft.EntityFrameworkCore;

namespace Marivel.Server;

/// <summary>What the server's paths work with.</summary>
internal static class Services
{
    /// <summary>PostgreSQL takes a hundred connections, and each server would open as many. Whoever names another number has the last word.</summary>
    private const string LeavesRoom = "Maximum Pool Size=20;";

    public static void AddStorage(IServiceCollection services, ServerSettings settings)
    {
        if (settings.Database is null)
            services.AddDbContextPool<Database, SqliteDatabase>(
                options => options.UseSqlite(new SqliteConnectionStringBuilder { DataSource = Path.Combine(settings.Folder, "cloud.db") }.ConnectionString));
        else
            services.AddDbContextPool<Database, PostgresDatabase>(options => options.UseNpgsql(LeavesRoom + settings.Database));
        services.AddDataProtection()
            .SetApplicationName("Marivel")
            .PersistKeysToDbContext<Database>()
            .ProtectKeysWithCertificate(SharedKeys.Wrapping(settings));
        services.AddHealthChecks().AddDbContextCheck<Database>();
    }

    public static void AddAccounts(IServiceCollection services)
    {
        // Who plays once a year is still at home.
        services.AddAuthentication(IdentityConstants.BearerScheme)
            .AddBearerToken(IdentityConstants.BearerScheme, static options => options.RefreshTokenExpiration = TimeSpan.FromDays(400));
        services.AddIdentityCore<Account>(static options =>
        {
            options.Password = new PasswordOptions { RequiredLength = 8, RequireDigit = false, RequireLowercase = false, RequireUppercase = false, RequireNonAlphanumeric = false };
            options.Lockout = new LockoutOptions { MaxFailedAccessAttempts = 10, DefaultLockoutTimeSpan = TimeSpan.FromMinutes(5) };
        }).AddEntityFrameworkStores<Database>().AddSignInManager().AddDefaultTokenProviders();
        services.Configure<PasswordHasherOptions>(static options => options.IterationCount = 210_000);
        services.Configure<DataProtectionTokenProviderOptions>(static options => options.TokenLifespan = LetterCarrier.KeysHold);
        services.AddScoped<Caller>().AddScoped<AccountBook>().AddScoped<Guests>().AddScoped<ResetLetters>().AddSingleton<Providers>().AddSingleton<LetterCarrier>();
    }

    public static void AddHomes(IServiceCollection services)
    {
        services.AddGraphQL(static graph => graph
            // A save is JSON in JSON: escaping each quotation mark for web pages would make it several times as long.
            .AddSystemTextJson(static options => options.Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping)
            .AddAutoSchema<Query>(static schema => schema.WithMutation<Mutation>()));
        services.AddSingleton<PackedHome.Text>().AddSingleton<WaitingRoom>().AddSingleton<WritingTurn>().AddScoped<HomeShelf>().AddHostedService<HomeRounds>();
    }

    public static void AddCodes(IServiceCollection services)
    {
        services.AddSingleton(typeof(Authored<>)).AddScoped<GiftCounter>().AddScoped<TesterDesk>();
        // Testers send whole homes.
        services.Configure<FormOptions>(static options => options.ValueLengthLimit = HomeTurns.LongestHome);
    }
}
