namespace Marivel.Host;

/// <summary>The keyboard's way through a screen: Tab goes from control to control, Enter and Space use the one reached.</summary>
internal static class KeyWalk
{
    public static void Take(KeyStroke stroke)
    {
        if (stroke.Key == Key.Tab)
            Go(back: stroke.Shift);
        else if (stroke.Key is Key.Enter or Key.Space && Screen.Focus is Button button && CanReach(button))
            button.Tap();
    }

    private static void Go(bool back)
    {
        var stops = Scenes.FindAll<Piece>().FindAll(static each => each.TakesKeys && CanReach(each));
        if (back)
            stops.Reverse();
        if (stops.Count > 0)
            Screen.Focus = stops[(stops.IndexOf((Screen.Focus as Piece)!) + 1) % stops.Count];
    }

    /// <summary>Whether the pointer could use it too.</summary>
    private static bool CanReach(Piece piece)
    {
        var area = piece.OnScreen;
        return piece.IsInteractable && Pointer.Under(new(area.MidX, area.MidY)) is [var top, ..] && (top == piece || top.IsBelow(piece));
    }
}
