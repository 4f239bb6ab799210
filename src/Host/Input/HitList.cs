namespace Marivel.Host;

/// <summary>Finds what lies under a point of the screen, topmost first.</summary>
internal static class HitList
{
    public static void Find(Vector2 screen, List<Visual> into)
    {
        into.Clear();
        var world = Pointer.ToWorld(screen);
        var canvases = Run.Current.Stage.Systems.Interface.Canvases;
        for (var i = canvases.Count - 1; i >= 0; i--)
            Collect(canvases[i], world, into);
    }

    private static void Collect(SceneObject each, Vector2 world, List<Visual> into)
    {
        if (!each.IsActive || !each.IsAlive || each is Control { BlocksTouches: false })
            return;
        var point = Matrix3x2.Invert(each.World, out var inverse) ? Vector2.Transform(world, inverse) : new(float.NaN);
        if (each is Control { ClipsChildren: true } && each is Visual frame && !frame.Covers(point))
            return;
        for (var i = each.Children.Count - 1; i >= 0; i--)
            Collect(each.Children[i], world, into);
        if (each is Visual { Touchable: true } visual && visual.Covers(point))
            into.Add(visual);
    }
}
