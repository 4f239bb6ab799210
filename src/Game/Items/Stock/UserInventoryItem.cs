using System.Text.Json.Serialization;

namespace Marivel.Game.Items;

/// <summary>How many of a piece of furniture the player owns.</summary>
public sealed class UserInventoryItem
{
    public UserInventoryItem()
    {
    }

    public UserInventoryItem(Guid id, int total, int left)
    {
        GUID = id;
        Total = total;
        Left = left;
    }

    /// <summary>Comes from earlier saves and goes back as it is.</summary>
    public int ItemId { get; init; }

    public int Total { get; set; }

    /// <summary>How many of them stand in no room.</summary>
    public int Left { get; set; }

    /// <summary>The piece's id in lower case with hyphens.</summary>
    public string SerializableId { get; set => field = value == "" ? Guid.Empty.ToString() : value; } = Guid.Empty.ToString();

    [JsonIgnore]
    public Guid GUID
    {
        get => Guid.TryParse(SerializableId, out var id) ? id : Guid.Empty;
        set => SerializableId = value.ToString();
    }

    /// <summary>Whether one was left to be put into a room.</summary>
    internal bool TryPlace()
    {
        if (Left < 1)
            return false;
        Left--;
        return true;
    }

    /// <summary>Whether one came back from a room.</summary>
    /// <param name="owned">No more than these can be left.</param>
    internal bool TryReturn(int owned)
    {
        if (Left + 1 > owned)
            return false;
        Left++;
        return true;
    }
}

/// <summary>The furniture stock as it is saved.</summary>
public sealed class UserInventoryData
{
    public List<UserInventoryItem> Items { get; init; } = [];
}
