namespace Marivel.Host;

/// <summary>Puts all that can be seen in its order, draws it, and answers what lies under a point.</summary>
internal sealed class Renderer
{
    private static readonly SKPaint keepInside = new() { BlendMode = SKBlendMode.DstIn };
    private static readonly SKPaint keepOutside = new() { BlendMode = SKBlendMode.DstOut };
    private readonly SKPaint fading = new();
    private readonly Atlas atlas;
    private readonly Pen pen;
    private readonly CanvasSheet sheet = new();
    private readonly LastPicture last;
    private readonly DrawOrder all = new();
    private DrawOrder? masks;
    private Matrix3x2? screen;
    private Camera? main;
    private Vector2 window;

    // Those drawn one after the other often have the same parent.
    private SceneObject? parent;
    private Matrix3x2 around;

    public Renderer(Atlas atlas)
    {
        this.atlas = atlas;
        pen = new Pen(atlas);
        last = new LastPicture(DrawWindow);
    }

    public Camera Main
    {
        get => main is { IsAlive: true } ? main : main = new Camera();
        set => main = value;
    }

    public List<DebugLine> Lines { get; } = [];

    /// <summary>Whether the last picture showed something that moves by itself.</summary>
    public bool IsMoving => pen.ShowsMotion;

    /// <summary>Grows whenever something is added or removed.</summary>
    public int Version { get; private set; } = 1;

    /// <summary>Something was added or removed.</summary>
    public void Forget() => Version++;

    /// <summary>An object was given another layer or order: only what it is sorted among is sorted anew.</summary>
    public void Resort(Visual each)
    {
        SceneObject top = each;
        while (top.Parent is { } up and not Control)
        {
            top = up;
            if (up is Group)
                break;
        }
        (top.Parent is null ? all : top.Below)?.Version = 0;
    }

    public void Draw(SKCanvas? canvas, Shown shown)
    {
        if (canvas is not null)
        {
            var saved = canvas.SaveCount;
            try
            {
                Paint(canvas, shown);
            }
            catch (Exception failure)
            {
                Log.Error(failure);
                // Half a picture is nothing to go on from.
                canvas.RestoreToCount(saved);
                last.Dispose();
                shown.Forget();
            }
        }
        Lines.RemoveAll(static line => line.Until <= Time.Game);
    }

    /// <summary>Nothing will be drawn any more.</summary>
    public void End() => last.Dispose();

    /// <summary>What the window shows.</summary>
    public SKImage Photograph() => Photograph(WindowSize, Main, DrawWindow);

    public SKImage Photograph(Camera camera, SKSizeI pixels) => Photograph(pixels, camera, on => Draw(on, camera, pixels));

    public bool IsReady(Camera camera, SKSizeI pixels)
    {
        using var nothing = new SKNoDrawCanvas(pixels.Width, pixels.Height);
        sheet.Paint(nothing, on => Draw(on, camera, pixels));
        return atlas.LoadsAtOnce || atlas.Awaited == 0;
    }

    public SKImage Glimpse(Camera camera, SKSizeI pixels, out bool isWhole) => Glimpse(camera, pixels, on => Draw(on, camera, pixels), out isWhole);

    /// <summary>The same of what the window shows, up to a canvas.</summary>
    public SKImage Glimpse(Canvas top, SKSizeI pixels, out bool isWhole)
    {
        var size = new Vector2(pixels.Width, pixels.Height);
        return Glimpse(Main, pixels, on => Draw(on, Main, Main.View(size), Matrix3x2.CreateScale(size / Screen.Size), size, top), out isWhole);
    }

    /// <summary>Finds what lies under a point of the house, topmost first.</summary>
    public void Hit(Vector2 house, List<Visual> into)
    {
        var order = All();
        masks = order.HasMasks ? order : null;
        for (var i = order.Count - 1; i >= 0; i--)
        {
            if (Main.Sees(order[i].Layer))
                Hit(order[i], house, into);
        }
    }

    private static SKSizeI WindowSize => new((int)Screen.Pixels.X, (int)Screen.Pixels.Y);

    private SKImage Glimpse(Camera camera, SKSizeI pixels, Action<Sheet> draw, out bool isWhole)
    {
        var missing = pen.Missing;
        pen.IsRough = true;
        var seen = Take(pixels, camera, draw);
        pen.IsRough = false;
        isWhole = pen.Missing == missing;
        return seen;
    }

    private SKImage Photograph(SKSizeI pixels, Camera camera, Action<Sheet> draw)
    {
        using (atlas.Wait())
            return Take(pixels, camera, draw);
    }

    private SKImage Take(SKSizeI pixels, Camera camera, Action<Sheet> draw)
    {
        using var surface = atlas.NewSurface(new SKImageInfo(pixels.Width, pixels.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(camera.Background);
        sheet.Paint(surface.Canvas, draw);
        return surface.Snapshot().ToMemory();
    }

    private static Matrix3x2 OwnSpace(Visual each) => Matrix3x2.Invert(each.World, out var inverse) ? inverse : new Matrix3x2(0, 0, 0, 0, float.NaN, float.NaN);

    private void Paint(SKCanvas canvas, Shown shown)
    {
        atlas.Settle(canvas.Context);
        pen.ShowsMotion = false;
        if (Lines.Count > 0)
            shown.Forget();
        last.Draw(canvas, WindowSize, Main.Background, shown);
        if (Lines.Count == 0)
            return;
        DrawLines(canvas);
        shown.Forget();
    }

    private void DrawWindow(Sheet on)
    {
        var pixels = Matrix3x2.CreateScale(Screen.PixelsPerUnit);
        Draw(on, Main, Main.ToScreen * pixels, pixels, Screen.Pixels);
    }

    private void Draw(Sheet on, Camera camera, SKSizeI pixels)
    {
        var size = new Vector2(pixels.Width, pixels.Height);
        Draw(on, camera, camera.View(size), null, size);
    }

    private void Draw(Sheet on, Camera camera, in Matrix3x2 view, Matrix3x2? interfaceView, Vector2 size, Visual? top = null)
    {
        pen.Canvas = on;
        window = size;
        screen = interfaceView;
        pen.Opacity = 1;
        pen.Light = SKColors.White;
        parent = null;
        var order = All();
        masks = order.HasMasks ? order : null;
        for (var i = 0; i < order.Count; i++)
        {
            if (camera.Sees(order[i].Layer))
                Draw(order[i], view);
            if (order[i] == top)
                break;
        }
    }

    private void DrawLines(SKCanvas canvas)
    {
        var view = Main.ToScreen * Matrix3x2.CreateScale(Screen.PixelsPerUnit);
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var line in Lines)
        {
            paint.Color = line.Color;
            paint.StrokeWidth = line.Width * Screen.PixelsPerUnit;
            var (from, to) = (Vector2.Transform(line.From, view), Vector2.Transform(line.To, view));
            canvas.DrawLine(from.X, from.Y, to.X, to.Y, paint);
        }
    }

    private DrawOrder All()
    {
        if (all.Version == Version)
            return all;
        all.Version = Version;
        all.Clear();
        foreach (var root in Run.Current.Stage.Scenes.Roots)
            all.Collect(root);
        all.Sort();
        return all;
    }

    /// <summary>What a group holds, or for any other object itself and all below it.</summary>
    private DrawOrder Below(SceneObject top)
    {
        var order = top.Below ??= new DrawOrder();
        if (order.Version == Version)
            return order;
        order.Version = Version;
        order.Clear();
        if (top is Group)
            order.Collect(top);
        else
            order.Add(top);
        order.Sort();
        return order;
    }

    private void Draw(Visual each, in Matrix3x2 view)
    {
        if (!each.IsAlive || each is Mask)
            return;
        if (each is Group group)
        {
            DrawGroup(group, view);
            return;
        }
        if (each is Control control)
        {
            if (control is not Canvas)
                Draw(control, control.Parent!.World * view, view);
            else if (screen is { } front)
                Draw(control, front, view);
            return;
        }
        var place = PlaceOf(each, view);
        if (each is not Sprite sprite)
            DrawAt(each, place);
        else if (window.Holds(sprite.Bounds, place))
            DrawSprite(sprite, place, view);
    }

    private Matrix3x2 PlaceOf(Visual each, in Matrix3x2 view)
    {
        if (each.Parent != parent)
        {
            parent = each.Parent;
            around = (each.Parent?.World ?? Matrix3x2.Identity) * view;
        }
        return each.Local * around;
    }

    private void DrawGroup(Group group, in Matrix3x2 view)
    {
        var opacity = pen.Opacity * group.Opacity;
        if (opacity <= 0)
            return;
        var light = pen.Light;
        pen.Light = group.Shines ? group.Light : Tints.Lit(group.Light, light);
        DrawGroup(group, opacity, view);
        pen.Light = light;
    }

    private void DrawGroup(Group group, float opacity, in Matrix3x2 view)
    {
        if (opacity >= 1)
        {
            DrawAll(Below(group), view);
            return;
        }
        var before = pen.Opacity;
        // It fades as one: otherwise a figure's clothes would let its body through.
        fading.Color = SKColors.White.WithAlpha((byte)(opacity * 255 + 0.5f));
        pen.Canvas.SaveLayer(fading, Extent(Below(group), view));
        pen.Opacity = 1;
        DrawAll(Below(group), view);
        pen.Opacity = before;
        pen.Canvas.Restore();
    }

    /// <summary>The part of the window that a group takes, with room for outlines.</summary>
    private SKRect Extent(DrawOrder order, in Matrix3x2 view)
    {
        var extent = SKRect.Empty;
        for (var i = 0; i < order.Count; i++)
        {
            var part = order[i] switch
            {
                Sprite sprite => SKRect.Inflate(Views.Around(sprite.Bounds, sprite.World * view), 16, 16),
                Group group => Extent(Below(group), view),
                HitArea => SKRect.Empty,
                _ => SKRect.Create(window.X, window.Y),
            };
            if (!part.IsEmpty)
                extent = extent.IsEmpty ? part : SKRect.Union(extent, part);
        }
        return extent;
    }

    private void DrawAll(DrawOrder order, in Matrix3x2 view)
    {
        var around = masks;
        if (order.HasMasks)
            masks = order;
        for (var i = 0; i < order.Count; i++)
            Draw(order[i], view);
        masks = around;
    }

    /// <summary>Objects of the house on a screen.</summary>
    private void DrawGround(SceneObject ground, in Matrix3x2 view)
    {
        if (ground is Group group)
            DrawGroup(group, view);
        else
            DrawAll(Below(ground), view);
    }

    private void DrawAt(Visual each, in Matrix3x2 place)
    {
        if (!pen.Canvas.Begin(each))
            return;
        pen.Canvas.Place = place;
        var (opacity, light, saved) = (pen.Opacity, pen.Light, pen.Canvas.Saved);
        try
        {
            each.Draw(pen);
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            // Those that follow must not notice.
            (pen.Opacity, pen.Light) = (opacity, light);
            pen.Canvas.RestoreTo(saved);
        }
        pen.Canvas.End(each);
    }

    private void DrawSprite(Sprite sprite, in Matrix3x2 place, in Matrix3x2 view)
    {
        if (sprite.Masking == Masking.None || (masks is null && sprite.Masking == Masking.VisibleOutside))
            DrawAt(sprite, place);
        else if (masks is not null)
            DrawMasked(sprite, masks, place, view);
    }

    /// <summary>Draws the sprite beside the picture, cuts the masks out of it and puts the rest into the picture.</summary>
    private void DrawMasked(Sprite sprite, DrawOrder order, in Matrix3x2 place, in Matrix3x2 view)
    {
        if (!pen.Canvas.Begin(sprite))
            return;
        pen.Canvas.Save();
        pen.Canvas.Place = place;
        // The layers are no larger than this, with room for an outline.
        pen.Canvas.ClipRect(SKRect.Inflate(sprite.Bounds, 0.1f, 0.1f));
        pen.Canvas.SaveLayer();
        DrawAt(sprite, place);
        pen.Canvas.SaveLayer(sprite.Masking == Masking.VisibleInside ? keepInside : keepOutside);
        var opacity = pen.Opacity;
        pen.Opacity = 1;
        for (var i = 0; i < order.Count; i++)
        {
            if (order[i] is Mask { IsAlive: true } mask)
                DrawAt(mask, mask.World * view);
        }
        pen.Opacity = opacity;
        pen.Canvas.Restore();
        pen.Canvas.Restore();
        pen.Canvas.Restore();
        pen.Canvas.End(sprite);
    }

    /// <summary>Controls go as the tree does; objects of the house among them are sorted like a group.</summary>
    private void Draw(Control control, in Matrix3x2 around, in Matrix3x2 view)
    {
        if (!control.IsActive || !control.IsAlive || control.Opacity <= 0)
            return;
        var place = control is Canvas ? around : control.Local * around;
        var before = pen.Opacity;
        pen.Opacity *= control.Opacity;
        DrawAt(control, place);
        if (control.ClipArea is { } area)
            DrawClipped(control, area, place, view);
        else
            DrawChildren(control, place, view);
        pen.Opacity = before;
    }

    private void DrawChildren(Control control, in Matrix3x2 place, in Matrix3x2 view)
    {
        foreach (var child in control.Children)
        {
            if (child is Control below)
                Draw(below, place, view);
            else if (child.IsActive)
                DrawGround(child, view);
        }
    }

    private void DrawClipped(Control control, SKRect area, in Matrix3x2 place, in Matrix3x2 view)
    {
        pen.Canvas.Save();
        pen.Canvas.Place = place;
        pen.Canvas.ClipRect(area, antialias: true);
        if (control.SoftEdges is var soft && soft != default)
        {
            pen.Canvas.SaveSoft(area, soft);
            DrawChildren(control, place, view);
            pen.Canvas.Place = place;
            pen.Canvas.RestoreSoft(area, soft);
        }
        else
        {
            DrawChildren(control, place, view);
        }
        pen.Canvas.Restore();
    }

    private void Hit(DrawOrder order, Vector2 house, List<Visual> into)
    {
        var around = masks;
        if (order.HasMasks)
            masks = order;
        for (var i = order.Count - 1; i >= 0; i--)
            Hit(order[i], house, into);
        masks = around;
    }

    private void Hit(Visual each, Vector2 house, List<Visual> into)
    {
        if (!each.IsActive || !each.IsAlive || each is Mask)
            return;
        if (each is Control control)
            Hit(control, house, into);
        else if (!each.Touchable)
            return;
        else if (each is Group group)
            Hit(Below(group), house, into);
        else if (IsNear(each, house) && each.Covers(Vector2.Transform(house, OwnSpace(each))) && !IsMaskedAway(each, house))
            into.Add(each);
    }

    /// <summary>Spares most sprites the exact answer, as all are asked in each frame.</summary>
    private static bool IsNear(Visual each, Vector2 house) => each is not Sprite sprite || Views.Around(sprite.Bounds, sprite.World).Contains(house.X, house.Y);

    private bool IsMaskedAway(Visual each, Vector2 house)
    {
        if (each is not Sprite { Masking: not Masking.None } sprite)
            return false;
        var isInside = false;
        for (var i = 0; i < masks?.Count && !isInside; i++)
            isInside = masks[i] is Mask { IsAlive: true } mask && mask.Covers(Vector2.Transform(house, OwnSpace(mask)));
        return isInside != (sprite.Masking == Masking.VisibleInside);
    }

    private void Hit(Control control, Vector2 house, List<Visual> into)
    {
        if (!control.IsActive || !control.IsAlive || !control.BlocksTouches)
            return;
        var point = Vector2.Transform(house, OwnSpace(control));
        if (control.ClipArea is not null && !control.Covers(point))
            return;
        for (var i = control.Children.Count - 1; i >= 0; i--)
        {
            if (control.Children[i] is Control below)
                Hit(below, house, into);
            else if (control.Children[i] is { IsActive: true } ground)
                Hit(Below(ground), house, into);
        }
        if (control.Touchable && control.Covers(point))
            into.Add(control);
    }
}
