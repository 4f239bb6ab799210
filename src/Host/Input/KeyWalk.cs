namespace Marivel.Host;

/// <summary>The keyboard's way through a screen: Tab goes from control to control and the arrows to the next one on their side; Enter and Space use the one reached.</summary>
internal static class KeyWalk
{
    /// <summary>How much farther away something seems that doesn't lie straight ahead.</summary>
    private const float Aside = 3;

    /// <summary>Where the arrows set off. Whoever would pay with Enter stands there already, and finds the way to the no beside it.</summary>
    private static Piece? Start => Aim(Key.Enter) is { Costs: true } yes ? yes : Screen.Focus as Piece;

    /// <returns>Whether it led to another control.</returns>
    public static bool Take(KeyStroke stroke)
    {
        var before = Screen.Focus;
        if (stroke.Key == Key.Tab)
            Go(back: stroke.Shift);
        else if (Way(stroke.Key) is { } way && Start is { } from)
            Go(from, way);
        return Screen.Focus != before;
    }

    /// <summary>What the key presses. A button that was switched off under the player's hand keeps Enter from pressing another one.</summary>
    public static Button? Aim(Key key)
    {
        if (key is Key.Enter or Key.Space && Screen.Focus is Button { IsUncovered: true } button)
            return button.IsInteractable ? button : null;
        return key == Key.Enter ? Scenes.FindAll<Button>().Find(static each => each.TakesEnter && each.IsInReach) : null;
    }

    /// <summary>Page by page, or to either end, through the longest list that lies open.</summary>
    /// <returns>Whether the key is one for that, and there is such a list.</returns>
    public static bool Roll(Key key)
    {
        if (key is not (Key.PageUp or Key.PageDown or Key.Home or Key.End))
            return false;
        var list = Scenes.FindAll<ScrollList>().FindAll(static each => each is { Across: false, IsInReach: true }).MaxBy(static each => each.Offset + each.Rest);
        list?.Turn(key);
        return list is not null;
    }

    private static List<Piece> Stops()
    {
        Screen.Focus?.FindAbove<ScrollList>()?.Arrive();
        return Scenes.FindAll<Piece>().FindAll(static each => each.TakesKeys && each.IsInReach);
    }

    private static void Go(bool back)
    {
        var stops = Stops();
        if (back)
            stops.Reverse();
        if (stops.Count > 0)
            Reach(stops[(stops.IndexOf((Screen.Focus as Piece)!) + 1) % stops.Count]);
    }

    private static void Go(Piece from, Vector2 way)
    {
        // Lists may move for it.
        var stops = Stops();
        var here = Middle(from);
        var ahead = stops.FindAll(each => each != from && Vector2.Dot(Middle(each) - here, way) > 1);
        Reach(ahead.MinBy(each =>
        {
            var (distance, along) = (Middle(each) - here, Vector2.Dot(Middle(each) - here, way));
            return along + Aside * (distance - along * way).Length();
        }) ?? from);
    }

    /// <summary>What a list still hides comes into view on the way to it.</summary>
    private static void Reach(Piece piece)
    {
        Screen.Focus = piece;
        piece.FindAbove<ScrollList>()?.ScrollTo(piece);
    }

    private static Vector2? Way(Key key) => key switch
    {
        Key.Left => -Vector2.UnitX,
        Key.Right => Vector2.UnitX,
        Key.Up => -Vector2.UnitY,
        Key.Down => Vector2.UnitY,
        _ => null,
    };

    private static Vector2 Middle(Piece piece) => new(piece.OnScreen.MidX, piece.OnScreen.MidY);
}
