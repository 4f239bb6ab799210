using Marivel.Look.Kit;

namespace Marivel.Core;

/// <summary>The backdrop behind windows that take the place of the house: a pattern that drifts over its colours, or a view.</summary>
public sealed class BackgroundLayoutController : Component
{
    private const string Usual = "StoreBackground";
    private const float ReferenceAspect = 16 / 9f;

    /// <summary>For coming into view; whatever it takes the place of goes in the same time.</summary>
    public const float AppearSeconds = 0.3f;

    /// <summary>For pushing another one out of the view.</summary>
    public const float PushSeconds = 0.35f;

    private const float OpenSeconds = 0.75f, CloseSeconds = 0.35f;

    /// <summary>A pattern greets whoever comes, and then slows down: all of the window is painted for each of its steps.</summary>
    private const float DriftsSeconds = 9, SlowingSeconds = 3;

    /// <summary>Falls on patterns; views bring their own.</summary>
    private readonly Image daylight = new(HousePlates.Daylight) { Place = Place.Fill, Fit = Host.Fit.Stretch };

    private UIBackgroundData? configData;
    private Vector2 drift;
    private float seen;

    public BackgroundLayoutController()
    {
        Container = new Stack("Backdrop") { Place = Place.Fill, Active = false, Children = { ColorBackground, BackroundImage, daylight } };
        new Canvas("Background") { Layer = SortingLayer.UIBackground, Order = 100, Children = { Container, RaycastBlocker } }.Add(this);
    }

    /// <summary>All that is seen; comes and goes as one.</summary>
    public Control Container { get; }

    /// <summary>Keeps touches from the house.</summary>
    public Control RaycastBlocker { get; } = new ColorPlane(SKColors.Transparent, name: "Blocker") { Active = false };

    public Image BackroundImage { get; } = new() { Fit = Host.Fit.Tile };

    public ColorPlane ColorBackground { get; } = new(SKColors.White);

    /// <summary>How many patterns it drifts in a second.</summary>
    public Vector2 ScrollDirection { get; init; } = new(0.06f, 0.06f);

    public bool IsActive { get; private set; }

    public IReadOnlyList<UIBackgroundData> BackgroundConfigs { get; } = [.. Assets.Load<List<UIBackgroundData>>("Data/UIBackgrounds") ?? [], .. FurtherBackdrops.All()];

    public void ShowBackground(bool show, string configName = Usual, bool blockRaycasts = true)
    {
        RaycastBlocker.Active = blockRaycasts && show;
        IsActive = show;
        if (!Choose(configName == "" ? Usual : configName))
            return;
        if (show)
            Apply();
        Container.StopTweens();
        Container.Scale = Vector2.One;
        Container.Opacity = 1;
        if (!show)
        {
            // It stays until a window that takes the place of the house has come, or the empty plot would be seen.
            Easing ease = Zell.PopUp is { Top: not null, Around.House: false } ? Ease.InExpo : Ease.OutExpo;
            Container.FadeTo(0, CloseSeconds).Ease(ease).Then(OnCloseAnimEnd);
            return;
        }
        // Only ever larger than the window, or what lies behind would show at its sides.
        Container.Scale = Container.IsActive ? new Vector2(1.08f, 1.03f) : new Vector2(1.3f, 1);
        Container.ScaleTo(1, OpenSeconds).Ease(Ease.OutCubic);
        if (Container.IsActive)
            return;
        Container.Active = true;
        Container.Opacity = 0;
        Container.FadeTo(1, AppearSeconds);
    }

    public void ChangeBackgroundWithoutAnimation(bool show, string configName, bool showOnUI)
    {
        if (Container.Canvas is { } canvas)
            canvas.Layer = showOnUI ? SortingLayer.UI : SortingLayer.UIBackground;
        if (Choose(configName))
            Apply();
        Container.Scale = Vector2.One;
        Container.Opacity = 1;
        Container.Active = show;
    }

    protected override void OnEnable() => Zell.PopUp.OnSurroundingsChanged.Add(Fit);

    protected override void OnDisable() => Zell.PopUp.OnSurroundingsChanged.Remove(Fit);

    protected override void OnLateFrame()
    {
        if (!Container.IsActive || configData is null || BackroundImage.Picture is null)
            return;
        var tiles = BackroundImage.Tiles = configData.TilingValues with { X = configData.TilingValues.X * Screen.Size.X / Screen.Size.Y / ReferenceAspect };
        seen += Time.Delta;
        drift += ScrollDirection * Math.Clamp((DriftsSeconds + SlowingSeconds - seen) / SlowingSeconds, 0, 1) * Time.Delta;
        // Whatever moves by less than a pixel would be painted anew for nothing.
        if (Vector2.Abs(drift * Screen.Pixels / tiles.Value) is { X: < 1, Y: < 1 })
            return;
        BackroundImage.Scroll += drift;
        drift = default;
    }

    private void Fit(Surroundings around)
    {
        if (around is { Backdrop: { } next, BackdropPushes: not 0 } && Container.IsActive)
            PushOut(next, around.BackdropPushes);
        else if (IsActive && around.Backdrop is { } same && same == configData?.ID)
            RaycastBlocker.Active = !around.House; // It stands still while only something before it changes, such as when the purse comes.
        else if (around.Backdrop is { } backdrop)
            ShowBackground(true, backdrop, blockRaycasts: !around.House);
        else if (IsActive)
            ShowBackground(false);
    }

    /// <summary>What is shown slides away with its colours and uncovers the next one.</summary>
    private void PushOut(string configName, int from)
    {
        var image = BackroundImage;
        var old = new Stack
        {
            Place = Place.Fill,
            Children =
            {
                new ColorPlane(ColorBackground.Top, ColorBackground.Bottom) { Place = Place.Fill },
                new Image(image.Picture) { Place = Place.Fill, Fit = image.Fit, Tiles = image.Tiles, Scroll = image.Scroll, Color = image.Color, Overlay = image.Overlay },
            },
        };
        Container.Insert(daylight.SiblingIndex, old);
        old.MoveTo(new Vector2(-from * Screen.Size.X, 0), PushSeconds).Ease(Ease.OutCubic).Then(old.Destroy);
        if (Choose(configName))
            Apply();
    }

    private void OnCloseAnimEnd() => Container.Active = false;

    private bool Choose(string configName)
    {
        configData = BackgroundConfigs.FirstOrDefault(each => each.ID == configName);
        return configData is not null;
    }

    private void Apply()
    {
        seen = 0;
        BackroundImage.Picture = configData!.Pattern;
        var light = configData.Light();
        BackroundImage.Color = Tints.Lit(configData.TilingTextureColor, light);
        BackroundImage.Overlay = configData.Overlay();
        BackroundImage.Mirrors = configData.IsView;
        daylight.Active = !configData.IsView;
        BackroundImage.Fit = configData.IsView ? Host.Fit.Cover : Host.Fit.Tile;
        ColorBackground.Top = Tints.Lit(configData.GradientColor, light);
        ColorBackground.Bottom = Tints.Lit(configData.BackgroundColor, light);
    }
}
