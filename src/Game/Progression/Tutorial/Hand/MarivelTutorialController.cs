using Marivel.Game.Dialogue;
using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.Progression;

/// <summary>Leads through the first day: begins it where it was left, and darkens everything but what is to be used next.</summary>
public sealed class MarivelTutorialController : Component, ITutorialHand, IInTheWay
{
    private const float Arrival = 1, Tap = 0.3f, Hesitation = 6, HintStays = 0.5f, Dusk = 0.2f;
    private const float WaySeconds = 2, GripSeconds = 0.4f, Rest = 0.5f;
    private const float Beside = 12, TapDepth = 18;

    private readonly Spotlight light = new();
    private readonly PointingHand hand = new();
    private readonly Image carried = new() { Place = Place.TopLeft(), RightToLeft = false, BlocksTouches = false, Opacity = 0.6f, Active = false };
    private readonly Caption caption = new();
    private readonly Canvas canvas;

    /// <summary>Keeps the player from beginning something else between two hands.</summary>
    private readonly Image pause = new() { Place = Place.Fill, Active = false };

    private SKRect home;
    private float since;

    public MarivelTutorialController() =>
        // What the player carries lies above.
        canvas = new Canvas("TutorialHand") { Layer = SortingLayer.OverUI, Order = -1, Active = false, Children = { light, caption.Control, carried, hand } };

    public static bool Finished => TutorialManager.Finished(TutorialKeys.TutorialEnded);

    /// <summary>What is shown now, or as soon as nothing covers it; null for nothing.</summary>
    public Guidance? Shown { get; private set; }

    /// <summary>Whether the player sees it.</summary>
    public bool IsSeen => canvas.Active;

    /// <summary>The places that can be used, on the screen.</summary>
    public IReadOnlyList<SKRect> Openings => light.Openings;

    internal Control CaptionControl => caption.Control;

    public bool IsTutorialStepRunning { get; set; }

    /// <summary>Where the way out is shown, too, Escape takes it.</summary>
    bool IInTheWay.IsInTheWay => Shown is { IsHint: false } && !(Zell.PopUp.Top is ModalWithClosePopup { CloseButton: { } wayOut } && PointsAt(wayOut));

    public void ShowHand(params IReadOnlyList<SceneObject> targets) => Show(new Guidance(targets) { Line = ZellSayDialog.LastLine, WasRead = true });

    public void ShowTemporaryHand(SceneObject target) => Show(new Guidance([target]) { IsHint = true });

    public bool PointsAt(SceneObject target) => Shown?.Targets.Contains(target) == true;

    public void Show(Guidance guidance)
    {
        Shown = guidance;
        caption.Line = guidance.Line;
        canvas.Active = false;
        since = 0;
    }

    public void Hide()
    {
        Shown = null;
        canvas.Active = false;
    }

    /// <summary>The house is ready by then.</summary>
    protected override int Order => 1;

    protected override void OnCreate()
    {
        Scenes.Add(canvas);
        Scenes.Add(new Canvas("TutorialPause") { Layer = canvas.Layer, Order = canvas.Order, Children = { pause } });
    }

    protected override void OnEnable() => PopupNavigationController.OnAnyPopupOpened.Add(OnOpened);

    protected override void OnDisable() => PopupNavigationController.OnAnyPopupOpened.Remove(OnOpened);

    protected override void OnFirstFrame()
    {
        if (!Finished)
            TutorialManager.StartFirstLaunch();
    }

    protected override void OnLateFrame()
    {
        Lead();
        pause.Active = IsTutorialStepRunning && !IsSeen && StepWatch.NeedsHand && !ZellSayDialog.IsTalkOpen;
    }

    /// <summary>Whoever has gone where a hint led finds no hand there when they come back.</summary>
    private void OnOpened()
    {
        if (IsSeen && Shown is { IsHint: true })
            Hide();
    }

    private void Lead()
    {
        if (Shown is not { } shown)
            return;
        // Not before the click has had its effect, which may be to go on from there. Whoever has gone elsewhere with it isn't led back.
        if (shown.IsHint && Pointer.WentUp && (since > HintStays || (since > 0 && !IsSeen)))
        {
            Hide();
            return;
        }
        if (!shown.Targets.Any(CanBeUsed))
        {
            canvas.Active = false;
            return;
        }
        if (!canvas.Active)
            Appear(shown);
        // A window that opens takes it away.
        Screen.Focus ??= FreeButton(shown);
        since += Time.Delta;
        light.Openings = shown.Onto is { } goal ? [WayBetween(shown.Targets[0], goal)] : [.. shown.Targets.Where(CanBeUsed).Select(AreaOf)];
        if ((int)(since / Hesitation) > (int)((since - Time.Delta) / Hesitation))
            Remind();
        if (shown.Onto is not null)
            Carry(shown);
        else
            Point(shown.HasHand);
    }

    private void Appear(Guidance shown)
    {
        canvas.Active = true;
        since = 0;
        caption.Control.Opacity = shown.WasRead ? 0 : 1;
        light.IsDark = !shown.IsHint;
        light.Opacity = 0;
        light.FadeTo(1, Dusk);
        Screen.Focus = FreeButton(shown);
    }

    /// <summary>Whoever has read until now with the keys goes on with them, but pays for nothing that way.</summary>
    private static Button? FreeButton(Guidance shown) => shown.Targets[0].Find<Button>() is { Costs: false } button ? button : null;

    private void Remind()
    {
        light.SwellOnce();
        if (caption.Control.Opacity == 0)
            caption.Control.FadeTo(1, Dusk);
    }

    private bool CanBeUsed(SceneObject target)
    {
        if (target is not { IsAlive: true, IsActive: true } or Control { IsInteractable: false })
            return false;
        if (target is not Control)
            return !ZellSayDialog.IsTalkOpen;
        // What covers it is about it, such as a question, or goes by itself.
        var area = AreaOf(target);
        return Pointer.Under(new(area.MidX, area.MidY)).FirstOrDefault(each => each != light && each != pause) is { } top && (top == target || top.IsBelow(target));
    }

    /// <summary>What is seen of it on the screen, cut at the window's edges.</summary>
    private static SKRect AreaOf(SceneObject target)
    {
        var area = SKRect.Empty;
        if (target is Control control)
            area = control.OnScreen;
        foreach (var sprite in target is Control ? [] : target.FindAll<Sprite>().Where(static each => each is { Touchable: true, Picture: not null }))
        {
            var toScreen = sprite.World * Camera.Main.ToScreen;
            var (a, b) = (Vector2.Transform(new(sprite.Bounds.Left, sprite.Bounds.Top), toScreen), Vector2.Transform(new(sprite.Bounds.Right, sprite.Bounds.Bottom), toScreen));
            var seen = new SKRect(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.X, b.X), Math.Max(a.Y, b.Y));
            area = area.IsEmpty ? seen : SKRect.Union(area, seen);
        }
        return SKRect.Intersect(area, SKRect.Create(Screen.Size.X, Screen.Size.Y));
    }

    /// <summary>The opening stays where it is while the player carries the target.</summary>
    private SKRect WayBetween(SceneObject target, SceneObject goal)
    {
        if (!IsCarried(target))
            home = AreaOf(target);
        return SKRect.Union(home, AreaOf(goal));
    }

    private static bool IsCarried(SceneObject target) => target is Furnishing { IsLifted: true };

    /// <summary>The hand comes from the side with more room, if nothing else can be used there, and taps twice when it is there.</summary>
    private void Point(bool hasHand)
    {
        hand.Active = hasHand;
        carried.Active = false;
        var target = light.Openings[0];
        var fromAbove = target.MidY > Screen.Size.Y / 2;
        var tip = new Vector2(target.MidX, fromAbove ? target.Top - Beside : target.Bottom + Beside);
        var (fromLeft, fromRight) = fromAbove ? (180, 270) : (90, 0);
        var (roomier, other) = target.MidX > Screen.Size.X / 2 ? (fromLeft, fromRight) : (fromRight, fromLeft);
        var degrees = HidesAnother(roomier) && !HidesAnother(other) ? other : roomier;
        caption.StandBeside(light.Openings, hasHand ? PointingHand.Covering(tip, degrees) : default);
        var way = Ease.OutCubic(Math.Min(1, since / Arrival));
        var lift = Taps(since % Hesitation - Arrival) * TapDepth * (fromAbove ? -1 : 1);
        Put(hand, Vector2.Lerp(Screen.Size / 2, tip, way) + new Vector2(0, lift), degrees);

        bool HidesAnother(float degrees) => light.Openings.Skip(1).Any(PointingHand.Covering(tip, degrees).IntersectsWith);
    }

    /// <summary>How far the finger is off its target, 0 to 1.</summary>
    private static float Taps(float time) => time is > 0 and < 2 * Tap ? MathF.Abs(MathF.Sin(time / Tap * MathF.PI)) : 0;

    /// <summary>Shows the way over and over, with a pale copy, until the player takes the piece.</summary>
    private void Carry(Guidance shown)
    {
        var goal = AreaOf(shown.Onto!);
        hand.Active = carried.Active = !IsCarried(shown.Targets[0]);
        caption.StandBeside(light.Openings);
        if (!hand.Active)
        {
            since = 0;
            return;
        }
        var time = since % (GripSeconds + WaySeconds + Rest) - GripSeconds;
        var part = Ease.InOutSine(Math.Clamp(time / WaySeconds, 0, 1));
        var from = new Vector2(home.MidX, home.MidY);
        var tip = Vector2.Lerp(from, new Vector2(goal.MidX, goal.MidY), part);
        Put(hand, tip, 0);
        carried.Active = time > 0;
        carried.Picture = (shown.Targets[0] as Furnishing)?.Body.Picture;
        carried.Width = home.Width;
        carried.Height = home.Height;
        Put(carried, tip, 0);
    }

    private static void Put(Control control, Vector2 place, float degrees)
    {
        control.Angle = -degrees;
        control.WorldPosition = Camera.Main.HousePoint(place);
    }
}

internal sealed class TutorialHandPart() : ScenePart(static () => new SceneObject("MarivelTutorialController").With(new MarivelTutorialController()));
