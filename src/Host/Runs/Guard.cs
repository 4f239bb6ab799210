namespace Marivel.Host;

/// <summary>Calls into the game so that one failure is logged and the frame goes on.</summary>
public static class Guard
{
    public static void Call(Action action)
    {
        try
        {
            action();
        }
        catch (Exception failure)
        {
            Log.Error(failure);
        }
    }

    public static void Call<T>(Action<T> action, T value)
    {
        try
        {
            action(value);
        }
        catch (Exception failure)
        {
            Log.Error(failure);
        }
    }
}
