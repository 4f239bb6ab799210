using Marivel.Game.Items;
using Marivel.Host;
using Marivel.Look;
using Marivel.Look.Drawing;
using Marivel.Look.Recipes;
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
        using var visit = new Run(device, () => { }).Enter();
        string[] faults = [.. DataCheck.All()];
        foreach (var fault in faults)
            Console.WriteLine(fault);
        Console.WriteLine($"{faults.Length} faults.");
        return Math.Min(1, faults.Length);
    }

    /// <summary>Furniture that has no recipe, or was baked in another size.</summary>
    public static IEnumerable<string> RecipeFaults()
    {
        var recipes = Catalogue.Sets.AsParallel().SelectMany(set => set.Pieces()).DistinctBy(piece => piece.Name).ToDictionary(piece => piece.Name);
        var surfaces = Catalogue.Wallpapers.Select(paper => paper.Name).Concat(Catalogue.Floors.Select(floor => floor.Name)).ToHashSet();
        foreach (var item in WispItemsDatabase.GetAllItems().Where(item => item.ID != PlaceableItemData.AnywhereOnTheFloor))
        {
            if (item is MaterialItemData ? !surfaces.Contains(item.DataName) : !recipes.ContainsKey(item.DataName))
                yield return $"{item} has no recipe.";
            else if (item is PlaceableItemData piece && piece.Size != SizeOf(recipes[item.DataName]))
                yield return $"{item} takes {SizeOf(recipes[item.DataName])} now: bake it.";
        }
    }

    /// <summary>Pictures that are named but not there, and things that were never baked.</summary>
    public static IEnumerable<string> PictureFaults()
    {
        var folder = Assets.File("pictures");
        var things = PictureIndex.Read(Path.Combine(folder, "index.json"));
        foreach (var thing in things)
        {
            foreach (var picture in thing.Pictures.Where(picture => !File.Exists(Path.Combine(folder, thing.Folder, picture.Name + ".webp"))))
                yield return $"The picture '{picture.Name}' of '{thing.Name}' is missing: bake it.";
        }
        foreach (var job in Jobs.All().ExceptBy(things.Select(thing => thing.Name), job => job.Name))
            yield return $"'{job.Name}' has no pictures: bake it.";
    }

    internal sealed class RecipeCheck() : DataCheck(RecipeFaults);

    internal sealed class PictureCheck() : DataCheck(PictureFaults);

    private static Cell SizeOf(Model piece) => new(Cells.Of(piece).X, Cells.Of(piece).Y);

    private sealed class Clock : DeviceClock
    {
        public override DateTime Now => DateTime.Now;

        public override TimeSpan UtcOffset => TimeSpan.Zero;

        public override double Seconds => 0;
    }
}
