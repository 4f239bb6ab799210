using Marivel.Server.Codes;
using Marivel.Server.Homes;
using Marivel.Server.Safety;
using Marivel.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Marivel.Server.Testers;

/// <summary>What testers get and exchange.</summary>
internal sealed class TesterPaths : IPaths
{
    /// <summary>The device and its token stand before what is long.</summary>
    private const int LongestProof = 4_000;

    public void Map(IEndpointRouteBuilder routes)
    {
        var paths = routes.MapGroup("/api/survey/public");
        paths.MapPost("/Redeem", Redeem);
        var verified = paths.MapGroup("").Guarded(RefuseStrangers).ForHomes();
        verified.MapPost("/AddMacro", AddMacro);
        verified.MapPost("/GetMacro", GetMacro);
        verified.MapPost("/AddSnapshot", AddSnapshot);
        verified.MapPost("/GetSnapshot", GetSnapshot);
    }

    private static async Task<IResult?> RefuseStrangers(HttpContext context) =>
        await context.RequestServices.GetRequiredService<TesterDesk>().Knows(await context.PeekForm(LongestProof))
            ? null
            : Results.Ok(new { success = 0, reply = "This device is not verified" });

    private static async Task<IResult> Redeem(HttpContext context, TesterDesk desk, Authored<JsonCheat> cheats)
    {
        var form = await context.ReadForm();
        return cheats.Find($"{form["key"]}") is { } cheat && TesterDesk.IsOurs(form) && (cheat.ForAll || await desk.Knows(form))
            ? Results.Ok(new { success = 1, reply = "", message = new[] { new { json = cheat.Fill($"{form["parameters"]}") } } })
            : Results.Ok(new { success = 0, reply = "", message = Array.Empty<object>() });
    }

    private static async Task<IResult> AddMacro(HttpContext context, TesterDesk desk, Database database)
    {
        var form = await context.ReadForm();
        var macro = new Macro { DeviceId = desk.Device };
        macro.Take(form);
        database.Add(macro);
        await database.SaveChangesAsync();
        return Results.Ok(new { success = 1, message = new { idMacro = macro.Id } });
    }

    private static async Task<IResult> GetMacro(HttpContext context, Database database)
    {
        var form = await context.ReadForm();
        if (!int.TryParse(form["idMacro"], out var id) || await database.Set<Macro>().FindAsync(id) is not { } macro)
            return Results.Ok(new { success = 0, reply = "Unknown" });
        var device = (await database.Set<TestersDevice>().FindAsync(macro.DeviceId))!;
        return Results.Ok(new
        {
            success = 1,
            message = new
            {
                idMacro = macro.Id,
                name = macro.Name,
                description = macro.Description,
                device = new { device.OS, resH = device.ResH, resW = device.ResW, framerate = device.Framerate, aspect = device.Aspect },
                version = macro.Version,
                creationTime = macro.CreationTime,
                macro = Packed.Unpack(macro.Content),
            },
        });
    }

    private static async Task<IResult> AddSnapshot(HttpContext context, TesterDesk desk, Database database)
    {
        var form = await context.ReadForm();
        if (form.ContainsKey("idSnapshot"))
            return await Update(form, database) ? Results.Ok(new { success = 1, reply = "Update ok" }) : Results.Ok(new { success = 0, reply = "Update failed" });
        var snapshot = new Snapshot { DeviceId = desk.Device };
        snapshot.Take(form);
        database.Add(snapshot);
        await database.SaveChangesAsync();
        return Results.Ok(new { success = 1, message = new { idSnapshot = snapshot.Number } });
    }

    private static async Task<bool> Update(IFormCollection form, Database database)
    {
        if (await database.Set<Snapshot>().FindAsync(Snapshot.IdOf($"{form["idSnapshot"]}")) is not { } snapshot)
            return false;
        snapshot.Take(form);
        await database.SaveChangesAsync();
        return true;
    }

    private static async Task<IResult> GetSnapshot(HttpContext context, Database database)
    {
        var form = await context.ReadForm();
        if (await database.Set<Snapshot>().FindAsync(Snapshot.IdOf($"{form["idSnapshot"]}")) is not { } snapshot)
            return Results.Ok(new { success = 0, reply = "Unknown" });
        var device = (await database.Set<TestersDevice>().FindAsync(snapshot.DeviceId))!;
        return Results.Ok(new
        {
            success = 1,
            message = new
            {
                idSnapshot = snapshot.Number,
                idGame = int.Parse(ThisGame.Id, System.Globalization.CultureInfo.InvariantCulture),
                name = snapshot.Name,
                description = snapshot.Description,
                deviceDescription = device.Description,
                device.OS,
                version = snapshot.Version,
                creationTime = snapshot.CreationTime,
                json = Packed.Unpack(snapshot.Content),
            },
        });
    }
}
