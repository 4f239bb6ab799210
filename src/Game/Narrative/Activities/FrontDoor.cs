namespace Marivel.Game.Narrative;

/// <summary>What everybody around the house leaves in view: the gift box, the mailbox and the door.</summary>
public static class FrontDoor
{
    /// <summary>How much somebody covers: to each side, and above their feet.</summary>
    private const float Shoulders = 0.35f, Tall = 1.75f;

    /// <summary>Whoever stands no further back is still in the way.</summary>
    private const float Depth = 0.1f;

    /// <summary>Where the gift box stands.</summary>
    public static Vector2 Doorstep { get; } = Outside.OnLawn(-1.05f, 3.15f);

    private static IEnumerable<(string Name, Vector2 Place, float Half)> Kept =>
    [
        ("the gift box", Doorstep, 0.5f),
        ("the door", Outside.OnLawn(0, 3.5f), 0.5f),
        .. from bits in NActivityDatabase.OfHouse.Select(static activity => activity.Tap?.Bits).OfType<BitsRow>()
           where bits.Picture == "mailbox"
           from place in bits.Places
           select ("the mailbox", Outside.OnLawn(place[0], place[1]), 0.2f),
    ];

    /// <summary>What somebody at this place would cover; null for nothing.</summary>
    public static string? HiddenFrom(Vector2 place) => Kept
        .Where(each => Math.Abs(each.Place.X - place.X) < each.Half + Shoulders && each.Place.Y - place.Y is > -Depth and < Tall)
        .Select(static each => each.Name)
        .FirstOrDefault();
}
