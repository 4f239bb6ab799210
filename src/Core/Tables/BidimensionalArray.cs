/*
 * Holds the table as one flat array, row after row, beside the arrays of its keys. The indexer
 * searches those keys for their places and turns them into one position in the flat array, while
 * the row and column methods and the walk go by place and hand out new arrays. Callers must give
 * as many values as rows times columns.
 */
using System.Text.Json.Serialization;

namespace Marivel.Core;

/// <summary>A table of values by row key and column key; walking it gives the rows.</summary>
/// <param name="innerList">All values, row by row.</param>
[method: JsonConstructor]
public sealed class BidimensionalArray<T, TRow, TColumn>(T[] innerList, TRow[] rows, TColumn[] columns)
{
    public T[] InnerList { get; } = innerList;

    public TRow[] Rows { get; } = rows;

    public TColumn[] Columns { get; } = columns;

    public int Length => InnerList.Length;

    public int Rank { get; } = 2;

    public T this[TRow row, TColumn column]
    {
        get => InnerList[Index(row, column)];
        set => InnerList[Index(row, column)] = value;
    }

    public static implicit operator T[,](BidimensionalArray<T, TRow, TColumn> table)
    {
        var values = new T[table.Rows.Length, table.Columns.Length];
        // With 3 columns, value 7 goes to row 2, column 1. Without columns the loop never runs, so
        // nothing is divided by zero.
        for (var index = 0; index < values.Length; index++)
            values[index / table.Columns.Length, index % table.Columns.Length] = table.InnerList[index];
        return values;
    }

    /// <param name="row">A place from 0, not a key.</param>
    public T[] GetRowValues(int row) => InnerList.AsSpan(Checked(row, Rows.Length) * Columns.Length, Columns.Length).ToArray();

    /// <param name="column">A place from 0, not a key.</param>
    public T[] GetColumnValues(int column)
    {
        // Without this, column 3 of a table with 3 columns would read the first value of the next
        // row.
        Checked(column, Columns.Length);
        return [.. Rows.Select((_, row) => InnerList[row * Columns.Length + column])];
    }

    /// <param name="dimension">0 for rows, 1 for columns.</param>
    public int GetLength(int dimension) => dimension switch
    {
        0 => Rows.Length,
        1 => Columns.Length,
        _ => throw new IndexOutOfRangeException("Dimention was out of range. Must be non-negative and less than the dimentions of the collection."),
    };

    public IEnumerator<T[]> GetEnumerator() => Enumerable.Range(0, Rows.Length).Select(GetRowValues).GetEnumerator();

    private static int Checked(int index, int count) => index >= 0 && index < count
        ? index
        : throw new IndexOutOfRangeException("Index was out of range. Must be non-negative and less than the size of the collection.");

    /// <summary>
    /// A missing key is found at -1, which Checked turns into an exception; of equal keys the first
    /// counts.
    /// </summary>
    private int Index(TRow row, TColumn column) =>
        Checked(Array.IndexOf(Rows, row), Rows.Length) * Columns.Length + Checked(Array.IndexOf(Columns, column), Columns.Length);
}
