using System.Data.Common;
using System.Net.Sockets;
using Microsoft.AspNetCore.DataProtection;
using Microsoft.EntityFrameworkCore;
using Microsoft.EntityFrameworkCore.Infrastructure;
using Microsoft.EntityFrameworkCore.Storage;
using Npgsql;

namespace Marivel.Server.Storage;

/// <summary>Makes the tables and the keys that are missing, before anybody asks.</summary>
internal static class Preparation
{
    /// <summary>Any number that nobody else uses in the database.</summary>
    private const int Turn = 7443;

    /// <summary>A database that starts with its machine may need a moment longer than the server.</summary>
    private const int Tries = 6;

    private static readonly TimeSpan pause = TimeSpan.FromSeconds(2);

    /// <summary>Large tables take their time, and other servers wait for that.</summary>
    private static readonly TimeSpan longestStep = TimeSpan.FromMinutes(10);

    public static async Task Run(IServiceProvider services, ServerSettings settings)
    {
        try
        {
            await using var scope = services.CreateAsyncScope();
            var database = scope.ServiceProvider.GetRequiredService<Database>().Database;
            database.SetCommandTimeout(longestStep);
            if (settings.Database is null)
                await PrepareFile(database);
            else
                await PrepareInTurn(database, services);
        }
        catch (Exception failure) when (CauseOf(failure) is { } cause)
        {
            throw new Refusal($"The database can't be used: {cause.Message}");
        }
    }

    /// <summary>Who was killed here before has left the mark by which others wait; in a file there are no others.</summary>
    private static async Task PrepareFile(DatabaseFacade database)
    {
        if (await database.GetService<IRelationalDatabaseCreator>().ExistsAsync())
            await database.ExecuteSqlAsync($"DROP TABLE IF EXISTS \"__EFMigrationsLock\"");
        await database.MigrateAsync();
    }

    /// <summary>Servers that begin together would make the same tables, and keys that the other one doesn't know.</summary>
    private static async Task PrepareInTurn(DatabaseFacade database, IServiceProvider services)
    {
        await Find(database);
        await database.OpenConnectionAsync();
        await database.ExecuteSqlAsync($"SELECT pg_advisory_lock({Turn})");
        await database.MigrateAsync();
        SharedKeys.Check(services);
        SharedKeys.MakeFirst(services);
        await database.ExecuteSqlAsync($"SELECT pg_advisory_unlock({Turn})");
    }

    private static async Task Find(DatabaseFacade database)
    {
        var creator = database.GetService<IRelationalDatabaseCreator>();
        for (var tries = 1; ; tries++)
        {
            try
            {
                if (!await creator.ExistsAsync())
                    await creator.CreateAsync();
                return;
            }
            catch (PostgresException failure) when (failure.SqlState is PostgresErrorCodes.DuplicateDatabase or PostgresErrorCodes.UniqueViolation)
            {
                // Another server was faster.
                return;
            }
            catch (Exception failure) when (tries < Tries && CauseOf(failure) is SocketException or NpgsqlException { IsTransient: true })
            {
                await Task.Delay(pause);
            }
        }
    }

    /// <summary>Also of a setting that isn't written as the database wants it.</summary>
    private static Exception? CauseOf(Exception failure) =>
        failure is DbException or SocketException or ArgumentException ? failure : failure.InnerException is { } inner ? CauseOf(inner) : null;
}
