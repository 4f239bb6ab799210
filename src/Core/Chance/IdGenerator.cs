namespace Marivel.Core;

/// <summary>Makes ids that nothing else has.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public static class IdGenerator
{
    public static Guid Generate() => Guid.NewGuid();

    /// <summary>With the number's sign.</summary>
    public static int LastDigit(int number) => number % 10;
}
