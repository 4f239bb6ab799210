using Marivel.Game.House;
using Marivel.Game.Items;
using static Marivel.Game.Items.UserInventoryController;

namespace Marivel.Tests.Items;

public sealed class StockTests
{
    private static readonly Guid piece = Guid.Parse("268a3fca-2e5c-a474-3ab5-7ae8f6cb24cf");

    public static TheoryData<string, int, int, Action, string> Operations => new()
    {
        { "receive", 5, 4, () => Piece.AddPersistent(2), "7/6" },
        { "give away", 5, 4, () => Piece.AddPersistent(-2), "3/2" },
        { "remove", 5, 5, () => RemoveFromItem(piece, 3, 0), "2/5" },
        { "remove more than there is", 1, 1, () => RemoveFromItem(piece, 3, 3), "0/0" },
        { "place", 2, 2, () => SetItemOnRoom(piece), "2/1" },
        { "place without any left", 2, 0, () => SetItemOnRoom(piece), "2/0" },
        { "take back", 2, 1, () => ReturnItemToInventory(piece), "2/2" },
        { "take back too many", 2, 2, () => ReturnItemToInventory(piece), "2/2" },
        { "restore", 3, 1, Restore, "3/3" },
        { "erase", 3, 1, () => EraseItem(piece), "" },
        { "edit without saving", 2, 2, () => Edit(() => SetEditItemOnRoom(piece)), "2/2" },
        { "edit and save", 2, 2, () => Edit(() => SetEditItemOnRoom(piece), SaveFromEdit), "2/1" },
        { "sell more than there is", 3, 2, () => Edit(() => RemoveFromEditItemTotal(piece, 5), SaveFromEdit), "0/0" },
        { "sell one", 3, 3, () => Edit(() => RemoveFromEditItemTotal(piece, 1), SaveFromEdit), "2/2" },
        { "sell one of few left", 3, 1, () => Edit(() => RemoveFromEditItemTotal(piece, 1), SaveFromEdit), "2/1" },
        { "receive while editing", 2, 1, () => Edit(() => Piece.AddPersistent(1), SaveFromEdit), "3/2" },
        { "refund while editing", 2, 1, () => Edit(() => Refund(piece), SaveFromEdit), "2/2" },
    };

    [Theory]
    [MemberData(nameof(Operations), DisableDiscoveryEnumeration = true)]
    public void Stock_follows_and_is_saved(string name, int total, int left, Action change, string result)
    {
        Assert.NotEmpty(name);
        using var play = new Play();
        play.Do(() => Own(total, left));
        play.Do(change);
        play.Do(Init);
        Assert.Equal(result, play.Ask(() => GetItem(piece) is { } item ? $"{item.Total}/{item.Left}" : ""));
        Assert.True(play.Ask(() => Piece.GetUnitsFromSaveManager() == (GetItem(piece)?.Total ?? 0)));
    }

    [Fact]
    public void A_saved_text_keeps_its_form_and_of_equal_pieces_the_first()
    {
        using var play = new Play();
        play.Do(() =>
            Saved = """{"items":[{"itemId":7,"total":2,"left":1,"serializableId":"268a3fca-2e5c-a474-3ab5-7ae8f6cb24cf"},{"itemId":0,"total":9,"left":9,"serializableId":"268a3fca-2e5c-a474-3ab5-7ae8f6cb24cf"},{"total":1,"serializableId":""}]}""");
        play.Do(() => SetItemOnRoom(piece));
        Assert.Equal(
            """{"items":[{"itemId":7,"total":2,"left":0,"serializableId":"268a3fca-2e5c-a474-3ab5-7ae8f6cb24cf"},{"itemId":0,"total":1,"left":0,"serializableId":"00000000-0000-0000-0000-000000000000"}]}""",
            play.Ask(() => Saved));
    }

    [Fact]
    public void An_unreadable_stock_is_set_aside_and_counted_anew()
    {
        using var play = new Play();
        play.Do(() =>
        {
            Own(3, 1);
            MarivelGameManager.RoomSavedData = new NRoomsData { Layouts = [new NRoomLayout { Placeables = [new SavedPlaceableData { PlaceableGUID = $"{piece:N}" }] }] };
            Saved = "{broken";
            Init();
        });
        Assert.Equal("3/2", play.Ask(() => $"{GetItem(piece)?.Total}/{GetItem(piece)?.Left}"));
        Assert.Equal("{broken", play.Ask(() => Device.Current.Preferences.GetText("Unreadable_User_UserInventory")));
        Assert.Contains(play.Errors, static text => text.Contains("User:UserInventory"));
    }

    [Fact]
    public void Saving_a_copy_that_was_never_begun_leaves_the_stock_alone()
    {
        using var play = new Play();
        play.Do(() => Own(2, 1));
        play.Do(SaveFromEdit);
        Assert.Equal(1, play.Ask(GetInventoryCount));
    }

    private static InventoryItemBase Piece => InventoriesRecord.GetItemFromGUID(piece)!;

    private static string Saved
    {
        get => SaveManager.GetPersistentVariable("User", "UserInventory", "");
        set => SaveManager.SetPersistentVariable("User", "UserInventory", value);
    }

    private static void Own(int total, int left)
    {
        Piece.AddPersistent(total);
        ModifyItem(piece, total, left);
    }

    private static void Edit(params Action[] steps)
    {
        BeginEditInventory();
        foreach (var step in steps)
            step();
    }
}
