using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Builds what testers see over everything else.</summary>
internal static class DebugOverlay
{
    public static SceneObject Make()
    {
        var frames = Tool.Say(size: 26);
        return new Canvas("Testers")
        {
            Layer = SortingLayer.OverUI,
            Order = 100,
            RightToLeft = false,
            Children =
            {
                new Stack("Pointers")
                {
                    Place = Place.Fill,
                    BlocksTouches = false,
                    Children = { new Panel { Skin = Plates.Plain(Palette.Ivory.Fade(0.8f), 8), Place = Place.Bottom(4), Children = { frames } } },
                }.With(new PointerInput { TxtFps = frames }),
                (Control)new TimeDebug().Owner,
            },
        };
    }
}
