using Marivel.Host;
using Marivel.Look.Rig;

namespace Marivel.Look;

/// <summary>Where somebody looks, as seen on the screen.</summary>
public enum Facing
{
    FrontRight = 10,
    BackRight = 20,
    FrontLeft = 30,
    BackLeft = 40,
}

public static class Facings
{
    /// <summary>The way one reads.</summary>
    public static Facing Onwards => Screen.RightToLeft ? Facing.FrontLeft : Facing.FrontRight;

    /// <summary>Against the way one reads.</summary>
    public static Facing Returning => Screen.RightToLeft ? Facing.FrontRight : Facing.FrontLeft;

    /// <summary>How people sit on furniture in one of its views.</summary>
    public static Facing Of(int view) => view switch { 0 => Facing.FrontLeft, 1 => Facing.BackLeft, 2 => Facing.BackRight, _ => Facing.FrontRight };

    internal static Side Side(this Facing facing) => facing is Facing.FrontRight or Facing.FrontLeft ? Rig.Side.Front : Rig.Side.Back;

    internal static bool IsMirrored(this Facing facing) => facing is Facing.FrontLeft or Facing.BackLeft;
}
