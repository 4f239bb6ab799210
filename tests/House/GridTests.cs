using Marivel.Game.House;
using Marivel.Game.Items;

namespace Marivel.Tests.House;

public sealed class GridTests
{
    private readonly RoomGrid grid = new(RoomGrid.House);

    [Fact]
    public void New_pieces_go_round_the_middle()
    {
        using var play = new Play();
        var chair = play.Ask(() => Piece("honey-chair"));
        Assert.Equal("3,3 3,4 4,4 4,3 4,2 3,2 2,2", string.Join(' ', Enumerable.Range(0, 7).Select(_ => Text(Put(chair).At))));
    }

    [Fact]
    public void A_bed_stands_turned_where_it_fits_in_no_other_way()
    {
        using var play = new Play();
        var bed = play.Ask(() => Piece("honey-bed"));
        Assert.Equal(0, grid.FindPlace(bed)!.Value.View);
        grid.Take(new Footprint(PlaceableType.Floor, new Cell(2, 0), new Cell(5, 7), 0));
        Assert.Equal((3, new Cell(2, 3)), (grid.FindPlace(bed)!.Value.View, grid.FindPlace(bed)!.Value.Size));
    }

    [Theory]
    [InlineData(3, 1, false)]
    [InlineData(3, 2, true)]
    [InlineData(6, 4, false)]
    public void Three_cells_stay_free_for_people(int free, int itemSize, bool isFull)
    {
        grid.Take(new Footprint(PlaceableType.Floor, default, new Cell(6, 6), 0));
        grid.Free(new Footprint(PlaceableType.Floor, default, new Cell(1, free), 0));
        Assert.Equal(isFull, grid.IsFull(itemSize));
    }

    [Fact]
    public void Wall_pieces_fill_the_left_wall_first_and_both_walls_reach_the_corner()
    {
        using var play = new Play();
        var window = play.Ask(() => Piece("honey-window"));
        var clock = play.Ask(() => Piece("honey-clock"));
        var places = Enumerable.Range(0, 6).Select(_ => Put(window)).Select(place => $"{Text(place.At)}:{place.View}");
        Assert.Equal("0,6:3 2,6:3 4,6:3 6,5:0 6,3:0 6,1:0", string.Join(' ', places));
        Assert.Equal((new Cell(6, 6), 3), (grid.FindPlace(clock)!.Value.At, Put(clock).View));
        Assert.Equal((new Cell(6, 0), 0), (grid.FindPlace(clock)!.Value.At, Put(clock).View));
        Assert.Null(grid.FindPlace(clock));

        grid.Free(Footprint.Of(window, new Cell(6, 5), 0));
        Assert.True(grid.Fits(Footprint.Of(clock, new Cell(6, 6), 0)));
        Assert.False(grid.Fits(Footprint.Of(clock, new Cell(6, 6), 3)));
    }

    [Theory]
    [InlineData("honey-sofa", 2, 3, 0, null, "2,3:1")]
    [InlineData("honey-sofa", 2, 3, 1, null, "2,3:2")]
    [InlineData("honey-sofa", 2, 3, 0, "3,3", "2,3:2")]
    [InlineData("honey-sofa", 6, 3, 0, null, "6,3:2")]
    [InlineData("honey-bed", 2, 2, 0, null, "3,2:1")]
    [InlineData("honey-table", 2, 3, 3, null, "2,3:0")]
    [InlineData("honey-window", 6, 3, 0, null, "6,3:0")]
    public void Pieces_turn_on_the_spot_or_right_round(string name, int x, int y, int view, string? taken, string result)
    {
        using var play = new Play();
        var item = play.Ask(() => Piece(name));
        if (taken is not null)
            grid.Take(new Footprint(PlaceableType.Floor, new Cell(taken[0] - '0', taken[2] - '0'), new Cell(1, 1), 0));
        var turned = grid.Turn(item, Footprint.Of(item, new Cell(x, y), view));
        Assert.Equal(result, $"{Text(turned.At)}:{turned.View}");
    }

    [Theory]
    [InlineData(false, "3,3:1")]
    [InlineData(true, "2,3:2")]
    public void A_broad_piece_turns_by_90_degrees_if_there_is_room(bool isTaken, string result)
    {
        using var play = new Play();
        var broad = play.Ask(() => Piece("honey-sofa") is var sofa ? new PlaceableItemData(sofa.ParentSet, sofa.Row) { Size = new Cell(2, 1) } : null)!;
        if (isTaken)
            grid.Take(new Footprint(PlaceableType.Floor, new Cell(3, 4), new Cell(1, 1), 0));
        var turned = grid.Turn(broad, Footprint.Of(broad, new Cell(2, 3), 0));
        Assert.Equal(result, $"{Text(turned.At)}:{turned.View}");
        Assert.Equal(isTaken ? new Cell(2, 1) : new Cell(1, 2), turned.Size);
    }

    [Theory]
    [InlineData(2, 1, "1,0")]
    [InlineData(1, 2, "0,0")]
    [InlineData(3, 1, "1,-1")]
    [InlineData(3, 2, "1,0")]
    [InlineData(3, 3, "0,0")]
    public void A_turned_piece_keeps_its_middle_and_comes_back(int x, int y, string moved)
    {
        var size = new Cell(x, y);
        Assert.Equal(moved, Text(PieceView.TurnOffset(1, size)));
        Assert.Equal(default, Enumerable.Range(0, 4).Select(view => PieceView.TurnOffset(view, size)).Aggregate((a, b) => a + b));
    }

    [Theory]
    [InlineData(PlaceableType.Floor, 0, -3, 9, "0,5")]
    [InlineData(PlaceableType.Floor, 0, 2, 2, "2,2")]
    [InlineData(PlaceableType.Wall, 0, 1, 3, "6,3")]
    [InlineData(PlaceableType.Wall, 3, 1, 3, "1,6")]
    public void A_held_piece_stays_in_the_room(PlaceableType layer, int view, int x, int y, string result)
    {
        var size = PieceView.SizeIn(view, new Cell(1, 2));
        Assert.Equal(result, Text(grid.Follow(new Footprint(layer, default, size, view), new Cell(x, y)).At));
    }

    [Fact]
    public void Free_cells_come_column_by_column_and_neighbours_among_them()
    {
        grid.Take(new Footprint(PlaceableType.Floor, new Cell(0, 0), new Cell(1, 1), 0));
        var free = grid.GetRandomEmptyTiles(new Random(1));
        Assert.Equal((48, 7), (free.Distinct().Count(), free.Take(7).Concat(free.TakeLast(7)).Select(cell => cell.X).Count(x => x == free[0].X)));
        Assert.Equal(new Cell(1, 0), grid.FindNeighbour(default, free));
        Assert.Null(grid.FindNeighbour(default, []));
    }

    private static PlaceableItemData Piece(string name) => (PlaceableItemData)WispItemsDatabase.GetItemByName(name)!;

    private static string Text(Cell cell) => $"{cell.X},{cell.Y}";

    private Footprint Put(PlaceableItemData item)
    {
        var place = grid.FindPlace(item)!.Value;
        grid.Take(place);
        return place;
    }
}
