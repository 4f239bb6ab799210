namespace Marivel.Game.Minigames;

/// <summary>How late the player's presses usually are: hands take their time, and not every device tells how long its sound takes to the ear.</summary>
/// <remarks>It is taken off each press and never moves the notes, or eye and ear would chase each other.</remarks>
internal sealed class PressDelay
{
    private const string Preference = "RhythmDelay";
    private const int Remembered = 20;
    private const float Most = 0.12f;

    private readonly Queue<float> errors;

    public PressDelay()
    {
        Seconds = Device.Current.Preferences.GetFloat(Preference);
        errors = new Queue<float>(Enumerable.Repeat(Seconds, Remembered));
    }

    public float Seconds { get; private set; }

    /// <param name="error">How far a press was from its note.</param>
    public void Learn(float error)
    {
        errors.Dequeue();
        errors.Enqueue(error);
        Seconds = Math.Clamp(errors.Order().ElementAt(Remembered / 2), -Most, Most);
    }

    public void Keep() => Device.Current.Preferences.Set(Preference, Seconds);
}
