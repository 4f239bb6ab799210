using Marivel.Game;
using Marivel.Host;
using Marivel.Look;
using Marivel.Studio.Bake;

namespace Marivel.Studio;

/// <summary>Looks through the authored data for what the game would pass over in silence.</summary>
public static class Check
{
    public static int Run()
    {
        var device = new Device
        {
            Clock = new Clock(),
            Preferences = new Preferences(),
            DataFolder = Path.GetTempPath(),
            AssetFolder = Data.Folder,
            Desktop = new Desktop(),
            Id = "studio",
        };
        // Most checks live in the game. They are only found if something here names it.
        GC.KeepAlive(typeof(MarivelProgram));
        using var visit = new Run(device, () => { }).Enter();
        string[] faults = [.. DataCheck.All(), .. BakeFaults()];
        foreach (var fault in faults)
            Console.WriteLine(fault);
        Console.WriteLine($"{faults.Length} faults.");
        return Math.Min(1, faults.Length);
    }

    /// <summary>Recipes that were never baked, or in another size. The game's own checks know nothing of recipes, which take seconds to build.</summary>
    private static IEnumerable<string> BakeFaults()
    {
        var things = PictureIndex.Read(Assets.File("pictures/index.json")).ToDictionary(thing => thing.Name);
        foreach (var job in Jobs.All())
        {
            if (!things.Remove(job.Name, out var thing))
                yield return $"'{job.Name}' has no pictures: bake it.";
            else if (job.Piece is { } piece && thing.Cells is not null && (thing.Cells[0], thing.Cells[1]) != Cells.Of(piece))
                yield return $"'{job.Name}' has another size now: bake it.";
        }
        foreach (var old in things.Keys)
            yield return $"'{old}' has no recipe any more.";
    }

    private sealed class Clock : DeviceClock
    {
        public override DateTime Now => DateTime.Now;

        public override TimeSpan UtcOffset => TimeSpan.Zero;

        public override double Seconds => 0;
    }
}
