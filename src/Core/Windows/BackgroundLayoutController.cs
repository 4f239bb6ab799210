namespace Marivel.Core;

/// <summary>The backdrop behind windows that take the place of the house: a pattern that drifts over its colours, or a view.</summary>
public sealed class BackgroundLayoutController : Component
{
    private const string Usual = "StoreBackground";
    private const float ReferenceAspect = 16 / 9f;
    /// <summary>For coming into view; whatever it takes the place of goes in the same time.</summary>
    public const float AppearSeconds = 0.3f;

    private const float OpenSeconds = 0.75f, CloseSeconds = 0.35f;
    private UIBackgroundData? configData;

    /// <summary>All that is seen; comes and goes as one.</summary>
    public required Control Container { get; init; }

    /// <summary>Keeps touches from the house.</summary>
    public required Control RaycastBlocker { get; init; }

    public required Image BackroundImage { get; init; }

    public required ColorPlane ColorBackground { get; init; }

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
        (Container.Scale, Container.Opacity) = (Vector2.One, 1);
        if (!show)
        {
            Container.FadeTo(0, CloseSeconds).Then(OnCloseAnimEnd);
            return;
        }
        if (Container.IsActive)
        {
            Container.Punch(new Vector2(0.15f, 0.025f), 1);
            return;
        }
        Container.Active = true;
        (Container.Scale, Container.Opacity) = (new Vector2(0, 1), 0);
        Container.ScaleTo(1, OpenSeconds);
        Container.FadeTo(1, AppearSeconds);
    }

    public void ChangeBackgroundWithoutAnimation(bool show, string configName, bool showOnUI)
    {
        if (Container.Canvas is { } canvas)
            canvas.Layer = showOnUI ? SortingLayer.UI : SortingLayer.UIBackground;
        if (Choose(configName))
            Apply();
        (Container.Scale, Container.Opacity) = (Vector2.One, 1);
        Container.Active = show;
    }

    protected override void OnEnable() => Zell.PopUp.OnSurroundingsChanged.Add(Fit);

    protected override void OnDisable() => Zell.PopUp.OnSurroundingsChanged.Remove(Fit);

    protected override void OnLateFrame()
    {
        if (!Container.IsActive || configData is null)
            return;
        BackroundImage.Scroll += ScrollDirection * Time.Delta;
        BackroundImage.Tiles = configData.TilingValues with { X = configData.TilingValues.X * Screen.Size.X / Screen.Size.Y / ReferenceAspect };
    }

    private void Fit(Surroundings around)
    {
        if (around.Backdrop is { } backdrop)
            ShowBackground(true, backdrop, blockRaycasts: !around.House);
        else if (IsActive)
            ShowBackground(false);
    }

    private void OnCloseAnimEnd() => Container.Active = false;

    private bool Choose(string configName)
    {
        configData = BackgroundConfigs.FirstOrDefault(each => each.ID == configName);
        return configData is not null;
    }

    private void Apply()
    {
        BackroundImage.Picture = configData!.Pattern;
        BackroundImage.Color = configData.TilingTextureColor;
        BackroundImage.Mirrors = configData.IsView;
        BackroundImage.Fit = configData.IsView ? Host.Fit.Cover : Host.Fit.Tile;
        ColorBackground.Top = configData.GradientColor;
        ColorBackground.Bottom = configData.BackgroundColor;
    }
}
