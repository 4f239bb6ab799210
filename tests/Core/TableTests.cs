using System.Text.Json;

namespace Marivel.Tests.Core;

public sealed class TableTests
{
    [Fact]
    public void An_authored_table_is_read_by_its_keys()
    {
        const string authored = """{ "innerList": [1, 2, 3, 4, 5, 6], "rows": [10, 20, 30], "columns": ["a", "b"] }""";
        var table = JsonSerializer.Deserialize<BidimensionalArray<float, int, string>>(authored, Assets.Options)!;
        Assert.Equal(4, table[20, "b"]);
        Assert.Equal([2, 4, 6], table.GetColumnValues(1));
        Assert.Equal([5, 6], table.GetRowValues(2));
        Assert.Equal(6, ((float[,])table)[2, 1]);
        table[30, "a"] = 9;
        Assert.Equal(9, table.InnerList[4]);
        Assert.Throws<IndexOutOfRangeException>(() => table[40, "a"]);
        Assert.Throws<IndexOutOfRangeException>(() => table[10, "c"]);
        Assert.Throws<IndexOutOfRangeException>(() => table.GetColumnValues(2));
        Assert.Throws<IndexOutOfRangeException>(() => table.GetLength(2));
    }

    [Fact]
    public void A_key_that_comes_twice_in_authored_data_is_an_error()
    {
        Assert.Equal("b", JsonSerializer.Deserialize<ZellSerializableDictionary<int, string>>("""{ "1": "a", "2": "b" }""", Assets.Options)![2]);
        Assert.Throws<JsonException>(() => JsonSerializer.Deserialize<ZellSerializableDictionary<int, string>>("""{ "1": "a", "1": "b" }""", Assets.Options));
    }
}
