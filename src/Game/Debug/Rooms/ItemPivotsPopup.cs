using Marivel.Game.House;
using Marivel.Game.Items;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>The seats of the selected piece, and who has them.</summary>
internal sealed class ItemPivotsPopup : Panel
{
    private readonly Label itemNameText = Tool.Say(size: 26);
    private readonly Column members = new() { Spacing = 12 };

    public ItemPivotsPopup()
        : base("Pivots")
    {
        Skin = Workshop.Sheet;
        Padding = 20;
        Place = Place.BottomRight(24, 100);
        Width = 320;
        Active = false;
        Add(new Column { Spacing = 16, Children = { itemNameText, members } });
    }

    /// <summary>Wants somebody for a seat.</summary>
    public Signal<PlaceableItemPivotData> PivotBeingEdited { get; } = new();

    /// <summary>Wants it free.</summary>
    public Signal<PlaceableItemPivotData> PivotActivityCleared { get; } = new();

    /// <summary>Hides where nobody can sit.</summary>
    public void SetupPivots(EventRoomCreatorController room, PlaceableItemController? item)
    {
        foreach (var member in members.Children.ToArray())
            member.Destroy();
        var pivots = item?.ItemData.ActivityPivots.Where(static pivot => pivot.Type == PlaceableItemPivotType.Placeable).ToList() ?? [];
        Active = pivots.Count > 0;
        if (item is null)
            return;
        itemNameText.Text = "Pivots In " + item.ItemData.DataName;
        foreach (var pivot in pivots)
            members.Add(new ItemPivotsPopupMember(pivot, room.FindPlaced(item, pivot), () => PivotBeingEdited.Raise(pivot), () => PivotActivityCleared.Raise(pivot)));
    }
}

/// <summary>One seat.</summary>
internal sealed class ItemPivotsPopupMember : Row
{
    public ItemPivotsPopupMember(PlaceableItemPivotData pivot, PlacedActivity? placed, Action pick, Action clear)
    {
        Name = pivot.ControllerName;
        Spacing = 12;
        Items = Align.Middle;
        if (placed?.Activity.GetActivityData() is { } activity)
            Add(ActivityPreviewer.SpawnPreview(activity));
        var activityName = Tool.Key(placed?.Guest.Who ?? "None", pick);
        activityName.Name = "Pick " + pivot.ControllerName;
        activityName.Grow = 1;
        Add(new Column { Grow = 1, Spacing = 4, Children = { Tool.Note(pivot.ControllerName), activityName } });
        var clearActivityButton = Tool.Key("×", clear);
        clearActivityButton.Name = "Clear " + pivot.ControllerName;
        clearActivityButton.Interactable = placed is not null;
        Add(clearActivityButton);
    }
}
