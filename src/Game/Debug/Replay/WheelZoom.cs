namespace Marivel.Game.Debug;

/// <summary>Makes one pinch of many turns of the wheel over the house.</summary>
internal sealed class WheelZoom
{
    private const double Pause = 0.3;

    /// <summary>How far apart the fingers are when they are closest, in reference units.</summary>
    private const float Near = 30;

    private readonly Note note;
    private Vector2 place;
    private float factor = 1;
    private double turned;

    public WheelZoom(Note note) => this.note = note;

    public bool HasStopped => factor != 1 && Time.Seconds - turned > Pause;

    public void Turn(Pinch pinch)
    {
        if (factor == 1)
            place = pinch.Middle;
        factor *= pinch.Factor;
        turned = Time.Seconds;
    }

    public void Finish()
    {
        if (factor == 1)
            return;
        var (from, to) = factor > 1 ? (Near, Near * factor) : (Near / factor, Near);
        factor = 1;
        note("Pinch", At(-from / 2), At(-to / 2), At(from / 2), At(to / 2));

        Vector2 At(float aside) => Screen.ToTouch(place + new Vector2(aside, 0));
    }
}
