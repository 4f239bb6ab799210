namespace Marivel.Game;

/// <summary>Where a run of the game begins.</summary>
public static class MarivelProgram
{
    public static void Start()
    {
    }
}
