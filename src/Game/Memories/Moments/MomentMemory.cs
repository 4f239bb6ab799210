using System.Globalization;
using Marivel.Game.Items;
using static Marivel.Core.PersistentTypeData;

namespace Marivel.Game.Memories;

/// <summary>A moment that the game arranged. Its picture shows the couple as they were dressed on that day.</summary>
public sealed class MomentMemory(InventoryItemBase item) : Memory
{
    private readonly PersistentVariable<string> date = PersistentVariable.Of("Moments", DateOf(item), "");
    private readonly PersistentVariable<string> caption = PersistentVariable.Of("Moments", CaptionOf(item), "");

    /// <summary>The kinds of items that are ready-made memories.</summary>
    public static IReadOnlyList<eInventoryType> Types { get; } = [eInventoryType.StandardMomentsDay, eInventoryType.TutorialMoments];

    public InventoryItemBase Item => item;

    public override string File => Key;

    public override DateTime Date => DateText.Read(date.Value);

    public override string Caption { get => caption.Value; set => caption.Value = value; }

    public override float Shape => MomentCapture.Shape;

    public override string Suggestion => L($"Moment_{item.ObjectName}");

    public CustomizedMomentData? Arrangement => Assets.Load<CustomizedMomentData>(CustomizedMomentData.Folder + item.ObjectName);

    private string Key => $"SYSTEM_PICTURE_CUSTOMMOMENT_{item.ObjectName}_{Date.ToString(CultureInfo.InvariantCulture)}";

    /// <summary>It happens now. What it was before stays in the album as a photo.</summary>
    public void Renew()
    {
        if (date.Value != "")
            MarivelGameManager.AddPictureToSystemPicturesDataList(new SystemPictureData(Key, Caption, Date.ToString(CultureInfo.InvariantCulture), MomentCapture.Size.Width, MomentCapture.Size.Height));
        (date.Value, caption.Value) = (DateText.Of(NTimeManager.CurrentTime), "");
        item.AddPersistent(1);
    }

    public override void Restore()
    {
        if (Arrangement is { } arrangement)
            MarivelGameManager.Moments.Capture.CaptureMoment(arrangement, picture => { });
    }

    private static string DateOf(InventoryItemBase item) => item.VariableCompositeName + "_UNLOCKDATE";

    private static string CaptionOf(InventoryItemBase item) => item.VariableCompositeName + "_CAPTION";

    private sealed class Variables() : SaveFamily(static () =>
        from type in Types
        from item in InventoriesRecord.GetInventoryDictionary(type)?.InventoryObjects ?? []
        from name in new[] { DateOf(item), CaptionOf(item) }
        select new VariableBase("Moments", name, TypeData.String));
}
