using System.Globalization;
using Marivel.Game.Items;
using static Marivel.Core.PersistentTypeData;

namespace Marivel.Game.Memories;

/// <summary>A moment that the game arranged. Its picture shows the couple as they were dressed on that day.</summary>
public sealed class MomentMemory(InventoryItemBase item) : Memory
{
    private const string Collection = "Moments";

    private readonly PersistentVariable<string> date = PersistentVariable.Of(Collection, DateOf(item), "");
    private readonly PersistentVariable<string> caption = PersistentVariable.Of(Collection, CaptionOf(item), "");

    /// <summary>The kinds of items that are ready-made memories.</summary>
    public static IReadOnlyList<eInventoryType> Types { get; } = [eInventoryType.StandardMomentsDay, eInventoryType.TutorialMoments];

    /// <summary>Those that the player has.</summary>
    public static IEnumerable<MomentMemory> All =>
        from type in Types
        from owned in InventoriesRecord.GetInventoryDictionary(type)?.GetUnlockedItems() ?? []
        select new MomentMemory(owned);

    public InventoryItemBase Item => item;

    public override string File => KeyOf(item.ObjectName, Date);

    public override DateTime Date => DateText.Read(date.Value);

    public override string Caption { get => caption.Value; set => caption.Value = value; }

    public override float Shape => MomentCapture.Shape;

    public override string Suggestion => L($"Moment_{item.ObjectName}");

    /// <summary>The picture of something that was arranged at a moment.</summary>
    public static string KeyOf(string name, DateTime taken) => $"{SystemPicture.PictureKeyPrefix}CUSTOMMOMENT_{name}_{taken.ToString(CultureInfo.InvariantCulture)}";

    /// <summary>It happens now. What it was before stays in the album as a photo.</summary>
    public void Renew()
    {
        if (date.Value != "")
            MarivelGameManager.AddPictureToSystemPicturesDataList(
                new SystemPictureData(File, Caption, Date.ToString(CultureInfo.InvariantCulture), MomentCapture.Size.Width, MomentCapture.Size.Height));
        date.Value = DateText.Of(NTimeManager.CurrentTime);
        caption.Value = "";
        item.AddPersistent(1);
        Restore();
    }

    /// <summary>As if it had never happened, since what led to it begins anew.</summary>
    public void Forget()
    {
        date.Value = "";
        item.AddPersistent(-item.GetUnitsFromSaveManager());
    }

    /// <summary>The clothes of that day are gone: it shows those of today. Where nobody can take it now, it is taken when it is first seen.</summary>
    public override bool Restore()
    {
        if (Assets.Load<CustomizedMomentData>(CustomizedMomentData.Folder + item.ObjectName) is { } arrangement)
            One.Of<MomentsManager>()?.Capture.CaptureMoment(arrangement, File);
        return true;
    }

    private static string DateOf(InventoryItemBase item) => item.VariableCompositeName + "_UNLOCKDATE";

    private static string CaptionOf(InventoryItemBase item) => item.VariableCompositeName + "_CAPTION";

    private sealed class Variables() : SaveFamily(static () =>
        from type in Types
        from item in InventoriesRecord.GetInventoryDictionary(type)?.InventoryObjects ?? []
        from name in new[] { DateOf(item), CaptionOf(item) }
        select new VariableBase(Collection, name, TypeData.String));
}
