/*
 * Makes new random ids and reads last digits: -17 gives -7.
 */
namespace Marivel.Game.Core;

public static class IdGenerator
{
    public static Guid Generate() => Guid.NewGuid();

    /// <summary>With the number's sign.</summary>
    public static int LastDigit(int number) => number % 10;
}
